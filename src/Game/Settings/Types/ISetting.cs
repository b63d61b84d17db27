using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>A setting, whatever the type of its value.</summary>
public interface ISetting : IPolymorphicModel
{
    /// <summary>Its place among all settings, from 1.</summary>
    int Order { get; set; }

    /// <summary>Whether this machine remembers it too, so that it holds before the save data has come.</summary>
    bool AlsoStoreInLocalPreferences { get; set; }

    /// <summary>Whether it is left off the screens of a machine without one.</summary>
    bool NeedsTouchScreen { get; }

    /// <summary>Whether it is left off while no gamepad can tell how it is held.</summary>
    bool NeedsGyroscope { get; }

    IObservable<ObservableUtils.ChangeEvent<object?>> GetChangeObservable();
}

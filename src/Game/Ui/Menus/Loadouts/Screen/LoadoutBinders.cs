using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Binds what is below it to the player's presets.</summary>
public sealed class LoadoutModelPresetsBinder : GetComponentsBinder<LoadoutPresetsModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override LoadoutPresetsModel GetModel() => _globalModel.LoadoutPresetsModel;
}

/// <summary>Binds what is below it to the equipped preset, whichever that is.</summary>
public sealed class CurrentlySelectedLoadoutBinder : GetComponentsReactiveBinder<LoadoutModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IReadOnlyReactiveProperty<LoadoutModel?> GetModel() =>
        _globalModel.LoadoutPresetsModel.EquippedLoadoutModel;
}

/// <summary>Binds what is below it to the preset of a number.</summary>
public sealed class NumberedLoadoutBinder : GetComponentsBinder<LoadoutModel>
{
    [Serialized]
    internal int _index;

    [Inject]
    private GlobalModel _globalModel = null!;

    protected override LoadoutModel GetModel() => _globalModel.LoadoutPresetsModel.LoadoutModels[_index];
}

using System.Reactive.Linq;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>The three arrangements of the HUD that a player can keep, numbered from 1.</summary>
public sealed class LayoutSettingsModel
{
    public IntSetting CurrentlySelectedLayout { get; } = new() { MinValue = 1, MaxValue = 3 };
    public LayoutSetting HUDLayout1 { get; } = new();
    public LayoutSetting HUDLayout2 { get; } = new();
    public LayoutSetting HUDLayout3 { get; } = new();

    /// <summary>The layout in use, now and whenever it or the choice changes.</summary>
    public IObservable<HUDLayout> GetSelected() =>
        CurrentlySelectedLayout.Value.Select(number => (Slot(number) ?? HUDLayout1).Value).Switch();

    /// <summary>Finds a layout by its number. A number that names none gives false, and the first layout.</summary>
    public bool TryGetHudLayout(int number, out HUDLayout layout)
    {
        layout = (Slot(number) ?? HUDLayout1).Value.Value;
        return Slot(number) is not null;
    }

    public bool TrySaveHudLayout(int number, HUDLayout layout)
    {
        Slot(number)?.Value.Value = layout;
        return Slot(number) is not null;
    }

    private LayoutSetting? Slot(int number) =>
        number switch
        {
            1 => HUDLayout1,
            2 => HUDLayout2,
            3 => HUDLayout3,
            _ => null,
        };
}

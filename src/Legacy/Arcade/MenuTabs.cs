/*
 * Gives each tab a click handler that recolours the whole row, and begins with the first tab
 * chosen.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>Slanted tabs, of which the chosen one is lit.</summary>
public sealed class MenuTabs : Component
{
    [Serialized]
    internal Button[] _tabs = [];

    protected override void Start()
    {
        foreach (var (i, tab) in _tabs.Index())
        {
            // Each round of the loop has its own i, so every handler keeps its index.
            tab.Clicks.Subscribe(_ => Choose(i)).AddTo(this);
        }

        Choose(0);
    }

    private void Choose(int index) =>
        ButtonUtils.ColorizeButtons(_tabs, index, ColorDefs.SettingsBlue, ColorDefs.SafeGold);
}

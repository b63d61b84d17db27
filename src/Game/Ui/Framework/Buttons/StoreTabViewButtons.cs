using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A tab bar that takes further tabs until it is told that it has them all.</summary>
public sealed class StoreTabViewButtons : TabViewButtons
{
    private bool _alreadySetup;

    /// <summary>Adds a tab with its header. False if the row is made already, or the header has a tab.</summary>
    public bool Add(TabButton button, UiView view)
    {
        if (_alreadySetup || _configs.Any(config => config.TabButton == button))
        {
            return false;
        }

        _configs = [.. _configs, new Config(button, view)];
        return true;
    }

    public void SetupComplete()
    {
        if (!_alreadySetup)
        {
            _alreadySetup = true;
            SetupConfig();
        }
    }

    protected override void Awake() { }
}

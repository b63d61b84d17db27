/*
 * Drives a row of tab headers and the views behind them. SetupConfig listens to each header, hides
 * each tab, then shows the first and raises Ready. Awake runs it, so a subclass that gathers its
 * tabs later has to override Awake and call SetupConfig itself. After that, clicks go through
 * OnClicked, which swaps the tab in _currentConfig for the clicked one.
 */
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A tab bar that shows one of several views, at the start the first.</summary>
public class TabViewButtons : Component
{
    [Serialized]
    internal Config[] _configs = [];

    [Serialized]
    internal bool _instantTransitions;

    private readonly ReactiveProperty<bool> _ready = new();
    private Config _currentConfig;

    public IReadOnlyReactiveProperty<bool> Ready => _ready;

    protected override void Awake() => SetupConfig();

    protected void SetupConfig()
    {
        if (_configs.Length == 0)
        {
            throw new InvalidOperationException($"{this} has no tabs.");
        }

        foreach (var config in _configs)
        {
            config.TabButton.OnClickAsObservable().Subscribe(_ => OnClicked(config)).AddTo(this);
            Hide(config, isInstant: true);
        }

        // Has to follow the loop, which would hide the first tab again. It also gives
        // _currentConfig its first value, which OnClicked relies on.
        Show(_configs[0], isInstant: true);
        _ready.Value = true;
    }

    private static void Hide(Config config, bool isInstant)
    {
        config.TabButton.SetHighlightState(false);
        config.TabView.Hide(isInstant);
    }

    private void Show(Config config, bool isInstant)
    {
        _currentConfig = config;
        config.TabButton.SetHighlightState(true);
        config.TabView.Show(isInstant);
    }

    private void OnClicked(Config clicked)
    {
        // A click on the tab already showing must not hide its view and show it again.
        if (clicked.TabView != _currentConfig.TabView)
        {
            Hide(_currentConfig, _instantTransitions);
            Show(clicked, _instantTransitions);
            return;
        }

        // Clears away what other code has left showing.
        foreach (var other in _configs.Where(config => config.TabView != clicked.TabView))
        {
            other.TabView.SceneObject.IsActive = false;
        }
    }

    public readonly record struct Config(TabButton TabButton, UiView TabView);
}

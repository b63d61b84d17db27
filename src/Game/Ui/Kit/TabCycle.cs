using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Steps through the tabs below its object, round the ends and past those that are disabled.</summary>
public sealed class TabCycle : Component
{
    [Serialized]
    internal Button _previous = null!;

    [Serialized]
    internal Button _next = null!;

    /// <summary>Whether a gamepad's focus begins at the open tab, for a screen without a next step of its own.</summary>
    [Serialized]
    internal bool _leadsFocus;

    private bool _hasJustOpened;

    private List<TabButton> Tabs =>
        SceneObject.GetAllInChildren<TabButton>().FindAll(static tab => tab.SmartButton.Button.IsInteractable);

    protected override void Awake()
    {
        _previous.Clicks.Subscribe(_ => Step(-1)).AddTo(this);
        _next.Clicks.Subscribe(_ => Step(1)).AddTo(this);
    }

    protected override void OnEnable() => _hasJustOpened = true;

    protected override void Update()
    {
        var focus = Application.Ui.Focus;
        if (
            _leadsFocus
            && _hasJustOpened
            && focus.IsVisible
            && TabAt(0)?.SmartButton.Button is { } open
            && focus.IsInReach(open)
        )
        {
            focus.Selected = open;
        }

        _hasJustOpened = false;
    }

    /// <param name="step">From the open tab.</param>
    private TabButton? TabAt(int step)
    {
        var tabs = Tabs;
        var current = Math.Max(0, tabs.FindIndex(tab => tab._highlight?.IsActive == true));
        return tabs.Count == 0 ? null : tabs[(current + step + tabs.Count) % tabs.Count];
    }

    private void Step(int by)
    {
        if (TabAt(by) is { } next)
        {
            var focus = Application.Ui.Focus;
            var isOnTab = Tabs.Exists(tab => tab.SmartButton.Button == focus.Selected);
            next.Select();

            // The frame of the focus goes along, or it would stand round a tab that is no longer open. From a page that has
            // closed it would leave for the first tab.
            if (isOnTab || focus.Selected is { } selected && !focus.IsInReach(selected))
            {
                next.SmartButton.Button.Select();
            }
        }
    }
}

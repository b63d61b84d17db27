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

    protected override void Awake()
    {
        _previous.Clicks.Subscribe(_ => Step(-1)).AddTo(this);
        _next.Clicks.Subscribe(_ => Step(1)).AddTo(this);
    }

    private void Step(int by)
    {
        var tabs = SceneObject.GetAllInChildren<TabButton>().FindAll(tab => tab.SmartButton.Button.IsInteractable);
        if (tabs.Count > 0)
        {
            var current = Math.Max(0, tabs.FindIndex(tab => tab._highlight?.IsActive == true));
            var next = tabs[(current + by + tabs.Count) % tabs.Count];
            var focus = Application.Ui.Focus;
            var isOnTab = tabs.Exists(tab => tab.SmartButton.Button == focus.Selected);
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

using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Lights the tab of the bar above the menus that the active node belongs to.</summary>
public sealed class TopBarPresenter : Component
{
    [Serialized]
    internal List<Section> _sections = [];

    [Inject]
    private void Inject(UiGraphRoot menus)
    {
        menus.GraphController.Arrivals.Subscribe(node => Light(node.Name)).AddTo(this);
        Light(menus.GraphController.ActiveNode?.Name);
    }

    private void Light(string? node)
    {
        foreach (var section in _sections)
        {
            section.Tab.SetHighlightState(section.Nodes.Contains(node));
        }
    }

    /// <summary>A tab with the nodes that lie behind it.</summary>
    public readonly record struct Section(TabButton Tab, string[] Nodes);
}

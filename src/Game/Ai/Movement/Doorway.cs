using Engine.Content;
using Engine.Navigation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The ground under a door, which is baked as <see cref="NodeLinkTags.Disabled"/> and given to all once the door opens.</summary>
public sealed class Doorway : SimulationBehaviour, ILastingTriggerable
{
    [AutoGet]
    internal NavigationArea _area = null!;

    public void Trigger()
    {
        if (Application.Navigation.Graph is not { } graph)
        {
            return;
        }

        var reach = _area.Size / 2 + new Vector3(0.3f);
        foreach (var node in graph.Nodes)
        {
            if (
                node.Tag == (int)NodeLinkTags.Disabled
                && Vector3.LessThanAll(Vector3.Abs(Transform.InverseTransformPoint(node.Position)), reach)
            )
            {
                Application.Navigation.QueueEdit(() => node.Tag = 0);
            }
        }
    }
}

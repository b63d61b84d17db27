using Engine.Content;
using Engine.Navigation;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Something solid that only some matches put up: agents plan no way over its ground while it stands there. The level's
/// ground must have been cut by an equal area, or no piece of it lies under this one alone.
/// </summary>
public sealed class Obstacle : SimulationBehaviour
{
    private static readonly Vector3 Step = new(0, 0.3f, 0);

    [AutoGet]
    internal NavigationArea _area = null!;

    private NavigationNode[] _ground = [];

    protected override void Spawned()
    {
        if (!HasStateAuthority || Application.Navigation.Graph is not { } graph)
        {
            return;
        }

        var ground = new List<NavigationNode>();
        foreach (var node in graph.Nodes)
        {
            var place = Vector3.Abs(Transform.InverseTransformPoint(node.Position));
            if (node.Tag == 0 && Vector3.LessThanAll(place, _area.Size / 2 + Step))
            {
                ground.Add(node);
            }
        }

        _ground = [.. ground];
        Give(_ground, (int)NodeLinkTags.Disabled);
    }

    protected override void Despawned()
    {
        Give(_ground, 0);
        _ground = [];
    }

    private void Give(NavigationNode[] ground, int tag) =>
        Application.Navigation.QueueEdit(() => Array.ForEach(ground, node => node.Tag = tag));
}

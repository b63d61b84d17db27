using Content.Levels;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What changes the guards' rounds during a match.</summary>
internal static class Rounds
{
    /// <summary>Guards leave out some points of their round for a while, and so keep coming by the others.</summary>
    /// <param name="round">The name of a patrol of the plan.</param>
    /// <param name="points">
    /// From each of them, and from its neighbours, the last of the plan's ways has to lead to a point that stays: whoever has
    /// drawn one that is left out takes the next in their order.
    /// </param>
    /// <param name="after">Seconds until they hear of it.</param>
    /// <param name="until">Seconds until they have seen enough.</param>
    public static void Divert(
        this LevelWiring wiring,
        Signal signal,
        string round,
        string[] points,
        float after,
        float until
    )
    {
        var left = Array.ConvertAll(
            points,
            point => wiring.Root.Parent!.Find("Patrols")!.Find(round)!.Find(point)!.Require<Waypoint>()
        );
        var middle = left.Aggregate(Vector3.Zero, static (sum, point) => sum + point.Transform.Position) / left.Length;
        var farthest = left.Max(point => Vector3.Distance(point.Transform.Position, middle));
        Array.ForEach(left, static point => point._isDynamic = true);

        var switches = wiring.Root.AddChild($"{round} diverted");
        switches.Transform.Position = middle;
        switches.Add<NetworkObject>();
        foreach (var (isOpen, delay) in ((bool, float)[])[(false, after), (true, until)])
            switches.Add(
                new UpdateDynamicWaypointsOnTrigger
                {
                    _enableWaypoints = isOpen,
                    _delay = delay,
                    _triggerRadius = farthest + 0.1f,
                }
            );
        wiring.When(signal).Fire(switches.Add<TriggerBehaviour>());
    }
}

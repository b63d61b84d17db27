/*
 * Marks in the level where players, guards and civilians start, stand and walk, and where links
 * lead. MarkPlaces goes through the plan and hands each kind to its own helper, which places named
 * objects and adds the components that act on them. Patrols become graphs of waypoints, and a
 * posted guard gets a graph of a single point. Occupy and AddLink can also be called for a single
 * place or link.
 */
using Content.Characters;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>The unseen part of a plan: where people start, stand and walk.</summary>
internal static class PlanPlaces
{
    /// <summary>Above the zones of all rounds.</summary>
    private const int FirstPostZone = 100;

    public static void MarkPlaces(this LevelBuilder level, LevelPlan plan)
    {
        // The plan needs at least one group of spawns with a point in it, or this throws.
        level.Place("PlayerStart", plan.Spawns[0].Points[0]);
        foreach (var group in plan.Spawns)
        foreach (var (i, point) in group.Points.Index())
        {
            level.Place($"Spawns/{group.Id}/{i}", point);
            level.Anchors.Add(point.Position);
        }

        foreach (var post in plan.Posts)
            level.Place($"Posts/{post.Id}", post.Pose);
        foreach (var civilian in plan.Civilians)
            Haunts(level, civilian);

        foreach (var patrol in plan.Patrols)
            Round(level, patrol);
        // Each post has a zone to itself, counted up from the first: the third post gets 102.
        foreach (var (i, post) in plan.Posts.Index())
            Stand(level, post, FirstPostZone + i);

        // The ground behind a door is kept, whatever is hung in it.
        foreach (var opening in plan.Openings.Where(opening => opening.IsWalked))
        foreach (var side in (float[])[-1, 1])
            level.Anchors.Add(opening.Sill.Position + opening.Hole.Axis * side * (opening.Hole.Depth / 2 + 0.5f));

        foreach (var link in plan.Links.Where(link => !link.IsHidden))
            level.AddLink(link);
    }

    /// <summary>
    /// A link leads one way, so a way back is a second one with its ends swapped and a name of its
    /// own.
    /// </summary>
    public static void AddLink(this LevelBuilder level, PlanLink link)
    {
        Link(level, link, link.Id, link.From, link.To);
        if (link.LeadsBack)
            Link(level, link, $"{link.Id} back", link.To, link.From);
    }

    /// <summary>What a civilian does at his place until he is alerted; null for one who just stands there.</summary>
    public static string? WorkOf(PlanWatcher civilian) =>
        civilian.Work
        ?? civilian.Id.Split(' ')[0] switch
        {
            "teller" or "operator" or "cloakroom" or "barman" or "cook" => "Serve",
            "auctioneer" => "Talk",
            _ => null,
        };

    /// <summary>
    /// One who stays needs a trigger only if he does something there. One who moves about gets one
    /// at each place, even without work, so that he drops the act of the place he left.
    /// </summary>
    private static void Haunts(LevelBuilder level, PlanWatcher civilian)
    {
        var home = level.Place($"Posts/{civilian.Id}", civilian.Pose);
        var work = WorkOf(civilian);
        if (civilian.Stops is [])
        {
            if (work is not null)
                Occupy(home, work);
            return;
        }

        Occupy(home, work);
        // His home comes first in the list, and the stops follow in the plan's order.
        var haunt = home.Add(new Haunt { _places = [home.Transform] });
        foreach (var (i, stop) in civilian.Stops.Index())
        {
            var place = level.Place($"Posts/{civilian.Id} {i}", stop.Pose);
            Occupy(place, stop.Work);
            haunt._places.Add(place.Transform);
        }
    }

    /// <param name="work">Without any he forgets what he did before, and just stands there.</param>
    public static void Occupy(SceneObject place, string? work)
    {
        // Whoever is to act here has to come within half a metre. The name of the work must be one
        // of Acts.All.
        place.Layer = GameLayers.PlayerTrigger;
        place.Add(new SphereCollider { Radius = 0.5f, IsTrigger = true });
        place.Add(new SpawnInformation { _idleSpawnAction = work is null ? null : Acts.All[work] });
    }

    /// <summary>From a point without neighbours nobody goes on.</summary>
    private static void Stand(LevelBuilder level, PlanWatcher post, int zone)
    {
        var parent = level.Place($"Patrols/{post.Id}", Pose.Identity);
        parent.Add(new WaypointParent { _difficultiesBlackList = post.Except });
        // No neighbours are added, so the guard stays at this point.
        level.Place($"Patrols/{post.Id}/post", post.Pose).Add(new Waypoint { _subZoneId = zone });
    }

    /// <summary>The rounds of the guards of one part of the level.</summary>
    private static void Round(LevelBuilder level, PlanPatrol patrol)
    {
        var parent = level.Place($"Patrols/{patrol.Name}", Pose.Identity);
        parent.Add(new WaypointParent { _difficultiesBlackList = patrol.Except });
        // All waypoints are made before any are joined, since a way may lead to a point further on
        // in the list. The bands for the stops adjoin and fill 0 to 1, which gives short, moderate
        // and long stops shares of 0.5, 0.3 and 0.2.
        var waypoints = patrol.Points.ToDictionary(
            stop => stop.Key,
            stop =>
                level
                    .Place($"Patrols/{patrol.Name}/{stop.Key}", stop.Value.Pose)
                    .Add(
                        new Waypoint
                        {
                            _subZoneId = patrol.Zone,
                            _stopProbabilities =
                            [
                                new(StopTimer.Short, 0, 0.5f),
                                new(StopTimer.Moderate, 0.5f, 0.8f),
                                new(StopTimer.Long, 0.8f, 1),
                            ],
                            WaypointType = Enum.Parse<Waypoint.Type>(stop.Value.Kind),
                        }
                    )
        );
        // A way holds in one direction only; to be walked both ways it has to be listed twice.
        // Both names must be among the points, or the lookup throws.
        foreach (var (from, to) in patrol.Ways)
            waypoints[from]._neighbours.Add(waypoints[to]);
    }

    /// <summary>
    /// Places the start with its heading and hangs the end below it. For a climb from height 4 down
    /// to 0 the direction is reversed, so it faces as it would going up. Only the flat part counts,
    /// so the two ends must not lie straight above each other.
    /// </summary>
    private static void Link(LevelBuilder level, PlanLink link, string name, Vector3 from, Vector3 to)
    {
        // Whoever climbs down looks at the wall as well.
        var facing = (link.Kind == "climb" && to.Y < from.Y ? from - to : to - from).Flat;
        var start = level.Place($"Links/{name}", new Pose(from, Quaternion.LookRotation(facing)));
        var end = start.AddChild("End").Transform;
        // The end is set after the start has its pose, and as a position in the level rather than
        // relative to its parent, whose turn would otherwise shift it.
        end.Position = to;
        if (link.Kind == "jump")
            start.Add(new JumpLink { End = end });
        else
            AnimatedLinks.Add(start, end, link);
    }
}

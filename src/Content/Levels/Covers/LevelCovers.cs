/*
 * Turns the spots that CoverSurvey finds into Cover components under a "Covers" child, and the
 * covers into groups with objectives. Find asks the bake cache, and its callback Survey rebuilds
 * the solid parts in a separate world to cast rays there. AddCovers then sorts the spots by room,
 * links neighbours, joins groups that are too small, and only after that creates the group
 * objects, because joining changes which rooms still have one. The level must have its navigation
 * surface beforehand.
 */
using Content.Baking;
using Engine;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>Finds the covers of a baked level, and groups them by its rooms.</summary>
internal static class LevelCovers
{
    /// <summary>A squad spreads over the covers of one group.</summary>
    private const int LeastInGroup = 4;
    private const float Neighbourhood = 3;

    /// <param name="level">With its navigation mesh.</param>
    /// <param name="plan">Whose rooms make the groups, and whose ways stay free.</param>
    /// <param name="objectives">The rooms that are fought for. Their covers are for squads that guard them.</param>
    public static SceneObject AddCovers(this SceneObject level, LevelPlan plan, params string[] objectives)
    {
        var root = level.AddChild("Covers");
        var manager = root.Add<CoverManager>();
        var byRoom = new Dictionary<PlanRoom, List<Cover>>();
        foreach (var (index, spot) in Find(level, plan).Index())
        {
            // A spot inside a room's bounds is at distance 0 from it. One that lies outside them
            // all still gets the nearest room.
            var room = plan.Rooms.MinBy(room =>
                Vector3.Distance(room.Bounds.ClosestPoint(spot.Position), spot.Position)
            )!;
            if (!byRoom.TryGetValue(room, out var covers))
            {
                byRoom[room] = covers = [];
            }

            var cover = root.AddChild($"{index}")
                .Add(
                    new Cover
                    {
                        _coverDirection = spot.Facing,
                        _crouchingCoverPose = spot.Crouching,
                        _standingCoverPose = spot.Standing,
                    }
                );
            cover.Transform.LocalPose = new(spot.Position, Quaternion.LookRotation(spot.Facing));
            covers.Add(cover);
        }

        var all = byRoom.Values.SelectMany(covers => covers).ToList();
        foreach (var cover in all)
        {
            // Taken from all covers and not from one room's, so neighbours are linked through a
            // doorway too.
            cover._nearCovers = all.FindAll(other =>
                other != cover && Vector3.Distance(other.Position, cover.Position) < Neighbourhood
            );
        }

        JoinSmallGroups(byRoom);
        var places = new List<GroupObjective>();
        foreach (var (room, covers) in byRoom)
        {
            var place = root.AddChild(room.Id);
            // The group's object stands in the middle of its covers, not of the room.
            place.Transform.LocalPosition = CoverGroup.CalculateCentroid(covers);
            var group = place.Add(
                new CoverGroup
                {
                    _coverManager = manager,
                    _covers = [.. covers],
                    _isObjective = objectives.Contains(room.Id),
                }
            );
            places.Add(place.Add(new GroupObjective { _coverGroup = group }));
            if (group.IsObjective)
            {
                place.Add(new SquadObjective { _coverGroup = group });
            }
        }

        root.Add(new GroupObjectiveManager { _groupObjectives = [.. places] });
        return level;
    }

    private static List<CoverSpot> Find(SceneObject level, LevelPlan plan)
    {
        var mesh = level.Require<NavigationSurface>().Mesh;
        var doors = plan.Openings.Where(opening => opening.IsWalked).Select(opening => opening.Sill.Position).ToArray();
        // Name, bake input and doors are the key, beside the source folders that the result
        // depends on. Code elsewhere that changes the outcome would have to be listed here as
        // well.
        return BakeCache.Shared.Get(
            "Covers",
            ["src/Content/Levels/Covers", "src/Engine/Physics", "src/Engine/Navigation"],
            (level.Name, BakeInput.Of(level, new NavigationSettings()), doors),
            () => Survey(level, mesh, doors)
        );
    }

    /// <summary>In a world of its own that holds what is solid of the level.</summary>
    private static List<CoverSpot> Survey(SceneObject level, NavigationMesh mesh, Vector3[] doors)
    {
        using var world = new Application();
        // Entered before anything is instantiated, so that the parts come to life in this world.
        // It is left, and the world disposed of, in reverse order.
        using var visit = world.Enter();
        foreach (var part in level.Children.ToArray().Where(part => part.Name is "Solids" or "Props"))
        {
            part.Instantiate();
        }

        // Find returns a finished list, so no ray is left to cast once the world is gone.
        return new CoverSurvey(new NavigationGraph(mesh), world.Physics, doors).Find();
    }

    private static void JoinSmallGroups(Dictionary<PlanRoom, List<Cover>> byRoom)
    {
        // Each pass removes one group, so this ends, and a single group stays however small it is.
        // Groups of 2, 5 and 9 become 7 and 9 if the 5 is the nearest to the 2.
        while (byRoom.Count > 1 && byRoom.MinBy(group => group.Value.Count) is { Value.Count: < LeastInGroup } least)
        {
            // Removed before the search, or it would be nearest to itself. The room that takes the
            // covers gives the joined group its id.
            byRoom.Remove(least.Key);
            var middle = CoverGroup.CalculateCentroid(least.Value);
            byRoom.MinBy(group => Way(CoverGroup.CalculateCentroid(group.Value), middle)).Value.AddRange(least.Value);
        }
    }

    /// <summary>From one storey to the next it is far.</summary>
    private static float Way(Vector3 from, Vector3 to) => (to - from).Flat.Length() + 6 * Math.Abs(to.Y - from.Y);
}

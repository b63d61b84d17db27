using Content.Heist;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>Has agents walk round what only some evenings put up.</summary>
internal static class Obstacles
{
    /// <summary>An agent's width.</summary>
    private const float Room = 0.7f;

    /// <summary>Closes the ground under its solids while it stands there.</summary>
    public static SceneObject InTheWay(this SceneObject thing)
    {
        foreach (var solid in thing.GetAllInChildren<BoxCollider>().ToList())
        {
            solid.SceneObject.Add(new NavigationArea { Size = solid.Size + new Vector3(Room, 0, Room) });
            solid.SceneObject.Add<Obstacle>();
        }

        return thing;
    }

    /// <summary>Cuts the ground wherever the plan's pieces may put up such a thing, so that it can be closed by itself.</summary>
    public static void CutGround(this LevelBuilder level, LevelPlan plan)
    {
        foreach (var (what, pose) in plan.Pieces.SelectMany(piece => piece.Placements))
        foreach (var area in DrawnThings.FindThing(what)?.Value.SceneObject.GetAllInChildren<NavigationArea>() ?? [])
        {
            var (place, ground) = (area.Transform.Pose, level.Root.AddChild($"Ground under {what}"));
            ground.Transform.LocalPose = new(
                pose.Position + Vector3.Transform(place.Position, pose.Rotation),
                pose.Rotation * place.Rotation
            );
            ground.Add(new NavigationArea { Size = area.Size });
        }
    }
}

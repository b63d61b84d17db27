using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Arcade;

/// <summary>
/// The old arcade: the one level in which everything of the older generation has a job. Here it has bare walls, as
/// tests want it; the gallery builds the same rooms to be looked at.
/// </summary>
public static class ArcadeLevel
{
    public const string SceneName = "Playground4";

    private const float Wall = 0.3f;

    /// <summary>The rooms with all their corners, asleep. Each corner is a child of its room.</summary>
    public static SceneObject Build()
    {
        var level = BuildRooms();
        AddCorners(level, Corner.All);
        return level;
    }

    /// <summary>Floors, walls and stairs to walk on, a child for each room.</summary>
    public static SceneObject BuildRooms()
    {
        var level = new SceneObject(SceneName);
        foreach (var room in ArcadePlan.Rooms)
        {
            var walls = level.AddChild(room.Name).AddChild("Walls");
            for (var axis = 0; axis < 3; axis++)
            {
                AddFace(walls, room.Bounds, axis, isFar: false);
                if (axis != 1 || !room.IsOutside)
                {
                    AddFace(walls, room.Bounds, axis, isFar: true);
                }
            }
        }

        AddStairs(level.Find(ArcadePlan.Workshop.Name)!);
        return level;
    }

    /// <summary>Puts corners into the rooms in which they stand.</summary>
    public static void AddCorners(SceneObject level, IEnumerable<Corner> corners)
    {
        foreach (var corner in corners)
        {
            var room =
                ArcadePlan.RoomAt(corner.Pose.Position)
                ?? throw new InvalidOperationException($"The corner '{corner.Name}' stands in no room.");
            level.Find(room.Name)!.AddChild(corner.Build());
        }
    }

    /// <summary>A slab behind one face of a room, in strips that leave its doorways free.</summary>
    private static void AddFace(SceneObject walls, Bounds room, int axis, bool isFar)
    {
        var (along, up) = axis == 1 ? (0, 2) : (2 - axis, 1);
        var face = isFar ? room.Max[axis] : room.Min[axis];
        var outer = isFar ? face + Wall : face - Wall;
        var (from, to) = (
            room.Min.WithElement(axis, MathF.Min(face, outer)),
            room.Max.WithElement(axis, MathF.Max(face, outer))
        );
        var holes = ArcadePlan
            .Doorways.Select(doorway => doorway.Bounds)
            .Where(hole => hole.Expanded(-0.01f).Intersects(new(from, to)))
            .OrderBy(hole => hole.Min[along]);
        foreach (var hole in holes)
        {
            var (left, right) = (hole.Min[along], hole.Max[along]);
            AddBox(walls, from, to.WithElement(along, left));
            AddBox(walls, from.WithElement(along, left), to.WithElement(along, right).WithElement(up, hole.Min[up]));
            AddBox(walls, from.WithElement(along, left).WithElement(up, hole.Max[up]), to.WithElement(along, right));
            from = from.WithElement(along, right);
        }

        AddBox(walls, from, to);
    }

    private static void AddStairs(SceneObject workshop)
    {
        const int Steps = 24;
        var (foot, width, run) = ArcadePlan.Stairs;
        var step = new Vector3(width, ArcadePlan.Roof.Bounds.Min.Y / Steps, run / Steps);
        var stairs = workshop.AddChild("Stairs");
        for (var i = 0; i < Steps; i++)
        {
            var corner = foot + new Vector3(-width / 2, 0, i * step.Z);
            AddBox(stairs, corner, corner + step with { Y = (i + 1) * step.Y });
        }
    }

    private static void AddBox(SceneObject parent, Vector3 from, Vector3 to)
    {
        if (Vector3.GreaterThanAll(to - from, new Vector3(0.001f)))
        {
            var box = parent.AddChild("Box");
            box.Transform.LocalPosition = (from + to) / 2;
            box.Add(new BoxCollider { Size = to - from });
        }
    }
}

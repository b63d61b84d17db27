using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy;
using Legacy.Arcade;

namespace Gallery.Arcade;

/// <summary>The arcade from above, without its roof. Somebody walks through it, and only the rooms in sight are there.</summary>
internal static class RoomEntries
{
    private static readonly Vector3[] Path =
    [
        new(2, 1, 10),
        new(14, 1, 10),
        new(20, 1, 3.6f),
        new(26, 1, 3.6f),
        new(20, 1, 3.6f),
        new(20, 1, 13.7f),
        new(25, 1, 13.7f),
        new(20, 1, 13.7f),
        new(14, 1, 10),
    ];

    [GalleryEntry(At = 6)]
    public static void ArcadeRooms(Stage stage)
    {
        var level = new SceneObject(ArcadeLevel.SceneName);
        foreach (var room in ArcadePlan.Rooms.Where(room => !room.IsOutside))
        {
            var (center, size) = (room.Bounds.Center, room.Bounds.Size);
            level.AddBox(
                "Ground",
                center with
                {
                    Y = -0.3f,
                },
                size with { Y = 0.2f } + new Vector3(0.5f, 0, 0.5f),
                0x101418
            );
            level.AddChild(room.Name).AddBox("Floor", center with { Y = -0.1f }, size with { Y = 0.2f }, 0x6A5040);
        }

        level.AddChild(ArcadePlan.Roof.Name);
        Legacy.Arcade.ArcadeLevel.AddCorners(
            level,
            Corner.All.Where(corner => ArcadePlan.RoomAt(corner.Pose.Position) != ArcadePlan.Roof)
        );
        ArcadeProps.Dress(level);
        Legacy.Arcade.ArcadeRooms.Wire(level);
        stage.Add(level);

        var walker = new SceneObject("Walker");
        walker.AddBox("Body", default, new(0.6f, 1.8f, 0.6f), 0x40E0FF, 4);
        walker.SetLayer(PhysX.Layers.SectorSystem, true);
        walker.Add(new SphereCollider { Radius = 0.3f, IsTrigger = true });
        walker.Add(new RigidBody { UseGravity = false, IsKinematic = true });
        walker.Add<Walker>();
        walker.Transform.Position = Path[0];
        stage.Add(walker);

        var sun = stage.Create("Sun");
        sun.Transform.Rotation = Quaternion.Euler(60, 30);
        sun.Add(new Light { Kind = LightKind.Directional, Intensity = 2 });
        stage.LookFrom(new(15, 22, -7), new(15, 0, 9), 50);
    }

    private sealed class Walker : Component
    {
        private const float Speed = 3.5f;

        private int _next;

        protected override void Update()
        {
            var way = Path[_next] - Transform.Position;
            var step = Speed * Clock.DeltaTime;
            if (way.Length() <= step)
            {
                _next = (_next + 1) % Path.Length;
            }
            else
            {
                Transform.Position += Vector3.Normalize(way) * step;
            }
        }
    }
}

using Content.Levels;
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Tests.Levels;

public sealed class StreetSightTests
{
    private const int Ways = 8;
    private const float Pitch = 6;

    /// <summary>
    /// A room is drawn only as far as its openings show it. Houses stand beside their street's box, so they are easily lost
    /// to whoever stands there and turns round.
    /// </summary>
    [Theory]
    [InlineData("Marketrow")]
    [InlineData("Cornerhold")]
    [InlineData("Granitevault")]
    [InlineData("Lockgate")]
    public void Whoever_turns_round_under_the_sky_sees_ground_and_walls_everywhere(string name)
    {
        using var game = new TestApplication();
        using var template = game.Application.Content.Load<SceneObject>($"{name}/Level");
        var baked = template.Value.GetAllInChildren<LevelLighting>(includeInactive: true)[0];
        var level = game.Create().Add(new LevelLighting { Rooms = baked.Rooms, Openings = baked.Openings });
        var faces = baked
            .SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(renderer => renderer.RoomIndex >= 0)
            .SelectMany(renderer => FacesOf(renderer.Mesh!, renderer.RoomIndex))
            .ToArray();
        var camera = game.Create().Add<Camera>();
        var looks = (
            from room in PlanReader.Read(name).Rooms
            where room.IsUnderSky
            from eye in EyesIn(room)
            from turn in Enumerable.Range(0, Ways)
            select Look(eye, turn * 360f / Ways)
        ).ToArray();

        looks
            .AsParallel()
            .AsOrdered()
            .Where(look => !SeesAnything(look.From, look.Sight, faces))
            .Select(look => look.From)
            .ShouldBeEmpty();

        (Pose From, Sight Sight) Look(Vector3 eye, float heading)
        {
            camera.Transform.Pose = new Pose(eye, Quaternion.Euler(Pitch, heading));
            var sight = new Sight();
            sight.Look(camera.WorldToCamera * camera.Projection, eye, level);
            return (camera.Transform.Pose, sight);
        }
    }

    private static IEnumerable<Vector3> EyesIn(PlanRoom room)
    {
        const float Spacing = 4;
        var area = room.Area.Expanded(-0.4f);
        foreach (var x in Spread(area.X, area.Max.X))
        foreach (var z in Spread(area.Y, area.Max.Y))
        {
            var feet = new Vector3(x, 0, z);
            feet.Y = room.GroundAt(feet);
            if (!room.Solids.Any(solid => solid.Bounds.Expanded(0.3f).Contains(feet + new Vector3(0, 0.5f, 0))))
                yield return feet + new Vector3(0, 1.6f, 0);
        }

        static IEnumerable<float> Spread(float from, float to)
        {
            var steps = Math.Max(1, (int)((to - from) / Spacing));
            return Enumerable.Range(0, steps + 1).Select(i => float.Lerp(from, to, i / (float)steps));
        }
    }

    private static IEnumerable<(int Room, Vector3 Corner, Vector3 First, Vector3 Second)> FacesOf(
        Mesh mesh,
        int room
    ) =>
        mesh
            .Indices.Chunk(3)
            .Select(face =>
            {
                var corner = mesh.Positions[face[0]];
                return (room, corner, mesh.Positions[face[1]] - corner, mesh.Positions[face[2]] - corner);
            });

    /// <summary>Whether a triangle that is drawn turns its front to the middle of the picture.</summary>
    private static bool SeesAnything(
        Pose look,
        Sight sight,
        (int Room, Vector3 Corner, Vector3 First, Vector3 Second)[] faces
    )
    {
        var way = look.Forward;
        foreach (var (room, corner, first, second) in faces)
        {
            var across = Vector3.Cross(way, second);
            var facing = Vector3.Dot(first, across);
            var from = look.Position - corner;
            var u = Vector3.Dot(from, across);
            if (facing <= 1e-7f || u < 0 || u > facing)
                continue;

            var along = Vector3.Cross(from, first);
            var v = Vector3.Dot(way, along);
            var distance = Vector3.Dot(second, along) / facing;
            if (
                v >= 0
                && u + v <= facing
                && distance > 0.01f
                && sight.SeesRoom(room)
                && sight.FrustumOf(room).Touches(Bounds.Around(look.Position + way * distance, new(0.1f)))
            )
                return true;
        }

        return false;
    }
}

/*
 * Checks which rooms and objects Sight finds visible from a camera. The constructor puts the level
 * into a fresh scene. Look then places a camera and fills a new Sight from its view matrix, its
 * position and the level, so no result carries over between looks. Rooms are known by their index
 * in the level: 0 to 2 are the row and 3 is the street.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Tests.Rendering;

/// <summary>Three rooms in a row along z, with doors that are not in line, inside a street that surrounds them.</summary>
public sealed class SightTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly LevelLighting _level = new()
    {
        Rooms =
        [
            Room(0, 10),
            Room(10, 20),
            Room(20, 30),
            new Room { Bounds = new Bounds(new Vector3(-50), new Vector3(50)) },
        ],
        Openings = [Door(0, 10, 0, 1), Door(4, 20, 1, 2), Door(0, 0, 3, 0)],
    };

    public SightTests() => _game.Create().Add(_level);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// From (0, 2) the view through the first door is little more than 1 wide to each side at z =
    /// 20, so it misses the second door at x = 3.5 to 4.5. From x = -3 the slant through the first
    /// door arrives at 3.75 and gets through. An eye within a doorway sees both its rooms, and one
    /// outside every room sees them all.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, "0 1")]
    [InlineData(-3, 2, 15, "0 1 2")]
    [InlineData(0, 2, 180, "0 3")]
    [InlineData(0, 9.95f, 90, "0 1")]
    [InlineData(0, -10, 0, "0 1 3")]
    [InlineData(0, -60, 0, "0 1 2 3")]
    public void Rooms_are_seen_only_through_a_chain_of_openings(float x, float z, float yaw, string expected)
    {
        var sight = Look(x, z, yaw);

        string.Join(' ', Enumerable.Range(0, 4).Where(sight.SeesRoom)).ShouldBe(expected);
    }

    /// <summary>
    /// Both doors at x = 0 are in line with the eye, so z = 15 is seen there but not at x = 4. Room
    /// 2 lies behind the door at x = 4, out of that line. At x = 7 the box is outside the rooms'
    /// walls and thus in the street itself.
    /// </summary>
    [Theory]
    [InlineData(0, 15, true)]
    [InlineData(4, 15, false)]
    [InlineData(0, 25, false)]
    [InlineData(7, 15, true)]
    public void From_the_street_somebody_indoors_is_seen_only_through_the_doors(float x, float z, bool expected) =>
        Look(0, -10, 0).Sees(Bounds.Around(new Vector3(x, 1, z), Vector3.One)).ShouldBe(expected);

    [Fact]
    public void The_floor_behind_an_opening_reflects_its_room_to_an_eye_that_is_close_to_it()
    {
        var camera = CameraAt(0, 8.6f, 0);
        // Scaling y by -1 first flips the world about the floor at y = 0, while the eye passed
        // below stays where it is.
        var mirrored = Matrix4x4.CreateScale(1, -1, 1) * camera.WorldToCamera * camera.Projection;
        var sight = new Sight();

        sight.Look(mirrored, camera.Transform.Position, _level, mirror: 0);

        // The door's mirror image lies at least 1.5 below an eye only 1.4 away, more than 45
        // degrees down. The eye sees the reflecting floor through the real door, so the room
        // behind must count as seen.
        sight.SeesRoom(1).ShouldBeTrue();
    }

    [Fact]
    public void Nothing_is_seen_through_a_shut_door()
    {
        // The portal stands in the middle of the first door and is shut until told otherwise.
        // Opening it must work on the next look, without a step in between.
        var door = _game.Create().Add<OcclusionPortal>();
        door.Transform.Position = new Vector3(0, 1, 10);

        Look(0, 2, 0).SeesRoom(1).ShouldBeFalse();

        door.IsOpen = true;
        Look(0, 2, 0).SeesRoom(1).ShouldBeTrue();
    }

    [Theory]
    [InlineData(10.3f, true)]
    [InlineData(20.9f, false)]
    [InlineData(500, true)]
    public void What_stands_in_a_wall_is_seen_from_the_rooms_beside_it_and_the_sky_from_all(float z, bool expected)
    {
        // The rooms now have walls 0.6 thick between them, and things inside a wall belong to no
        // room. At 10.3 the wall borders the eye's room. At 20.9 it borders only rooms 1 and 2,
        // which cannot be reached. At 500 no room is near, so nothing hides it.
        _level.Rooms = [Room(0, 10), Room(10.6f, 20.6f), Room(21.2f, 30)];
        _level.Openings = [Door(0, 20.9f, 1, 2)];

        Look(0, 2, 0).Sees(Bounds.Around(new Vector3(0, 1, z), new Vector3(1, 2, 0.1f))).ShouldBe(expected);
    }

    private static Room Room(float from, float to) =>
        new() { Bounds = new Bounds(new Vector3(-5, 0, from), new Vector3(5, 3, to)) };

    private static Opening Door(float x, float z, int first, int second) =>
        new(Bounds.Around(new Vector3(x, 1, z), new Vector3(1, 2, 0.2f)), first, second);

    private Sight Look(float x, float z, float yaw)
    {
        var camera = CameraAt(x, z, yaw);
        var sight = new Sight();
        sight.Look(camera.WorldToCamera * camera.Projection, camera.Transform.Position, _level);
        return sight;
    }

    private Camera CameraAt(float x, float z, float yaw)
    {
        var camera = _game.Create().Add<Camera>();
        camera.Transform.Pose = new Pose(new Vector3(x, 1.5f, z), Quaternion.Euler(0, yaw));
        return camera;
    }
}

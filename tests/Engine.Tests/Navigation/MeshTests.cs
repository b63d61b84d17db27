using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tests.Physics;
using static Support.Blockout;
using static Support.OfficeBlock;

namespace Engine.Tests.Navigation;

public sealed class MeshTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("kerb", true)]
    [InlineData("ledge", false)]
    [InlineData("gentle ramp", true)]
    [InlineData("steep ramp", false)]
    [InlineData("stairs of triangles", true)]
    [InlineData("low beam", false)]
    [InlineData("doorway", true)]
    [InlineData("slit", false)]
    [InlineData("body", true)]
    public void Ground_is_joined_where_a_character_can_walk(string obstacle, bool isPassable)
    {
        (Collider[] Parts, float Height) course = obstacle switch
        {
            "kerb" => ([], 0.3f),
            "ledge" => ([], 0.45f),
            "gentle ramp" => ([Ramp(new Vector3(0, 0, 4), 30, 2.31f)], 1.15f),
            "steep ramp" => ([Ramp(new Vector3(0, 0, 4.5f), 55, 2.6f)], 2.14f),
            "stairs of triangles" => (
                [.. Stairs(new Vector3(0, 0, 4), 8, 0.2f, 0.25f).Select(stair => stair.AsMesh())],
                1.6f
            ),
            "low beam" => ([Block(-2, 1.6f, 4, 2, 3, 5)], 0),
            "doorway" => ([Block(-2, 0, 4, -0.5f, 3, 4.2f), Block(0.5f, 0, 4, 2, 3, 4.2f)], 0),
            "slit" => ([Block(-2, 0, 4, -0.33f, 3, 4.2f), Block(0.33f, 0, 4, 2, 3, 4.2f)], 0),
            _ => ([Ball(new Vector3(0, 1, 4), 2).SceneObject.Require<Collider>()], 0),
        };
        var graph = Group([Block(-2, -1, 0, 2, 0, 6), Block(-2, -1, 6, 2, course.Height, 10), .. course.Parts]).Bake();

        var (near, far) = (
            graph.FindNearest(new Vector3(0, 0, 1))!.Value,
            graph.FindNearest(new Vector3(0, course.Height, 9))!.Value
        );

        far.Position.ShouldBeNear(new Vector3(0, course.Height, 9), 0.2f);
        near.Node.CanReach(far.Node).ShouldBe(isPassable);
    }

    [Fact]
    public void In_a_furnished_house_every_point_has_room_for_a_character_and_the_roof_is_left_out()
    {
        var graph = Build(2, 2, furniture: 40).Bake(new Vector3(5, 0, 5));
        var random = new SeededRandom(1);

        var points = Enumerable.Range(0, 1000).Select(_ => graph.RandomPoint(random).Position).ToList();

        points.Count(point => point.Y > 3.9f).ShouldBeInRange(420, 580);
        foreach (var point in points)
        {
            var body = Shape.Capsule(point + new Vector3(0, 0.9f, 0), point + new Vector3(0, 1.4f, 0), 0.25f);
            _game.Application.Physics.Check(body, LayerMask.All).ShouldBeFalse($"at {point}");
            _game
                .Application.Physics.Linecast(
                    point + new Vector3(0, 0.3f, 0),
                    point - new Vector3(0, 0.3f, 0),
                    LayerMask.All
                )
                .ShouldBeTrue($"at {point}");
            point.Y.ShouldBeLessThan(7);

            var probe = point + random.InsideUnitSphere() * 15;
            var least = graph.Nodes.ToArray().Min(node => Vector3.Distance(node.ClosestPoint(probe), probe));
            Vector3.Distance(graph.FindNearest(probe)!.Value.Position, probe).ShouldBe(least, 1e-4f);
        }
    }

    [Fact]
    public void A_line_passes_doorways_stops_before_walls_keeps_to_its_storey_and_allocates_nothing()
    {
        var graph = Build(2, 2).Bake(new Vector3(5, 0, 5));
        var (start, wrongHint) = (new Vector3(5, 0, 5), graph.FindNearest(new Vector3(15, 0, 15))!.Value.Node);

        graph.Linecast(start, new Vector3(5.1f, 1.6f, 18), out _).ShouldBeFalse();
        graph.Linecast(start, new Vector3(5, Storey, 8), out _).ShouldBeTrue();
        graph.Linecast(start, new Vector3(11, 0, 17), out var reached, wrongHint).ShouldBeTrue();
        reached.ShouldBeNear(new Vector3(7.25f, 0, 9.5f), 0.1f);

        // The door between the two rooms is shut.
        graph.FindNearest(new Vector3(5, 0, 10))!.Value.Node.Tag = 6;
        graph.Linecast(start, new Vector3(5.1f, 1.6f, 18), out _).ShouldBeFalse();
        graph.Linecast(start, new Vector3(5.1f, 1.6f, 18), out _, allowedTags: 1).ShouldBeTrue();
        Allocations.Of(() => graph.Linecast(start, new Vector3(11, 0, 17), out _)).ShouldBe(0);
    }
}

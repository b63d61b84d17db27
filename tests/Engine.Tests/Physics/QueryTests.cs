/*
 * Checks the physics queries against known geometry and against slower ways to the same answer.
 * One test places a single collider whose near face can be worked out by hand and puts rays,
 * sweeps, overlaps and penetration to it. Two others use seeded random shapes, so a failure
 * repeats, and compare with sampling or with asking each collider in turn. xUnit builds a new
 * instance for each case, so each has its own physics world.
 */
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using static Support.Blockout;

namespace Engine.Tests.Physics;

public sealed class QueryTests : IDisposable
{
    private readonly TestApplication _game = new();

    private PhysicsWorld Physics => _game.Application.Physics;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The face is where the collider begins on the z axis. Box, mesh and sphere reach 1 from the
    /// center at z = 5 once scaled by 2, which gives 4. The quarter turn lays the capsule along z,
    /// where it reaches 2, which gives 3.
    /// </summary>
    [Theory]
    [InlineData("box", 4)]
    [InlineData("mesh", 4)]
    [InlineData("sphere", 4)]
    [InlineData("capsule", 3)]
    public void Rays_sweeps_and_overlaps_agree_on_where_a_turned_and_scaled_collider_begins(string kind, float face)
    {
        var (center, turn) = (new Vector3(0, 0, 5), Quaternion.Euler(90, 0));
        Collider collider = kind switch
        {
            "box" => Box(center, Vector3.One, turn),
            "mesh" => Box(center, Vector3.One, turn).AsMesh(),
            "sphere" => Place(new SphereCollider(), center, turn),
            _ => Place(new CapsuleCollider(), center, turn),
        };
        collider.Transform.LocalScale = new Vector3(2);

        // The direction is 7 long on purpose: the hit point must not depend on the length of the
        // direction, nor on the endless range.
        Physics
            .Raycast(Vector3.Zero, Vector3.UnitZ * 7, float.PositiveInfinity, LayerMask.All, out var hit)
            .ShouldBeTrue();
        hit.Collider.ShouldBe(collider);
        hit.Point.ShouldBeNear(new Vector3(0, 0, face));
        hit.Normal.ShouldBeNear(-Vector3.UnitZ);
        Physics.Linecast(Vector3.Zero, new Vector3(0, 0, face - 0.01f), LayerMask.All).ShouldBeFalse();
        // This line starts inside the collider and leaves it at the back, which must not count as
        // a hit for any of the four kinds, the mesh included.
        Physics.Linecast(center, center * 3, LayerMask.All).ShouldBeFalse();
        // Each shape reaches 0.5 forward along z, so the same numbers serve all three. With the
        // face at 4, a sweep from the origin stops after 3.5.
        foreach (
            var shape in new[]
            {
                Shape.Sphere(default, 0.5f),
                Shape.Capsule(-Vector3.UnitX, Vector3.UnitX, 0.5f),
                Shape.Box(default, Vector3.One),
            }
        )
        {
            Physics.Sweep(shape, Vector3.UnitZ, 10, LayerMask.All, out hit).ShouldBeTrue();
            hit.Distance.ShouldBe(face - 0.5f, 0.001f);
            // The front of the shape is now at face - 0.01, just short of touching.
            Physics.Check(shape.MovedBy(new Vector3(0, 0, face - 0.51f)), LayerMask.All).ShouldBeFalse();
            // Moved to face - 0.4, the shape reaches 0.1 into the collider. Normal and distance
            // are multiplied because only their product, 0.1 along z, is fixed here, whatever sign
            // each has.
            Physics
                .FindPenetration(shape.MovedBy(new Vector3(0, 0, face - 0.4f)), LayerMask.All, out var gap)
                .ShouldBe(collider);
            (gap.Normal * gap.Distance).ShouldBeNear(new Vector3(0, 0, 0.1f));
        }
    }

    [Fact]
    public void The_gap_to_a_capsule_is_the_least_of_the_gaps_to_the_spheres_along_it()
    {
        var random = new SeededRandom(5);
        for (var round = 0; round < 900; round++)
        {
            var other = (round % 3) switch
            {
                0 => Shape.Box(Point(), Point(), Quaternion.LookRotation(Point())),
                1 => Shape.Triangle(Point(), Point(), Point()),
                _ => Shape.Capsule(Point(), Point(), 0.1f),
            };
            var (from, to) = (Point(), Point());

            // Samples 201 points along the segment as spheres without radius. Both ends lie within
            // 2 of the origin, so the segment is at most 4 long and the samples at most 0.02
            // apart. The nearest sample is then at most 0.01 from the true closest point, hence
            // the tolerance below.
            var least = Enumerable
                .Range(0, 201)
                .Min(step => Shape.Sphere(Vector3.Lerp(from, to, step / 200f), 0).GapTo(other).Distance);

            // Both sides are cut off at zero, so the two ways need only agree that shapes overlap,
            // not how deeply.
            Math.Max(0, Shape.Capsule(from, to, 0).GapTo(other).Distance).ShouldBe(Math.Max(0, least), 0.01f);
        }

        Vector3 Point() => random.InsideUnitSphere() * 2;
    }

    [Fact]
    public void Among_many_colliders_that_move_vanish_and_change_layer_a_ray_finds_what_asking_each_finds()
    {
        var random = new SeededRandom(1);
        var boxes = Enumerable
            .Range(0, 300)
            .Select(_ => Box(Point(), Vector3.One, Quaternion.LookRotation(Point())))
            .ToList();
        var hits = new List<RaycastHit>();
        for (var round = 0; round < 600; round++)
        {
            random.Pick(boxes).Transform.Position = Point();
            // The three remainders run at different periods: a box is disabled in one round of
            // three, put on layer 1 in one of four (3 / 3 = 1, otherwise 0) and made a trigger in
            // one of five. Later picks can undo each of these.
            random.Pick(boxes).Enabled = round % 3 > 0;
            random.Pick(boxes).SceneObject.Layer = round % 4 / 3;
            random.Pick(boxes).IsTrigger = round % 5 == 0;
            _game.Step();
            var ray = new Ray(Point(), random.OnUnitSphere());
            var triggers = (Triggers)(round % 2);

            // Finds the answer without the world's own search, by casting against the shape of
            // each box that the filter lets through. A miss becomes -1 and is dropped, while a
            // distance of 0 still counts.
            var expected = boxes
                .Where(box =>
                    box.Enabled && box.SceneObject.Layer == 0 && (!box.IsTrigger || triggers == Triggers.Include)
                )
                .Select(box =>
                    (Box: (Collider)box, Distance: box.Shape.Raycast(ray, 15, out var distance, out _) ? distance : -1)
                )
                .Where(hit => hit.Distance >= 0)
                .OrderBy(hit => hit.Distance)
                .Select(hit => hit.Box)
                .ToList();

            Physics.RaycastAll(ray.Origin, ray.Direction, 15, LayerMask.Of(0), hits, triggers);
            // The comparison is in order, so RaycastAll must also deliver its hits from near to
            // far.
            hits.Select(hit => hit.Collider).ShouldBe(expected);
            Physics.Raycast(ray.Origin, ray.Direction, 15, LayerMask.Of(0), out var nearest, triggers);
            // When nothing is hit, the expected box is null, and the collider in the hit must be
            // null too.
            nearest.Collider.ShouldBe(expected.FirstOrDefault());
        }

        Vector3 Point() => random.InsideUnitSphere() * 10;
    }

    [Fact]
    public void An_overlap_names_a_mesh_once_fills_no_more_than_its_buffer_and_allocates_nothing()
    {
        Terrain(new Vector3(-2, 0, -2), 4, 4, (_, _) => 0);
        Box(Vector3.UnitX, Vector3.One);
        var (found, hits, ball) = (new Collider[8], new List<RaycastHit>(), Shape.Sphere(default, 1));

        // The ball touches the flat terrain and the box that begins at x = 0.5. The terrain may be
        // touched in several triangles but counts once, which makes 2.
        Physics.Overlap(ball, LayerMask.All, found).ShouldBe(2);
        Physics.Overlap(ball, LayerMask.All, found.AsSpan(0, 1)).ShouldBe(1);
        Physics.RaycastAll(Vector3.UnitY, -Vector3.UnitY, 5, LayerMask.All, hits).ShouldBe(1);
        // A direction that is not a number must yield no hits rather than an exception.
        Physics.RaycastAll(Vector3.UnitY, new Vector3(float.NaN), 5, LayerMask.All, hits).ShouldBe(0);
        // The array and the list are created outside the measured action, and the list has already
        // held a hit, so it needs no room for its first one.
        Allocations
            .Of(() =>
            {
                Physics.Overlap(ball, LayerMask.All, found);
                Physics.RaycastAll(Vector3.UnitY, -Vector3.UnitY, 5, LayerMask.All, hits);
                Physics.Sweep(Shape.Box(Vector3.UnitY * 3, Vector3.One), -Vector3.UnitY, 5, LayerMask.All, out _);
            })
            .ShouldBe(0);
    }
}

using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Physics;

internal sealed partial class CharacterMotor
{
    // Room for a crowded corner, or the list would grow in whichever tick its character first comes to one.
    private readonly List<Obstacle> _obstacles = new(32);

    private Span<Obstacle> Obstacles => CollectionsMarshal.AsSpan(_obstacles);

    /// <summary>Asks the world once for all that the step can reach, in an order that does not depend on its history.</summary>
    private void Gather(PhysicsWorld world, Collider own, in MotionState state, Vector3 way, float yielding)
    {
        var side = _radius + way.Flat.Length() + yielding;
        var climb = way.Flat.Length() / _walkable + Math.Abs(way.Y);
        var below = new Vector3(side, Math.Max(_snapDistance, _stepHeight) + StepSlack + climb, side);
        var above = new Vector3(side, Math.Max(state.Height, state.WantedHeight) + Lift + climb, side);
        _obstacles.Clear();
        var pieces = world.Find(new Bounds(_feet - below, _feet + above), state.CollisionMask, Triggers.Ignore);
        while (pieces.MoveNext())
        {
            var other = pieces.Collider;
            if (other.Body is null || !other.SceneObject.IsWithin(own.SceneObject.Parent!))
            {
                var shape = pieces.Shape;
                var order = (long)other.Id << 32 | (uint)pieces.Triangle;
                _obstacles.Add(
                    new Obstacle(shape, shape.Bounds, order, other.Body is not null || other.MovedInStep is not null)
                );
            }
        }

        Obstacles.Sort();
    }

    /// <summary>
    /// Leaves the level's geometry at once. What moves is given way to like a walk, which walls can stop: the result is
    /// that way, and meanwhile it may stay as deep in each as it is. So a door never presses it through a wall.
    /// </summary>
    private Vector3 LeaveOverlaps()
    {
        var (capsule, giving, isBuried) = (Capsule, Vector3.Zero, false);
        var bounds = capsule.Bounds;
        foreach (ref var obstacle in Obstacles)
        {
            if (
                !obstacle.Bounds.Intersects(bounds)
                || capsule.GapTo(obstacle.Shape) is not { Distance: < -4 * Slack } gap
            )
            {
                continue;
            }

            if (!obstacle.Moves)
            {
                isBuried = true;
            }
            else if (gap.Normal.Y < _walkable)
            {
                obstacle.AllowedDepth = -gap.Distance;
                giving += gap.Normal.Flat.Normalized * -gap.Distance;
            }
        }

        if (isBuried)
        {
            DigOut();
        }

        return giving;
    }

    private void DigOut()
    {
        var start = _feet;
        for (var push = 0; push < MaxPushes; push++)
        {
            if (FindDeepest(skipGround: false) is not var (depth, normal))
            {
                return;
            }

            _feet += normal * depth;
        }

        // There is no room for it here. It may at least walk away, as long as it gets no deeper.
        _feet = start;
        foreach (ref var obstacle in Obstacles)
        {
            obstacle.AllowedDepth = Math.Max(0, -Capsule.GapTo(obstacle.Shape).Distance);
        }
    }

    private (float Depth, Vector3 Normal)? FindDeepest(bool skipGround)
    {
        (float Depth, Vector3 Normal)? deepest = null;
        var capsule = Capsule;
        var bounds = capsule.Bounds.Expanded(-Slack);
        foreach (ref readonly var obstacle in Obstacles)
        {
            if (!obstacle.Bounds.Intersects(bounds))
            {
                continue;
            }

            var gap = capsule.GapTo(obstacle.Shape);
            var depth = -gap.Distance - obstacle.AllowedDepth;
            if (depth > (deepest?.Depth ?? Slack) && !(skipGround && FootingOn(obstacle, 0) is not null))
            {
                deepest = (depth, gap.Normal);
            }
        }

        return deepest;
    }

    /// <summary>Whether what it touches keeps it from sliding down.</summary>
    private bool IsWedged()
    {
        const float Trial = 0.02f;
        var before = (_feet, _kinematic, _dynamic);
        _feet.Y -= Trial;
        var isHeld = !PushOut(sideways: false, 2 * Trial) || before._feet.Y - _feet.Y < Trial / 10;
        (_feet, _kinematic, _dynamic) = before;
        return isHeld;
    }

    private record struct Obstacle(Shape Shape, Bounds Bounds, long Order, bool Moves) : IComparable<Obstacle>
    {
        public float AllowedDepth { get; set; }

        public readonly int CompareTo(Obstacle other) => Order.CompareTo(other.Order);
    }
}

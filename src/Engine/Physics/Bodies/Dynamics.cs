using System.Runtime.InteropServices;
using Engine.Mathematics;
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Engine.Physics;

/// <summary>Moves the dynamic bodies. The solver sees them, and of everything else only what they come near.</summary>
internal sealed class Dynamics(PhysicsWorld world) : IDisposable
{
    /// <summary>The solver takes nothing without size or mass.</summary>
    public const float Thinnest = 0.001f;

    private const float LookAround = 0.15f;
    private const int RelaxingIterations = 3;

    private readonly List<RigidBody> _bodies = [];
    /// <summary>
    /// Holds the colliders whose AwaitsDynamics is set, each once; Step clears flag and list
    /// together.
    /// </summary>
    private readonly List<Collider> _changed = [];
    private World? _solver;

    // All worlds of the solver would share its worker threads, and applications step side by side.
    static Dynamics() => Jitter2.Parallelization.ThreadPool.Instance.ChangeThreadCount(1);

    public ReadOnlySpan<RigidBody> Bodies => CollectionsMarshal.AsSpan(_bodies);

    public List<Joint> Joints { get; } = [];

    public World Solver => _solver ??= CreateSolver();

    /// <summary>
    /// Callers must go on with the shape returned, as it may be a new wrapper with its own ShapeId.
    /// </summary>
    public static RigidBodyShape Offset(RigidBodyShape shape, Pose offset) =>
        offset.Position.Length() < Thinnest && offset.Rotation.AngleTo(Quaternion.Identity) < 0.01f
            ? shape
            : new TransformedShape(shape, offset.Position, JMatrix.CreateFromQuaternion(offset.Rotation));

    /// <summary>What lies on something that goes must fall.</summary>
    public static void WakeBodiesOn(SolverBody solved)
    {
        foreach (var contact in solved.Contacts)
        {
            ((contact.Body1 == solved ? contact.Body2 : contact.Body1).Tag as RigidBody)?.WakeUp();
        }
    }

    /// <summary>
    /// Keeps the list sorted by Depth, so Depth must be set before. With depths 0, 1, 1, 2, a body
    /// of depth 1 goes in at index 3; if none is as shallow, -1 + 1 puts it first.
    /// </summary>
    public void Add(RigidBody body) =>
        _bodies.Insert(_bodies.FindLastIndex(other => other.Depth <= body.Depth) + 1, body);

    public void Remove(RigidBody body)
    {
        _bodies.Remove(body);
        RemoveSolved(body.Solved);
    }

    public SolverBody CreateSolved(ISolverOwner owner, PhysicsMaterial? material)
    {
        var solved = Solver.CreateRigidBody();
        solved.Tag = owner;
        solved.Friction = material?.Friction ?? PhysicsMaterial.DefaultFriction;
        solved.Restitution = material?.Bounciness ?? 0;
        return solved;
    }

    public void RemoveSolved(SolverBody? solved)
    {
        // A body that has joined but was never prepared has nothing in the solver yet.
        if (solved is null)
        {
            return;
        }

        WakeBodiesOn(solved);
        Solver.Remove(solved);
    }

    public void NoteChange(Collider collider)
    {
        // A dynamic body notices its own moves in BeforeStep, by comparing poses.
        if (!collider.AwaitsDynamics && !collider.IsTrigger && collider.Body is not { IsDynamic: true })
        {
            collider.AwaitsDynamics = true;
            _changed.Add(collider);
        }
    }

    public void Step(float seconds)
    {
        // Must precede BeforeStep, which returns false for a body still asleep.
        foreach (var collider in _changed)
        {
            WakeBodiesAround(collider);
        }

        var iterations = 0;
        foreach (var body in Bodies)
        {
            if (body.BeforeStep(seconds))
            {
                // The solver has one count for all, so the most demanding body sets it: 4 and 15
                // give 15. At least 1, because 0 means that all sleep.
                iterations = Math.Max(iterations, Math.Max(1, body.SolverIterations));
                ShowSurroundings(body);
            }
        }

        if (iterations > 0)
        {
            Solve(seconds, iterations);
        }

        foreach (var collider in _changed)
        {
            collider.AwaitsDynamics = false;
            collider.StandIn?.Arrive();
        }

        _changed.Clear();
    }

    public void ShowBetweenTicks(float alpha)
    {
        foreach (var body in Bodies)
        {
            body.ShowBetweenTicks(alpha);
        }
    }

    /// <summary>
    /// Must run before Step: BeforeStep would take a blended pose for a move by the game.
    /// </summary>
    public void ReturnToTick()
    {
        foreach (var body in Bodies)
        {
            body.ReturnToTick();
        }
    }

    public void Dispose() => _solver?.Dispose();

    private World CreateSolver()
    {
        var filter = new ContactFilter(world);
        return new World
        {
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = filter,
            NarrowPhaseFilter = filter,
        };
    }

    private void Solve(float seconds, int iterations)
    {
        // Comes after BeforeStep, which may have made a body anew; Connect compares the solver's
        // bodies to notice that.
        foreach (var joint in Joints)
        {
            joint.Connect(Solver);
        }

        foreach (var collider in _changed)
        {
            collider.StandIn?.Depart(seconds);
        }

        Solver.Gravity = world.Gravity;
        Solver.SolverIterations = (iterations, RelaxingIterations);
        Solver.Step(seconds, multiThread: false);
        // Parents come first, since moving a parent later would carry its already placed children
        // along.
        foreach (var body in Bodies)
        {
            body.AfterStep(world);
        }
    }

    private void WakeBodiesAround(Collider moved)
    {
        if (_bodies.Count == 0 || !moved.IsPlaced)
        {
            return;
        }

        moved.StandIn?.WakeTouching();
        var around = moved.PlacedBounds.Expanded(LookAround);
        var layers = world.LayersTouching(moved.Layer);
        foreach (var entry in world.Solids.Loose)
        {
            if (
                (entry.LayerBit & layers.Bits) != 0
                && entry.Bounds.Intersects(around)
                && entry.Collider.Body is { IsSleeping: true } body
            )
            {
                body.WakeUp();
            }
        }
    }

    private void ShowSurroundings(RigidBody body)
    {
        foreach (var own in body.Colliders)
        {
            var pieces = world.Find(
                own.PlacedBounds.Expanded(LookAround),
                world.LayersTouching(own.Layer),
                Triggers.Ignore
            );
            while (pieces.MoveNext())
            {
                var other = pieces.Collider;
                // The solver has dynamic bodies already, so all remaining pieces of such a
                // collider are skipped.
                if (other.Body is { IsDynamic: true })
                {
                    pieces.SkipCollider();
                    continue;
                }

                // Made at the first approach and then reused; each piece found adds its own
                // triangle.
                other.StandIn ??= new StandIn(this, other);
                other.StandIn.Include(pieces.Triangle);
            }
        }
    }
}

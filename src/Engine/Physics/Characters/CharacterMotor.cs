using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>
/// Moves a capsule through one step. It goes in pieces shorter than its radius; after each, walls push it out, the
/// deepest first, and the ground sets its height. Nothing is swept against a wall, so no seam can catch it.
/// </summary>
internal sealed partial class CharacterMotor
{
    /// <summary>An overlap that counts as touching.</summary>
    private const float Slack = 5e-4f;
    private const int MaxPushes = 8;
    private const int MaxPieces = 32;

    private float _radius;
    private float _height;
    private float _stepHeight;
    private float _snapDistance;
    private float _walkable;
    private Vector3 _feet;
    private Vector3 _kinematic;
    private Vector3 _dynamic;
    private Footing? _ground;
    private float _hop;

    /// <summary>Returns how much of its rise came from edges and not from slopes.</summary>
    public float Move(CharacterController character, PhysicsWorld world, ref CharacterStep step)
    {
        ref var state = ref step.State;
        var way = step.Velocity * step.Seconds;
        if (!state.HasCollider)
        {
            (state.Position, state.IsGrounded, state.GroundNormal) = (state.Position + way, false, Vector3.UnitY);
            return 0;
        }

        _radius = character.Radius;
        _walkable = MathF.Cos(float.DegreesToRadians(character.MaxSlope));
        _stepHeight = (step.Features & CharacterFeatures.StepUp) != 0 ? character.StepHeight : 0;
        _snapDistance = (step.Features & CharacterFeatures.SnapToGround) != 0 ? character.SnapDistance : 0;
        (_feet, _height, _hop) = (state.Position, Math.Min(state.Height, state.WantedHeight), 0);
        (_kinematic, _dynamic) = (state.KinematicVelocity, state.DynamicVelocity);
        _ground = state.IsGrounded ? new Footing(_feet.Y, state.GroundNormal) : null;

        way = way.ClampedTo(MaxPieces * PieceLength);
        var yielding = character.DepenetrationSpeed * step.Seconds;
        Gather(world, character.Collider, state, way, yielding);
        way += LeaveOverlaps().ClampedTo(yielding);
        Grow(state.WantedHeight);

        var isContinuous = (step.Features & CharacterFeatures.ContinuousDetection) != 0;
        var pieces = isContinuous ? Math.Max(1, (int)MathF.Ceiling(way.Length() / PieceLength)) : 1;
        for (var piece = 0; piece < pieces; piece++)
        {
            if (_ground is not null)
            {
                Walk(way.Flat / pieces);
            }
            else
            {
                Fly(way / pieces);
            }
        }

        (state.Position, state.Height) = (_feet, _height);
        (state.IsGrounded, state.GroundNormal) = (_ground is not null, _ground?.Normal ?? Vector3.UnitY);
        (state.KinematicVelocity, state.DynamicVelocity) = (_kinematic, _ground is null ? _dynamic : _dynamic.Flat);
        return _hop;
    }

    private float PieceLength => _radius / 2;

    /// <summary>How far the steepest walkable slope rises over one piece of the way.</summary>
    private float SlopeRise => PieceLength * MathF.Sqrt(1 - _walkable * _walkable) / _walkable;

    private float Lift => Math.Max(_stepHeight + StepSlack, SlopeRise);

    private Shape Capsule =>
        Shape.Capsule(_feet + new Vector3(0, _radius, 0), _feet + new Vector3(0, _height - _radius, 0), _radius);

    private static Vector3 Clip(Vector3 velocity, Vector3 normal) =>
        velocity - normal * Math.Min(0, Vector3.Dot(velocity, normal));

    private void Walk(Vector3 way)
    {
        var (start, before) = (_feet, _ground!.Value);
        _feet += way;
        var isFree = LeaveWalls();
        _ground = FindGround(Math.Max(_snapDistance, Slack));
        if (_ground is { } ground && Math.Abs(ground.Height - _feet.Y) > Slack / 10)
        {
            // At its new height it may touch other things: a lintel, the foot of a steep slope.
            var level = _feet = _feet with { Y = ground.Height };
            isFree = LeaveWalls();
            if (_feet != level && FindGround(_snapDistance) is { } moved)
            {
                (_ground, _feet.Y) = (moved, moved.Height);
                isFree &= FindDeepest(skipGround: true) is not { Depth: > 4 * Slack };
            }
        }

        if (!isFree)
        {
            Stop(start);
            _ground = before;
            return;
        }

        var gone = _feet - start;
        _hop += gone.Y + Vector3.Dot(gone.Flat, before.Normal) / Math.Max(before.Normal.Y, _walkable);
    }

    private void Fly(Vector3 way)
    {
        // Sideways first, with steep slopes as upright walls, or it could run up them.
        var start = _feet;
        _feet += way.Flat;
        if (!LeaveWalls())
        {
            Stop(start);
        }

        if (way.Y <= 0 && FindGround(Slack - way.Y) is { } ground)
        {
            var level = _feet;
            _feet.Y = ground.Height;
            if (LeaveWalls())
            {
                _hop += Math.Max(0, ground.Height - level.Y);
                _ground = ground;
                return;
            }

            _feet = start;
        }

        var before = _feet;
        _feet.Y += way.Y;
        if (!PushOut(sideways: false))
        {
            _feet = before with { X = start.X, Z = start.Z };
            _dynamic = Vector3.Zero;
        }

        // Wedged between steep faces it must count as standing, or it could never jump out.
        if (way.Y < 0 && _feet.Y - before.Y > way.Y / 100 && IsWedged())
        {
            _ground = new Footing(_feet.Y, Vector3.UnitY);
        }
    }

    private void Stop(Vector3 place)
    {
        _feet = place;
        (_kinematic, _dynamic) = (Vector3.Zero, new Vector3(0, _dynamic.Y, 0));
    }

    private bool LeaveWalls() => PushOut(sideways: true);

    /// <summary>Takes it out of what it overlaps; false if there is no way out nearby.</summary>
    private bool PushOut(bool sideways)
    {
        var start = _feet;
        var (previous, previousDepth) = (Vector3.Zero, 0f);
        for (var push = 0; push < MaxPushes; push++)
        {
            if (FindDeepest(skipGround: sideways) is not var (depth, contactNormal))
            {
                return true;
            }

            var normal = sideways ? contactNormal.Flat.Normalized : contactNormal;

            // If both walls of a corner hold it, it leaves the second along the first and ends in the crease.
            var cosine = Vector3.Dot(normal, previous);
            var isHeldByBoth = depth * cosine < previousDepth * (1 - cosine * cosine);
            var direction = isHeldByBoth ? normal.OnPlane(previous).Normalized : normal;
            var gain = Vector3.Dot(direction, contactNormal);
            if (depth > gain * _radius * 2)
            {
                return false;
            }

            _feet += direction * (depth / gain);
            if (Vector3.Distance(_feet, start) > _radius * 2)
            {
                return false;
            }

            _dynamic = Clip(Clip(_dynamic, normal), direction);
            if (sideways)
            {
                _kinematic = Clip(Clip(_kinematic, normal), direction);
            }

            (previous, previousDepth) = (normal, depth);
        }

        return false;
    }

    private void Grow(float wanted)
    {
        if (wanted <= _height)
        {
            return;
        }

        // A little slimmer, so that a wall on which it leans is not taken for a ceiling.
        const float Slimming = 0.01f;
        var head = Shape.Sphere(_feet + new Vector3(0, _height - _radius + Slimming, 0), _radius - Slimming);
        var room = wanted - _height;
        var height = wanted;
        foreach (ref readonly var obstacle in Obstacles)
        {
            if (head.Sweep(obstacle.Shape, Vector3.UnitY, room, out var distance, out _))
            {
                height = Math.Min(height, _height + distance);
            }
        }

        _height = height;
    }
}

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

    /// <summary>How much further than it has moved it may be pushed.</summary>
    private const float Leeway = 0.01f;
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
        var reach = way.Length() + Leeway;
        if (!LeaveWalls(reach))
        {
            Stop(start);
            return;
        }

        _ground = FindGround(_snapDistance + Slack);
        if (_ground is { } ground && !StandOn(ground, reach))
        {
            if (ground.Height > _feet.Y)
            {
                Stop(start);
                _ground = before;
                return;
            }

            _ground = null;
        }

        if (_ground is null)
        {
            // In a crevice there is nothing to stand on, and nowhere to fall either.
            _ground = IsWedged() ? before : null;
        }
        else
        {
            var gone = _feet - start;
            _hop += gone.Y + Vector3.Dot(gone.Flat, before.Normal) / Math.Max(before.Normal.Y, _walkable);
        }
    }

    /// <summary>Takes the height of the ground. False, with nothing changed, if a lintel or a steep face is in the way.</summary>
    private bool StandOn(Footing ground, float reach)
    {
        var before = (_feet, _kinematic, _dynamic);
        for (var attempt = 0; attempt < MaxPushes; attempt++)
        {
            var rise = ground.Height - _feet.Y;
            var level = _feet = _feet with { Y = ground.Height };
            if (Math.Abs(rise) > Slack && !LeaveWalls(reach))
            {
                break;
            }

            if (_feet == level)
            {
                _ground = ground;
                return true;
            }

            if ((_feet - before._feet).Flat.Length() > reach || FindGround(_snapDistance + Slack) is not { } moved)
            {
                break;
            }

            ground = moved;
        }

        (_feet, _kinematic, _dynamic) = before;
        return false;
    }

    private void Fly(Vector3 way)
    {
        // Sideways first, with steep slopes as upright walls, or it could run up them.
        var start = _feet;
        var reach = way.Length() + Leeway;
        _feet += way.Flat;
        if (!LeaveWalls(reach))
        {
            Stop(start);
        }

        if (way.Y <= 0 && FindGround(Slack - way.Y) is { } ground && StandOn(ground, reach))
        {
            _hop += Math.Max(0, _feet.Y - start.Y);
            return;
        }

        _feet.Y += way.Y;
        if (!PushOut(sideways: false, reach))
        {
            _feet = start;
            _dynamic = Vector3.Zero;
        }

        // Wedged between steep faces it must count as standing, or it could never jump out.
        if (way.Y < 0 && _feet.Y - start.Y > way.Y / 100 && IsWedged())
        {
            _ground = new Footing(_feet.Y, Vector3.UnitY);
        }
    }

    private void Stop(Vector3 place)
    {
        _feet = place;
        (_kinematic, _dynamic) = (Vector3.Zero, new Vector3(0, _dynamic.Y, 0));
    }

    private bool LeaveWalls(float reach) => PushOut(sideways: true, reach);

    /// <summary>Takes it out of what it overlaps; false if there is no way out within reach.</summary>
    private bool PushOut(bool sideways, float reach)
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
            if (depth > gain * reach * 2)
            {
                return false;
            }

            _feet += direction * (depth / gain);
            if (Vector3.Distance(_feet, start) > reach)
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

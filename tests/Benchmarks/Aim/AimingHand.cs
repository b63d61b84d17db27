using Engine.Input;

namespace Benchmarks;

/// <summary>
/// A practised player's hand. It acts on what the eye saw a moment ago and on what it has done itself since, and is never
/// exact. It does not know of any help, but gets used to it as players do. What differs is only what it holds.
/// </summary>
internal abstract class AimingHand(InputFeed controls)
{
    private const int ReactionTicks = 10;
    private readonly Queue<(Vector2 Offset, Vector2 Turn)> _past = new();
    private readonly Random _nerves = new(7);
    private Vector2 _last;
    private Vector2 _turnsSince;

    /// <summary>Degrees that it seems to take in a tick to stay on the target.</summary>
    private Vector2 _pace;

    protected InputFeed Controls => controls;

    /// <param name="offset">Degrees from the crosshair to the target, to the right and upwards.</param>
    /// <returns>The degrees by which he believes to be off.</returns>
    public float Follow(Vector2 offset)
    {
        var off = offset;
        if (_past.Count == ReactionTicks)
        {
            var (seen, turn) = _past.Dequeue();
            _pace = Vector2.Lerp(_pace, seen - _last + turn, 0.1f);
            off = seen + _pace * ReactionTicks - _turnsSince;
            _turnsSince -= turn;
            _last = seen;
        }

        var own = Turn(off, _pace);
        _past.Enqueue((offset, own));
        _turnsSince += own;
        return off.Length();
    }

    public abstract void Fire();

    /// <summary>A bell curve around 0.</summary>
    protected Vector2 Tremor(float size) => size * new Vector2(Nerve(), Nerve());

    /// <param name="off">Degrees from the crosshair to where he believes the target to be.</param>
    /// <param name="pace">Degrees that it goes in a tick.</param>
    /// <returns>The degrees by which he means to have turned.</returns>
    protected abstract Vector2 Turn(Vector2 off, Vector2 pace);

    private float Nerve() => _nerves.NextSingle() + _nerves.NextSingle() + _nerves.NextSingle() - 1.5f;
}

internal class MouseHand(InputFeed controls) : AimingHand(controls)
{
    private const float CountsPerDegree = 1 / 0.07f;

    public override void Fire() => Controls.Tap(Key.Mouse0);

    protected override Vector2 Turn(Vector2 off, Vector2 pace)
    {
        var way = 0.2f * off + pace;
        Controls.MoveMouseBy((way * (Vector2.One + Tremor(0.5f)) + Tremor(0.06f)) * CountsPerDegree);
        return way;
    }
}

internal sealed class ThumbHand(InputFeed controls) : AimingHand(controls)
{
    private const float FastestTurn = 4;
    private const float DeadZone = 0.15f;
    private const float TravelPerTick = 0.12f;
    private readonly Gamepad _gamepad = controls.Connect();
    private Vector2 _tilt;

    public override void Fire() => Controls.Tilt(_gamepad, GamepadAxis.RightTrigger, 1);

    protected override Vector2 Turn(Vector2 off, Vector2 pace)
    {
        var turn = 0.1f * off + pace;
        var speed = Math.Min(turn.Length() / FastestTurn, 1);
        var wanted = speed > 0 ? Vector2.Normalize(turn) * (DeadZone + (1 - DeadZone) * MathF.Sqrt(speed)) : default;
        var way = wanted + Tremor(0.2f) - _tilt;
        _tilt += way * Math.Min(1, TravelPerTick / Math.Max(way.Length(), 1e-6f));
        Controls.Tilt(_gamepad, GamepadAxis.RightTrigger, 0);
        Controls.Tilt(_gamepad, GamepadAxis.RightX, _tilt.X);
        Controls.Tilt(_gamepad, GamepadAxis.RightY, _tilt.Y);
        return turn;
    }
}

/// <summary>Brings the crosshair onto the target and then rests, so that only the assist turns.</summary>
internal sealed class RestingHand(InputFeed controls) : MouseHand(controls)
{
    private int _ticks;

    public override void Fire() { }

    protected override Vector2 Turn(Vector2 off, Vector2 pace) => _ticks++ < 60 ? base.Turn(off, pace) : default;
}

using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// A foot that stays where it was set down while the figure above it turns, slows down or moves on. It follows its clip
/// again once that lifts it, or takes a step of its own before the leg is wrung.
/// </summary>
internal struct Sole
{
    /// <summary>Degrees and metres from where the clips have it, for a foot that has just been set down.</summary>
    private const float WidestTurn = 40;
    private const float LongestWay = 0.2f;

    /// <summary>What is left of these for one that has stood for so many seconds: nobody stays there with wrung legs.</summary>
    private const float ShareAtRest = 0.3f;
    private const float SecondsToRest = 1.2f;

    /// <summary>Of both limits, at which it doesn't wait for the other foot.</summary>
    private const float Unbearable = 1.8f;

    private const float StepSeconds = 0.24f;
    private const float StepHeight = 0.05f;

    /// <summary>How quickly a foot in the air gets to where its clip has it.</summary>
    private const float SwingRate = 12;

    /// <summary>Of the figure's speed, at which its clip still takes a foot along.</summary>
    private const float SpeedInAir = 0.7f;

    /// <summary>The ends of a sole, as the ankle sees them.</summary>
    public static readonly Vector3 Heel = new(0, -0.085f, -0.05f);
    public static readonly Vector3 Tip = new(0, -0.085f, 0.18f);

    /// <summary>Where it was drawn, and where its clip had it, both in the world.</summary>
    private Pose _drawn;
    private Vector3 _clip;
    private float _heading;
    private bool _stands;

    private Vector3 _way;
    private float _secondsStood;

    /// <summary>The share of its own step that is still to come.</summary>
    private float _step;

    /// <summary>Degrees to the right of its clip.</summary>
    public float Turn { get; private set; }

    public readonly bool IsStepping => _step > 0;

    public readonly bool IsWhereItsClipHasIt => _way.LengthSquared() < 1e-6f && Math.Abs(Turn) < 0.1f && _step == 0;

    /// <summary>Stands where its clip has it.</summary>
    public void Reset(Pose clip) =>
        this = new()
        {
            _drawn = clip,
            _clip = clip.Position,
            _heading = HeadingOf(clip),
            _stands = true,
        };

    /// <summary>Where it is to be drawn in this frame, in the world as its clip.</summary>
    /// <param name="isLow">Whether the clip has it on the ground, or just above.</param>
    /// <param name="mayStep">Whether the other foot bears the figure.</param>
    /// <param name="advance">How far the figure has moved since the last frame.</param>
    public Pose Follow(Pose clip, bool isLow, bool mayStep, Vector3 advance, float seconds)
    {
        // Caught before it lands, a foot would be left behind by the rest of its swing.
        var swings = Vector3.Dot(clip.Position - _clip, advance) > SpeedInAir * advance.LengthSquared();
        _stands = isLow && (_stands || !swings);
        var (before, heading) = (_heading, HeadingOf(clip));
        (_clip, _heading) = (clip.Position, heading);
        if (_step > 0)
        {
            var rest = Math.Max(0, _step - seconds / StepSeconds);
            var left = Scalars.SmoothStep(0, 1, rest) / Scalars.SmoothStep(0, 1, _step);
            (_way, Turn, _step) = (_way * left, Turn * left, rest);
        }
        else if (_stands)
        {
            Turn -= Scalars.DeltaAngle(before, heading);
            var slid = Place(clip);
            var end = slid.TransformDirection(Tip).Y < slid.TransformDirection(Heel).Y ? Tip : Heel;
            _way -= (slid.TransformPoint(end) - _drawn.TransformPoint(end)).Flat;
            _secondsStood += seconds;
            var strain = Math.Max(Math.Abs(Turn) / WidestTurn, _way.Length() / LongestWay);
            if (
                strain
                > (mayStep ? float.Lerp(1, ShareAtRest, Scalars.Clamp01(_secondsStood / SecondsToRest)) : Unbearable)
            )
            {
                (_step, _secondsStood) = (1, 0);
            }
        }
        else
        {
            var left = MathF.Exp(-SwingRate * seconds);
            (_way, Turn, _secondsStood) = (_way * left, Turn * left, 0);
        }

        return _drawn = Place(clip);
    }

    private readonly Pose Place(Pose clip) =>
        new(
            clip.Position + _way + StepHeight * float.SinPi(_step) * Vector3.UnitY,
            Quaternion.Euler(0, Turn) * clip.Rotation
        );

    private static float HeadingOf(Pose foot)
    {
        var forward = foot.Forward;
        return float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z));
    }
}

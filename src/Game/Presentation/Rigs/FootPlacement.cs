using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// Keeps a figure's soles where they were set down, and lays them on a slope, since all its clips are made for level
/// ground, or on stairs if it stands still. The body comes down as far as the leg on the lower side needs.
/// </summary>
public sealed class FootPlacement : Component, IFinishPose
{
    /// <summary>How quickly it follows another slope, and a foot that reaches lower or higher than the last.</summary>
    private const float SlopeRate = 12;
    private const float SinkingRate = 18;
    private const float RisingRate = 2.5f;

    /// <summary>Metres. Any more, and shots at the head that is seen would miss the one that is hit.</summary>
    private const float DeepestSinking = 0.1f;

    /// <summary>Metres above the lower one within which a sole also touches the ground, and above the ground for both.</summary>
    private const float Touch = 0.012f;
    private const float HighestTouch = 0.05f;
    private const float Sunk = 0.002f;

    /// <summary>Of rise and sinking together: nobody sees less.</summary>
    private const float LeastSeen = 0.005f;

    /// <summary>Metres in a frame. Whoever gets further was put there.</summary>
    private const float LongestStride = 0.6f;

    [Serialized]
    internal AnimationMixer _mixer = null!;

    /// <summary>Each is followed by its leg's shin, foot and toes.</summary>
    [Serialized]
    internal int[] _thighs = [];

    /// <summary>How much the ground rises for each metre along the world's x and z; nothing along y.</summary>
    private Vector3 _slope;

    /// <summary>How far the ground lies below the figure's root.</summary>
    private float _depth;
    private float _sinking;
    private bool _hasStood;

    private FlightOfStairs? _stairs;
    private bool _knowsStairs;

    /// <summary>From 0, on the slope over the stairs' noses, to 1, on the stairs.</summary>
    private float _onStairs;

    // Of the right leg, and of the left.
    private readonly Vector3[] _ways = new Vector3[2];
    private readonly Sole[] _soles = new Sole[2];
    private readonly Pose[] _held = new Pose[2];
    private Vector3 _place;
    private int _followedIn;
    private bool _isOnFeet;

    private bool HasFeetOfClips => _soles[0].IsWhereItsClipHasIt && _soles[1].IsWhereItsClipHasIt;

    /// <summary>Called in each frame in which the figure is seen.</summary>
    /// <param name="normal">Of the ground, in the world; none for a figure that doesn't stand on its feet.</param>
    /// <param name="depth">Metres from the figure's root down to the ground.</param>
    /// <param name="isStill">Whoever walks stays on the slope, or each step would jolt.</param>
    public void StandOn(Vector3 normal, float depth, bool isStill)
    {
        _isOnFeet = normal.Y > 0;
        var slope = _isOnFeet ? -normal.Flat / normal.Y : Vector3.Zero;
        var step = _hasStood ? Scalars.Approach(SlopeRate, Clock.DeltaTime) : 1;
        (_slope, _depth) = (Vector3.Lerp(_slope, slope, step), float.Lerp(_depth, depth, step));
        _hasStood = true;
        if (isStill && !_knowsStairs)
        {
            _stairs = FindStairs();
        }

        _knowsStairs = isStill;
        _onStairs = float.Lerp(_onStairs, isStill && _stairs.IsAlive() ? 1 : 0, step);
        _mixer.Finisher = _isOnFeet || _slope.Length() + _sinking > LeastSeen || !HasFeetOfClips ? this : null;
    }

    void IFinishPose.Finish(Span<Pose> bones)
    {
        if (!KeepSoles(bones) && _slope.Length() + _sinking < LeastSeen)
        {
            return;
        }

        var slope = Vector3.Transform(_slope, Quaternion.Conjugate(_mixer.Transform.Rotation));
        var tilt = Quaternion.FromTo(Vector3.UnitY, Vector3.UnitY - slope);
        Span<Pose> feet = stackalloc Pose[_thighs.Length];
        var missing = 0f;
        for (var leg = 0; leg < feet.Length; leg++)
        {
            var foot = _held[leg];
            var ground = Vector3.Dot(foot.Position, slope) - _depth;
            var height = foot.Position.Y * MathF.Sqrt(1 + slope.LengthSquared());
            feet[leg] = new Pose(foot.Position with { Y = ground + height }, tilt * foot.Rotation);
            if (_onStairs > 0.01f && _stairs.IsAlive())
            {
                // Whoever turns on the spot changes stairs, one foot after the other.
                var way = WayToStair(_stairs, foot, slope);
                _ways[leg] = Vector3.Lerp(way, _ways[leg], _onStairs * MathF.Exp(-SlopeRate * Clock.DeltaTime));
                feet[leg] = Pose.Lerp(feet[leg], foot with { Position = foot.Position + _ways[leg] }, _onStairs);
            }

            missing = Math.Max(missing, Leg.Shortfall(LegOf(bones, leg), feet[leg].Position));
        }

        var rate = missing > _sinking ? SinkingRate : RisingRate;
        _sinking = float.Lerp(_sinking, Math.Min(missing, DeepestSinking), Scalars.Approach(rate, Clock.DeltaTime));
        foreach (ref var bone in bones)
        {
            bone = bone with { Position = bone.Position - new Vector3(0, _sinking, 0) };
        }

        for (var leg = 0; leg < feet.Length; leg++)
        {
            Leg.Bend(LegOf(bones, leg), feet[leg], _soles[leg].Turn);
        }
    }

    private Span<Pose> LegOf(Span<Pose> bones, int leg) => bones.Slice(_thighs[leg], 4);

    /// <summary>Finds where each foot is held, as the figure sees it; false if that is where the clips have both.</summary>
    private bool KeepSoles(ReadOnlySpan<Pose> bones)
    {
        var root = _mixer.Transform.Pose;
        var (right, left) = (bones[_thighs[0] + 2], bones[_thighs[1] + 2]);
        var (rightHeight, leftHeight) = (HeightOf(right), HeightOf(left));
        var lowest = _isOnFeet ? Math.Min(rightHeight, leftHeight) : float.MinValue;
        var highest = Math.Min(Math.Max(0, lowest) + Touch, HighestTouch);
        var isNew = Clock.FrameCount - _followedIn > 1 || Vector3.Distance(root.Position, _place) > LongestStride;
        var seconds = Clock.FrameCount == _followedIn ? 0 : Clock.DeltaTime;
        var advance = (root.Position - _place).Flat;
        (_place, _followedIn) = (root.Position, Clock.FrameCount);
        _held[0] = Keep(ref _soles[0], right, rightHeight, leftHeight <= highest && !_soles[1].IsStepping);
        _held[1] = Keep(ref _soles[1], left, leftHeight, rightHeight <= highest && !_soles[0].IsStepping);
        return !HasFeetOfClips || (_isOnFeet && lowest < -Sunk);

        Pose Keep(ref Sole sole, Pose foot, float height, bool mayStep)
        {
            // Between two clips a foot may come to lie in the floor.
            var lift = _isOnFeet ? Math.Max(0, -height) : 0;
            var clip = root * (foot with { Position = foot.Position + lift * Vector3.UnitY });
            if (isNew)
            {
                sole.Reset(clip);
                return foot;
            }

            return root.Inverse() * sole.Follow(clip, _isOnFeet && height <= highest, mayStep, advance, seconds);
        }
    }

    /// <summary>Of the lower end of a sole.</summary>
    private static float HeightOf(Pose foot) =>
        foot.Position.Y + Math.Min(foot.TransformDirection(Sole.Tip).Y, foot.TransformDirection(Sole.Heel).Y);

    /// <summary>A rig from the pool has stood elsewhere.</summary>
    protected override void OnDisable()
    {
        (_mixer.Finisher, _hasStood) = (null, false);
        (_slope, _depth, _sinking) = (Vector3.Zero, 0, 0);
        (_stairs, _knowsStairs, _onStairs) = (null, false, 0);
    }

    private FlightOfStairs? FindStairs()
    {
        const float Reach = 0.5f;
        var origin = _mixer.Transform.Position + Reach * Vector3.UnitY;
        var mask = LayerMaskCache.DefaultLayerMask;
        return Application.Physics.Raycast(origin, -Vector3.UnitY, 2 * Reach, mask, out var hit)
            ? hit.Collider.SceneObject.Get<FlightOfStairs>()
            : null;
    }

    /// <summary>The way from where a foot is on level ground to a stair that bears the end that points uphill.</summary>
    private Vector3 WayToStair(FlightOfStairs stairs, Pose foot, Vector3 slope)
    {
        // With feet as far apart as on a floor, the lower leg would not reach.
        var uphill = slope.Normalized;
        var closer = -0.5f * Vector3.Dot(foot.Position, uphill) * uphill;
        var end = foot.TransformPoint(Vector3.Dot(foot.Forward, slope) > 0 ? Sole.Tip : Sole.Heel) with { Y = 0 };
        var stair = stairs.NearestFooting(_mixer.Transform.TransformPoint(end + closer));
        return _mixer.Transform.InverseTransformPoint(stair) - end;
    }
}

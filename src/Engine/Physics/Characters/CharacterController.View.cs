using Engine.Mathematics;
using Engine.Time;

namespace Engine.Physics;

// Where it is shown and where it looks. Nothing here reaches a later step, except the look as set outside a frame's rendering.
public sealed partial class CharacterController
{
    private const float CorrectionFading = 15;
    private const float LongestCorrection = 2;

    private MotionState _previous;
    private (Vector3 Position, Vector2 Look) _shown;
    private Vector2? _frameLook;
    private Vector3 _correction;

    /// <summary>As <see cref="FixedData"/>, but with the position and look that this frame shows.</summary>
    public MotionState RenderData =>
        _state with
        {
            Position = _shown.Position,
            LookPitch = _shown.Look.X,
            LookYaw = _shown.Look.Y,
        };

    /// <summary><see cref="FixedData"/> in a tick, else <see cref="RenderData"/>.</summary>
    public MotionState Data => IsInTick ? _state : RenderData;

    private bool IsInTick => Application.Loop.Phase == FramePhase.Ticks;

    private bool IsRendering => Application.Loop.Phase == FramePhase.NetworkRender;

    /// <summary>
    /// Degrees; the pitch is kept within a quarter turn. While networked behaviours render, it changes only what is
    /// shown until the next tick, so that aiming is as quick as the frames and is still counted once.
    /// </summary>
    public void SetLookRotation(float pitch, float yaw)
    {
        if (!float.IsFinite(pitch + yaw))
        {
            return;
        }

        _shown.Look = new Vector2(Math.Clamp(pitch, -90, 90), Math.Abs(yaw) > 180 ? Scalars.DeltaAngle(0, yaw) : yaw);
        if (!IsRendering)
        {
            (_state.LookPitch, _state.LookYaw) = (_shown.Look.X, _shown.Look.Y);
        }

        _frameLook = IsInTick ? null : _shown.Look;
    }

    public void AddLookRotation(float pitch, float yaw)
    {
        var look = IsRendering ? _shown.Look : _state.LookPitchYaw;
        SetLookRotation(look.X + pitch, look.Y + yaw);
    }

    /// <summary>After a replay: hides, for a moment, that the last tick had been predicted to end at <paramref name="predicted"/>.</summary>
    public void Correct(Vector3 predicted)
    {
        _correction += predicted - _state.Position;
        if ((_features & CharacterFeatures.PredictionCorrection) == 0 || _correction.Length() > LongestCorrection)
        {
            _correction = Vector3.Zero;
        }
    }

    /// <summary>Takes back what showing it did: its transform is on the last tick's pose again, where its collider has stayed.</summary>
    public void ReturnToTick()
    {
        _frameLook = null;
        _shown = (_state.Position, _state.LookPitchYaw);
        Transform.Pose = new Pose(_state.Position, Facing(_state.LookYaw));
    }

    /// <summary>Shows it between its last two steps, 0 to 1. Once in a frame.</summary>
    public void Present(float alpha)
    {
        _correction *= 1 - Scalars.Approach(CorrectionFading, Clock.DeltaTime);
        Present(_previous, _state, alpha);
    }

    /// <summary>Shows it between any two states, such as two snapshots of a character that is not simulated here.</summary>
    public void Present(in MotionState from, in MotionState to, float alpha)
    {
        alpha = from.Teleports == to.Teleports ? alpha : 1;
        var position = Vector3.Lerp(from.Position, to.Position, alpha) + _correction;
        position.Y += float.Lerp(from.StepOffset, to.StepOffset, alpha);
        var turn = new Vector2(to.LookPitch - from.LookPitch, Scalars.DeltaAngle(from.LookYaw, to.LookYaw));
        _shown = (position, _frameLook ?? from.LookPitchYaw + turn * alpha);
        Transform.Pose = new Pose(position, Facing(_shown.Look.Y));
    }
}

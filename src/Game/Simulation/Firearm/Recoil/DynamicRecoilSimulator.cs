using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Works out each round's recoil as it is fired. What does not settle becomes part of the look.</summary>
[TickAfter(typeof(FirearmSimulator))]
public sealed partial class DynamicRecoilSimulator : NetworkBehaviour, IRecoilSimulator
{
    private const float AtRestSquared = 1e-10f;

    [AutoGet]
    internal FirearmSimulator _firearmSimulator = null!;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [Inject]
    private DeterministicRandomCache _randomCache = null!;

    /// <summary>Before the first round of the last tick that fired.</summary>
    [Networked]
    public partial PitchYaw TickStartPitchYawOffset { get; private set; }

    [Networked]
    public partial Vector2 TickStartPitchYawVelocity { get; private set; }

    /// <summary>After its last round.</summary>
    [Networked]
    public partial PitchYaw TickEndPitchYaw { get; private set; }

    [Networked]
    public partial Vector2 TickEndPitchYawVelocity { get; private set; }

    public void GetShots(List<Shot> shots)
    {
        if (_firearmSimulator.RoundsToPlay == 0 || !_statRegistry.TryGetFirearmStats(out var stats))
        {
            return;
        }

        // A proxy gets the state from after the rounds, and has only to go over them again.
        if (!IsProxy)
        {
            (TickStartPitchYawOffset, TickStartPitchYawVelocity) = (TickEndPitchYaw, TickEndPitchYawVelocity);
        }

        var (offset, velocity) = (TickStartPitchYawOffset, TickStartPitchYawVelocity);
        for (var round = 0; round < _firearmSimulator.RoundsToPlay; round++)
        {
            var (time, index) = _firearmSimulator.RoundAt(round, stats.FireCooldownDuration);
            stats.SimulateRecoil(
                _randomCache,
                offset,
                velocity,
                _firearmSimulator.RecoilIndexOffset + index,
                stats.FireCooldownDuration,
                out var end,
                out var endVelocity
            );
            shots.Add(new(offset, end, velocity, endVelocity, time, index, (byte)round));
            (offset, velocity) = (end, endVelocity);
        }

        (TickEndPitchYaw, TickEndPitchYawVelocity) = (offset, velocity);
    }

    public void ResetPitchYawOffset(Vector2 strength)
    {
        if (TickEndPitchYaw.Value.LengthSquared() < AtRestSquared || !_statRegistry.TryGetFirearmStats(out _))
        {
            return;
        }

        if (_firearmSimulator.NextFireIndex != 0)
        {
            var left = GetReturnToZeroPitchYaw(
                Runner.SimulationTime,
                0,
                _firearmSimulator.LastFireEndTime,
                strength,
                out _
            );
            _kcc.AddLookRotation(left.Pitch, left.Yaw);

            // The controller has stepped already, and the round that follows is aimed from the transform.
            Transform.Rotation = _kcc.FixedData.TransformRotation;
        }

        (TickEndPitchYaw, TickEndPitchYawVelocity) = (PitchYaw.Default, Vector2.Zero);
    }

    public PitchYaw GetReturnToZeroPitchYaw(
        float time,
        int lastFireIndex,
        float lastFireEndTime,
        Vector2 strength,
        out PitchYaw lastShotOffset
    )
    {
        var hasStats = _statRegistry.TryGetFirearmStats(out var stats);
        lastShotOffset = hasStats ? TickEndPitchYaw : PitchYaw.Default;
        return hasStats
            ? stats.GetReturnToZeroPitchYaw(lastShotOffset, TickEndPitchYawVelocity, time - lastFireEndTime, strength)
            : PitchYaw.Default;
    }

    public void InterpolateShots(
        int burstRenderIndex,
        int tickRenderIndex,
        float t,
        out PitchYaw weaponOffset,
        out PitchYaw cameraOffset
    )
    {
        (weaponOffset, cameraOffset) = (PitchYaw.Default, PitchYaw.Default);
        if (!_statRegistry.TryGetFirearmStats(out var stats))
        {
            return;
        }

        var (end, endVelocity) = (TickStartPitchYawOffset, TickEndPitchYawVelocity);
        var (start, startVelocity) = (end, endVelocity);
        for (var round = 0; round <= tickRenderIndex; round++)
        {
            (start, startVelocity) = (end, endVelocity);
            stats.SimulateRecoil(
                _randomCache,
                start,
                startVelocity,
                burstRenderIndex + round,
                stats.FireCooldownDuration,
                out end,
                out endVelocity
            );
        }

        stats.InterpolateShots(
            _randomCache,
            start,
            startVelocity,
            end,
            endVelocity,
            burstRenderIndex,
            t,
            out weaponOffset,
            out cameraOffset
        );
    }
}

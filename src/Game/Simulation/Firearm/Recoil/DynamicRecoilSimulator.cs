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

    private (Recoil Start, Recoil End) _unshared;
    private int _roundsFollowed;

    /// <summary>
    /// The kick before the first round of the last tick that fired. These four are zero while no player is in control.
    /// </summary>
    [Networked]
    public partial PitchYaw TickStartPitchYawOffset { get; private set; }

    [Networked]
    public partial Vector2 TickStartPitchYawVelocity { get; private set; }

    /// <summary>The kick after the last round of the last tick that fired.</summary>
    [Networked]
    public partial PitchYaw TickEndPitchYaw { get; private set; }

    [Networked]
    public partial Vector2 TickEndPitchYawVelocity { get; private set; }

    /// <summary>Only a player's recoil is predicted. That of a squad would be most of a snapshot, so each peer keeps its own.</summary>
    private bool IsShared => Object.InputAuthority.IsValid;

    private (Recoil Start, Recoil End) State
    {
        get =>
            IsShared
                ? (
                    new(TickStartPitchYawOffset, TickStartPitchYawVelocity),
                    new(TickEndPitchYaw, TickEndPitchYawVelocity)
                )
                : _unshared;
        set
        {
            var shared = IsShared ? value : default;
            _unshared = IsShared ? default : value;
            (TickStartPitchYawOffset, TickStartPitchYawVelocity) = shared.Start;
            (TickEndPitchYaw, TickEndPitchYawVelocity) = shared.End;
        }
    }

    public void GetShots(List<Shot> shots)
    {
        if (_firearmSimulator.RoundsToPlay == 0 || !_statRegistry.TryGetFirearmStats(out var stats))
        {
            return;
        }

        // The proxy of a player gets the state from after the rounds, and has only to go over them again.
        var start =
            !IsProxy ? State.End
            : IsShared ? State.Start
            : CatchUp(stats);
        var recoil = start;
        for (var round = 0; round < _firearmSimulator.RoundsToPlay; round++)
        {
            var (time, index) = _firearmSimulator.RoundAt(round, stats.FireCooldownDuration);
            var end = Kick(stats, recoil, _firearmSimulator.RecoilIndexOffset + index);
            shots.Add(new(recoil.Offset, end.Offset, recoil.Velocity, end.Velocity, time, index, (byte)round));
            recoil = end;
        }

        (State, _roundsFollowed) = ((start, recoil), _firearmSimulator.NextFireIndex);
    }

    public void ResetPitchYawOffset(Vector2 strength)
    {
        if (State.End.Offset.Value.LengthSquared() < AtRestSquared || !_statRegistry.TryGetFirearmStats(out _))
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

        State = (State.Start, default);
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
        lastShotOffset = hasStats ? State.End.Offset : PitchYaw.Default;
        return hasStats
            ? stats.GetReturnToZeroPitchYaw(lastShotOffset, State.End.Velocity, time - lastFireEndTime, strength)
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

        var start = State.Start with { Velocity = State.End.Velocity };
        for (var round = 0; round < tickRenderIndex; round++)
        {
            start = Kick(stats, start, burstRenderIndex + round);
        }

        var end = Kick(stats, start, burstRenderIndex + tickRenderIndex);
        stats.InterpolateShots(
            _randomCache,
            start.Offset,
            start.Velocity,
            end.Offset,
            end.Velocity,
            burstRenderIndex,
            t,
            out weaponOffset,
            out cameraOffset
        );
    }

    protected override void Spawned() => (_unshared, _roundsFollowed) = (default, 0);

    protected override void Tick()
    {
        // By now the authority has made what was left of it part of the look.
        if (
            IsProxy
            && _unshared != default
            && !_firearmSimulator.IsFiring
            && _statRegistry.TryGetFirearmStats(out var stats)
            && Runner.InterpolationRenderTime >= _firearmSimulator.LastFireEndTime + stats.ReturnToZeroDuration
        )
        {
            (_unshared, _roundsFollowed) = (default, 0);
        }
    }

    /// <summary>The recoil before this tick's rounds, by way of those whose snapshots were lost.</summary>
    private Recoil CatchUp(in FirearmStats stats)
    {
        var first = _firearmSimulator.NextFireIndex - _firearmSimulator.RoundsToPlay;
        var (recoil, round) = first < _roundsFollowed ? (default, 0) : (_unshared.End, _roundsFollowed);
        for (; round < first; round++)
        {
            recoil = Kick(stats, recoil, _firearmSimulator.RecoilIndexOffset + round);
        }

        return recoil;
    }

    private Recoil Kick(in FirearmStats stats, Recoil before, int burstIndex)
    {
        stats.SimulateRecoil(
            _randomCache,
            before.Offset,
            before.Velocity,
            burstIndex,
            stats.FireCooldownDuration,
            out var offset,
            out var velocity
        );
        return new(offset, velocity);
    }

    private readonly record struct Recoil(PitchYaw Offset, Vector2 Velocity);
}

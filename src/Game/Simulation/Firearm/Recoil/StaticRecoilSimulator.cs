/*
 * Serves recoil from patterns baked per firearm, shifted by one networked offset.
 * SetLoadoutBlueprint bakes ahead, and the other methods look the pattern up through
 * TryGetBakedFirearmStats. GetShots turns the rounds FirearmSimulator has fired this tick into
 * shots, so it must run after it. ResetPitchYawOffset folds what is left of the last burst into
 * the offset, on which the next burst's pattern then starts.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Reads each round's recoil from the firearm's baked pattern, and keeps what does not settle as an offset.</summary>
[TickAfter(typeof(FirearmSimulator))]
public sealed partial class StaticRecoilSimulator : NetworkBehaviour, IRecoilSimulator, IRequireLoadoutInit
{
    [AutoGet]
    internal FirearmSimulator _firearmSimulator = null!;

    [AutoGet]
    internal Loadout _loadout = null!;

    [Inject]
    private BakedFirearmStatsCache _cache = null!;

    /// <summary>The kick that is left over from earlier bursts.</summary>
    [Networked]
    public partial PitchYaw PitchYawOffset { get; private set; }

    /// <summary>Bakes both patterns ahead of the first shot.</summary>
    public void SetLoadoutBlueprint(LoadoutBlueprint blueprint)
    {
        // The assets of both firearms must be loaded by now, or Bake throws.
        Bake(blueprint.PrimaryFirearmLoadoutBlueprint, nameof(blueprint.PrimaryFirearmLoadoutBlueprint));
        Bake(blueprint.SecondaryFirearmLoadoutBlueprint, nameof(blueprint.SecondaryFirearmLoadoutBlueprint));
    }

    /// <summary>
    /// Finds the equipped firearm's patterns. It asks the loadout, since only the authority is handed the blueprint.
    /// </summary>
    public bool TryGetBakedFirearmStats([NotNullWhen(true)] out BakedFirearmStats? baked)
    {
        // The tests below may stop before the cache is asked, so the result needs a value first.
        // It stays null with nothing equipped or no blueprint in the slot.
        baked = null;
        return _loadout.TryGetEquippedFirearmIndex(out var slot)
            && _loadout.GetRenderOutput().FirearmLoadoutBlueprints[slot] is { } blueprint
            && _cache.TryGetBakedFirearmStatsAsync(blueprint, out baked);
    }

    public void GetShots(List<Shot> shots)
    {
        var count = _firearmSimulator.RoundsToPlay;
        // Without a pattern no shots are added, though rounds were fired.
        if (count == 0 || !TryGetBakedFirearmStats(out var baked))
        {
            return;
        }

        for (var round = 0; round < count; round++)
        {
            var (time, index) = _firearmSimulator.RoundAt(round, baked.FirearmStats.FireCooldownDuration);
            // NextFireIndex is already past this tick's rounds. With 5 and a count of 2 they are
            // rounds 3 and 4, which run from point 2 to 3 and from 3 to 4.
            baked.GetBakedShots(_firearmSimulator.NextFireIndex - count + round, out var previous, out var point);
            // The leftover shifts both ends alike, so it moves the pattern without changing its
            // shape or its velocities.
            shots.Add(
                new(
                    PitchYawOffset + previous.PitchYawEndOffset,
                    PitchYawOffset + point.PitchYawEndOffset,
                    point.PitchYawStartVelocity,
                    point.PitchYawEndVelocity,
                    time,
                    index,
                    (byte)round
                )
            );
        }
    }

    /// <summary>
    /// Needs the round count and end time of the burst that is over, so it must come before these
    /// start anew.
    /// </summary>
    public void ResetPitchYawOffset(Vector2 strength)
    {
        if (TryGetBakedFirearmStats(out _))
        {
            var rounds = _firearmSimulator.NextFireIndex;
            // Assigned, not added: the return already starts from the old offset plus the last
            // round's point, and adding would count the old offset twice. After 4 rounds it is
            // point 3 that returns. With no rounds behind it the offset is cleared.
            PitchYawOffset =
                rounds == 0
                    ? PitchYaw.Default
                    : GetReturnToZeroPitchYaw(
                        Runner.SimulationTime,
                        rounds - 1,
                        _firearmSimulator.LastFireEndTime,
                        strength,
                        out _
                    );
        }
    }

    /// <summary>
    /// The last shot's offset is given out without PitchYawOffset, while the result includes it.
    /// </summary>
    public PitchYaw GetReturnToZeroPitchYaw(
        float time,
        int lastFireIndex,
        float lastFireEndTime,
        Vector2 strength,
        out PitchYaw lastShotOffset
    )
    {
        lastShotOffset = PitchYaw.Default;
        if (!TryGetBakedFirearmStats(out var baked))
        {
            return PitchYaw.Default;
        }

        (lastShotOffset, _, var velocity) = baked.GetBakedShot(lastFireIndex);
        // The time since the last round ended decides how much of the kick is left.
        return baked.FirearmStats.GetReturnToZeroPitchYaw(
            PitchYawOffset + lastShotOffset,
            velocity,
            time - lastFireEndTime,
            strength
        );
    }

    /// <summary>
    /// The spline goes to the weapon and the linear path to the camera, both shifted by the
    /// leftover. Without a pattern both are zero, whatever the leftover.
    /// </summary>
    public void InterpolateShots(
        int burstRenderIndex,
        int tickRenderIndex,
        float t,
        out PitchYaw weaponOffset,
        out PitchYaw cameraOffset
    )
    {
        (weaponOffset, cameraOffset) = (PitchYaw.Default, PitchYaw.Default);
        if (TryGetBakedFirearmStats(out var baked))
        {
            // The sum is the round within the burst: a tick that began at round 3 shows its second
            // round, index 1, as round 4.
            baked.InterpolateShots(burstRenderIndex + tickRenderIndex, t, out var spline, out var linear);
            (weaponOffset, cameraOffset) = (PitchYawOffset + spline, PitchYawOffset + linear);
        }
    }

    private void Bake(FirearmLoadoutBlueprint blueprint, string slot)
    {
        if (!_cache.TryGetBakedFirearmStatsAsync(blueprint, out _))
        {
            // Fails at loadout time, where the slot can be named; later lookups just return false.
            throw new KeyNotFoundException($"Couldn't get BakedFirearmStats for {slot}: {blueprint.FirearmAssets}");
        }
    }
}

/*
 * Runs the firearm tick by tick. On peers that simulate the character, SimulateFiring finishes a
 * reload, decides whether the trigger fires and spends the rounds that are due; a proxy instead
 * infers new rounds from the networked state. Tick then asks the recoil simulator for the shots
 * and passes each to FireRound, so the firing state has to be settled before that. A reload goes
 * from Queued to Complete to None, and the ammunition changes only at the last step.
 * LastFireEndTime is the clock on which cadence, cooldown and recoil all rest.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Turns the trigger into rounds at the firearm's cadence, and spends and refills its ammunition.</summary>
[TickAfter(typeof(Loadout), typeof(KCCHandler), typeof(HitboxManager))]
public sealed partial class FirearmSimulator : NetworkBehaviour, IFirearmHandling, IRespawn, IOverrideStateTransition
{
    /// <summary>
    /// A reserve of this value is never counted down. It also passes the tests for "not 0", so such
    /// a firearm can always be reloaded from it.
    /// </summary>
    private const int Unlimited = -1;

    /// <summary>Rounds that fell due longer ago are lost, or a player could save them up by sending no input.</summary>
    private const float LongestCatchUp = 2 * TickLoop.Seconds;

    private readonly List<Shot> _shots = new(5);

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal IFirearmSupply _loadout = null!;

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal IRecoilSimulator _recoilSimulator = null!;

    [Serialized]
    internal float _minimumReturnToZeroStrength = 0.3f;

    /// <summary>
    /// LastFireEndTime as the previous tick saw it; a proxy knows by its advance that rounds were
    /// fired.
    /// </summary>
    private float _seenFireEndTime;

    /// <summary>Null if the one at hand has not fired since it was drawn: the cooldown that is left is another's.</summary>
    private ShortId? _firearmOfLastRound;

    /// <summary>When the next round of the burst is due; after a burst, the end of its last cooldown.</summary>
    [Networked]
    public partial float LastFireEndTime { get; private set; }

    /// <summary>How many rounds were fired in this tick.</summary>
    [Networked]
    public partial byte ShotsFired { get; private set; }

    /// <summary>How many rounds the burst has had: the index of its next one.</summary>
    [Networked]
    public partial byte NextFireIndex { get; private set; }

    /// <summary>How far into the recoil pattern the burst began, because the one before had not settled.</summary>
    [Networked]
    public partial byte RecoilIndexOffset { get; private set; }

    [Networked]
    public partial bool WasFiring { get; private set; }

    [Networked]
    public partial bool IsFiring { get; private set; }

    /// <summary>
    /// The earliest time at which the trigger keeps or starts a burst. Rest sets it in the first
    /// tick after a burst.
    /// </summary>
    [Networked]
    public partial float ReFireCooldownTime { get; private set; }

    /// <summary>
    /// Where the character looked as the burst began. Together with the end values it shows how far
    /// he pulled against the recoil.
    /// </summary>
    [Networked]
    public partial float FireStartPitch { get; private set; }

    [Networked]
    public partial float FireStartYaw { get; private set; }

    [Networked]
    public partial float FireEndPitch { get; private set; }

    [Networked]
    public partial float FireEndYaw { get; private set; }

    [Networked]
    public partial BulletDamageEffects BulletDamageEffects { get; set; }

    public bool StartedFiringThisTick => IsFiring && !WasFiring;

    /// <summary>As <see cref="ShotsFired"/>, but a proxy, which may see that twice or miss it, counts each round once.</summary>
    internal int RoundsToPlay { get; private set; }

    /// <summary>The share of the reload at which the rounds are in. Networked, so that a repeated tick reloads again.</summary>
    [Networked]
    private partial float ReloadPercentage { get; set; }

    [Networked]
    private partial ReloadStage Reload { get; set; }

    private float Now => Runner.SimulationTime;

    public bool CheckIfCanReload() =>
        _statRegistry.TryGetFirearmStats(out var stats)
        && _loadout.Ammunition is { AmmoInInventory: not 0 } ammo
        && ammo.AmmoInMagazine < stats.MagazineSize;

    public void QueueReload()
    {
        // The share is chosen now, from whether the magazine is empty, and SimulateFiring compares
        // the reload state's progress with it later.
        if (_statRegistry.TryGetFirearmStats(out var stats))
        {
            Reload = ReloadStage.Queued;
            ReloadPercentage =
                _loadout.Ammunition.AmmoInMagazine == 0
                    ? stats.ReloadCompletePercentage
                    : stats.TacticalReloadCompletePercentage;
        }
    }

    /// <summary>
    /// Skips the wait for the animation; the rounds go in at the next simulated tick that has
    /// input.
    /// </summary>
    public void CompleteReload() => Reload = ReloadStage.Complete;

    public void Respawn()
    {
        // Ends any cooldown and marks a reload as complete, so the magazine is filled by the usual
        // path in ApplyReload.
        if (HasStateAuthority)
        {
            (LastFireEndTime, Reload) = (0, ReloadStage.Complete);
        }
    }

    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = CharacterState.None;
        // Applies to an empty magazine once the last cooldown is over. A completed reload holds it
        // back, because its rounds are about to go in and the magazine is empty only until then.
        if (
            Reload == ReloadStage.Complete
            || _characterStateMachine.CurrentState != CharacterState.Ready
            || _loadout.Ammunition is not { AmmoInMagazine: 0 } ammo
            || Now <= LastFireEndTime
            || !_characterInput.TryGetInput(out var input)
        )
        {
            return false;
        }

        // With a reserve the character reloads without being asked. Without one he puts the
        // firearm away, but only if the trigger is pulled and the loadout still has ammunition.
        if (ammo.AmmoInInventory != 0)
        {
            state = CharacterState.Reloading;
        }
        else if (input.DesiresFiring && !_loadout.IsCompletelyOutOfAmmo())
        {
            state = CharacterState.UnequippingFirearm;
        }

        return state != CharacterState.None;
    }

    /// <summary>The time and the index by which spread and presentation know a round of this tick.</summary>
    internal (float FireTime, byte BurstIndex) RoundAt(int tickShotIndex, float cooldown) =>
        (
            LastFireEndTime - cooldown * (RoundsToPlay - tickShotIndex),
            (byte)(NextFireIndex - RoundsToPlay + 2 * tickShotIndex)
        );

    protected override void Spawned()
    {
        (_seenFireEndTime, _firearmOfLastRound) = (LastFireEndTime, null);
        ForgetShots();
    }

    protected override void Tick()
    {
        if (!_statRegistry.TryGetFirearmStats(out var stats) || _loadout.EquippedFirearmId is not { } firearm)
        {
            return;
        }

        if (IsProxy)
        {
            // The proxy's ShotsFired may belong to another tick and be 0 already, so an advance of
            // the clock counts as one round at least, but never as more than the burst has had.
            RoundsToPlay =
                LastFireEndTime > _seenFireEndTime ? Math.Min(Math.Max((int)ShotsFired, 1), NextFireIndex) : 0;
        }
        else
        {
            SimulateFiring(stats);
            RoundsToPlay = ShotsFired;
        }

        _seenFireEndTime = LastFireEndTime;
        // Stays set while the same firearm is in hand. After a change it is null until the new one
        // fires, even if the old one is drawn again.
        _firearmOfLastRound = RoundsToPlay > 0 || _firearmOfLastRound == firearm ? firearm : null;
        _shots.Clear();
        _recoilSimulator.GetShots(_shots);
        foreach (var shot in _shots)
        {
            FireRound(shot, stats, firearm);
        }

        PublishCounts();
    }

    private void SimulateFiring(in FirearmStats stats)
    {
        // The state must really be Reloading. A queued reload that hasn't reached its share by the
        // time the character leaves that state puts in nothing.
        if (
            Reload == ReloadStage.Queued
            && _characterStateMachine.CurrentState == CharacterState.Reloading
            && _characterStateMachine.StateNormalizedTime > ReloadPercentage
        )
        {
            Reload = ReloadStage.Complete;
        }

        // Cleared before the test for input, so that a tick without input doesn't repeat the count
        // of the last one.
        ShotsFired = 0;
        if (!_characterInput.TryGetInput(out var input))
        {
            return;
        }

        NoteDryFire(input.DesiresFiring);
        // Comes before ApplyReload, so a magazine that was empty is filled in this tick and can
        // fire from the next.
        UpdateFiringState(input, stats);
        if (Reload == ReloadStage.Complete)
        {
            ApplyReload(stats);
        }

        if (StartedFiringThisTick)
        {
            BeginBurst(stats);
        }

        if (IsFiring)
        {
            SpendRounds(stats);
        }
        else
        {
            Rest(stats);
        }
    }

    private void UpdateFiringState(in NetworkCharacterInput input, in FirearmStats stats)
    {
        WasFiring = IsFiring;
        // A burst that has begun goes on without the trigger up to MinBurstCount: at 3, a short
        // tap still fires three rounds. Leaving the Ready state or running out of rounds breaks it
        // off.
        IsFiring =
            _characterStateMachine.CurrentState == CharacterState.Ready
            && _loadout.Ammunition.AmmoInMagazine > 0
            && (
                (input.DesiresFiring && Now >= ReFireCooldownTime) || (WasFiring && NextFireIndex < stats.MinBurstCount)
            );
    }

    private void ApplyReload(in FirearmStats stats)
    {
        // Cleared first, so that one reload fills the magazine once.
        Reload = ReloadStage.None;
        var (magazine, reserve) = _loadout.Ammunition;
        // With a size of 30, 12 in the magazine and 10 in reserve, 18 are wanted, 10 are taken,
        // and 22 and 0 are left. The lower bound keeps a magazine that holds more than the size
        // from losing rounds to the reserve.
        var amount = Math.Clamp(stats.MagazineSize - magazine, 0, stats.SingleRoundReload ? 1 : byte.MaxValue);
        if (reserve != Unlimited && !_teamOwner.Team.IsNPC)
        {
            amount = Math.Min(amount, reserve);
            reserve -= amount;
        }

        _loadout.Ammunition = new((byte)(magazine + amount), reserve);
    }

    private void BeginBurst(in FirearmStats stats)
    {
        // Has to run before the start angles are overwritten, since the strength is worked out
        // from the angles of the burst before.
        _recoilSimulator.ResetPitchYawOffset(GetReturnToZeroStrength());
        var settled =
            stats.ReturnToZeroDuration > 0 ? Scalars.Clamp01((Now - LastFireEndTime) / stats.ReturnToZeroDuration) : 1;
        // NextFireIndex still counts the last burst here. After 8 rounds with a quarter of the
        // settling time gone, the pattern starts at 6; after the whole of it, at 0.
        RecoilIndexOffset = (byte)MathF.Round((1 - settled) * NextFireIndex);
        (FireStartPitch, FireStartYaw, NextFireIndex) = (_kcc.FixedData.LookPitch, _kcc.FixedData.LookYaw, 0);
    }

    private void SpendRounds(in FirearmStats stats)
    {
        var (ammo, due) = (_loadout.Ammunition, Math.Max(LastFireEndTime, Now - LongestCatchUp));
        // Several rounds can fall due in one tick. In a burst with a cooldown of 0.01, a due time
        // of 9.98 and Now at 10.00, three are fired and 10.01 is the next. At MaxBurstCount the
        // loop stops until the trigger is released and a new burst resets the index.
        while (due <= Now && ammo.AmmoInMagazine > 0 && NextFireIndex < stats.MaxBurstCount)
        {
            // The first round starts at Now, so idle time earns nothing; later ones start when
            // they were due, which keeps the cadence independent of the tick rate.
            due = (NextFireIndex == 0 ? Now : due) + stats.FireCooldownDuration;
            NextFireIndex++;
            ShotsFired++;
            ammo.AmmoInMagazine--;
        }

        if (ShotsFired > 0)
        {
            (LastFireEndTime, _loadout.Ammunition) = (due, ammo);
        }
    }

    private void Rest(in FirearmStats stats)
    {
        // True only in the first tick after a burst, so the end angles are those at which the
        // player stopped firing.
        if (WasFiring)
        {
            ReFireCooldownTime = LastFireEndTime + stats.ReFireCooldownDuration;
            (FireEndPitch, FireEndYaw) = (_kcc.FixedData.LookPitch, _kcc.FixedData.LookYaw);
        }

        if (Now >= LastFireEndTime + stats.ReturnToZeroDuration)
        {
            _recoilSimulator.ResetPitchYawOffset(GetReturnToZeroStrength());
        }
    }

    /// <summary>The more a player has pulled against the recoil, the less of it goes back by itself.</summary>
    private Vector2 GetReturnToZeroStrength()
    {
        var least = _minimumReturnToZeroStrength;
        var (pitch, yaw) = (
            Math.Abs(FireEndPitch - FireStartPitch),
            Math.Abs(Scalars.DeltaAngle(FireStartYaw, FireEndYaw))
        );
        // At a strength of 0.3, a change in pitch of 5 gives 0.3 and one of 1 or less gives 1. Yaw
        // is stricter: it gives 0.3 at 2 already.
        return new(
            Scalars.Clamp01(least - (1 - least) * (pitch - 5) / 4),
            Scalars.Clamp01(least - (1 - least) * (yaw - 2))
        );
    }

    private enum ReloadStage
    {
        None,
        Queued,
        Complete,
    }
}

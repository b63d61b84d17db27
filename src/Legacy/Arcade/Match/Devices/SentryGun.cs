/*
 * Aims and hits on the server, and shows flash and sound elsewhere. Each Work looks for the
 * nearest opponent anew, turns MuzzleRotation towards them and, once the barrel is nearly in line,
 * has Combat hurt them at once, with no bullet that flies. LateUpdate turns the head by that same
 * state.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Effects;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Turns to the nearest opponent in sight and shoots.</summary>
internal sealed class SentryGun : Device
{
    private const float SecondsBetweenShots = 0.25f;
    private const float TurnSpeed = 6;

    [Serialized]
    internal Transform _head = null!;

    [Serialized]
    internal MuzzleFlash _flash = null!;

    /// <summary>
    /// On the server this is the time of the next shot, elsewhere that of the next flash.
    /// </summary>
    private float _shotAt;

    protected override float Health => 120;

    private IB_SentryGunState State => (IB_SentryGunState)Entity.State;

    protected override void Prepare()
    {
        (State.MaxHP, State.HasAmmo, State.MuzzleRotation) = (Health, true, Transform.Rotation);
        ShowHealth();
    }

    /// <summary>
    /// The last hit can take HealthLeft below 0: 10 less 30 is shown as 0, not as -20.
    /// </summary>
    protected override void ShowHealth() => State.ActualHP = Math.Max(0, HealthLeft);

    protected override void Break()
    {
        State.IsDeath = true;
        base.Break();
    }

    protected override void Work()
    {
        var victim = Nearest(isEnemy: true, Ability.Range);
        State.IsShooting = victim is not null;
        if (victim?.Standing is not { } avatar)
        {
            return;
        }

        var way = avatar.Feet + new Vector3(0, 1.1f, 0) - _head.Position;
        var aim = Quaternion.LookRotation(way);
        // Turns by a share of what is left, 0.1 at 60 frames a second, so it slows down as it
        // nears the aim.
        State.MuzzleRotation = Quaternion.Slerp(State.MuzzleRotation, aim, Math.Min(1, TurnSpeed * Clock.DeltaTime));
        if (Clock.Time >= _shotAt && Vector3.Transform(Vector3.UnitZ, State.MuzzleRotation).AngleTo(way) < 12)
        {
            _shotAt = Clock.Time + SecondsBetweenShots;
            Combat.Hurt(Owner, victim, Ability.Damage, DestructionDefs.DamageType.ShotSmall, way.Normalized);
        }
    }

    protected override void LateUpdate()
    {
        _head.Rotation = State.MuzzleRotation;
        if (State.IsShooting && Clock.Time >= _shotAt && !Network.Session.Current.IsServer)
        {
            _shotAt = Clock.Time + SecondsBetweenShots;
            _flash.Flash();
            HitEffects.Instance?.Play(ArcadeSounds.Sentry, _head.Position, 0.5f);
        }
    }
}

using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;
using static Legacy.Characters.DestructionDefs;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Arcade.Match;

/// <summary>
/// What becomes of shots, knives and explosions. The clients say where they aim; the server knows where they stand and
/// what they hold.
/// </summary>
internal sealed class Combat : GlobalEventListener
{
    private const float AimedSpread = 0.4f;
    private const float ThrowSpeed = 11;
    private const float SecondsThatKnivesStick = 5;
    private const float PickupReach = 2;
    private const float Mercy = 1f / 3;

    private readonly List<Wound> _wounds = [];

    private Roster Roster => SceneObject.Require<Roster>();
    private Talents Talents => SceneObject.Require<Talents>();

    public override void OnEvent(SwitchWeaponEvent inEvent)
    {
        if (Roster.Of(inEvent.Source)?.Standing is { } avatar)
        {
            avatar.Take((WeaponID)inEvent.WeaponID);
        }
    }

    public override void OnEvent(CreateBulletEvent inEvent)
    {
        if (
            Roster.Of(inEvent.Source) is not { Standing: { Weapon: { } weapon } avatar } shooter
            || inEvent.Direction == default
            || !avatar.TryShoot()
        )
        {
            return;
        }

        var way = Vector3.Normalize(inEvent.Direction);
        shooter.Deeds.m_Shooting.ShotsFired++;
        var seen = CreateBulletEvent.Raise(To.Clients, Reliability.Unreliable);
        (seen.Source, seen.Position, seen.Direction, seen.Frame) = (shooter.Body, avatar.Eyes, way, inEvent.Frame);
        seen.Send();
        switch (weapon.WeaponID)
        {
            case WeaponID.FragGrenade or WeaponID.FlashGrenade:
                Throw(shooter, avatar, weapon, way);
                break;
            case WeaponID.ThrowingKnife:
                ThrowKnife(shooter, avatar, weapon, way);
                break;
            default:
                Fire(shooter, avatar, weapon, way);
                break;
        }
    }

    public override void OnEvent(Player_PickupWeaponEvent inEvent)
    {
        if (
            Roster.Of(inEvent.Source)?.Standing is not { } avatar
            || inEvent.Pickup is not { IsAttached: true, State: IB_PickupWeaponState } pickup
            || Vector3.Distance(pickup.SceneObject.Transform.Position, avatar.Transform.Position) > PickupReach
        )
        {
            return;
        }

        Session.Current.Destroy(pickup);
        avatar.Weapon?.FillExtraAmmo(0.5f);
        avatar.TellAmmo();
    }

    /// <param name="source">Whose doing it is.</param>
    /// <param name="victim">Whom it hits.</param>
    /// <param name="damage">In points of health.</param>
    /// <param name="type">Decides who can stand it, and what is seen.</param>
    /// <param name="way">In which it flew.</param>
    /// <param name="isHead">Whether it hit the head.</param>
    /// <param name="isMultiShot">Whether it is the sum of several.</param>
    public void Hurt(
        Contestant source,
        Contestant victim,
        float damage,
        DamageType type,
        Vector3 way,
        bool isHead = false,
        bool isMultiShot = false
    )
    {
        if (
            victim.Standing is not { } avatar
            || Clock.Time < victim.ProtectedUntil
            || source.Side == victim.Side
            || !SceneObject.Require<Round>().IsRunning
        )
        {
            return;
        }

        damage *= Talents.StrengthOf(source, type, isHead) * Talents.WeaknessOf(victim, type);
        var status = victim.Status;
        var isBare = type == DamageType.ArmorShredding || Clock.Time < victim.ShreddedUntil;
        status.RemoveHealth(isBare ? damage : status.RemoveShield(damage));
        victim.ShowStatus();
        victim.Deeds.m_Player.DamageReceived += damage;
        source.Deeds.m_Shooting.ShotsHit++;
        source.Deeds.m_Shooting.HeadShots += isHead ? 1 : 0;

        var hit = Player_DamageEvent.Raise();
        (hit.Source, hit.Target, hit.Damage, hit.DamageType) = (source.Body, victim.Body, damage, (int)type);
        (hit.IsHead, hit.IsMultiShot, hit.ShowCrosshair, hit.SourceDirection) = (isHead, isMultiShot, true, -way);
        hit.Offset = new(0, (isHead ? avatar.Eyes.Y : avatar.Eyes.Y - 0.45f) - avatar.Feet.Y, 0);
        hit.Send();
        if (status.ActualHP <= 0)
        {
            Fell(source, victim, avatar);
        }
        else if (Clock.Time < victim.AvengedUntil)
        {
            victim.AvengedUntil = 0;
            Hurt(victim, source, damage * Mercy, DamageType.Electric, -way);
        }
    }

    /// <summary>Hurts all opponents in sight, the nearest most.</summary>
    public void Explode(Contestant source, Vector3 place, float damage, float radius)
    {
        var center = place + new Vector3(0, 0.4f, 0);
        foreach (var victim in Roster.All)
        {
            if (victim.Standing is not { } avatar)
            {
                continue;
            }

            var chest = avatar.Feet + Vector3.UnitY;
            var share = 1 - Vector3.Distance(chest, center) / radius;
            if (share > 0 && Ballistics.IsInSight(center, chest))
            {
                Hurt(source, victim, damage * MathF.Sqrt(share), DamageType.Explosion, (chest - center).Normalized);
            }
        }

        foreach (var device in Application.Scenes.FindAll<Device>())
        {
            if (Vector3.Distance(device.Transform.Position, place) < radius)
            {
                device.Hurt(source, damage, place);
            }
        }
    }

    private static float DamageAt(WeaponItem weapon, float distance)
    {
        var share = Scalars.Clamp01((distance - weapon.FalloffMin) / (weapon.FalloffMax - weapon.FalloffMin));
        return float.Lerp(weapon.DamageMax, weapon.DamageMin, share) * weapon.m_PreferredWeaponDamageMultiplier;
    }

    private static DamageType DamageOf(WeaponItem weapon) =>
        GetWeaponClass(weapon.WeaponID) switch
        {
            WeaponClass.Pistol or WeaponClass.SMG => DamageType.ShotSmall,
            WeaponClass.SniperRifle => DamageType.ShotBig,
            _ => DamageType.ShotMedium,
        };

    /// <summary>Each pellet flies for itself; what hits one opponent counts together.</summary>
    private void Fire(Contestant shooter, ArcadePlayer avatar, WeaponItem weapon, Vector3 way)
    {
        var figures = Application.Scenes.FindAll<IFigure>();
        var spread = weapon.Spread * (avatar.IsAiming && CanWeaponAim(weapon.WeaponID) ? AimedSpread : 1);
        _wounds.Clear();
        for (var pellet = 0; pellet < weapon.Pellets; pellet++)
        {
            var impact = Ballistics.Trace(figures, shooter.Side, avatar.Eyes, Ballistics.Spread(way, spread));
            var damage = DamageAt(weapon, impact.Distance) * (impact.IsHead ? weapon.HeadshotMult : 1);
            var thing = impact.Victim as IBreakable ?? impact.Wall?.Collider.SceneObject.GetInParents<IBreakable>();
            thing?.Hurt(shooter, damage, impact.Place);
            if (Roster.Of(impact.Victim) is { } victim)
            {
                var place = _wounds.FindIndex(wound => wound.Victim == victim);
                var known = place < 0 ? new(victim, 0, false) : _wounds[place];
                var wound = new Wound(victim, known.Damage + damage, known.IsHead || impact.IsHead);
                if (place < 0)
                {
                    _wounds.Add(wound);
                }
                else
                {
                    _wounds[place] = wound;
                }
            }
        }

        foreach (var (victim, damage, isHead) in _wounds.ToArray())
        {
            Hurt(shooter, victim, damage, DamageOf(weapon), way, isHead, weapon.Pellets > 1);
        }
    }

    private void Throw(Contestant shooter, ArcadePlayer avatar, WeaponItem weapon, Vector3 way)
    {
        var isFlash = weapon.WeaponID == WeaponID.FlashGrenade;
        var place = avatar.Eyes + way * 0.4f;
        var thrown = Session.Current.Instantiate(
            isFlash ? LegacyNetTemplates.FlashGrenade : LegacyNetTemplates.FragGrenade,
            new(place, Quaternion.Identity)
        );
        thrown.SceneObject.Require<Grenade>().Throw(shooter, this, way * ThrowSpeed, isFlash ? 0 : weapon.DamageMax);
    }

    private void ThrowKnife(Contestant shooter, ArcadePlayer avatar, WeaponItem weapon, Vector3 way)
    {
        var impact = Ballistics.Trace(Application.Scenes.FindAll<IFigure>(), shooter.Side, avatar.Eyes, way);
        var knife = Session.Current.Instantiate(
            LegacyNetTemplates.ThrowingKnife,
            new(impact.Place, Quaternion.LookRotation(way))
        );
        var state = (IB_ProjectileState)knife.State;
        (state.Position, state.Rotation, state.Hit) = (impact.Place, Quaternion.LookRotation(way), true);
        StartRoutine(PullOut(knife));
        if (Roster.Of(impact.Victim) is { } victim)
        {
            var hit = Player_ThrowingKnifeDynamicHitEvent.Raise();
            (hit.Knife, hit.Position, hit.Target) = (knife, impact.Place, victim.Body);
            hit.Send();
            Hurt(shooter, victim, weapon.DamageMax * (impact.IsHead ? 2 : 1), DamageType.Knife, way, impact.IsHead);
        }
        else
        {
            var hit = Player_ThrowingKnifeStaticHitEvent.Raise();
            (hit.Knife, hit.Position) = (knife, impact.Place);
            hit.Material = (int)HitEffects.SurfaceOf(impact.Wall?.Collider);
            hit.Send();
        }
    }

    private void Fell(Contestant source, Contestant victim, ArcadePlayer avatar)
    {
        var weapon = source.Avatar?.Weapon?.WeaponID ?? WeaponID.BareHands;
        Praise(source.Deeds.m_Shooting, weapon);
        victim.Deeds.m_Player.DeathCount++;
        Talents.Reward(source);
        avatar.StopReloading();
        (avatar.State.IsDeath, avatar.State.IsCarryingBag) = (true, false);
        SceneObject.Require<Fallen>().Lay(victim);

        var news = G_MessageSystemEvent.Raise();
        (news.Source, news.Target, news.WeaponID) = (source.Player, victim.Player, (int)weapon);
        (news.SourceSide, news.TargetSide) = ((int)source.Side, (int)victim.Side);
        news.Send();

        var word = G_MessagePersonalEvent.Raise(victim.Peer);
        (word.PlayFabId, word.Name, word.Side) = (source.Player, $"{source.Character}", (int)source.Side);
        (word.WeaponID, word.SecondsOfRespawn) = ((int)weapon, Fallen.SecondsToReturn);
        word.Send();

        var dropped = Session.Current.Instantiate(LegacyNetTemplates.PickupWeapon, new(avatar.Feet));
        ((IB_PickupWeaponState)dropped.State).Owner = victim.Body;
    }

    private static void Praise(StatisticData.Shooting deeds, WeaponID weapon)
    {
        deeds.EnemiesKilled++;
        switch (GetWeaponClass(weapon))
        {
            case WeaponClass.Pistol:
                deeds.PistolKills++;
                break;
            case WeaponClass.Shotgun:
                deeds.ShotgunKills++;
                break;
            case WeaponClass.Explosive:
                deeds.MeleeKills += weapon == WeaponID.ThrowingKnife ? 1 : 0;
                break;
            default:
                deeds.MachinegunKills++;
                break;
        }
    }

    private static IEnumerable<Wait> PullOut(Entity knife)
    {
        yield return Wait.Seconds(SecondsThatKnivesStick);
        if (knife.IsAttached)
        {
            Session.Current.Destroy(knife);
        }
    }

    private readonly record struct Wound(Contestant Victim, float Damage, bool IsHead);
}

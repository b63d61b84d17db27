using Engine.Async;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Arcade.Match;

/// <summary>What becomes of shots and knives. The clients say where they aim; the server knows where they stand.</summary>
internal sealed class Combat : GlobalEventListener
{
    public const float FullHealth = 100;

    private const float Range = 40;
    private const float ShotDamage = 34;
    private const float KnifeDamage = 60;
    private const float BodyHeight = 1.85f;
    private const float HeadHeight = 1.5f;
    private const float BodyRadius = 0.4f;
    private const float SecondsToRespawn = 3;
    private const float SecondsThatKnivesStick = 5;
    private const float PickupReach = 2;

    private Roster Roster => SceneObject.Require<Roster>();
    private Talents Talents => SceneObject.Require<Talents>();

    public override void OnEvent(SwitchWeaponEvent inEvent)
    {
        if (Roster.Of(inEvent.Source)?.Avatar is { } avatar && Enum.IsDefined((WeaponID)inEvent.WeaponID))
        {
            avatar.State.WeaponID = inEvent.WeaponID;
        }
    }

    public override void OnEvent(CreateBulletEvent inEvent)
    {
        if (
            Roster.Of(inEvent.Source) is not { Avatar: { State.IsDeath: false } avatar } shooter
            || inEvent.Direction == default
            || !avatar.TrySpendRound()
        )
        {
            return;
        }

        var way = Vector3.Normalize(inEvent.Direction);
        var (victim, place) = Trace(shooter, avatar.Eyes, way);
        if (avatar.State.WeaponID == (int)WeaponID.ThrowingKnife)
        {
            StickKnife(victim, place, way);
        }

        if (victim is not null)
        {
            var isHead = place.Y - victim.Avatar!.Transform.Position.Y > HeadHeight;
            var isKnife = avatar.State.WeaponID == (int)WeaponID.ThrowingKnife;
            Hurt(shooter, victim, (isKnife ? KnifeDamage : ShotDamage) * (isHead ? 2 : 1), way, isHead);
        }
    }

    public override void OnEvent(Player_PickupWeaponEvent inEvent)
    {
        if (
            Roster.Of(inEvent.Source)?.Avatar is not { State.IsDeath: false } avatar
            || inEvent.Pickup is not { State: IB_PickupWeaponState } pickup
            || Vector3.Distance(pickup.SceneObject.Transform.Position, avatar.Transform.Position) > PickupReach
        )
        {
            return;
        }

        Session.Current.Destroy(pickup);
        avatar.AmmoInInventory += ArcadePlayer.Magazine;
        avatar.TellAmmo();
    }

    public void Hurt(Contestant source, Contestant victim, float damage, Vector3 way, bool isHead = false)
    {
        if (
            victim.Avatar is not { State: { IsDeath: false } state }
            || Clock.Time < victim.ProtectedUntil
            || source.Side == victim.Side
        )
        {
            return;
        }

        damage *= (Clock.Time < victim.ShreddedUntil ? 1.5f : 1) * Talents.StrengthOf(source);
        state.HPNormalized -= damage / FullHealth;
        var hit = Player_DamageEvent.Raise();
        (hit.Source, hit.Target, hit.Damage) = (source.Body, victim.Body, damage);
        (hit.IsHead, hit.ShowCrosshair, hit.SourceDirection) = (isHead, true, -way);
        hit.Send();
        if (state.HPNormalized <= 0)
        {
            Fell(source, victim, state);
        }
        else if (Clock.Time < victim.AvengedUntil)
        {
            victim.AvengedUntil = 0;
            Hurt(victim, source, damage / 3, -way);
        }
    }

    private void Fell(Contestant source, Contestant victim, IB_PlayerState state)
    {
        source.Kills++;
        Talents.Reward(source);
        (state.IsDeath, state.IsCarryingBag) = (true, false);
        var weapon = source.Avatar?.State.WeaponID ?? 0;

        var news = G_MessageSystemEvent.Raise();
        (news.Source, news.Target, news.WeaponID) = (source.Player, victim.Player, weapon);
        (news.SourceSide, news.TargetSide) = ((int)source.Side, (int)victim.Side);
        news.Send();

        var word = G_MessagePersonalEvent.Raise(victim.Peer);
        (word.PlayFabId, word.Name, word.Side) = (source.Player, source.Character.ToString(), (int)source.Side);
        (word.WeaponID, word.SecondsOfRespawn) = (weapon, SecondsToRespawn);
        word.Send();

        var dropped = Session.Current.Instantiate(LegacyNetTemplates.PickupWeapon, victim.Avatar!.Transform.Pose);
        ((IB_PickupWeaponState)dropped.State).Owner = victim.Body;
        StartRoutine(Respawn(victim, victim.Body!));
    }

    private IEnumerable<Wait> Respawn(Contestant one, Entity body)
    {
        yield return Wait.Seconds(SecondsToRespawn);
        if (!body.IsAttached)
        {
            yield break;
        }

        var place = Round.StartOf(one.Side);
        var state = (IB_PlayerState)body.State;
        (state.HPNormalized, state.IsDeath) = (1, false);
        one.Avatar!.AmmoInInventory = ArcadePlayer.Stock;
        one.Avatar.TellAmmo();
        var answer = Player_RespawnAnswer.Raise(one.Peer);
        (answer.Position, answer.Yaw, answer.ConnectionIndex) = (place.Position, place.Yaw, one.Peer);
        answer.Send();
        var reset = Player_ResetEvent.Raise(body);
        (reset.Position, reset.Yaw, reset.ResetRotation) = (place.Position, place.Yaw, true);
        reset.Send();
    }

    private void StickKnife(Contestant? victim, Vector3 place, Vector3 way)
    {
        var knife = Session.Current.Instantiate(
            LegacyNetTemplates.ThrowingKnife,
            new(place, Quaternion.LookRotation(way))
        );
        ((IB_ProjectileState)knife.State).Hit = true;
        if (victim is not null)
        {
            var hit = Player_ThrowingKnifeDynamicHitEvent.Raise();
            (hit.Knife, hit.Position, hit.Target) = (knife, place, victim.Body);
            hit.Send();
        }
        else
        {
            var hit = Player_ThrowingKnifeStaticHitEvent.Raise();
            (hit.Knife, hit.Position) = (knife, place);
            hit.Send();
        }

        StartRoutine(PullOut(knife));
    }

    private static IEnumerable<Wait> PullOut(Entity knife)
    {
        yield return Wait.Seconds(SecondsThatKnivesStick);
        if (knife.IsAttached)
        {
            Session.Current.Destroy(knife);
        }
    }

    /// <summary>Whom a shot meets first, or where it ends.</summary>
    private (Contestant? Victim, Vector3 Place) Trace(Contestant shooter, Vector3 from, Vector3 way)
    {
        var nearest = Application.Physics.Raycast(from, way, Range, LayerMask.All, out var wall)
            ? wall.Distance
            : Range;
        Contestant? victim = null;
        foreach (var other in Roster.EnemiesOf(shooter))
        {
            if (other.Avatar is not { State.IsDeath: false } avatar)
            {
                continue;
            }

            // Seen from above a body is a disc, in the middle of which the shot is nearest to it.
            var (feet, flat) = (avatar.Transform.Position - from, new Vector3(way.X, 0, way.Z));
            var distance = Vector3.Dot(feet, flat) / MathF.Max(flat.LengthSquared(), 1e-6f);
            var miss = way * distance - feet;
            if (
                distance > 0
                && distance < nearest
                && new Vector2(miss.X, miss.Z).Length() < BodyRadius
                && miss.Y is > 0 and < BodyHeight
            )
            {
                (victim, nearest) = (other, distance);
            }
        }

        return (victim, from + way * nearest);
    }
}

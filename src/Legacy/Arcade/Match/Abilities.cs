/*
 * Runs the abilities of the contestants on the side that decides about them. Equip fills a
 * contestant's skills, and the public Use checks a request, answers it and starts a routine. That
 * routine waits, checks that the same body still stands, announces the use and calls the effect
 * registered for the type. Effects either put a device into the world or mark contestants with a
 * time until which something holds. Update lets the skills recover.
 */
using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>What players can do besides shooting: two abilities each, that take a moment to begin and a while to recover.</summary>
internal sealed class Abilities : Component
{
    private const float ExtraArmour = 60;

    /// <summary>
    /// The routine looks a type up here without a check, so each type that Equip can hand out needs
    /// an entry.
    /// </summary>
    private readonly Dictionary<AbilityType, Action<Contestant, Ability>> _effects;

    /// <summary>
    /// Filled in the constructor because the effects call instance methods, which a field
    /// initializer can't refer to.
    /// </summary>
    public Abilities() =>
        _effects = new()
        {
            [AbilityType.Heal] = (user, ability) => Place(LegacyNetTemplates.HealSticky, user, ability),
            [AbilityType.HealSelf] = (user, ability) => user.Heal(ability.Amount),
            [AbilityType.SentryGun] = (user, ability) => Place(LegacyNetTemplates.SentryGun, user, ability),
            [AbilityType.TripMine] = (user, ability) => Place(LegacyNetTemplates.Tripmine, user, ability),
            [AbilityType.Sensor] = (user, ability) => Place(LegacyNetTemplates.Sensor, user, ability),
            [AbilityType.AmmoDrop] = (user, ability) => Place(LegacyNetTemplates.PickupHealthAmmo, user, ability),
            [AbilityType.ArmorBag] = (user, ability) => Place(LegacyNetTemplates.ArmorBagProjectile, user, ability),
            [AbilityType.Decoy] = (user, ability) => Place(LegacyNetTemplates.LegacyNetSoldierState, user, ability),
            [AbilityType.Jammer] = Jam,
            [AbilityType.Feedback] = Avenge,
            [AbilityType.ThreatSense] = Warn,
            [AbilityType.ArmorShredding] = Shred,
            [AbilityType.Revitalise] = Revitalise,
            [AbilityType.Wrecker] = (user, ability) =>
                Combat.Explode(user, user.Avatar!.Feet, ability.Damage, ability.Range),
        };

    private Roster Roster => SceneObject.Require<Roster>();
    private Combat Combat => SceneObject.Require<Combat>();

    /// <summary>Gives somebody the ability that only their character has, and one that many share.</summary>
    public void Equip(Contestant one)
    {
        // The networked states of the earlier skills go first, or they would stay behind when the
        // list is cleared. Those no longer attached are skipped.
        foreach (var skill in one.Skills)
        {
            if (skill.Shown.IsAttached)
            {
                Session.Current.Destroy(skill.Shown);
            }
        }

        one.Skills.Clear();
        var manager = new AbilityManager();
        // Throws if no class ability belongs to the character, so a new character needs one.
        var own = manager.Abilities.First(ability =>
            ability.AbilityClass == AbilityClass.Class && ability.AbilityCharacter == one.Character
        );
        // The character's own ability comes first in Skills, the shared one from the loadout
        // second.
        foreach (var type in (ReadOnlySpan<AbilityType>)[own.AbilityType, Loadout.Of(one.Character).Ability])
        {
            var ability = manager.GetAbility(type)!;
            ability.UnlockAbility();
            manager.EquipAbility(type, -1);
            var shown = Session.Current.Instantiate(
                LegacyNetTemplates.LegacyNetAbilityState,
                new(Vector3.Zero),
                one.Peer
            );
            one.Skills.Add(new(ability, shown));
        }
    }

    /// <summary>
    /// Handles a request by a player. A body that belongs to no contestant gets no answer;
    /// everybody else hears yes or no.
    /// </summary>
    public void Use(ArcadePlayer player, AbilityType type)
    {
        if (Roster.Of(player.Entity) is not { } user)
        {
            return;
        }

        var skill = user.Skills.Find(skill => skill.Type == type);
        // A skill that the user doesn't have is null here, which compares as not true and so
        // counts as a refusal.
        var canUse = user.Standing is not null && Clock.Time >= user.JammedUntil && skill?.IsReady(Clock.Time) == true;
        var answer = Player_AbilityUseResponse.Raise(player.Entity, ToEntity.Controller);
        (answer.AbilityID, answer.CanUse) = ((int)type, canUse);
        answer.Send();
        if (canUse)
        {
            // The body is passed along so that the routine can tell it from a later one of the
            // same contestant.
            StartRoutine(Use(user, skill!, player.Entity));
        }
    }

    protected override void Update()
    {
        foreach (var one in Roster.All)
        {
            foreach (var skill in one.Skills)
            {
                skill.Recover(Clock.Time);
            }
        }
    }

    /// <summary>
    /// Types without a setting of their own, such as Decoy, give null and fall through to the
    /// default wait, and so does a setting that is null.
    /// </summary>
    private static float SecondsBefore(AbilityType type)
    {
        var waits = AbilityStatics.Current;
        return (
                type switch
                {
                    AbilityType.Heal or AbilityType.HealSelf => waits.MediShot,
                    AbilityType.Jammer => waits.Jammer,
                    AbilityType.Feedback => waits.Feedback,
                    AbilityType.TripMine => waits.TripMine,
                    AbilityType.SentryGun => waits.SentryGun,
                    AbilityType.Sensor => waits.Sensor,
                    AbilityType.AmmoDrop => waits.AmmoDrop,
                    AbilityType.ArmorBag => waits.ArmorBag,
                    _ => null,
                }
            )?.WaitDurationBeforeAbilityFPV
            ?? AbilityStatics.DefaultWaitDurationBeforeAbility3PV;
    }

    /// <summary>Whoever falls before it begins has used it for nothing.</summary>
    private IEnumerable<Wait> Use(Contestant user, Skill skill, Entity body)
    {
        var seconds = SecondsBefore(skill.Type);
        // Begins before the wait, so that the skill is already marked as begun if another request
        // comes in meanwhile.
        skill.Begin(Clock.Time, seconds);
        yield return Wait.Seconds(seconds);
        // Standing alone isn't enough: who fell and came back during the wait stands again, but in
        // another body. Jamming is only looked at when the request comes in, so it doesn't stop an
        // ability that has begun.
        if (user.Standing is null || user.Body != body)
        {
            yield break;
        }

        var used = Player_AbilityUsedEvent.Raise();
        (used.Source, used.AbilityID, used.Duration) = (body, (int)skill.Type, skill.Ability.Duration);
        used.Send();
        _effects[skill.Type](user, skill.Ability);
    }

    /// <summary>
    /// Puts a device on the ground and gives it its owner. The template needs a Device component,
    /// or Require fails.
    /// </summary>
    private void Place(TemplateId template, Contestant user, Ability ability)
    {
        var avatar = user.Avatar!;
        var ahead = avatar.Feet + avatar.Transform.Forward * 0.8f;
        // Looks from the eyes to a point half a unit above the spot 0.8 ahead. If something is in
        // between, such as a wall, the device goes to the user's feet instead of behind it.
        var place = Ballistics.IsInSight(avatar.Eyes, ahead + new Vector3(0, 0.5f, 0)) ? ahead : avatar.Feet;
        // Takes only the yaw, so the device stands upright wherever the user looks.
        var pose = new Pose(place, Quaternion.Euler(0, avatar.State.Yaw));
        var put = Session.Current.Instantiate(template, pose, user.Peer);
        put.SceneObject.Require<Device>().Begin(user, ability, Combat);
    }

    /// <summary>Their abilities fail, and their devices stand still.</summary>
    private void Jam(Contestant user, Ability ability)
    {
        foreach (var enemy in Near(user, Roster.EnemiesOf(user), ability.Range))
        {
            // Counts from now and replaces the former value: a duration of 8 at time 100 gives
            // 108, whatever was there before.
            enemy.JammedUntil = Clock.Time + ability.Duration;
            var jammed = Player_JammerEvent.Raise();
            (jammed.Target, jammed.Duration) = (enemy.Body, ability.Duration);
            jammed.Send();
            // The first event names the jammed body; this one goes to the peer of the victim alone
            // and names who did it.
            var word = G_MessageJammerEvent.Raise(enemy.Peer);
            (word.Name, word.Duration) = (user.Player, ability.Duration);
            word.Send();
        }

        // Devices aren't contestants, so Near can't find them; side and distance are checked here
        // instead.
        foreach (var device in Application.Scenes.FindAll<Device>())
        {
            if (
                device.Side != user.Side
                && Vector3.Distance(device.Transform.Position, user.Avatar!.Feet) < ability.Range
            )
            {
                device.JammedUntil = Clock.Time + ability.Duration;
            }
        }
    }

    /// <summary>
    /// Does nothing on the spot but set the time until which the user counts as avenged, and tell
    /// of it.
    /// </summary>
    private void Avenge(Contestant user, Ability ability)
    {
        user.AvengedUntil = Clock.Time + ability.Duration;
        var feedback = Player_FeedbackEvent.Raise();
        (feedback.Target, feedback.Duration) = (user.Body, ability.Duration);
        feedback.Send();
        var word = G_MessageFeedbackEvent.Raise(user.Peer);
        (word.Name, word.Duration) = (user.Player, ability.Duration);
        word.Send();
    }

    private void Warn(Contestant user, Ability ability)
    {
        // Mates are warned at any distance. The range goes into the message and applies around the
        // user, not around the mate.
        foreach (var mate in Roster.MatesOf(user))
        {
            mate.WarnedUntil = Clock.Time + ability.Duration;
            TellOfEnemies(
                mate,
                user.Player,
                user.Body,
                ability,
                new ThreatSense.ThreatSenseAbilityCustomData().DamageIncreasePerc
            );
        }
    }

    /// <summary>Lets somebody see opponents around a place through walls.</summary>
    public static void TellOfEnemies(Contestant one, string name, Entity? source, Ability ability, float strength = 1)
    {
        // Goes to one peer only, so nobody else learns that this player sees more. Without a
        // strength the damage multiplier is 1.
        var word = G_MessageSixthSenseEvent.Raise(one.Peer);
        (word.Name, word.Source, word.Duration) = (name, source, ability.Duration);
        (word.Range, word.PropagationTime, word.DamageMult) = (ability.Range, 1, strength);
        word.Send();
    }

    private void Shred(Contestant user, Ability ability)
    {
        foreach (var enemy in Near(user, Roster.EnemiesOf(user), ability.Range))
        {
            // Only marks the enemy; no damage is done here.
            enemy.ShreddedUntil = Clock.Time + ability.Duration;
            var word = G_MessageArmorShreddingEvent.Raise(enemy.Peer);
            (word.Name, word.Source, word.Duration) = (user.Player, user.Body, ability.Duration);
            word.Send();
        }
    }

    private void Revitalise(Contestant user, Ability ability)
    {
        // Armour is set, not added: a mate with 20 left has 60 afterwards, and a second use
        // doesn't give 120. The duration of the ability plays no part.
        foreach (var mate in Near(user, Roster.MatesOf(user), ability.Range))
        {
            (mate.Status.MaximumESP, mate.Status.ActualESP) = (ExtraArmour, ExtraArmour);
            mate.ShowStatus();
        }
    }

    /// <summary>
    /// Leaves out who has fallen and who is exactly at the range. The result is evaluated while the
    /// caller loops over it, so the loop must not change the collection behind it.
    /// </summary>
    private static IEnumerable<Contestant> Near(Contestant user, IEnumerable<Contestant> others, float range)
    {
        var center = user.Avatar!.Feet;
        return others.Where(other => other.Standing is { } avatar && Vector3.Distance(avatar.Feet, center) < range);
    }
}

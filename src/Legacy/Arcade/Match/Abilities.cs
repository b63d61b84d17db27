using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>What players can do besides shooting, each again only after a while.</summary>
internal sealed class Abilities : Component
{
    private const float SecondsBetween = 8;
    private const float SecondsOfEffect = 6;
    private const float Reach = 8;

    private readonly ArmorBag.ArmorBagAbilityCustomData _armorBag = new();
    private readonly ThreatSense.ThreatSenseAbilityCustomData _threatSense = new();
    private readonly Dictionary<(int Peer, AbilityType Ability), float> _readyAt = [];
    private readonly Dictionary<AbilityType, Action<Contestant>> _effects;

    public Abilities() =>
        _effects = new()
        {
            [AbilityType.Heal] = user => user.Avatar!.State.HPNormalized = 1,
            [AbilityType.AmmoDrop] = DropAmmo,
            [AbilityType.Jammer] = Jam,
            [AbilityType.Feedback] = Avenge,
            [AbilityType.ThreatSense] = Sense,
            [AbilityType.ArmorShredding] = Shred,
            [AbilityType.ArmorBag] = Patch,
            [AbilityType.ExplosiveWeapons] = Flash,
        };

    public IEnumerable<AbilityType> All => _effects.Keys;

    private Roster Roster => SceneObject.Require<Roster>();

    public void Use(ArcadePlayer player, AbilityType ability)
    {
        if (Roster.Of(player.Entity) is not { } user)
        {
            return;
        }

        var canUse =
            !player.State.IsDeath
            && Clock.Time >= user.JammedUntil
            && Clock.Time >= _readyAt.GetValueOrDefault((user.Peer, ability))
            && _effects.ContainsKey(ability);
        var answer = Player_AbilityUseResponse.Raise(player.Entity, ToEntity.Controller);
        (answer.AbilityID, answer.CanUse) = ((int)ability, canUse);
        answer.Send();
        if (!canUse)
        {
            return;
        }

        _readyAt[(user.Peer, ability)] = Clock.Time + SecondsBetween;
        var used = Player_AbilityUsedEvent.Raise();
        (used.Source, used.AbilityID, used.Duration) = (player.Entity, (int)ability, SecondsOfEffect);
        used.Send();
        _effects[ability](user);
    }

    private void DropAmmo(Contestant user)
    {
        foreach (var mate in Near(user, Roster.MatesOf(user)))
        {
            mate.Avatar!.AmmoInInventory += ArcadePlayer.Magazine;
            mate.Avatar.TellAmmo();
            var refill = Player_RefillEvent.Raise();
            refill.Target = mate.Body;
            refill.Send();
            var word = G_MessageExtraAmmoEvent.Raise(mate.Peer);
            word.Name = user.Player;
            word.Send();
        }
    }

    private void Jam(Contestant user)
    {
        foreach (var enemy in Near(user, Roster.EnemiesOf(user)))
        {
            enemy.JammedUntil = Clock.Time + SecondsOfEffect;
            var jammed = Player_JammerEvent.Raise();
            (jammed.Target, jammed.Duration) = (enemy.Body, SecondsOfEffect);
            jammed.Send();
            var word = G_MessageJammerEvent.Raise(enemy.Peer);
            (word.Name, word.Duration) = (user.Player, SecondsOfEffect);
            word.Send();
        }
    }

    private void Avenge(Contestant user)
    {
        user.AvengedUntil = Clock.Time + SecondsOfEffect;
        var feedback = Player_FeedbackEvent.Raise();
        (feedback.Target, feedback.Duration) = (user.Body, SecondsOfEffect);
        feedback.Send();
        var word = G_MessageFeedbackEvent.Raise(user.Peer);
        (word.Name, word.Duration) = (user.Player, SecondsOfEffect);
        word.Send();
    }

    private void Sense(Contestant user)
    {
        foreach (var mate in Roster.MatesOf(user))
        {
            var word = G_MessageSixthSenseEvent.Raise(mate.Peer);
            (word.Name, word.Source, word.Duration) = (user.Player, user.Body, SecondsOfEffect);
            (word.Range, word.PropagationTime, word.DamageMult) = (2 * Reach, 1, _threatSense.DamageIncreasePerc);
            word.Send();
        }
    }

    private void Shred(Contestant user)
    {
        foreach (var enemy in Near(user, Roster.EnemiesOf(user)))
        {
            enemy.ShreddedUntil = Clock.Time + SecondsOfEffect;
            var word = G_MessageArmorShreddingEvent.Raise(enemy.Peer);
            (word.Name, word.Source, word.Duration) = (user.Player, user.Body, SecondsOfEffect);
            word.Send();
        }
    }

    private void Patch(Contestant user)
    {
        foreach (var mate in Near(user, Roster.MatesOf(user)))
        {
            var state = mate.Avatar!.State;
            state.HPNormalized = Math.Min(1, state.HPNormalized + _armorBag.RefillPercentage);
        }
    }

    private void Flash(Contestant user)
    {
        foreach (var enemy in Near(user, Roster.EnemiesOf(user)))
        {
            var flash = Player_FlashEvent.Raise();
            (flash.Target, flash.Duration) = (enemy.Body, SecondsOfEffect / 2);
            flash.Send();
        }
    }

    private static IEnumerable<Contestant> Near(Contestant user, IEnumerable<Contestant> others)
    {
        var center = user.Avatar!.Transform.Position;
        return others.Where(other =>
            other.Avatar is { State.IsDeath: false } avatar
            && Vector3.Distance(avatar.Transform.Position, center) < Reach
        );
    }
}

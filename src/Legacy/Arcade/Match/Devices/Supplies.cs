/*
 * Hands out rounds, armour or health to those on their feet within reach. Device.Update calls Work
 * each frame, Work finds who is near, and Serve, which differs by kind, decides what they get. As
 * Serve comes again in each frame that somebody stays, a kind must either remember whom it has
 * served or give in proportion to DeltaTime.
 */
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Gives something to whoever comes near.</summary>
internal abstract class Supplies : Device
{
    private const float Reach = 1.3f;

    protected override void Work()
    {
        foreach (var one in Roster.All)
        {
            // Sides do not count here, so a kind that is for mates only must check that in Serve.
            if (one.Standing is { } avatar && Vector3.Distance(avatar.Feet, Place) < Reach)
            {
                Serve(one, avatar);
            }
        }
    }

    protected abstract void Serve(Contestant one, ArcadePlayer avatar);
}

/// <summary>Rounds for each mate, once.</summary>
internal sealed class AmmoCrate : Supplies
{
    private const float Share = 0.5f;

    private readonly HashSet<Contestant> _served = [];

    protected override void Prepare() => ((IB_PickupHealthAmmoState)Entity.State).Side = (int)Side;

    protected override void Serve(Contestant one, ArcadePlayer avatar)
    {
        // The side comes first, so that opponents are not noted. Add is false for a mate who has
        // had their share.
        if (one.Side != Side || !_served.Add(one))
        {
            return;
        }

        avatar.Weapon?.FillExtraAmmo(Share);
        avatar.TellAmmo();
        var refill = Player_RefillEvent.Raise();
        refill.Target = one.Body;
        refill.Send();
        var word = G_MessageExtraAmmoEvent.Raise(one.Peer);
        word.Name = Owner.Player;
        word.Send();
    }
}

/// <summary>Mends the armour of whoever stands on it, friend or not, until it is empty.</summary>
internal sealed class ArmorBag : Supplies
{
    private const float ArmourPerSecond = 25;

    /// <summary>
    /// At 25 a second this lasts one player 6 seconds, or two at once 3.
    /// </summary>
    private float _left = 150;

    protected override void Serve(Contestant one, ArcadePlayer avatar)
    {
        var missing = one.Status.MaximumSP - one.Status.ActualSP;
        var given = Math.Min(missing, ArmourPerSecond * Clock.DeltaTime);
        // Whoever has full armour takes nothing from the bag.
        if (given <= 0)
        {
            return;
        }

        one.Mend(given);
        _left -= given;
        if (_left <= 0)
        {
            ((IB_ArmorBagState)Entity.State).IsDeath = true;
            Remove();
        }
    }
}

/// <summary>Heals mates who stand on it.</summary>
internal sealed class HealPad : Supplies
{
    protected override void Serve(Contestant one, ArcadePlayer avatar)
    {
        if (one.Side == Side)
        {
            // The amount counts per second, and Heal stops at the maximum.
            one.Heal(Ability.Amount * Clock.DeltaTime);
        }
    }
}

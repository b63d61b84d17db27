using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

// What the player wants, by key or by brain.
public sealed partial class ArcadeGuest
{
    /// <summary>In which all talk who do not go elsewhere.</summary>
    public static readonly Guid CommonChannel = new("0a4cade0-0000-4000-8000-000000000001");

    private const float PickupReach = 1.8f;

    public Guid Channel { get; private set; }

    public void Choose(int character)
    {
        var choice = CHS_SelectionRequestEvent.Raise(To.Server);
        (choice.CharacterIndex, choice.IsFinal) = (character, true);
        choice.Send();
    }

    public void MakeReady() => CHS_ClientReadyEvent.Raise(To.Server).Send();

    public void Shoot(Vector3 way)
    {
        var bullet = CreateBulletEvent.Raise(To.Server, Reliability.Unreliable);
        (bullet.Source, bullet.Position) = (Avatar!.Entity, Avatar.Eyes);
        (bullet.Direction, bullet.Frame) = (Vector3.Normalize(way), Clock.FrameCount);
        bullet.Send();
    }

    public void SwitchTo(WeaponDefs.WeaponID weapon)
    {
        if (!Avatar!.Take(weapon))
        {
            return;
        }

        var change = SwitchWeaponEvent.Raise(To.Server);
        (change.Source, change.WeaponID) = (Avatar.Entity, (int)weapon);
        change.Send();
    }

    public void SwitchTo(WeaponDefs.WeaponSlot slot)
    {
        if (Avatar!.Data.CharacterInventory.GetWeaponSlot(slot)?.Weapon is { } weapon)
        {
            SwitchTo(weapon.WeaponID);
        }
    }

    /// <summary>To one of the weapons at hand, counted from the present one.</summary>
    public void SwitchBy(int steps)
    {
        var atHand = Enum.GetValues<WeaponDefs.WeaponSlot>()
            .Select(slot => Avatar!.Data.CharacterInventory.GetWeaponSlot(slot)?.Weapon)
            .OfType<WeaponItem>()
            .ToList();
        if (atHand.Count > 0)
        {
            SwitchTo(atHand[(atHand.IndexOf(Avatar!.Weapon!) + steps + atHand.Count) % atHand.Count].WeaponID);
        }
    }

    public void UseAbility(int place)
    {
        if (place < Abilities.Count)
        {
            Avatar!.UseAbility(Abilities[place]);
        }
    }

    /// <summary>Null if no weapon lies within reach.</summary>
    public Entity? FindPickup()
    {
        foreach (var entity in Session.Current.Entities)
        {
            if (
                entity.State is IB_PickupWeaponState
                && Vector3.Distance(entity.SceneObject.Transform.Position, Avatar!.Feet) < PickupReach
            )
            {
                return entity;
            }
        }

        return null;
    }

    public void PickUp(Entity weapon)
    {
        var wish = Player_PickupWeaponEvent.Raise(To.Server);
        (wish.Source, wish.Pickup) = (Avatar!.Entity, weapon);
        wish.Send();
    }

    public void CallForHelp()
    {
        var call = Player_HelpRequestEvent.Raise(To.Server);
        call.Source = Avatar!.Entity;
        call.Send();
    }

    public void OpenChannel(Guid channel)
    {
        var wish = PF_ChannelCreateRequestEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID, wish.MemberName) = (channel, Player, Player);
        wish.Send();
    }

    public void JoinChannel(Guid channel)
    {
        var wish = PF_ChannelJoinRequestEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID, wish.MemberName) = (channel, Player, Player);
        wish.Send();
    }

    public void LeaveChannel()
    {
        var wish = PF_ChannelLeaveEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID) = (Channel, Player);
        wish.Send();
        Channel = default;
    }

    public void Say(string text)
    {
        var message = PF_ChatMessageEvent.Raise(To.Server);
        (message.ChannelID, message.Message) = (Channel, text);
        (message.SenderPlayFabID, message.SenderUserName) = (Player, Player);
        message.Timestamp = (int)Clock.Time;
        message.Send();
    }

    /// <param name="emoji">Above 0 for a happy one.</param>
    public void ShowEmoji(int emoji)
    {
        var message = G_MessageEmojiEvent.Raise();
        (message.PlayFabId, message.EmojiId) = (Player, emoji);
        message.Send();
    }

    public void Cheer()
    {
        var cheer = G_PlayerChatterEvent.Raise();
        (cheer.Source, cheer.SppechID, cheer.CharacterID) = (Avatar!.Entity, 1, (int)Avatar.Character);
        cheer.Send();
    }

    public void Vote(bool playAgain)
    {
        var vote = G_MessagePlayAgainEvent.Raise();
        (vote.PlayFabId, vote.PlayAgain) = (Player, playAgain);
        vote.Send();
    }

    /// <summary>Works only where the server allows it.</summary>
    public void EndRound(bool win)
    {
        var wish = Cheat_EndRound.Raise(To.Server);
        wish.Win = win;
        wish.Send();
    }

    public override void OnEvent(PF_ChannelCreateResposneEvent inEvent)
    {
        if (inEvent.Created)
        {
            Channel = inEvent.ChannelID;
        }
        else
        {
            // Somebody was first.
            JoinChannel(inEvent.ChannelID);
        }
    }

    public override void OnEvent(PF_ChannelJoinResponseEvent inEvent) =>
        Channel = inEvent.Joined ? inEvent.ChannelID : Channel;
}

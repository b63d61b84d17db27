/*
 * Lets a stranger with a bare chat client send a running game malformed, forged or untimely
 * messages, and checks what reaches its party, chat and friend models. The constructor brings up
 * the game and then the stranger, and waits until both can chat. Tests send through the Send
 * overloads, then step the game until a model shows the effect. Where nothing should happen, they
 * wait for a later or accompanying effect first, so that the check does not merely come too early.
 */
using Backend.GroupsModels;
using Game.Tests.Purchases;
using MessagePack;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Social;

/// <summary>What a player's game makes of messages that no game would send.</summary>
public sealed class StrangerTests : IDisposable
{
    /// <summary>
    /// Has the form of a party id, but no test opens such a party. Invitations to it are therefore
    /// listed, while accepting one leads nowhere.
    /// </summary>
    private const string Party = "party_00000000-0000-4000-8000-000000000001";

    private readonly TestGame _game = new();
    private readonly PartyModel _party;
    private readonly Onlooker _stranger;

    public StrangerTests()
    {
        _game.AwaitState<MainMenusLauncher>();
        _party = _game.Global.Resolve<PartyModel>();
        _stranger = new Onlooker(_game.Services);
        _game.Until(() => _stranger.IsThere() && _game.Global.Resolve<ChatFacade>().IsReady);
    }

    /// <summary>
    /// The stranger goes first, as his connection comes from the services of the game.
    /// </summary>
    public void Dispose()
    {
        _stranger.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void Nonsense_forgeries_and_floods_change_nothing_and_hold_up_nobody()
    {
        var party = Onlooker.OpenParty(_game);
        var seen = new List<ChatMessageModelBase>();
        using var watching = _game.Global.Resolve<ChatFacade>().GlobalMessageStream.Subscribe(seen.Add);

        Send([]);
        Send([0xC1]);
        Send([0x92, 0xD4, 0x62, 0xCE, 0x7F, 0xFF, 0xFF, 0xFF, 0xC6, 0, 0, 0, 1, 0]);
        Send(Pack(new SerializedChatMessage((ChatMessageType)9, Pack(1))));
        Send(Pack(new SerializedChatMessage(ChatMessageType.TextMessage, null)));
        Send(ChatMessageType.PartyInvite, new SerializedPartyInviteMessage("party_of_mine", InviteType.Invite));
        Send(ChatMessageType.PartyInvite, new SerializedPartyInviteMessage(Party, (InviteType)9));
        Send(ChatMessageType.PartyDataMessage, new SerializedPartyDataMessage(party, [0x00, 0xC3]));
        for (var number = 0; number < 300; number++)
        {
            Send(ChatMessageType.TextMessage, new SerializedTextMessage(new string('!', 10_000)));
        }

        // The one proper invitation comes last. Had a forged one been let in, the list would hold
        // another id or more than one entry.
        Send(ChatMessageType.PartyInvite, new SerializedPartyInviteMessage(Party, InviteType.Invite));

        _game.Until(() => _party.ReceivedPartyInvites.Count == 1);
        _party.ReceivedPartyInvites[0].PartyId.ShouldBe(Party);
        _party.PartyMembers.Count.ShouldBe(1);
        // Texts of 10,000 characters arrive cut to the longest length allowed. How many of the 300
        // get through is left open, but at least one must, since an empty list would not match.
        seen.OfType<TextMessageModel>()
            .Select(text => text.Content.Length)
            .Distinct()
            .ShouldBe([ChatFacade.LongestText]);
        // The unreadable payloads together leave one line in the log, not one each.
        _game.Frames.Log.Count(line => line.Message.Contains("Failed to deserialize")).ShouldBe(1);
    }

    [Fact]
    public void One_whose_card_is_long_in_coming_holds_up_no_letter_but_his_own()
    {
        // Held by the stranger's id rather than by the name of a call, so the look-up of the other
        // sender goes through.
        using var lookUp = new HeldCall(_game.Services.Address, _stranger.Entity.Id!);
        _game.Application.Backend.Address = lookUp.Address;
        using var other = new Onlooker(_game.Services);
        _game.Until(other.IsThere);
        var invitation = new SerializedPartyInviteMessage(Party, InviteType.Invite);
        Send(ChatMessageType.PartyInvite, invitation);
        // The stranger's look-up must be under way before the other writes, or the test would not
        // show that one overtakes the other.
        _game.Until(() => lookUp.HasCome);

        other.Chat.SendPrivateMessage(
            _party.LocalPlayer.Value!.PlayerProfileModel.Entity.Id!,
            Pack(new SerializedChatMessage(ChatMessageType.PartyInvite, Pack(invitation)))
        );

        _game.Until(() => _party.ReceivedPartyInvites.Count == 1);
        _party.ReceivedPartyInvites[0].Sender.Entity.ShouldBe(other.Entity);
        lookUp.Release();
        // Nothing was lost by waiting. Both letters name the same party and still count as two, as
        // they come from different senders.
        _game.Until(() => _party.ReceivedPartyInvites.Count == 2);
    }

    [Fact]
    public void Who_was_never_in_the_party_is_not_called_back_to_it()
    {
        CallTwice("");
        CallTwice(Onlooker.OpenParty(_game));

        // What he has sent comes back to him too.
        _game.Until(() => _stranger.IsThere() && _stranger.Heard >= 4);
        // Two calls of two messages make four that he hears from himself. One more frame gives an
        // answer from the game the chance to arrive, which would make it five.
        _game.Frames.Pass(1);
        _stranger.Chat.Service();
        _stranger.Heard.ShouldBe(4);

        void CallTwice(string party)
        {
            Send(ChatMessageType.PartyDataMessage, new SerializedPartyDataMessage(party, []));
            Send(ChatMessageType.PartyDataMessage, new SerializedPartyDataMessage(party, []));
        }
    }

    [Fact]
    public void Who_knows_a_party_comes_in_only_as_a_guest_and_does_not_lead_by_claiming_to_have_been_there_for_ever()
    {
        var party = Onlooker.OpenParty(_game);
        // He knows the id but has not been invited, so the channel refuses him. The same
        // subscription succeeds after Invite.
        _stranger.Chat.Subscribe(party, historyLength: 0);
        _game.Until(() => _stranger.IsThere() && _stranger.Refusals == 1);
        _party.PartyMembers.Count.ShouldBe(1);

        Invite();
        _stranger.Chat.Subscribe(party, historyLength: 0);
        _game.Until(() => _party.PartyMembers.Count == 2);

        // Pairs of a number and its value, packed one after another with nothing around them. The
        // date after 3 turns up as his JoinTime.
        byte[] claims =
        [
            .. Pack(3),
            .. Pack(new DateTime(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc)),
            .. Pack(6),
            .. Pack((int)Difficulty.Vexholm),
        ];
        Send(ChatMessageType.PartyDataMessage, new SerializedPartyDataMessage(party, claims));

        // Once the false date has been taken over, the message has been handled, and only then do
        // the unchanged leader and difficulty prove anything.
        _game.Until(() => _party.PartyMembers[1].PartyStatusModel.JoinTime.Value.Year == 2000);
        _party.PartyLeader.Value.ShouldBe(_party.LocalPlayer.Value);
        _party.LocalPlayer.Value!.PartyStatusModel.Difficulty.Value.ShouldBe(Difficulty.Easy);
    }

    [Fact]
    public void Who_is_known_only_by_what_he_says_is_gone_from_the_party_when_he_leaves()
    {
        var party = Onlooker.OpenParty(_game);
        Invite();
        // Invite has just fetched his profile, so the cached copy must expire before joining
        // causes a new look-up. The held line comes after Invite for the same reason: Invite would
        // wait on it.
        _game.Application.Step(PlayerProfileModel.CacheExpirySeconds);
        using var lookUp = new HeldCall(_game.Services.Address, _stranger.Entity.Id!);
        _game.Application.Backend.Address = lookUp.Address;
        _stranger.Chat.Subscribe(party, historyLength: 0);
        _game.Until(() => lookUp.HasCome);
        // With the look-up still held, this message alone makes him a member. The look-up is not
        // released before he leaves, so leaving must work without his profile.
        Send(ChatMessageType.PartyDataMessage, new SerializedPartyDataMessage(party, [0x00, 0xC3]));
        _game.Until(() => _party.PartyMembers.Count == 2);

        _stranger.Chat.Unsubscribe(party);

        _game.Until(() => _party.PartyMembers.Count == 1);
    }

    [Fact]
    public void An_invitation_to_where_nobody_is_any_more_leads_nowhere()
    {
        Send(ChatMessageType.PartyInvite, new SerializedPartyInviteMessage(Party, InviteType.Invite));
        _game.Until(() => _party.ReceivedPartyInvites.Count == 1);

        _game.Await(_game.Global.Resolve<PartyFacade>().AcceptInvite(_party.ReceivedPartyInvites[0]));

        _game.AwaitText("is no longer there");
        _game.Until(() => !_party.IsInParty.Value && _party.ReceivedPartyInvites.Count == 0);
        _game.Until(() => _party.News.Count == 0);
    }

    [Fact]
    public void An_offer_of_friendship_that_could_not_be_declined_is_not_shown()
    {
        var player = _party.LocalPlayer.Value!.PlayerProfileModel.Entity.Id!;
        var (sly, honest) = (_game.Services.SignIn(), _game.Services.SignIn());
        // This group's name lacks its owner's id, which the honest one carries, and that decides
        // which offer is shown.
        Invite(sly, "friend_invites");
        Invite(honest, $"friend_invites_{honest.EntityId}");

        Send(ChatMessageType.FriendInvite, new SerializedFriendInviteMessage(InviteType.Invite));

        var friends = _game.AwaitState<MainMenusLauncher>().Resolve<GroupsManager>().GetModel();
        _game.Until(() => friends.ReceivedFriendInvites.Count > 0);
        friends.ReceivedFriendInvites.ShouldHaveSingleItem().Entity.Id.ShouldBe(honest.EntityId);

        void Invite(TestPlayer from, string group) =>
            from.Call(
                new InviteToGroupRequest
                {
                    Group = from.Call(new CreateGroupRequest { GroupName = group }).Group,
                    Entity = new() { Id = player },
                }
            );
    }

    /// <summary>
    /// The player invites the stranger to his party. Waits for exactly one private message, and the
    /// stranger's own count too, so call this before he has sent any.
    /// </summary>
    private void Invite()
    {
        var profiles = _game.Global.Resolve<PlayFabProfileFacade>();
        var known = _game.Await(profiles.GetPlayFabProfileModel(_stranger.Entity.ToProfileEntityKey()));
        _game.Await(_game.Global.Resolve<PartyFacade>().SendPartyInvite(known!));
        _game.Until(() => _stranger.IsThere() && _stranger.Heard == 1);
    }

    private static byte[] Pack<T>(T record) => MessagePackSerializer.Serialize(record, MessagePackOptions.SafeOptions);

    /// <summary>
    /// Packs twice: the record becomes bytes, which go with their type into an envelope that is
    /// packed in turn. The overload for bytes skips both steps and can send what no record would
    /// yield.
    /// </summary>
    private void Send<T>(ChatMessageType type, T record) => Send(Pack(new SerializedChatMessage(type, Pack(record))));

    /// <summary>
    /// Insists that the client accepted the message, so that a test cannot pass because nothing was
    /// sent.
    /// </summary>
    private void Send(byte[] payload) =>
        _stranger
            .Chat.SendPrivateMessage(_party.LocalPlayer.Value!.PlayerProfileModel.Entity.Id!, payload)
            .ShouldBeTrue();
}

using Backend.Chat;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Social;

/// <summary>Somebody in the chat who has no game, and does not listen.</summary>
internal sealed class Onlooker : IChatListener, IDisposable
{
    public Onlooker(TestServices services)
    {
        var player = services.SignIn();
        Entity = new(player.EntityId, "title_player_account");
        Chat = new ChatClient(player.Connection, this);
        Chat.Connect(
            player
                .Call(new GetChatAuthenticationTokenRequest { ChatApplicationId = "vornak-chat" })
                .ChatAuthenticationToken!
        );
    }

    public CommonEntityKey Entity { get; }
    public ChatClient Chat { get; }

    /// <summary>How many channels have kept him out.</summary>
    public int Refusals { get; private set; }

    /// <summary>How many private messages have come, with his own.</summary>
    public int Heard { get; private set; }

    /// <summary>Has the player open a party for somebody who never answers, so that he stays there. Gives its id.</summary>
    public static string OpenParty(TestGame game)
    {
        var absent = new CommonEntityKey(game.Services.SignIn().EntityId, "title_player_account");
        var profiles = game.Global.Resolve<PlayFabProfileFacade>();
        var profile = game.Await(profiles.GetPlayFabProfileModel(absent.ToProfileEntityKey()));
        game.Await(game.Global.Resolve<PartyFacade>().SendPartyInvite(profile!));
        return game.Global.Resolve<PartyModel>().PartyChatChannel.Value.ChannelId;
    }

    /// <summary>To be asked again and again until it is so.</summary>
    public bool IsThere()
    {
        Chat.Service();
        return Chat.CanChat;
    }

    public void Dispose() => Chat.Dispose();

    public void OnChatStateChange(ChatState state) { }

    public void OnConnected() { }

    public void OnDisconnected() { }

    public void OnSubscribed(string[] channels, bool[] results) => Refusals += results.Count(isAccepted => !isAccepted);

    public void OnUnsubscribed(string[] channels) { }

    public void OnUserSubscribed(string channel, string user) { }

    public void OnUserUnsubscribed(string channel, string user) { }

    public void OnStatusUpdate(string user, int status) { }

    public void OnGetMessages(string channel, string[] senders, byte[][] payloads) { }

    public void OnPrivateMessage(string sender, byte[] payload, string channel) => Heard++;
}

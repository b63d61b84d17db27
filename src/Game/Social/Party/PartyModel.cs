using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>The party as screens see it. <see cref="PartyFacade"/> changes it.</summary>
public sealed class PartyModel(ChatFacade chatFacade)
{
    /// <summary>The local player first, who is always there once he has signed in.</summary>
    public ReactiveCollection<PartyMemberModel> PartyMembers { get; } = [];

    /// <summary>Whose contract counts: who has been in the party for longest.</summary>
    public ReactiveProperty<PartyMemberModel?> PartyLeader { get; } = new();
    public ReactiveProperty<PartyMemberModel?> LocalPlayer { get; } = new();

    /// <summary>Also true for a party that still waits for its second member.</summary>
    public ReactiveProperty<bool> IsInParty { get; } = new();

    /// <summary>The download of the leader's contract, while there is one.</summary>
    public ReactiveProperty<BundleDownloadModel?> DownloadModel { get; } = new();

    /// <summary>Where the party talks; its id is the party's. A channel without an id stands for none.</summary>
    public ReactiveProperty<ChatChannelModel> PartyChatChannel { get; } =
        new(chatFacade.GetChannelModel(ChatChannelModel.NullChannelId));

    /// <summary>What others have said there since the player last looked.</summary>
    public ReactiveProperty<int> UnreadMessages { get; } = new();

    /// <summary>Still open, oldest first.</summary>
    public ReactiveCollection<PartyInviteMessageModel> SentPartyInvites { get; } = [];

    /// <summary>Still open, oldest first, and one for each sender.</summary>
    public ReactiveCollection<PartyInviteMessageModel> ReceivedPartyInvites { get; } = [];

    /// <summary>What has become of invitations, for the few seconds that it takes to read it.</summary>
    public ReactiveCollection<PartyNews> News { get; } = [];
}

/// <param name="Text">Follows the player's name.</param>
public sealed record PartyNews(PlayerProfileModel Player, LocalisationKey Text);

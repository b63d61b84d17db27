using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Has the channel presenters below it show where the party talks.</summary>
public sealed class PartyChatChannelBinder : GetComponentsReactiveBinder<ChatChannelModel>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveProperty<ChatChannelModel?> GetModel() => _partyModel.PartyChatChannel;
}

/// <summary>Tells the presenters below it whether the player is in a party.</summary>
public sealed class InPartyNetworkBinder : GetComponentsReactiveBinder<bool>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveProperty<bool> GetModel() => _partyModel.IsInParty;
}

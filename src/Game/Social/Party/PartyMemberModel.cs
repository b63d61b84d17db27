using System.Reactive;
using System.Reactive.Linq;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>A member of the party. In lists the local player comes first, then who has been there for longest.</summary>
public sealed class PartyMemberModel(PlayerProfileModel playerProfileModel, PartyModel partyModel)
    : IComparable<PartyMemberModel>,
        IHaveSortObservable
{
    public PlayerProfileModel PlayerProfileModel => playerProfileModel;
    public PartyStatusModel PartyStatusModel { get; } = new(partyModel);

    public int CompareTo(PartyMemberModel? other)
    {
        if (other is null)
        {
            return 1;
        }

        var (own, others) = (PartyStatusModel, other.PartyStatusModel);
        return own.IsLocal.Value == others.IsLocal.Value
            ? own.JoinTime.Value.CompareTo(others.JoinTime.Value)
            : others.IsLocal.Value.CompareTo(own.IsLocal.Value);
    }

    public IObservable<Unit> GetSortRequiredObservable() => PartyStatusModel.JoinTime.Select(_ => Unit.Default);
}

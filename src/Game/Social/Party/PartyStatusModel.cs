using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>What a member of the party tells the others about himself.</summary>
public sealed class PartyStatusModel
{
    public PartyStatusModel(PartyModel partyModel)
    {
        IsLeader = Is(partyModel.PartyLeader);
        IsLocal = Is(partyModel.LocalPlayer);
        IsKnown = JoinTime
            .CombineLatest(
                IsLocal,
                (joined, isLocal) => isLocal || (joined > DateTime.MinValue && joined < DateTime.MaxValue)
            )
            .ToDerivedProperty();
        Difficulty = DifficultyRaw.Select(number => (Difficulty)number).ToReadOnlyReactiveProperty();
    }

    public ReactiveProperty<bool> IsReady { get; } = new();

    /// <summary>For the leader's contract.</summary>
    public ReactiveProperty<bool> HasEnoughCash { get; } = new();

    /// <summary>Whether he has the content of the leader's contract.</summary>
    public ReactiveProperty<bool> IsDownloaded { get; } = new();

    /// <summary>In a match, from which he may come back at any time.</summary>
    public ReactiveProperty<bool> IsAway { get; } = new();

    /// <summary>By the backend's clock; the earliest there is until he has told it.</summary>
    public ReactiveProperty<DateTime> JoinTime { get; } = new(DateTime.MinValue);
    public LoadoutModel LoadoutModel { get; } = new();
    public ReactiveProperty<string?> MatchmakingTicketId { get; } = new();
    public ReactiveProperty<string?> MatchmakingQueue { get; } = new();
    public ReactiveProperty<int> DifficultyRaw { get; } = new();
    public IReadOnlyReactiveProperty<bool> IsLeader { get; }
    public IReadOnlyReactiveProperty<bool> IsLocal { get; }

    /// <summary>Whether he has told of himself. Until then the other values are only what they begin with.</summary>
    public IReadOnlyReactiveProperty<bool> IsKnown { get; }
    public IReadOnlyReactiveProperty<Difficulty> Difficulty { get; }

    /// <summary>The party lives on when he has left it.</summary>
    private DerivedProperty<bool> Is(IObservable<PartyMemberModel?> role) =>
        role.Select(member => member?.PartyStatusModel == this).ToDerivedProperty();
}

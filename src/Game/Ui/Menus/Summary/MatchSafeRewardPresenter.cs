using Engine.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Says whether the match has brought a safe, or why not.</summary>
public sealed class MatchSafeRewardPresenter : ComponentPresenter<MatchSummaryModel>
{
    public enum State
    {
        NoSafeReward = 0,
        PvPSlotsFull = 1,
        PvPSafeGranted = 2,
        PvESlotsFull = 3,
        PvESafeGranted = 4,
    }

    [Serialized]
    internal MatchSafeRewardStatePresenter _matchSafeRewardStatePresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model) =>
        [_matchSafeRewardStatePresenter.Bind(GetState(model))];

    private static State GetState(MatchSummaryModel summary) =>
        summary switch
        {
            { MatchConfig.MatchModeCategory: not MatchModeCategory.Heist } => summary.PvPSafeSlotsFull
                ? State.PvPSlotsFull
                : State.PvPSafeGranted,
            { LocalPlayerMatchOutcome: not MatchOutcome.Victory } => State.NoSafeReward,
            _ => summary.PvESafeSlotsFull ? State.PvESlotsFull : State.PvESafeGranted,
        };
}

public sealed class MatchSafeRewardStatePresenter : StateActivateSceneObjectPresenter<MatchSafeRewardPresenter.State>;

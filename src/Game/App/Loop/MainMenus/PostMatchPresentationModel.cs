using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.App;

/// <param name="MatchSummaryModel">The match just played.</param>
/// <param name="InventoryUpdate">The share of what it changed that this screen presents, and has to apply.</param>
public sealed record PostMatchPresentationModel(MatchSummaryModel MatchSummaryModel, InventoryUpdate InventoryUpdate);

/// <summary>Sits on the view of a screen that follows a match.</summary>
public interface IPostMatchPresenter : IPresenter<PostMatchPresentationModel>
{
    Task WaitForContinue();
}

/*
 * Fills a dialog from one progression track: the text keys are built from the track's short id and
 * the rewards come from its config. The back button answers `Declined`, and the info button sends
 * the menus to the track's node and answers 0. What is bound here goes into `Subscriptions`, which
 * the base class disposes when the popup is disabled.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Introduces a track by the best that can be had on it, and leads there.</summary>
public sealed class AsyncProgressionTrackPopup : AsyncUIPopup<AsyncProgressionTrackPopup.Input, int>
{
    public const int Declined = -1;

    [Serialized]
    internal LocaliseText _title = null!;

    [Serialized]
    internal LocaliseText _description = null!;

    [Serialized]
    internal GrantItemsRequestEntryCollectionPresenter _bestRewards = null!;

    [Serialized]
    internal SmartButton _moreInfoButton = null!;

    [Serialized]
    internal SmartButton _backButton = null!;

    [Inject]
    private UiGraphRoot _menus = null!;

    protected override void OnConfigure(Input input)
    {
        var track = input.ProgressionTrackComponent;
        // A track whose short id is ABC needs the keys ABC_INTRODUCTION and ABC_DESCRIPTION.
        _title.SetLocalisationKey($"{input.ProgressionTrack}_INTRODUCTION");
        _description.SetLocalisationKey($"{input.ProgressionTrack}_DESCRIPTION");
        Subscriptions.Add(_bestRewards.Bind(track.Config.BestPossibleRewards));
        Subscriptions.Add(_backButton.OnClickAsObservable().Subscribe(_ => Close(Declined)));
        Subscriptions.Add(
            _moreInfoButton
                .OnClickAsObservable()
                .Subscribe(_ =>
                {
                    // Navigation is requested before the popup starts to hide. The caller gets its
                    // result only once hiding has finished, so after this request.
                    _menus.SafeGoToNode(ProgressionTrackFacade.GetNodeName(track));
                    Close(0);
                })
        );
    }

    public readonly record struct Input(ProgressionTrackComponent ProgressionTrackComponent) : IHaveAnalyticsId
    {
        public string ProgressionTrack => ProgressionTrackComponent.ShortId.Value!;
        public string Id => $"AsyncProgressionTrackPopup_{ProgressionTrack}";
    }
}

/*
 * Spreads a finished match over the presenters of the screen. BindInternal switches the parts that
 * belong to the match mode, yields a binding for each section, then sets the level and queues the
 * inventory update. ShowPlace binds the names and any remaining pictures at once, and
 * ShowPicturesAsync binds the config again when its asset has loaded. WaitForContinue stands apart
 * from the binding and follows the continue button.
 */
using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The screen after a match: how it ended, what it paid, and who did what.</summary>
public sealed class MatchSummaryPresenter : ComponentPresenter<PostMatchPresentationModel>, IPostMatchPresenter
{
    [Serialized]
    internal MatchConfigPresenter _matchConfigPresenter = null!;

    [Serialized]
    internal StaticLevelConfigSelector _staticLevelConfigSelector = null!;

    [Serialized]
    internal MatchOutcomePresenter _matchOutcomePresenter = null!;

    [Serialized]
    internal HeistPayoutPresenter _heistPayoutPresenter = null!;

    [Serialized]
    internal PvPMatchSummaryPresenter _pvpMatchSummaryPresenter = null!;

    [Serialized]
    internal PvEMatchSummaryPresenter _pveMatchSummaryPresenter = null!;

    [Serialized]
    internal MatchScoreboardsPresenter _matchScoreboardsPresenter = null!;

    /// <summary>The parts of the summary that show only after the kind of match that they are listed under.</summary>
    [Serialized]
    internal GenericDictionary<MatchModeCategory, SceneObject[]> _matchModeCategoryParents = [];

    [Serialized]
    internal MatchSafeRewardPresenter _matchSafeRewardPresenter = null!;

    [Serialized]
    internal SmartButton _continueButton = null!;

    [Inject]
    private PlayFabInventoryFacade _inventory = null!;

    [Inject]
    private GlobalTweenQueue _tweenQueue = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    public Task WaitForContinue() => _continueButton.WaitForClick();

    public override IEnumerable<IDisposable> BindInternal(PostMatchPresentationModel model)
    {
        var summary = model.MatchSummaryModel;
        ShowPartsOf(summary.MatchConfig.MatchModeCategory);
        yield return ShowPlace(summary.MatchConfig);
        yield return _matchOutcomePresenter.Bind(summary.LocalPlayerMatchOutcome);
        yield return _heistPayoutPresenter.Bind(summary.Payout);
        yield return _pvpMatchSummaryPresenter.Bind(summary);
        yield return _pveMatchSummaryPresenter.Bind(summary);
        yield return _matchScoreboardsPresenter.Bind(summary);
        yield return _matchSafeRewardPresenter.Bind(summary);
        _staticLevelConfigSelector.SetLevelConfig(summary.LevelConfig);
        // In an iterator, what follows the last yield runs only if the caller enumerates to the
        // end. Standing here, the update is queued after the sections above have been bound.
        _tweenQueue.AddToQueue(_inventory.UpsertInventoryUpdate(model.InventoryUpdate));
    }

    /// <summary>Its pictures have gone with the match, so they are loaded again.</summary>
    private CompositeDisposable ShowPlace(MatchConfig match)
    {
        CompositeDisposable binding = [];
        // This is a copy, so the summary's own config keeps its references. If no asset is found
        // for the match, this binding is all that shows.
        var remains = match with { MapImage = match.MapImage.OrNull(), MatchIcon = match.MatchIcon.OrNull() };
        binding.Add(_matchConfigPresenter.Bind(remains));
        if (_assetLookup.TryGetAssetReference<MatchConfigAsset>(match.Id, out var reference))
        {
            var handle = _loadingFacade.GetLoadHandle(reference);
            // Added before the load is started, so that disposing the binding also disposes the
            // handle of a load still under way.
            binding.Add(handle);
            ShowPicturesAsync(handle, binding).Forget();
        }

        return binding;
    }

    private async Task ShowPicturesAsync(LoadingFacade.Handle handle, CompositeDisposable binding)
    {
        var asset = await handle.LoadAssetAsync<MatchConfigAsset>();
        // The screen may be left during the load, which disposes the binding; the late result is
        // then dropped. If the load fails, the names and pictures bound before it stay.
        if (!binding.IsDisposed)
        {
            binding.Add(_matchConfigPresenter.Bind(asset.MatchConfig));
        }
    }

    /// <summary>
    /// Goes through the parts of all categories, and turns on just those listed for this one. A
    /// part listed under two categories is visited twice but gets the same answer both times, so
    /// the order of the dictionary does not matter. A category without an entry hides all listed
    /// parts.
    /// </summary>
    private void ShowPartsOf(MatchModeCategory category)
    {
        var shown = _matchModeCategoryParents.TryGetValue(category, out var listed) ? listed : [];
        foreach (var part in _matchModeCategoryParents.Values.SelectMany(parts => parts))
        {
            part.IsActive = shown.Contains(part);
        }
    }
}

/*
 * Offers two tiers of one fixed progression track, each in its own `TierOffer` column. Both
 * columns follow the track's unlocked tier, so a change of tier updates ownership marks and prices
 * while the popup stays open. A purchase runs through `Unlock`, which does not close the dialog;
 * the back button does, with output 0.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What the two paid tiers of the season hold and cost, and the buttons that buy them.</summary>
public sealed class AsyncTesselPassBenefitsPopup : AsyncUIPopup<AsyncTesselPassBenefitsPopup.Input, int>
{
    [Serialized]
    internal TierOffer _tesselPass = null!;

    [Serialized]
    internal TierOffer _premiumPass = null!;

    [Serialized]
    internal GrantItemsRequestEntryCollectionPresenter _bestRewards = null!;

    [Serialized]
    internal SmartButton _backButton = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private InventoryConstants _inventoryConstants = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    protected override void OnConfigure(Input input)
    {
        var track = _progressionTrackFacade.GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId);
        Popup.FirstSelected = _backButton.Button;
        Subscriptions.Add(_backButton.OnClickAsObservable().Subscribe(_ => Close(0)));
        Subscriptions.Add(_tesselPass.Reasons.Bind(track.Config.TesselPassReasons));
        Subscriptions.Add(_premiumPass.Reasons.Bind(track.Config.PremiumPlusReasons));
        Subscriptions.Add(_bestRewards.Bind(track.Config.BestPossibleRewards));
        // Both columns use the same track and differ only in the tier, which comes from the
        // inventory constants.
        BindButton(track, _inventoryConstants.TesselPassTier, _tesselPass);
        BindButton(track, _inventoryConstants.PremiumTier, _premiumPass);
    }

    /// <summary>The price is that of all tiers up to this one that the player lacks.</summary>
    private void BindButton(ProgressionTrackComponent track, int tier, TierOffer offer)
    {
        // The button is given the task of the whole unlock, including the refresh after it, rather
        // than a plain click callback.
        Subscriptions.Add(offer.Button.AsyncButton.BindClick(() => Unlock(track.ShortId, tier)));
        Subscriptions.Add(
            track.UnlockedTier.Subscribe(owned =>
            {
                // Owning a tier counts as owning those below it. With owned 1, the column for tier
                // 1 is marked as owned and the one for tier 2 shows the offer, priced from 1 to 2.
                // The price is computed for owned columns too, so `GetCostToUpgradeTier` must
                // accept an owned tier equal to or above the target.
                offer.IsOwned.Bind(owned >= tier);
                offer.Button.GetModel().CurrencyGroup.Value = new(
                    CurrencyCode.GO,
                    track.Config.GetCostToUpgradeTier(owned, tier)
                );
            })
        );
    }

    private async Task Unlock(ShortId track, int tier)
    {
        // The tweens of the unlock are queued before the refresh is requested, so they come ahead
        // of those the refresh returns. If the unlock throws, nothing is queued and no refresh
        // takes place.
        _globalTweenQueue.AddToQueue(await _progressionTrackFacade.ProgressionTrackUnlockTier(track, tier));
        _globalTweenQueue.AddToQueue(await _progressionTrackFacade.RefreshProgressionTrack(track));
    }

    /// <summary>One tier's column.</summary>
    /// <remarks>The true object of <see cref="IsOwned"/> is the mark of what is owned, its false one the offer.</remarks>
    public sealed class TierOffer
    {
        [field: Serialized]
        public PurchaseReasonCollectionPresenter Reasons { get; init; } = null!;

        [field: Serialized]
        public PurchaseButton Button { get; init; } = null!;

        [field: Serialized]
        public BoolActivateSceneObjectPresenter IsOwned { get; init; } = null!;
    }

    public readonly record struct Input : IHaveAnalyticsId
    {
        public string Id => nameof(AsyncTesselPassBenefitsPopup);
    }
}

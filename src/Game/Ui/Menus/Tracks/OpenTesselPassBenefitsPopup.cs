/*
 * Opens the benefits popup on a click and follows the tier that the player has unlocked. Offer
 * hides the object or picks its text each time that tier changes, and both subscriptions end with
 * the binding.
 */
using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Leads to what the season's paid tiers hold, until the player has them all.</summary>
public sealed class OpenTesselPassBenefitsPopup : ComponentPresenter<ProgressionTrackComponent>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal LocaliseText? _text;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private InventoryConstants _inventoryConstants = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [
            _smartButton.OnClickAsObservable().Subscribe(_ => _asyncPopupUtils.ShowTesselPassBenefitsPopup().Forget()),
            model.UnlockedTier.Subscribe(Offer),
        ];

    /// <summary>
    /// If PremiumTier were 2, tier 0 would show PASS_GET, tier 1 PASS_GET_PLUS, and tier 2 or above
    /// would hide the object.
    /// </summary>
    private void Offer(int owned)
    {
        SceneObject.IsActive = owned < _inventoryConstants.PremiumTier;
        _text.OrNull()?.SetLocalisationKey(owned == 0 ? "PASS_GET" : "PASS_GET_PLUS");
    }
}

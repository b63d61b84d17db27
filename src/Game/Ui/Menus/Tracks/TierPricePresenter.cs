using Engine.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>What a tier of the track costs with all before it that the player lacks. It is gone once he has the tier.</summary>
public sealed class TierPricePresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal int _tier;

    [Serialized]
    internal CurrencyGroupPresenter _price = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [model.UnlockedTier.Subscribe(owned => Show(model, owned))];

    private void Show(ProgressionTrackComponent track, int owned)
    {
        _price.SceneObject.IsActive = owned < _tier;
        if (owned < _tier)
        {
            _price.Bind(
                new PlayFabStoreConfig.CurrencyGroup(CurrencyCode.GO, track.Config.GetCostToUpgradeTier(owned, _tier))
            );
        }
    }
}

using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Offers the way to the fittings of a firearm that takes any.</summary>
public sealed class AttachmentButtonStatePresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal SceneObject _button = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    [Inject]
    private ILogger _logger = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        if (_firearmStatsAssetCache.TryGetAsset(model.Config.Id, out var stats))
        {
            _button.IsActive = stats.AttachmentStats.Length > 0;
        }
        else
        {
            _logger.LogError("AttachmentButtonStatePresenter, no stats in cache: {0}", model.Config.Id);
        }

        return [];
    }
}

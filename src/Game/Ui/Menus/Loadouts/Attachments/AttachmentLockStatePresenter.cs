using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Says at which level of its firearm an attachment can be had, until that is reached.</summary>
public sealed class AttachmentLockStatePresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal SceneObject _lock = null!;

    [Serialized]
    internal Text _upgradeText = null!;

    [Serialized]
    internal Graphic? _picture;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsCache = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            AttachmentUtils
                .GetIsLockedObservable(model, _globalModel, _firearmStatsCache)
                .Subscribe(isLocked =>
                {
                    _lock.IsActive = isLocked;
                    _picture?.Color = isLocked ? ItemLockPresenter.Silhouette : Color.White;
                    if (
                        _globalModel.LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Value is { } firearm
                        && _firearmStatsCache.TryGetAsset(firearm.Config.Id, out var stats)
                        && AttachmentUtils.TryGetIndexForAttachment(
                            model.Config.Id,
                            stats.AttachmentStats,
                            out var place
                        )
                    )
                    {
                        _localisation.Localise(_upgradeText, "ATTACHMENT_UPGRADE_TEXT".LocaliseFormat(place + 1));
                    }
                }),
        ];
}

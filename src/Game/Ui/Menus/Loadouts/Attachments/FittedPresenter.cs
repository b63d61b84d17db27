using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What the firearm in view has in one of its places, and the way to all that fits there.</summary>
public sealed class FittedPresenter : ComponentPresenter<AttachmentCategory>
{
    [AutoGet]
    internal SmartButton _button = null!;

    [Serialized]
    internal LocaliseText _category = null!;

    [Serialized]
    internal IconAssetLoadingPresenter _picture = null!;

    [Serialized]
    internal SceneObject _empty = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearms = null!;

    public override IEnumerable<IDisposable> BindInternal(AttachmentCategory model)
    {
        _category.SetLocalisationKey(CategoryNames.Of(model));
        var presets = _globalModel.LoadoutPresetsModel;
        var fitting = presets.LastViewedFirearmInventoryInstance.CombineLatest(
            presets.LastViewedFirearmEquipFlags,
            (firearm, fitted) => FittedIn(model, firearm, fitted)
        );
        yield return _picture.Bind<ShortId>(modelObservable: fitting);
        yield return fitting.Subscribe(id =>
        {
            _empty.IsActive = !id.IsValid;
            _picture.SceneObject.IsActive = id.IsValid;
        });
        yield return _button
            .OnClickAsObservable()
            .Subscribe(_ => SceneObject.GetInParents<FirearmSelect>()?.OpenAttachments(model));
    }

    private ShortId FittedIn(AttachmentCategory category, InventoryInstance? firearm, AttachmentEquipFlags fitted) =>
        firearm is not null && _firearms.TryGetAsset(firearm.Config.Id, out var stats)
            ? AttachmentUtils
                .GetEquippedAttachments(stats.AttachmentStats, fitted)
                .Find(each => each.AttachmentCategory == category)
                ?.ShortId
                ?? default
            : default;
}

public sealed class FittedCollectionPresenter : CollectionPresenter<AttachmentCategory, FittedPresenter>;

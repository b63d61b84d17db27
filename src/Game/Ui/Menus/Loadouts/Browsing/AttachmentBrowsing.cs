using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One category of what the firearm in view takes, or all. Only the chosen one has room for its name.</summary>
public sealed class AttachmentCategoryPresenter
    : CategoryPresenter<AttachmentCategory, AttachmentCatalogue, AttachmentInventoryConfig>
{
    [Serialized]
    internal Image _image = null!;

    [Serialized]
    internal GenericDictionary<AttachmentCategory, Sprite> _icons = [];

    [Inject]
    private AssetCache<FirearmStatsAsset> _assetCache = null!;

    public override IEnumerable<IDisposable> BindInternal(AttachmentCategory model)
    {
        _image.Sprite = _icons[model];
        return base.BindInternal(model);
    }

    protected override void SetGlobalBool(AttachmentCategory category) =>
        GlobalModel.ShowAllAttachments = category == AttachmentCategory.All;

    protected override void SetHighlight(AttachmentCategory category, InventoryInstance? viewed)
    {
        if (viewed?.Config is AttachmentInventoryConfig config)
        {
            var isChosen = category == (GlobalModel.ShowAllAttachments ? AttachmentCategory.All : config.Category);
            _tab.SetHighlightState(isChosen);
            _label.OrNull()?.SceneObject.IsActive = isChosen;
        }
    }

    protected override void SetViewedInventoryInstance(AttachmentCategory category)
    {
        var first = Catalogue.FittingsOf(GlobalModel, _assetCache).FirstOrDefault(fitting => fitting.IsOf(category));
        if (first is not null)
        {
            GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.SetValueAndForceNotify(first);
        }
    }
}

/// <summary>"All" stays first: it compares equal to every other.</summary>
public sealed class AttachmentCategoryCollectionPresenter
    : CategoryCollectionPresenter<AttachmentCategory, AttachmentCategoryPresenter>
{
    public override int Compare(AttachmentCategory x, AttachmentCategory y) => KeyOf(x) - KeyOf(y);

    private static int KeyOf(AttachmentCategory category) => category == AttachmentCategory.All ? -1 : (int)category;
}

/// <summary>Gives the strips the categories of the firearm that was viewed last.</summary>
public sealed class AttachmentCategoryCollectionBinder
    : GetComponentsReactiveBinder<IReadOnlyReactiveCollection<AttachmentCategory>>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsCache = null!;

    protected override IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<AttachmentCategory>?> GetModel() =>
        _globalModel
            .LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Select(firearm =>
                firearm is not null
                && AttachmentUtils.GetValidCategoriesForFirearm(_firearmStatsCache, firearm.Config, out var categories)
                    ? new ReactiveCollection<AttachmentCategory>(categories)
                    : null
            )
            .Where(categories => categories is not null)
            .ToReadOnlyReactiveProperty<IReadOnlyReactiveCollection<AttachmentCategory>?>()
            .AddTo(this);
}

/// <summary>Lists what the firearm takes in the category in view.</summary>
public sealed class AttachmentCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<AttachmentInventoryConfig, AttachmentCategory>
{
    [Inject]
    private AttachmentCatalogue _attachmentCatalogue = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    protected override IReadOnlyReactiveCollection<InventoryInstance> GetInstances(AttachmentInventoryConfig viewed) =>
        new ReactiveCollection<InventoryInstance>(
            _attachmentCatalogue
                .FittingsOf(GlobalModel, _firearmStatsAssetCache)
                .Where(fitting => GlobalModel.ShowAllAttachments || fitting.IsOf(viewed.Category))
        );

    protected override CategorisedCatalogue<AttachmentCategory, AttachmentInventoryConfig> GetCatalogueModel() =>
        _attachmentCatalogue;
}

public sealed class CurrentlyViewedAttachmentInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<AttachmentInventoryConfig>;

internal static class FittingExtensions
{
    /// <summary>What is offered for the firearm that was viewed last, in the order of its list.</summary>
    public static IEnumerable<InventoryInstance> FittingsOf(
        this AttachmentCatalogue catalogue,
        GlobalModel globalModel,
        AssetCache<FirearmStatsAsset> firearms
    ) =>
        globalModel.LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Value is { } firearm
        && firearms.TryGetAsset(firearm.Config.Id, out var stats)
            ? stats
                .AttachmentStats.Where(fitting => fitting.InventoryRarity != InventoryRarity.Unavailable)
                .Select(fitting => catalogue.TryGetInstance(fitting.ShortId, out var instance) ? instance : null)
                .OfType<InventoryInstance>()
            : [];

    public static bool IsOf(this InventoryInstance fitting, AttachmentCategory category) =>
        category == AttachmentCategory.All || ((AttachmentInventoryConfig)fitting.Config).Category == category;
}

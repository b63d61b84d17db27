using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One category of what the firearm in view takes, or all.</summary>
public sealed class AttachmentCategoryPresenter
    : CategoryPresenter<AttachmentCategory, AttachmentCatalogue, AttachmentInventoryConfig>
{
    [Inject]
    private AssetCache<FirearmStatsAsset> _assetCache = null!;

    protected override void SetGlobalBool(AttachmentCategory category) =>
        GlobalModel.ShowAllAttachments = category == AttachmentCategory.All;

    protected override bool IsChosen(AttachmentCategory category, AttachmentInventoryConfig viewed) =>
        category == (GlobalModel.ShowAllAttachments ? AttachmentCategory.All : viewed.Category);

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
    /// <summary>Whether "all" stands before them.</summary>
    [Serialized]
    internal bool _hasAll = true;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsCache = null!;

    protected override IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<AttachmentCategory>?> GetModel() =>
        _globalModel
            .LoadoutPresetsModel.LastViewedFirearmInventoryInstance.Select(firearm =>
                firearm is not null
                && AttachmentUtils.GetValidCategoriesForFirearm(_firearmStatsCache, firearm.Config, out var categories)
                    ? new ReactiveCollection<AttachmentCategory>(categories.Skip(_hasAll ? 0 : 1))
                    : null
            )
            .Where(categories => categories is not null)
            .ToReadOnlyReactiveProperty<IReadOnlyReactiveCollection<AttachmentCategory>?>()
            .AddTo(this);
}

/// <summary>Lists what the firearm takes in the category in view.</summary>
public sealed class AttachmentCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<AttachmentCategory, AttachmentCatalogue, AttachmentInventoryConfig>
{
    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    protected override IReadOnlyReactiveCollection<InventoryInstance> GetInstances(AttachmentInventoryConfig viewed) =>
        ListOf(
            Catalogue
                .FittingsOf(GlobalModel, _firearmStatsAssetCache)
                .Where(fitting => GlobalModel.ShowAllAttachments || fitting.IsOf(viewed.Category))
        );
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

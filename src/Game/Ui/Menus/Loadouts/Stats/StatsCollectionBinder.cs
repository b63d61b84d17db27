/*
 * Keeps a collection of stat rows in step with the item in view, its level, the fittings and the
 * equipped preset. PostInject binds the collection to the presenter and builds one subscription,
 * which calls Refresh on each change. Subclasses choose the item through GetShown and IsShown, and
 * override Refresh to call CompareLevels where the next level is wanted instead of the equipped
 * item. The factory does the reckoning and writes into the shared collection.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Keeps the rows of the item in view, against what is equipped in its place.</summary>
public abstract class StatsCollectionBinder<TStatsFactory, TInventoryConfig> : Component, IPostInject
    where TStatsFactory : IStatsFactory<TInventoryConfig>
    where TInventoryConfig : InventoryConfig
{
    /// <summary>
    /// One collection for the component's whole life: the presenter is bound to it once, so it must
    /// be refilled and not replaced.
    /// </summary>
    private readonly ReactiveCollection<StatModel> _statModels = [];

    [Serialized]
    internal StatCollectionPresenter _collectionPresenter = null!;

    [Inject]
    private TStatsFactory _statsFactory = default!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public void PostInject()
    {
        _collectionPresenter.Bind<IReadOnlyReactiveCollection<StatModel>>(_statModels).AddTo(this);
        var presets = _globalModel.LoadoutPresetsModel;
        // Null, another kind of item or one that IsShown turns down passes nothing on, so the last
        // accepted item keeps its rows and its updates. Each accepted item is repeated whenever
        // its level changes, and Switch lets go of the one before. The flags are only a signal
        // here, as the factory reads them from the presets. CombineLatest waits until each source
        // has given a value.
        GetShown(presets)
            .Where(viewed => viewed?.Config is TInventoryConfig config && IsShown(config))
            .Select(viewed => LevelsOf(viewed!).Select(_ => viewed!))
            .Switch()
            .CombineLatest(
                presets.LastViewedFirearmEquipFlags,
                presets.EquippedLoadoutModel.Select(ChangesOf).Switch(),
                (viewed, _, loadout) => (Config: (TInventoryConfig)viewed.Config, loadout)
            )
            .Subscribe(shown => Refresh(shown.Config, shown.loadout))
            .AddTo(this);
    }

    /// <summary>
    /// Override to follow another item than the one in view. PostInject calls this once, so the
    /// result must be a lasting stream and not a single look.
    /// </summary>
    protected virtual IObservable<InventoryInstance?> GetShown(LoadoutPresetsModel presets) =>
        presets.ViewedInventoryInstance;

    /// <summary>
    /// Called only for items whose config is of the right type, before their level is followed.
    /// </summary>
    protected virtual bool IsShown(TInventoryConfig config) => true;

    /// <summary>
    /// Runs on each change. An override may leave both arguments aside, as the next-level binders
    /// do, and use the change as a signal.
    /// </summary>
    protected virtual void Refresh(TInventoryConfig config, LoadoutModel loadout) =>
        _statsFactory.UpdateSimplifiedStats(_statModels, config, loadout);

    /// <summary>Fills the rows with the item as it is, against its next level.</summary>
    protected void CompareLevels() =>
        _statsFactory.UpdateSimplifiedStatsForLevelComparison(
            _statModels,
            _globalModel.LoadoutPresetsModel.LastViewedFirearmEquipFlags.Value
        );

    /// <summary>
    /// An item without levels still needs one value here, or the Select over it would never pass
    /// the item on.
    /// </summary>
    private static IObservable<int> LevelsOf(InventoryInstance viewed) =>
        viewed.TryGetComponent<UpgradableInventoryComponent>(out var upgradable)
            ? upgradable.Level
            : Core.ObservableExtensions.InitialValue(0);

    /// <summary>The preset, at once and after each change of its gear. A firearm comes first and its fittings after it.</summary>
    private static IObservable<LoadoutModel> ChangesOf(LoadoutModel loadout) =>
        loadout.PrimaryFirearmLoadout.FirearmId.CombineLatest(
            loadout.PrimaryFirearmLoadout.AttachmentEquipFlags,
            loadout.SecondaryFirearmLoadout.FirearmId,
            loadout.SecondaryFirearmLoadout.AttachmentEquipFlags,
            loadout.BodyArmourLoadout.BodyArmourId,
            loadout.SecondaryAbilityLoadout.AbilityId,
            loadout.CharacterLoadout.CharacterId,
            (_, _, _, _, _, _, _) => loadout
        );
}

/// <summary>
/// Rows for one of the two firearm slots. With isPrimary set, viewing a secondary firearm changes
/// nothing here, and the last primary one stays.
/// </summary>
public sealed class FirearmStatsCollectionBinder
    : StatsCollectionBinder<FirearmSimplifiedStatsFactory, FirearmInventoryConfig>
{
    [Serialized]
    internal bool isPrimary;

    protected override bool IsShown(FirearmInventoryConfig config) => config.IsPrimary == isPrimary;
}

public sealed class AttachmentStatsCollectionBinder
    : StatsCollectionBinder<AttachmentSimplifiedStatsFactory, AttachmentInventoryConfig>;

public sealed class BodyArmourStatsGenericCollectionBinder
    : StatsCollectionBinder<BodyArmourSimplifiedStatsFactory, BodyArmourInventoryConfig>;

public sealed class AbilityStatsGenericCollectionBinder
    : StatsCollectionBinder<AbilitySimplifiedStatsFactory, AbilityInventoryConfig>;

/// <summary>
/// Shows what the next level brings to a firearm, using the fittings last viewed.
/// </summary>
public sealed class FirearmNextLevelCollectionBinder
    : StatsCollectionBinder<FirearmSimplifiedStatsFactory, FirearmInventoryConfig>
{
    /// <summary>
    /// The item in view is only a signal: on each change the firearm is looked up again from the
    /// presets, and a null result is filtered out by PostInject.
    /// </summary>
    protected override IObservable<InventoryInstance?> GetShown(LoadoutPresetsModel presets) =>
        presets.ViewedInventoryInstance.Select(_ => OpenUpgradePopup.FindUpgradable(presets));

    /// <summary>
    /// Both arguments go unused, as the factory takes the last viewed firearm from the presets
    /// itself.
    /// </summary>
    protected override void Refresh(FirearmInventoryConfig config, LoadoutModel loadout) => CompareLevels();
}

/// <summary>
/// The next level of the vest in view. The factory reads that vest from the presets and ignores the
/// firearm flags that CompareLevels passes.
/// </summary>
public sealed class BodyArmourNextLevelCollectionBinder
    : StatsCollectionBinder<BodyArmourSimplifiedStatsFactory, BodyArmourInventoryConfig>
{
    protected override void Refresh(BodyArmourInventoryConfig config, LoadoutModel loadout) => CompareLevels();
}

public sealed class AbilityNextLevelCollectionBinder
    : StatsCollectionBinder<AbilitySimplifiedStatsFactory, AbilityInventoryConfig>
{
    /// <summary>
    /// Takes the place of the comparison with equipped gear, though a change of that gear still
    /// triggers it.
    /// </summary>
    protected override void Refresh(AbilityInventoryConfig config, LoadoutModel loadout) => CompareLevels();
}

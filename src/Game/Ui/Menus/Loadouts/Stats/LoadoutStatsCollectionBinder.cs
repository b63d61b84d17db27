/*
 * Follows the equipped preset and rebuilds its summary whenever the preset, its primary firearm,
 * fittings, vest or character changes, or another item is viewed. PostInject binds the shared row
 * collection to the presenter and subscribes, and Refresh then fills it through the two factories.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Sums the equipped preset up in four rows.</summary>
public sealed class LoadoutStatsCollectionBinder : Component, IPostInject
{
    private readonly ReactiveCollection<StatModel> _statModels = [];

    [Serialized]
    internal StatCollectionPresenter _collectionPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private FirearmSimplifiedStatsFactory _firearmStats = null!;

    [Inject]
    private BodyArmourSimplifiedStatsFactory _bodyArmourStats = null!;

    public void PostInject()
    {
        _collectionPresenter.Bind<IReadOnlyReactiveCollection<StatModel>>(_statModels).AddTo(this);
        var presets = _globalModel.LoadoutPresetsModel;
        // Switch drops the previous preset's changes when another is equipped. The combined values
        // serve only as signals, since Refresh reads the current ones from the loadout.
        presets
            .EquippedLoadoutModel.Select(loadout =>
                loadout.PrimaryFirearmLoadout.FirearmId.CombineLatest(
                    loadout.PrimaryFirearmLoadout.AttachmentEquipFlags,
                    loadout.BodyArmourLoadout.BodyArmourId,
                    loadout.CharacterLoadout.CharacterId,
                    (_, _, _, _) => loadout
                )
            )
            .Switch()
            .CombineLatest(presets.ViewedInventoryInstance, (loadout, _) => loadout)
            .Subscribe(Refresh)
            .AddTo(this);
    }

    private void Refresh(LoadoutModel loadout)
    {
        // Cleared here so that a failed look-up leaves no old rows. The firearm must come first,
        // as its factory clears the collection and the vest's only adds.
        _statModels.Clear();
        _firearmStats.UpdateLoadoutSimplifiedStats(_statModels, loadout);
        _bodyArmourStats.UpdateLoadoutSimplifiedStats(_statModels, loadout);
    }
}

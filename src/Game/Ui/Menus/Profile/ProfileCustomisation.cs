using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives lists all portraits, frames and backgrounds that the player owns.</summary>
public sealed class ProfileCustomisationInstancesBinder
    : InventoryCatalogueInstancesBinder<ProfileCustomisationCatalogue, ProfileCustomisationConfig>;

/// <summary>The pieces for a card, with a tab for each of its places.</summary>
public sealed class CategorisedProfileCustomisationInstancesPresenter
    : CategorisedInventoryInstancesPresenter<
        ProfileCustomisationCategory,
        ProfileCustomisationConfig,
        ProfileCustomisationGroupPresenter
    >;

public sealed class TabbedProfileCustomisationGroupCollectionPresenter
    : TabbedGroupCollectionPresenter<
        ProfileCustomisationCategory,
        InventoryInstance,
        ProfileCustomisationGroupPresenter,
        InventoryInstancePresenter
    >;

/// <summary>The tab of one place on the card.</summary>
public sealed class ProfileCustomisationGroupPresenter
    : ComponentPresenter<ReactiveCollectionGroup<ProfileCustomisationCategory, InventoryInstance>>
{
    [Serialized]
    internal LocaliseText[] _texts = [];

    public override IEnumerable<IDisposable> BindInternal(
        ReactiveCollectionGroup<ProfileCustomisationCategory, InventoryInstance> model
    )
    {
        Array.ForEach(_texts, text => text.SetLocalisationKey($"{model.Key}"));
        return [];
    }
}

/// <summary>Puts a piece on the player's card at a click. It stays until another of its kind is chosen.</summary>
public sealed class EquipProfileCustomisationButton : ComponentPresenter<InventoryInstance>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _smartButton
                .OnClickAsObservable()
                .Subscribe(_ =>
                    _globalModel.LocalPlayerProfileModel.Value!.ProfileData.ChoiceOf(model).Value = model.Config.Id
                ),
        ];
}

/// <summary>Marks the pieces that are on the player's card.</summary>
public sealed class ProfileCustomisationStatePresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter _isEquippedPresenter = null!;

    /// <summary>The pieces that are on a card for which nothing has been chosen.</summary>
    [Serialized]
    internal ShortId[] _fallbackIds = [];

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _isEquippedPresenter.Bind<bool>(
                modelObservable: _globalModel
                    .LocalPlayerProfileModel.Value!.ProfileData.ChoiceOf(model)
                    .Select(id =>
                        string.IsNullOrEmpty(id.Value) ? _fallbackIds.Contains(model.Config.Id) : id == model.Config.Id
                    )
            ),
        ];
}

internal static class ProfileChoices
{
    public static ReactiveProperty<ShortId> ChoiceOf(this ProfileData profile, InventoryInstance piece) =>
        ((ProfileCustomisationConfig)piece.Config).Category switch
        {
            ProfileCustomisationCategory.Portrait => profile.Portrait,
            ProfileCustomisationCategory.Frame => profile.Frame,
            ProfileCustomisationCategory.Background => profile.Background,
            var category => throw new InvalidOperationException($"No card has a {category}."),
        };
}

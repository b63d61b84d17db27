using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives a list all portraits, frames or backgrounds that the player owns.</summary>
public sealed class ProfileCustomisationInstancesBinder
    : GetComponentsBinder<IReadOnlyReactiveCollection<InventoryInstance>>
{
    [Serialized]
    internal ProfileCustomisationCategory _category;

    [Inject]
    private ProfileCustomisationCatalogue _catalogue = null!;

    protected override IReadOnlyReactiveCollection<InventoryInstance> GetModel() =>
        _catalogue.GetCategoryInstances(_category);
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

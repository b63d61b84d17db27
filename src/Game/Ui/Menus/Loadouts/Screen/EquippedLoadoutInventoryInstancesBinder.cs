/*
 * Connects the equipped preset to the item presenters under up to five scene parents. After
 * injection, each slot gets a stream that follows the equipped preset, then the id in that slot,
 * and finally the owned instance that the catalogue finds for it. The presenters below the parent
 * are bound to the result, and the subscriptions live as long as this component.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Binds the presenters of items at each slot to the item that the equipped preset has there.</summary>
public sealed class EquippedLoadoutInventoryInstancesBinder : Component, IPostInject
{
    /// <summary>
    /// The parents are optional, so a screen may show only some of the slots; one left unset is
    /// skipped.
    /// </summary>
    [Serialized]
    internal SceneObject? _characterPresenterParent;

    [Serialized]
    internal SceneObject? _primaryFirearmPresenterParent;

    [Serialized]
    internal SceneObject? _secondaryFirearmPresenterParent;

    [Serialized]
    internal SceneObject? _secondaryAbilityPresenterParent;

    [Serialized]
    internal SceneObject? _bodyArmourPresenterParent;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private CharacterCatalogue _characters = null!;

    [Inject]
    private FirearmCatalogue _firearms = null!;

    [Inject]
    private AbilityCatalogue _abilities = null!;

    [Inject]
    private BodyArmourCatalogue _bodyArmours = null!;

    public void PostInject()
    {
        Follow(_characterPresenterParent, _characters, loadout => loadout.CharacterLoadout.CharacterId);
        // Both firearm slots share a catalogue and differ only in the selector and the parent.
        Follow(_primaryFirearmPresenterParent, _firearms, loadout => loadout.PrimaryFirearmLoadout.FirearmId);
        Follow(_secondaryFirearmPresenterParent, _firearms, loadout => loadout.SecondaryFirearmLoadout.FirearmId);
        Follow(_secondaryAbilityPresenterParent, _abilities, loadout => loadout.SecondaryAbilityLoadout.AbilityId);
        Follow(_bodyArmourPresenterParent, _bodyArmours, loadout => loadout.BodyArmourLoadout.BodyArmourId);
    }

    /// <summary>While there is no such item, the one before stays.</summary>
    private void Follow<TConfig>(
        SceneObject? parent,
        InventoryCatalogue<TConfig> catalogue,
        Func<LoadoutModel, IObservable<ShortId>> slotOf
    )
        where TConfig : InventoryConfig
    {
        if (parent is not null)
        {
            // Switch drops the previous preset's slot as soon as another is equipped, so edits to
            // a preset no longer equipped do not reach the presenters. An id without an instance
            // becomes null and is filtered out before it reaches the property.
            var instance = _globalModel
                .LoadoutPresetsModel.EquippedLoadoutModel.Select(slotOf)
                .Switch()
                .Select(id => catalogue.TryGetInstance(id, out var held) ? held : null)
                .Where(held => held is not null)
                .ToReadOnlyReactiveProperty()
                .AddTo(this);
            GetComponentsReactiveBinder<InventoryInstance>.BindComponentsInChildren(parent, instance).AddTo(this);
        }
    }
}

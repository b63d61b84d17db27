/*
 * Shows what a preset holds in one slot by following the id in it. Subclasses name the id property
 * through IdOf; the base class looks each new id up in the catalogue for the text and hands the
 * same property to the icon presenter. OnShown comes after the name has been set, for what a
 * subclass shows besides.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One slot of a preset: the name and the picture of what is in it.</summary>
public abstract class LoadoutSlotPresenter<TSlot, TCatalogue, TConfig> : ComponentPresenter<TSlot>
    where TCatalogue : InventoryCatalogue<TConfig>
    where TConfig : InventoryConfig
{
    [AutoGet(AutoGetStrategy.Children)]
    internal IconAssetLoadingPresenter? _itemPresenter;

    [Serialized]
    internal LocaliseText? _nameText;

    [Inject]
    private TCatalogue _catalogue = null!;

    public override IEnumerable<IDisposable> BindInternal(TSlot model)
    {
        var id = IdOf(model);
        // Name and picture are optional and bound apart from each other, so a slot may show just
        // one of them.
        if (_nameText.IsAlive())
        {
            yield return id.Subscribe(value =>
            {
                // An id that the catalogue does not know leaves the former name standing.
                if (_catalogue.TryGetEntry(value, out var entry))
                {
                    _nameText.SetLocalisationKey(entry.Id.Value);
                    OnShown(entry);
                }
            });
        }

        if (_itemPresenter.IsAlive())
        {
            yield return _itemPresenter.Bind<ShortId>(modelObservable: id);
        }
    }

    protected abstract ReactiveProperty<ShortId> IdOf(TSlot slot);

    /// <summary>
    /// Called from the subscription of the name alone, so what a subclass shows here also needs
    /// _nameText to be set.
    /// </summary>
    protected virtual void OnShown(TConfig entry) { }
}

public sealed class FirearmLoadoutPresenter
    : LoadoutSlotPresenter<FirearmLoadoutModel, FirearmCatalogue, FirearmInventoryConfig>
{
    protected override ReactiveProperty<ShortId> IdOf(FirearmLoadoutModel slot) => slot.FirearmId;
}

public sealed class CharacterLoadoutPresenter
    : LoadoutSlotPresenter<CharacterLoadoutModel, CharacterCatalogue, CharacterInventoryConfig>
{
    /// <summary>His trade.</summary>
    [Serialized]
    internal LocaliseText? _categoryText;

    protected override ReactiveProperty<ShortId> IdOf(CharacterLoadoutModel slot) => slot.CharacterId;

    /// <summary>
    /// The name of the enum member serves as the localisation key, so renaming one needs a matching
    /// key.
    /// </summary>
    protected override void OnShown(CharacterInventoryConfig entry) =>
        _categoryText?.SetLocalisationKey($"{entry.Category}");
}

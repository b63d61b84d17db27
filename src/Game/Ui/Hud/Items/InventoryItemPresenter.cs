/*
 * Keeps cards in step with what the character carries, in one group for loot and one for objective
 * items. CardsFor calls Follow for each of the two collections, with a function that reads the
 * sprite and quantity of an entry. Follow makes cards for what is there already, then mirrors
 * additions, replacements and removals by index until its result is disposed.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A card for each kind of loot and each key that the watched character carries.</summary>
public sealed class InventoryItemPresenter : ComponentPresenter<CharacterModel>
{
    [Serialized]
    internal LootItemAsset _lootItemAsset = null!;

    [Serialized]
    internal ObjectiveItemAsset _objectiveItemAsset = null!;

    /// <summary>Left out, only what the heist needs is shown.</summary>
    [Serialized]
    internal SceneObject? _lootItemLayoutGroup;

    [Serialized]
    internal SceneObject _objectiveItemLayoutGroup = null!;

    [Serialized]
    internal InventoryItemCard _inventoryItemCardTemplate = null!;

    /// <summary>
    /// Both inventories are needed: if either is missing, no cards are made for the other.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        model is { LootInventoryModel: { } loot, ObjectiveInventoryModel: { } items } ? CardsFor(loot, items) : [];

    /// <summary>Shows a card for each thing that is carried, now or later.</summary>
    internal IDisposable[] CardsFor(LootInventory.Model loot, ObjectiveInventory.Model items) =>
        [
            Follow(
                loot.LootItemEntries,
                _lootItemLayoutGroup,
                entry => (_lootItemAsset.GetLootItemInfo(entry.LootItemType).Sprite, entry.Quantity)
            ),
            Follow(
                items.ObjectiveItemEntries,
                _objectiveItemLayoutGroup,
                entry =>
                    (
                        _objectiveItemAsset.TryGetObjectiveItemInfo(entry.ObjectiveItemType, out var info)
                            ? info.Sprite
                            : null,
                        entry.Quantity
                    )
            ),
        ];

    private CompositeDisposable Follow<TEntry>(
        ReactiveCollection<TEntry> entries,
        SceneObject? group,
        Func<TEntry, (Sprite? Sprite, int Quantity)> read
    )
    {
        // Without a group the cards have no place, so nothing is watched and there is nothing to
        // dispose.
        if (group is null)
        {
            return [];
        }

        // ToList makes the cards now and only once. The list has the order of the entries, so that
        // an index means the same in both.
        var cards = entries.Select(Create).ToList();
        // The last of these destroys the cards that are left at the end, and OrNull passes over
        // any that are already destroyed.
        return
        [
            entries.ObserveAdd().Subscribe(added => cards.Insert(added.Index, Create(added.Value))),
            entries
                .ObserveReplace()
                .Subscribe(change => cards[change.Index].SetQuantity(read(change.NewValue).Quantity)),
            entries
                .ObserveRemove()
                .Subscribe(removed =>
                {
                    // With cards A, B and C, a removal at 1 destroys B and moves C to 1, where the
                    // collection has it too.
                    cards[removed.Index].SceneObject.Destroy();
                    cards.RemoveAt(removed.Index);
                }),
            Disposable.Create(() => cards.ForEach(card => card.OrNull()?.SceneObject.Destroy())),
        ];

        InventoryItemCard Create(TEntry entry)
        {
            // The sprite is set only here. A later replacement changes just the quantity, so it
            // has to be of the same kind.
            var (card, (sprite, quantity)) = (_inventoryItemCardTemplate.Instantiate(group), read(entry));
            card.Initialize(sprite, quantity);
            return card;
        }
    }
}

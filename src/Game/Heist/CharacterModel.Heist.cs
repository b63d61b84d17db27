/*
 * Looks up the character's interactor and heist models once, while the object is constructed, so
 * each property keeps that first result, which may be null, even if the character's components
 * change later.
 */
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public Interactor? Interactor { get; } = character.Get<Interactor>();
    public Interactor.Model? InteractorModel { get; } = character.Get<Interactor>()?.GetModel();
    public LootInventory.Model? LootInventoryModel { get; } = ModelOf<LootInventory.Model>(character);
    public ObjectiveInventory.Model? ObjectiveInventoryModel { get; } = ModelOf<ObjectiveInventory.Model>(character);
    public PlayerBleedOut.Model? PlayerBleedOutModel { get; } = ModelOf<PlayerBleedOut.Model>(character);
}

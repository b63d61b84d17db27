/*
 * A click leads from a button to the property that holds the item in view. The base class takes
 * the id that the equipped preset has in one slot, looks up its config in the catalogue and picks
 * an instance to show. Subclasses supply the slot through IdIn and may replace TryFind to pick
 * another instance. By default it is the first of the same category; the mask button and, if so
 * set, the character button ask for the very item. When either lookup fails, an error is logged
 * and what is in view stays.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// Puts an item in view, so that the screen behind the button opens at the category of what the equipped preset has in a
/// slot.
/// </summary>
public abstract class ViewSelectButton<TCategory, TCatalogue, TConfig> : Component, IPostInject
    where TCategory : struct, Enum
    where TCatalogue : CategorisedCatalogue<TCategory, TConfig>
    where TConfig : InventoryConfig, IHaveCategory<TCategory>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private TCatalogue _catalogue = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Subscribed once injection is done, since a click needs the model, the catalogue and the
    /// logger. The subscription is tied to this component.
    /// </summary>
    public void PostInject() => _smartButton.OnClickAsObservable().Subscribe(_ => View()).AddTo(this);

    protected abstract ShortId IdIn(LoadoutModel loadout);

    private void View()
    {
        var presets = _globalModel.LoadoutPresetsModel;
        // Read at the click and not at injection, so that a preset equipped in the meantime is the
        // one that counts.
        var id = IdIn(presets.EquippedLoadoutModel.Value);
        if (!_catalogue.TryGetEntry(id, out var config))
        {
            _logger.LogError("{0} can't find {1} in its catalogue", GetType().Name, id);
        }
        else if (!TryFind(_catalogue, config, out var instance))
        {
            _logger.LogError("{0} can't find {1} for {2} in its catalogue", GetType().Name, config.Category, id);
        }
        else
        {
            // It may be in view from another preset, whose heister the screen would still show.
            presets.ViewedInventoryInstance.SetValueAndForceNotify(instance);
        }
    }

    /// <summary>
    /// The equipped item only gives the category here, so the instance that comes into view may be
    /// another one of the same category.
    /// </summary>
    protected virtual bool TryFind(
        TCatalogue catalogue,
        TConfig config,
        [NotNullWhen(true)] out InventoryInstance? instance
    ) => catalogue.TryGetFirstInstance(config.Category, out instance);
}

public sealed class ViewFirearmSelect : ViewSelectButton<FirearmCategory, FirearmCatalogue, FirearmInventoryConfig>
{
    /// <summary>"Pistol" stands for the second slot, all others for the first.</summary>
    [Serialized]
    internal FirearmCategory _category;

    /// <summary>
    /// The field picks the slot and nothing more. The category that comes into view is that of the
    /// firearm found in the slot, even if the field names a different one.
    /// </summary>
    protected override ShortId IdIn(LoadoutModel loadout) =>
        (_category == FirearmCategory.Pistol ? loadout.SecondaryFirearmLoadout : loadout.PrimaryFirearmLoadout)
            .FirearmId
            .Value;
}

public sealed class ViewAbilitySelect : ViewSelectButton<AbilityCategory, AbilityCatalogue, AbilityInventoryConfig>
{
    protected override ShortId IdIn(LoadoutModel loadout) => loadout.SecondaryAbilityLoadout.AbilityId.Value;
}

public sealed class ViewBodyArmourSelect
    : ViewSelectButton<BodyArmourCategory, BodyArmourCatalogue, BodyArmourInventoryConfig>
{
    protected override ShortId IdIn(LoadoutModel loadout) => loadout.BodyArmourLoadout.BodyArmourId.Value;
}

public sealed class ViewCharacterSelect
    : ViewSelectButton<CharacterCategory, CharacterCatalogue, CharacterInventoryConfig>
{
    /// <summary>Whether to view the very heister, and not the first of his trade.</summary>
    [Serialized]
    internal bool _isHimself;

    protected override ShortId IdIn(LoadoutModel loadout) => loadout.CharacterLoadout.CharacterId.Value;

    /// <summary>
    /// Both ways start from the equipped character; they differ in whether his own id or only his
    /// category decides who comes into view.
    /// </summary>
    protected override bool TryFind(
        CharacterCatalogue catalogue,
        CharacterInventoryConfig config,
        [NotNullWhen(true)] out InventoryInstance? instance
    ) => _isHimself ? catalogue.TryGetInstance(config.Id, out instance) : base.TryFind(catalogue, config, out instance);
}

public sealed class CosmeticButtonSelect
    : ViewSelectButton<CosmeticCategory, CosmeticCatalogue, CosmeticInventoryConfig>
{
    protected override ShortId IdIn(LoadoutModel loadout) => loadout.MaskLoadout.Id.Value;

    /// <summary>The wardrobe opens at the very mask that is worn.</summary>
    protected override bool TryFind(
        CosmeticCatalogue catalogue,
        CosmeticInventoryConfig config,
        [NotNullWhen(true)] out InventoryInstance? instance
    ) => catalogue.TryGetInstance(config.Id, out instance);
}

/*
 * Gives the wash, edge and chip of a tile the colour of its rarity. Everything is set once at the
 * bind, so there is no subscription to return.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Colours a tile by rarity.</summary>
public sealed class InventoryRarityPresenter : ComponentPresenter<InventoryRarity>
{
    [Serialized]
    internal Graphic? _wash;

    [Serialized]
    internal Graphic? _edge;

    [Serialized]
    internal Chip? _chip;

    public override IEnumerable<IDisposable> BindInternal(InventoryRarity model)
    {
        var color = UiColors.Of(model);
        _wash?.Color = color.WithAlpha(0.3f);
        _edge?.Color = color;
        _chip?.Color = color;
        // The key is built from the text form of the rarity, so renaming a value also changes the
        // key it needs.
        _chip?.Label.SetLocalisationKey($"RARITY_{model}");
        return [];
    }
}

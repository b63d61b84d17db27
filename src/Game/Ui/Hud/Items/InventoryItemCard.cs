using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>One kind of thing that is carried, and how many if they are several.</summary>
public sealed class InventoryItemCard : Component
{
    [Serialized]
    internal Image _image = null!;

    [Serialized]
    internal Text _quantityText = null!;

    public void Initialize(Sprite? sprite, int quantity)
    {
        _image.Sprite = sprite;
        SetQuantity(quantity);
    }

    public void SetQuantity(int quantity) =>
        (_quantityText.Value, _quantityText.SceneObject.IsActive) = (quantity < 2 ? "" : $"×{quantity}", quantity >= 2);
}

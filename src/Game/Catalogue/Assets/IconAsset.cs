using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>An item's icon, named by the item's short id.</summary>
public class IconAsset : DataAsset, IHaveShortId, IHaveIconSprite
{
    [Serialized]
    internal Sprite? _icon;

    public virtual ShortId ShortId => Name;
    public virtual Sprite? IconSprite => _icon;
}

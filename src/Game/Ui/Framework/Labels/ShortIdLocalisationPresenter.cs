using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows an item's name: its short id is the key.</summary>
public sealed class ShortIdLocalisationPresenter : ComponentPresenter<ShortId>
{
    [Serialized]
    internal LocaliseText? _nameText;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        _nameText.OrNull()?.SetLocalisationKey(model.Value);
        return [];
    }
}

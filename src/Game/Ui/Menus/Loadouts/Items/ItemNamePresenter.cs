using Engine.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The name of an item, whose id is its text key.</summary>
public sealed class ItemNamePresenter : ComponentPresenter<ShortId>
{
    [AutoGet]
    internal LocaliseText _name = null!;

    /// <summary>Added to the id, for other texts of the item.</summary>
    [Serialized]
    internal string _suffix = "";

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        _name.SetLocalisationKey(model.Value + _suffix);
        return [];
    }
}

using Engine.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Names in one line what a set consists of.</summary>
public sealed class BundleContentsPresenter : ComponentPresenter<InventoryConfig>
{
    [AutoGet]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        (string Id, int Count)[] items =
        [
            .. ((model as BundleInventoryConfig)?.BundledItems ?? [])
                .CountBy(id => id)
                .Select(each => (each.Key, each.Value)),
        ];
        _text.SceneObject.IsActive = items.Length > 0;
        _text.SetLocaliser(Localiser.Create(builder => Write(builder, items)));
        return [];
    }

    private static PooledStringBuilder Write(Builder builder, (string Id, int Count)[] items)
    {
        var line = builder.GetStringBuilder();
        foreach (var (index, (id, count)) in items.Index())
        {
            line.Append(index > 0 ? "  •  " : "").Append(builder.Format(id).AsSpan());
            if (count > 1)
            {
                line.Append(" ").Append(builder.Format("REMAINING_USES", count).AsSpan());
            }
        }

        return line;
    }
}

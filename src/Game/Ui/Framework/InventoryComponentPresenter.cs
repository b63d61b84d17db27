using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Shows one kind of an item's components, below a <see cref="ComponentCollectionPresenter"/>.</summary>
public abstract class InventoryComponentPresenter<TComponent>
    : ComponentPresenter<InventoryComponent>,
        IConditionalPresenter
    where TComponent : InventoryComponent
{
    /// <summary>Whether it shows components of that type: exactly its own, and none derived from it.</summary>
    public bool CanPresent(Type type) => type == typeof(TComponent);

    public sealed override IEnumerable<IDisposable> BindInternal(InventoryComponent model) =>
        model is TComponent component ? BindComponent(component) : [];

    protected abstract IEnumerable<IDisposable> BindComponent(TComponent component);
}

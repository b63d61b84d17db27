/*
 * Follows an item's components as they come, go or are replaced. Attach binds a component to each
 * presenter that accepts its type and files the bindings under it in _disposableLookup, from which
 * Detach takes and ends them.
 */
using System.Reactive.Disposables;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Binds the presenters on and below its object to those components of an item that they can show.</summary>
public sealed class ComponentCollectionPresenter : ComponentPresenter<IHaveComponents>
{
    private readonly Dictionary<InventoryComponent, CompositeDisposable> _disposableLookup = [];
    private IPresenter<InventoryComponent>[]? _presenters;

    public override IEnumerable<IDisposable> BindInternal(IHaveComponents model)
    {
        // Searched for once and kept, so presenters added below the object after the first binding
        // are not found.
        _presenters ??= [.. SceneObject.GetAllInChildren<IPresenter<InventoryComponent>>(includeInactive: true)];
        yield return model.Components.Bind(
            added => Attach(added.Value),
            removed => Detach(removed.Value),
            replaced =>
            {
                // The old component lets go first, since the same presenter may be about to show
                // the new one.
                Detach(replaced.OldValue);
                Attach(replaced.NewValue);
            },
            () => _disposableLookup.Keys.ToList().ForEach(Detach)
        );
    }

    private void Attach(InventoryComponent component)
    {
        // Filed before anything is bound, so Detach can reach the earlier bindings if a later
        // presenter throws.
        var bindings = _disposableLookup[component] = [];
        foreach (var presenter in _presenters!)
        {
            var condition =
                presenter as IConditionalPresenter
                ?? throw new InvalidOperationException("All component presenters must implement IConditionalPresenter");
            if (condition.CanPresent(component.GetType()))
            {
                bindings.Add(presenter.Bind(component));
            }
        }
    }

    private void Detach(InventoryComponent component)
    {
        _disposableLookup.Remove(component, out var bindings);
        bindings?.Dispose();
    }
}

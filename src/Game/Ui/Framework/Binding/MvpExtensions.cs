using System.Reactive.Disposables;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

public static class MvpExtensions
{
    private const int FirstCapacity = 3;

    /// <summary>
    /// Ends the presenter's binding and makes one for <paramref name="model"/>, if there is a model. It lasts until
    /// the result is disposed, the presenter is bound again or its object is destroyed.
    /// </summary>
    public static IDisposable Bind<TModel>(this IPresenter<TModel> presenter, TModel? model)
    {
        var capacity = presenter.BindingDisposable?.Count ?? FirstCapacity;
        presenter.BindingDisposable?.Dispose();
        if (model is null)
        {
            return Disposable.Empty;
        }

        var binding = presenter.BindingDisposable = new CompositeDisposable(capacity);
        if (presenter is Component { SceneObject: { } owner })
        {
            // The registration ends with the binding, or a presenter that is bound in every frame would hoard them.
            binding.Add(owner.DestroyToken.UnsafeRegister(static state => ((IDisposable)state!).Dispose(), binding));
        }

        foreach (var part in presenter.BindInternal(model))
        {
            binding.Add(part ?? throw new ArgumentNullException($"A binding yielded null in {model}"));
        }

        return binding;
    }

    /// <summary>Binds the presenter anew to each model of a stream.</summary>
    public static IDisposable Bind<TModel>(this IPresenter<TModel> presenter, IObservable<TModel?>? modelObservable)
    {
        if (modelObservable is null)
        {
            return Disposable.Empty;
        }

        IDisposable? latest = null;
        var subscription = modelObservable.Subscribe(model => latest = presenter.Bind(model));
        return Disposable.Create(() =>
        {
            latest?.Dispose();
            subscription.Dispose();
        });
    }

    /// <summary>Tells of the elements that are there, then of every change but moves. Disposing tells of a reset.</summary>
    public static IDisposable Bind<T>(
        this IReadOnlyReactiveCollection<T> collection,
        Action<CollectionAddEvent<T>> addObserver,
        Action<CollectionRemoveEvent<T>> removeObserver,
        Action<CollectionReplaceEvent<T>> replaceObserver,
        Action resetObserver
    ) => collection.Follow(addObserver, removeObserver, replaceObserver, resetObserver);
}

using System.Reactive.Disposables;
using Engine;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Binding for those who bind many presenters, of which one that fails must not take the others with it.</summary>
public static class GuardedBinding
{
    /// <summary>As <c>Bind</c>, but a failure is logged with the presenter's name and leaves it unbound.</summary>
    public static IDisposable BindGuarded<TModel>(this IPresenter<TModel> presenter, TModel? model)
    {
        try
        {
            return presenter.Bind(model);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Error(
                $"{presenter} failed to bind {model} and stays unbound.",
                exception,
                presenter as EngineObject
            );
            presenter.BindingDisposable?.Dispose();
            return Disposable.Empty;
        }
    }

    /// <summary>Binds anew to each model of a stream; the one after a failure gets its chance.</summary>
    public static IDisposable BindGuarded<TModel>(this IPresenter<TModel> presenter, IObservable<TModel?> models)
    {
        var latest = new SerialDisposable();
        return new CompositeDisposable(
            models.Subscribe(model => latest.Disposable = presenter.BindGuarded(model)),
            latest
        );
    }
}

using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Once injected, binds the presenters on its object and below it to one model.</summary>
public abstract class GetComponentsBinder<TModel> : Component, IPostInject
{
    [Serialized]
    internal bool _includeChildren = true;

    /// <summary>Binds the presenters of an object to the model, in the order of the hierarchy, inactive ones included.</summary>
    public static IDisposable BindComponents(SceneObject sceneObject, TModel? model, bool includeChildren = true)
    {
        var presenters = includeChildren
            ? sceneObject.GetAllInChildren<IPresenter<TModel>>(includeInactive: true)
            : sceneObject.GetAll<IPresenter<TModel>>();
        return presenters.Count == 0
            ? Disposable.Empty
            : new CompositeDisposable(presenters.ConvertAll(presenter => presenter.BindGuarded(model)));
    }

    public virtual void PostInject() => BindComponents(SceneObject, GetModel(), _includeChildren).AddTo(SceneObject);

    protected abstract TModel? GetModel();
}

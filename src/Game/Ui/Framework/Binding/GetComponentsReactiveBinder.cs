using System.Reactive.Disposables;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Once injected, keeps the presenters on its object and below it bound to the value of a property.</summary>
public abstract class GetComponentsReactiveBinder<TModel> : Component, IPostInject
{
    public static IDisposable BindComponentsInChildren(
        SceneObject sceneObject,
        IReadOnlyReactiveProperty<TModel?> model
    )
    {
        var presenters = sceneObject.GetAllInChildren<IPresenter<TModel>>(includeInactive: true);
        return presenters.Count == 0
            ? Disposable.Empty
            : new CompositeDisposable(presenters.ConvertAll(presenter => presenter.BindGuarded<TModel>(models: model)));
    }

    public virtual void PostInject() => BindComponentsInChildren(SceneObject, GetModel()).AddTo(SceneObject);

    protected abstract IReadOnlyReactiveProperty<TModel?> GetModel();
}

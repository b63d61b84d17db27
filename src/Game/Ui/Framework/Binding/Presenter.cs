using System.Reactive.Disposables;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A presenter made of a function, for following a stream within another presenter's binding.</summary>
public sealed class Presenter<TModel>(Func<TModel, IEnumerable<IDisposable>> bindFunc, SceneObject? sceneObject)
    : IPresenter<TModel>
{
    public CompositeDisposable? BindingDisposable { get; set; }

    /// <param name="bindFunc">Yields what shows a model.</param>
    /// <param name="sceneObject">Its destruction ends the binding.</param>
    public static IPresenter<TModel> Create(
        Func<TModel, IEnumerable<IDisposable>> bindFunc,
        SceneObject? sceneObject = null
    ) => new Presenter<TModel>(bindFunc, sceneObject);

    public IEnumerable<IDisposable> BindInternal(TModel model)
    {
        if (sceneObject.IsAlive() && BindingDisposable is { } binding)
        {
            binding.Add(sceneObject.DestroyToken.Register(binding.Dispose));
        }

        return bindFunc(model);
    }
}

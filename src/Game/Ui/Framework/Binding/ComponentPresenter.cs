using System.Reactive.Disposables;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A component that is a presenter and needs no other base.</summary>
public abstract class ComponentPresenter<TModel> : Component, IPresenter<TModel>
{
    public CompositeDisposable? BindingDisposable { get; set; }

    public abstract IEnumerable<IDisposable> BindInternal(TModel model);
}

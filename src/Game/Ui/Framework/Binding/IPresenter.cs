using System.Reactive.Disposables;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Turns a model into subscriptions. Nobody calls it directly: <see cref="MvpExtensions"/> binds it.</summary>
public interface IPresenter<in TModel>
{
    /// <summary>Holds the present binding; null before the first.</summary>
    CompositeDisposable? BindingDisposable { get; set; }

    /// <summary>Yields each subscription, timer and child binding that shows <paramref name="model"/>.</summary>
    IEnumerable<IDisposable> BindInternal(TModel model);
}

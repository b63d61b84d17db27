using System.Reactive.Disposables;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Loads the asset of a reference, keeps it while it is bound, and has the loading shown by another presenter.</summary>
public class AssetLoadingPresenter<TAsset>(LoadingFacade loadingFacade, IPresenter<Task<TAsset>> subPresenter)
    : IPresenter<AssetReference>
    where TAsset : class
{
    public CompositeDisposable? BindingDisposable { get; set; }

    protected IPresenter<Task<TAsset>> SubPresenter => subPresenter;

    public IEnumerable<IDisposable> BindInternal(AssetReference model)
    {
        var handle = loadingFacade.GetLoadHandle(model);

        // The showing ends before the handle does, so that nothing is left showing what has been unloaded.
        var showing = new SingleAssignmentDisposable();
        yield return showing;
        yield return handle;
        showing.Disposable = subPresenter.Bind(handle.LoadAssetAsync<TAsset>());
    }
}

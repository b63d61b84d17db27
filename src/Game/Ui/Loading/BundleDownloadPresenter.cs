using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Fills an image as far as a download has come.</summary>
public sealed class BundleDownloadPresenter : Component, IPresenter<BundleDownloadModel>
{
    [Serialized]
    internal Image _progressImage = null!;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(BundleDownloadModel model)
    {
        yield return model.Progress.Subscribe(progress => _progressImage.FillAmount = progress);
    }
}

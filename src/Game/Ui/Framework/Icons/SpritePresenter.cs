/*
 * Puts a bound sprite into the image beside it and takes it out again when the binding ends.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class SpritePresenter : ComponentPresenter<Sprite>
{
    [AutoGet]
    internal Image _image = null!;

    public override IEnumerable<IDisposable> BindInternal(Sprite model)
    {
        _image.Sprite = model;
        // The image may be gone before the binding is, so it is checked first.
        yield return Disposable.Create(() => _image.OrNull()?.Sprite = null);
    }
}

public sealed class SpriteCollectionPresenter : CollectionPresenter<Sprite, SpritePresenter>;

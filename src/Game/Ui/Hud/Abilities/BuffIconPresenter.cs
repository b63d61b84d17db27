/*
 * Puts the sprite of one buff on an image for as long as it is bound; the collection presenter
 * applies this to a list of them.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public sealed class BuffIconPresenter : ComponentPresenter<BuffReceiver.BuffSpriteData>
{
    [Serialized]
    internal Image _image = null!;

    public override IEnumerable<IDisposable> BindInternal(BuffReceiver.BuffSpriteData model)
    {
        _image.Sprite = model.Sprite;
        // Lets go of the sprite, so that an unbound icon does not keep showing the old buff. The
        // image may be gone before the binding ends, hence OrNull.
        yield return Disposable.Create(() => _image.OrNull()?.Sprite = null);
    }
}

/// <summary>All that works on the watched character and has an icon.</summary>
public sealed class BuffIconCollectionPresenter : CollectionPresenter<BuffReceiver.BuffSpriteData, BuffIconPresenter>;

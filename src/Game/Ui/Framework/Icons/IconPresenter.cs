/*
 * Puts a model's sprite into an image for as long as the binding lasts. BindInternal sets sprite
 * and aspect ratio and yields one disposable, whose Clear hides the image again.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a model's icon in an image, which is hidden while there is none.</summary>
public class IconPresenter<TSource> : ComponentPresenter<TSource>
    where TSource : IHaveIconSprite
{
    [AutoGet]
    internal Image _image = null!;

    [AutoGet]
    internal AspectRatioFitter? _aspectRatioFitter;

    [Serialized]
    internal bool adjustAspectRatio = true;

    [Inject]
    private ILogger _logger = null!;

    public override IEnumerable<IDisposable> BindInternal(TSource model)
    {
        // Without a sprite, nothing is yielded and the image is left as it was.
        if (model.IconSprite.OrNull() is not { } sprite)
        {
            _logger.LogError("{Presenter} Null sprite found encountered on model: {Model}", GetType(), model);
            yield break;
        }

        if (!_image.IsAlive())
        {
            _logger.LogError("IconPresenter: No image to set the sprite on.");
            yield break;
        }

        (_image.Enabled, _image.Sprite) = (true, sprite);
        // A sprite without height would mean dividing by zero, so the ratio then stays as it is.
        // One of 200 by 100 gives 2.
        if (adjustAspectRatio && sprite.Size.Y > 0)
        {
            _aspectRatioFitter.OrNull()?.AspectRatio = sprite.Size.X / sprite.Size.Y;
        }

        yield return Disposable.Create(Clear);
    }

    /// <summary>
    /// The image may have been destroyed before the binding ends, hence the test.
    /// </summary>
    private void Clear()
    {
        if (_image.IsAlive())
        {
            (_image.Enabled, _image.Sprite) = (false, null);
        }
    }
}

/*
 * Picks the group's alpha from two serialized values, by default 1 for true and 0.2 for false.
 */
using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Dims its canvas group while the value is false.</summary>
public sealed class BoolCanvasGroupOpacityPresenter : ComponentPresenter<bool>
{
    [AutoGet]
    internal CanvasGroup _canvasGroup = null!;

    [Serialized]
    internal float _trueAlpha = 1;

    [Serialized]
    internal float _falseAlpha = 0.2f;

    public override IEnumerable<IDisposable> BindInternal(bool model)
    {
        _canvasGroup.Alpha = model ? _trueAlpha : _falseAlpha;
        // Nothing is undone on unbinding, so the last alpha stays.
        return [];
    }
}

using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives a rectangle the place and size of another, when it wakes and when it is asked to.</summary>
public sealed class CopyRectTransform : Component
{
    [Serialized]
    internal RectTransform _rectTransformToCopy = null!;

    [AutoGet]
    internal RectTransform _rectTransform = null!;

    public void Copy()
    {
        var (from, to) = (_rectTransformToCopy, _rectTransform);
        (to.LocalScale, to.AnchorMin, to.AnchorMax, to.Pivot) = (
            from.LocalScale,
            from.AnchorMin,
            from.AnchorMax,
            from.Pivot
        );
        (to.SizeDelta, to.AnchoredPosition3D) = (from.SizeDelta, from.AnchoredPosition3D);
    }

    protected override void Awake() => Copy();
}

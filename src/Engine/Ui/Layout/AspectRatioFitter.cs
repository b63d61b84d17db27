/*
 * Derives one side of a rectangle from the other, or both from the parent's size. Arrange does the
 * same work whichever axis it is asked for. In the two parent modes nothing happens unless the
 * parent has a RectTransform.
 */
using Engine.Content;

namespace Engine.Ui;

public enum AspectMode
{
    WidthControlsHeight,
    HeightControlsWidth,
    FitInParent,
    CoverParent,
}

/// <summary>Keeps its rectangle at one ratio of width to height.</summary>
public sealed class AspectRatioFitter : UiComponent, ILayoutController
{
    [field: Serialized]
    public AspectMode Mode
    {
        get;
        set => SetLayout(ref field, value);
    } = AspectMode.FitInParent;

    [field: Serialized]
    public float AspectRatio
    {
        get;
        // Zero, negative, NaN and infinite ratios become 1, since Arrange divides by this value.
        set => SetLayout(ref field, value > 0 && float.IsFinite(value) ? value : 1);
    } = 1;

    public void Arrange(Axis axis)
    {
        var rect = RectTransform;
        if (Mode == AspectMode.WidthControlsHeight)
        {
            rect.SetSize(Axis.Vertical, rect.Size.X / AspectRatio);
        }
        else if (Mode == AspectMode.HeightControlsWidth)
        {
            rect.SetSize(Axis.Horizontal, rect.Size.Y * AspectRatio);
        }
        else if (SceneObject.Parent?.Transform is RectTransform { Size: var room })
        {
            // Stretched, it is resized with its parent and so comes here again.
            (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition) = (Vector2.Zero, Vector2.One, Vector2.Zero);
            // In a room of 200 by 100 at ratio 1, fitting takes the full height and gives 100 by
            // 100; covering flips the choice and gives 200 by 200.
            var takesFullWidth = room.X < room.Y * AspectRatio == (Mode == AspectMode.FitInParent);
            rect.Size = takesFullWidth
                ? room with
                {
                    Y = room.X / AspectRatio,
                }
                : room with
                {
                    X = room.Y * AspectRatio,
                };
        }
    }
}

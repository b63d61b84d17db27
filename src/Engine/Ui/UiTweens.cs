/*
 * Builds each tween with Tween.To from a getter, a setter and an end value, then ties it to its
 * component with SetTarget.
 */
using Engine.Mathematics;
using Engine.Tweening;

namespace Engine.Ui;

/// <summary>Tweens of the canvas's components; each dies with its component.</summary>
public static class UiTweens
{
    /// <summary>
    /// The lambdas hold only a reference to the rectangle, so SetTarget must stay: nothing else
    /// here tells the tween whose life it shares.
    /// </summary>
    public static Tween TweenAnchoredPosition(
        this RectTransform rect,
        Vector2 end,
        float seconds,
        Ease ease = Tween.DefaultEase
    ) =>
        Tween
            .To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, end, seconds, ease)
            .SetTarget(rect);

    public static Tween TweenSizeDelta(
        this RectTransform rect,
        Vector2 end,
        float seconds,
        Ease ease = Tween.DefaultEase
    ) => Tween.To(() => rect.SizeDelta, value => rect.SizeDelta = value, end, seconds, ease).SetTarget(rect);

    /// <summary>
    /// A Showable writes this same Alpha each time it poses its group, so during its transition the
    /// two would overwrite each other.
    /// </summary>
    public static Tween TweenAlpha(this CanvasGroup group, float end, float seconds, Ease ease = Tween.DefaultEase) =>
        Tween.To(() => group.Alpha, value => group.Alpha = value, end, seconds, ease).SetTarget(group);

    public static Tween TweenAlpha(this Graphic graphic, float end, float seconds, Ease ease = Tween.DefaultEase) =>
        Tween.To(() => graphic.Alpha, value => graphic.Alpha = value, end, seconds, ease).SetTarget(graphic);

    public static Tween TweenColor(this Graphic graphic, Color end, float seconds, Ease ease = Tween.DefaultEase) =>
        Tween.To(() => graphic.Color, value => graphic.Color = value, end, seconds, ease).SetTarget(graphic);
}

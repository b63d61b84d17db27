/*
 * Builds each tween through Tween.To, whose overload follows from the property's type, and makes
 * the transform its target, so that the tween is killed at its next advance once the transform is
 * destroyed. The start value is read when the tween starts, not when the method is called.
 */
using Engine.Scenes;

namespace Engine.Tweening;

/// <summary>Tweens of a transform; they die with it.</summary>
public static class TransformTweens
{
    extension(Transform transform)
    {
        public Tween TweenPosition(Vector3 end, float seconds, Ease ease = Tween.DefaultEase) =>
            Tween
                .To(() => transform.Position, value => transform.Position = value, end, seconds, ease)
                .SetTarget(transform);

        public Tween TweenLocalRotation(Quaternion end, float seconds, Ease ease = Tween.DefaultEase) =>
            Tween
                .To(() => transform.LocalRotation, value => transform.LocalRotation = value, end, seconds, ease)
                .SetTarget(transform);

        public Tween TweenScale(Vector3 end, float seconds, Ease ease = Tween.DefaultEase) =>
            Tween
                .To(() => transform.LocalScale, value => transform.LocalScale = value, end, seconds, ease)
                .SetTarget(transform);
    }
}

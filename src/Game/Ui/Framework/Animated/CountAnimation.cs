using Engine.Scenes;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Lets a count of so many glide to its next value.</summary>
public static class CountAnimation
{
    private const float Seconds = 0.8f;

    /// <param name="progress">What is shown.</param>
    /// <param name="owner">The tween ends with it.</param>
    /// <param name="show">Gets the count on its way, and how many are required.</param>
    public static IDisposable SubscribeGliding(
        this AnimatedReactiveProperty<(int Count, int Required)> progress,
        EngineObject owner,
        Action<float, int> show
    ) =>
        progress.Subscribe(change =>
        {
            var (before, after) = (change.OldValue, change.NewValue);
            change.AddTween(
                0,
                Tween
                    .Progress(
                        share => show(float.Lerp(before.Count, after.Count, share), after.Required),
                        Seconds,
                        Ease.InOutQuint
                    )
                    .SetTarget(owner)
            );
        });
}

/*
 * Steps the listed tweens once in the Tweens phase of each frame. A tween enters the list when it
 * is made or by Play, and leaves after a pass that finds it paused, ended or owned by a sequence,
 * which then advances it instead.
 */
using Engine.Diagnostics;
using Engine.Time;

namespace Engine.Tweening;

/// <summary>Advances an application's playing tweens. Paused ones are not held, so a forgotten one is collected.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> _tweens = [];
    private readonly Clock _clock = Application.Current.Clock;

    public TweenRunner() => Application.Current.Loop.On(FramePhase.Tweens, Advance);

    public EngineLog Log { get; } = Application.Current.Log;

    public void Add(Tween tween)
    {
        if (!tween.IsListed)
        {
            tween.IsListed = true;
            _tweens.Add(tween);
        }
    }

    private static bool PlaysAlone(Tween tween) => tween.Owner is null && tween.IsPlaying;

    private void Advance()
    {
        // Callbacks may add tweens meanwhile; the count taken beforehand leaves those for the next
        // frame.
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (_tweens[i] is var tween && PlaysAlone(tween))
            {
                tween.AdvanceBy(tween.IsUnscaled ? _clock.UnscaledDeltaTime : _clock.DeltaTime);
            }
        }

        _tweens.RemoveAll(static tween =>
        {
            // Kept in step with the list, so that Play can enter a dropped tween again, and only
            // once.
            tween.IsListed = PlaysAlone(tween);
            return !tween.IsListed;
        });
    }
}

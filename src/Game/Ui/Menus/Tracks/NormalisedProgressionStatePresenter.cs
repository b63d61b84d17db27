/*
 * Turns one change of a track's progress into tweens, placed on the numbered steps of the change
 * event. BindInternal chooses the steps, while ShowLevel and Fill make the changes and pass over a
 * missing text or bar.
 */
using Engine.Animation;
using Engine.Content;
using Engine.Scenes;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using Change = RadazUvodarIderezi.Scripts.UI.AnimatedReactiveProperty<RadazUvodarIderezi.Shared.Inventory.NormalisedProgressionState>.ChangeEvent;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>
/// A track's level with its bar. At a new level the bar runs to its end, the number turns, and the bar starts again.
/// </summary>
public sealed class NormalisedProgressionStatePresenter : ComponentPresenter<Change>
{
    [Serialized]
    internal LocaliseText? _levelText;

    [Serialized]
    internal LocalisationKey _levelLocalisationKey = "TRACK_LEVEL";

    [Serialized]
    internal FillBar? _xpSlider;

    [Serialized]
    internal float _sliderAnimationDuration = 0.35f;

    [Serialized]
    internal TimelinePlayer? _levelUpPlayableDirector;

    public override IEnumerable<IDisposable> BindInternal(Change model)
    {
        var (before, after) = (model.OldValue, model.NewValue);
        var isNewLevel = before.Level < after.Level;
        // From level 3 at 0.8 to level 5 at 0.2, step 0 fills 0.8 to 1, step 1 shows 5 and plays
        // the timeline, and step 2 fills 0 to 0.2; level 4 gets no run of its own. Without a rise
        // in level, it all happens in step 0.
        model.AddTween(isNewLevel ? 1 : 0, Tween.Call(0, () => ShowLevel(after.Level)).SetTarget(this));
        if (isNewLevel)
        {
            model.AddTween(0, Fill(before.NormalisedXp, 1));
            if (_levelUpPlayableDirector.IsAlive())
            {
                model.AddTween(1, _levelUpPlayableDirector.ToTween());
            }
        }

        model.AddTween(isNewLevel ? 2 : 0, Fill(isNewLevel ? 0 : before.NormalisedXp, after.NormalisedXp));
        return [];
    }

    /// <summary>
    /// A level of 0 or less leaves the text empty.
    /// </summary>
    private void ShowLevel(int level) =>
        _levelText.OrNull()?.SetLocaliser(level > 0 ? _levelLocalisationKey.LocaliseFormat(level) : Localiser.Empty);

    /// <summary>
    /// Only a rising bar takes time. From 0.8 to 0.3, or between equal values, the duration is 0
    /// and the bar goes straight to its end value.
    /// </summary>
    private Tween Fill(float from, float to) =>
        Tween
            .Progress(
                share => _xpSlider.OrNull()?.Value = float.Lerp(from, to, share),
                from < to ? _sliderAnimationDuration : 0,
                Ease.InOutQuint
            )
            .SetTarget(this);
}

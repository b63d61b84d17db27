/*
 * Writes the rounded ratio of two trackers' counts to the linked cell whenever either emits.
 * CombineLatest gives nothing until both have emitted once.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>One count divided by another, or the first alone while the other is 0.</summary>
public sealed class RatioScoreBehaviour : ScoreBehaviour<float>
{
    [Serialized]
    internal EventTrackerBehaviour _numeratorTracker = null!;

    [Serialized]
    internal EventTrackerBehaviour _denominatorTracker = null!;

    /// <summary>
    /// Math.Round accepts 0 to 15 here and throws on other values.
    /// </summary>
    [Serialized]
    internal int _decimalPlaces = 2;

    protected override IDisposable OnLinkToProperty(ReactiveProperty<float> property) =>
        _numeratorTracker
            .CurrentEventsObservable.CombineLatest(_denominatorTracker.CurrentEventsObservable, Divide)
            .Subscribe(ratio => property.Value = ratio);

    /// <summary>
    /// The cast to float keeps the fraction: 2 and 3 give 0.67, not 0.
    /// </summary>
    private float Divide(int numerator, int denominator) =>
        (float)Math.Round((double)((float)numerator / Math.Max(denominator, 1)), _decimalPlaces);
}

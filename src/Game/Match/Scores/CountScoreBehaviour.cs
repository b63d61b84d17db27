/*
 * Copies the tracker's event count into the linked scoreboard cell each time it is emitted, until
 * the subscription is disposed.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class CountScoreBehaviour : ScoreBehaviour<int>
{
    [Serialized]
    internal EventTrackerBehaviour _tracker = null!;

    protected override IDisposable OnLinkToProperty(ReactiveProperty<int> property) =>
        _tracker.CurrentEventsObservable.Subscribe(count => property.Value = count);
}

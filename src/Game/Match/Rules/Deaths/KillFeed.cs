using Engine.Content;
using Engine.Net;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The last kills that this peer has heard of, oldest first.</summary>
public sealed class KillFeed : SimulationBehaviour, IMatchPlayerKillHandler
{
    public const int MaxCapacity = 5;

    /// <summary>Seconds for which an entry stays at least, unless newer ones push it out.</summary>
    [Serialized]
    internal float _cycleTime = 8;

    private readonly ReactiveCollection<KillFeedEntry> _killedEvents = [];
    private float _nextTimeToCheck;

    public IReadOnlyReactiveCollection<KillFeedEntry> KillEvents => _killedEvents;

    public void HandleKill(MatchMode.CharacterKilledEvent killEvent)
    {
        // A broken thing belongs to no side, and is no news.
        if (killEvent.DeadDamageReceiver?.TeamOwner is not null)
        {
            AddKilledEvent(killEvent);
        }
    }

    // Entries go in batches, so that the lines do not move up one by one under the reader's eye.
    protected override void Render()
    {
        if (_killedEvents.Count == 0)
        {
            PauseRendering();
            return;
        }

        var now = Runner.SimulationRenderTime;
        if (now <= _nextTimeToCheck)
        {
            return;
        }

        _nextTimeToCheck = _killedEvents[^1].TimeToDispose;
        for (var index = _killedEvents.Count - 1; index >= 0; index--)
        {
            if (_killedEvents[index].TimeToDispose < now)
            {
                _killedEvents.RemoveAt(index);
            }
        }
    }

    private void AddKilledEvent(MatchMode.CharacterKilledEvent killEvent)
    {
        ResumeRendering();
        var now = Runner.SimulationRenderTime;
        if (_killedEvents.Count == 0)
        {
            _nextTimeToCheck = now + _cycleTime;
        }

        _killedEvents.Add(new(killEvent, now + _cycleTime));
        if (_killedEvents.Count > MaxCapacity)
        {
            (_nextTimeToCheck, _killedEvents[0].TimeToDispose) = (now, 0);
        }
    }

    public sealed class KillFeedEntry(MatchMode.CharacterKilledEvent killEvent, float disposeTime)
        : IComparable<KillFeedEntry>
    {
        public MatchMode.CharacterKilledEvent KillEvent => killEvent;

        /// <summary>In the network's render time.</summary>
        public float TimeToDispose { get; internal set; } = disposeTime;

        public int CompareTo(KillFeedEntry? other) => other is null ? 1 : TimeToDispose.CompareTo(other.TimeToDispose);
    }
}

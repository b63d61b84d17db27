using Engine.Content;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The last kills that this peer has heard of, oldest first.</summary>
public sealed class KillFeed : SimulationBehaviour, IMatchPlayerKillHandler
{
    public const int MaxCapacity = 5;

    /// <summary>Seconds for which an entry stays at least.</summary>
    [Serialized]
    internal float _cycleTime = 8;

    private readonly ReactiveCollection<KillFeedEntry> _killedEvents = [];
    private float _nextTimeToCheck;

    public IReadOnlyReactiveCollection<KillFeedEntry> KillEvents => _killedEvents;

    public void HandleKill(MatchMode.CharacterKilledEvent kill)
    {
        // A broken thing belongs to no side, and is no news.
        if (kill.DeadDamageReceiver?.TeamOwner is null)
        {
            return;
        }

        var disposeTime = Runner.SimulationRenderTime + _cycleTime;
        if (_killedEvents.Count == 0)
        {
            _nextTimeToCheck = disposeTime;
        }
        else if (_killedEvents.Count == MaxCapacity)
        {
            _killedEvents.RemoveAt(0);
            _nextTimeToCheck = Runner.SimulationRenderTime;
        }

        _killedEvents.Add(new(kill, disposeTime));
    }

    // Entries go in batches, so that the lines do not move up one by one under the reader's eye.
    protected override void Render()
    {
        var now = Runner.SimulationRenderTime;
        if (_killedEvents.Count == 0 || now <= _nextTimeToCheck)
        {
            return;
        }

        _nextTimeToCheck = _killedEvents[^1].TimeToDispose;
        while (_killedEvents.Count > 0 && _killedEvents[0].TimeToDispose < now)
        {
            _killedEvents.RemoveAt(0);
        }
    }

    public sealed class KillFeedEntry(MatchMode.CharacterKilledEvent killEvent, float disposeTime)
    {
        public MatchMode.CharacterKilledEvent KillEvent => killEvent;
        public float TimeToDispose => disposeTime;
    }
}

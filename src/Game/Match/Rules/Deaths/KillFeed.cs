using Engine.Content;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The last kills that this peer has heard of, oldest first.</summary>
public sealed class KillFeed : SimulationBehaviour, IMatchPlayerKillHandler
{
    public const int MaxCapacity = 5;

    /// <summary>Seconds for which an entry stays.</summary>
    [Serialized]
    internal float _cycleTime = 8;

    private readonly ReactiveCollection<KillFeedEntry> _killedEvents = [];

    public IReadOnlyReactiveCollection<KillFeedEntry> KillEvents => _killedEvents;

    public void HandleKill(MatchMode.CharacterKilledEvent kill)
    {
        // A broken thing belongs to no side, and is no news.
        if (kill.DeadDamageReceiver?.TeamOwner is null)
        {
            return;
        }

        if (_killedEvents.Count == MaxCapacity)
        {
            _killedEvents.RemoveAt(0);
        }

        _killedEvents.Add(new(kill, Runner.SimulationRenderTime + _cycleTime));
    }

    protected override void Render()
    {
        while (_killedEvents.Count > 0 && _killedEvents[0].TimeToDispose < Runner.SimulationRenderTime)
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

/*
 * Buffers deaths, respawns and kills as they are reported, and later passes them to the match
 * mode's rules in one go. The On... methods only append to a list per kind; DispatchCasualties
 * then runs each list past its handlers and empties it. FindCasualtyHandlers has to run first,
 * because events dispatched to an empty handler list are dropped.
 */
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

// Deaths, respawns and kills are reported at any moment, and handed to the rules in the tick.
public sealed partial class MatchMode
{
    private readonly List<CharacterDiedEvent> _characterDiedEvents = [];
    private readonly List<CharacterRespawnedEvent> _characterRespawnedEvents = [];
    private readonly List<CharacterKilledEvent> _characterKilledEvents = [];
    private List<IMatchPlayerDiedHandler> _diedHandlers = [];
    private List<IMatchPlayerRespawnedHandler> _respawnedHandlers = [];
    private List<IMatchPlayerKillHandler> _killHandlers = [];

    public void OnDeath(DamageReceiver dead, DamageDealer? killer) => _characterDiedEvents.Add(new(dead, killer));

    public void OnRespawn(Respawner respawner) => _characterRespawnedEvents.Add(new(respawner));

    public void OnKill(DamageDealer killer, DamageReceiver? dead, ShortId damageId) =>
        _characterKilledEvents.Add(new(killer, dead, damageId));

    /// <summary>
    /// Goes rule by rule, not event by event: with rules R and S and events 1 and 2, R gets 1 and 2
    /// before S gets 1. The list is emptied even if there are no handlers.
    /// </summary>
    private static void Dispatch<THandler, TEvent>(
        List<THandler> handlers,
        List<TEvent> events,
        Action<THandler, TEvent> handle
    )
    {
        try
        {
            foreach (var handler in handlers)
            {
                // Counts by index because a rule may cause another event of the same kind while it
                // handles one. The new event is then reached in this same loop, whereas foreach
                // would throw on the changed list.
                for (var index = 0; index < events.Count; index++)
                {
                    handle(handler, events[index]);
                }
            }
        }
        finally
        {
            // An event that a rule chokes on would come again in every tick, and the match would never get further.
            events.Clear();
        }
    }

    private void FindCasualtyHandlers()
    {
        // The handlers are looked up once per call, so a rule added to the object afterwards is
        // not heard until this runs again.
        _diedHandlers = SceneObject.GetAll<IMatchPlayerDiedHandler>();
        _respawnedHandlers = SceneObject.GetAll<IMatchPlayerRespawnedHandler>();
        _killHandlers = SceneObject.GetAll<IMatchPlayerKillHandler>();
    }

    private void DispatchCasualties()
    {
        // The kinds go in a fixed order, deaths, respawns, kills, whatever order they were
        // reported in. If a death handler throws, the deaths are cleared but the respawns and
        // kills stay buffered for the next call.
        Dispatch(_diedHandlers, _characterDiedEvents, static (rule, death) => rule.HandleDeath(death));
        Dispatch(_respawnedHandlers, _characterRespawnedEvents, static (rule, respawn) => rule.HandleRespawn(respawn));
        Dispatch(_killHandlers, _characterKilledEvents, static (rule, kill) => rule.HandleKill(kill));
    }

    public readonly record struct CharacterDiedEvent(
        DamageReceiver DeadDamageReceiver,
        DamageDealer? KillerDamageDealer
    );

    public readonly record struct CharacterRespawnedEvent(Respawner Respawner);

    public readonly record struct CharacterKilledEvent(
        DamageDealer KillerDamageDealer,
        DamageReceiver? DeadDamageReceiver,
        ShortId DamageId
    );
}

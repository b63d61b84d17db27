/*
 * Moves the view in two steps. HandleDeath notes the event and a time if the watched character has
 * died, and Render calls Switch once that time has passed. A respawn of the player's own character
 * cancels the wait and takes the view back. The wait is also reported as extra respawn time, so
 * that RespawnDeadPlayers can add it to its duration.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>When the watched character has been seen to die, the view goes to his killer, until the player's own is back.</summary>
public sealed class SpectateKiller
    : SimulationBehaviour,
        IMatchPlayerDiedHandler,
        IMatchPlayerRespawnedHandler,
        IAddRespawnTime
{
    [Serialized]
    internal float _spectateWaitTime = 2;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private float? _startSpectateTime;
    private MatchMode.CharacterDiedEvent _characterDiedEvent;

    public float ExtraRespawnTime => _spectateWaitTime;

    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        if (_spectationManager.CurrentSpectatable is { } watched && death.DeadDamageReceiver.Spectatable == watched)
        {
            (_characterDiedEvent, _startSpectateTime) = (death, Runner.SimulationRenderTime + _spectateWaitTime);
        }
    }

    public void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn)
    {
        if (respawn.Respawner.HasInputAuthority)
        {
            // Whoever he was watching may just have died, which must not take the view from him again.
            _startSpectateTime = null;
            respawn.Respawner.SceneObject.Get<Spectatable>()?.Spectate();
        }
    }

    protected override void Render()
    {
        // Comparing with null gives false, so nothing happens while no switch is pending.
        if (Runner.SimulationRenderTime > _startSpectateTime)
        {
            _startSpectateTime = null;
            Switch();
        }
    }

    private void Switch()
    {
        var ((dead, killer), ours) = (_characterDiedEvent, _simulationModel.LocalPlayerTeam.Value);
        // Either of them may have gone during the wait, and a death need not have a killer who can
        // be watched; then a teammate is looked for instead.
        if (!dead.HasValidObject() || killer is not { Spectatable.CanSpectate: true })
        {
            _spectationManager.SpectateNext(ours.Id, decrement: false, SpectationType.Teammate);
        }
        else if (
            _spectationManager.CurrentSpectatable is not { } watched
            || dead.HasInputAuthority
            || dead.Spectatable == watched
        )
        {
            // Reached only if nobody is watched, the dead character is the player's own, or the
            // view is still on the dead. If it has moved on to somebody else in the meantime, it
            // stays there.
            _spectationManager.Spectate(
                killer.Spectatable,
                killer.NetworkTeamId == ours ? SpectationType.Teammate : SpectationType.Killer
            );
        }
    }
}

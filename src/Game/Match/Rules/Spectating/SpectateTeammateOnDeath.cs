/*
 * Checks in each render whether the view is on a character that can no longer be spectated, and
 * starts a wait when it first finds one. Once that is over, the view goes to the next teammate,
 * provided that LivingPlayerRemains. A respawn of the local player's character brings the view
 * home without a wait.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>When a dead heister has been looked at for a while, the view goes to a living one, as long as a player lives.</summary>
public sealed class SpectateTeammateOnDeath : SimulationBehaviour, IMatchPlayerRespawnedHandler
{
    [Serialized]
    internal float _spectateWaitTime = 2;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    private float? _switchTime;

    public void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn)
    {
        if (respawn.Respawner.HasInputAuthority)
        {
            _spectationManager.SpectateLocalPlayer();
        }
    }

    protected override void Render()
    {
        if (_spectationManager.CurrentSpectatable is not { CanSpectate: false, CharacterModel: { } dead })
        {
            // Dropping the time here gives the next death its full wait.
            _switchTime = null;
            return;
        }

        var now = Runner.SimulationRenderTime;
        // The time is set only if there is none yet: first seen at 10, it becomes 12, and the
        // switch comes in the first frame after 12.
        if (now > (_switchTime ??= now + _spectateWaitTime))
        {
            // Cleared even if no player lives, so that the roster is searched again after another
            // full wait and not in each frame.
            _switchTime = null;
            if (LivingPlayerRemains())
            {
                _spectationManager.SpectateNext(
                    dead.TeamOwnerModel.TeamId.Value,
                    decrement: false,
                    SpectationType.Teammate
                );
            }
        }
    }

    private bool LivingPlayerRemains()
    {
        if (!_teamManager.TryGetTeamRoster(NetworkTeamId.Heisters, out var heisters))
        {
            return false;
        }

        foreach (var member in heisters.TeamMembers)
        {
            // Bots do not count, nor does a member whose character, state machine or data model is
            // null. A player who is bleeding out still does.
            if (
                member.GetModel().CharacterModel is
                {
                    CharacterStateMachine.CurrentState: not CharacterState.Dead,
                    PlayFabDataModel.IsRealPlayer.Value: true
                }
            )
            {
                return true;
            }
        }

        return false;
    }
}

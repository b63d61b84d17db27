using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>When the watched heister has been seen to die, the view goes to a living one, as long as a player lives.</summary>
public sealed class SpectateTeammateOnDeath : SimulationBehaviour, IMatchPlayerDiedHandler, IMatchPlayerRespawnedHandler
{
    [Serialized]
    internal float _spectateWaitTime = 2;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    private float? _startSpectateTime;

    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        if (Runner.Mode != GameMode.Server && death.DeadDamageReceiver.TeamOwner is { Team.IsNPC: false })
        {
            _startSpectateTime = Runner.SimulationRenderTime + _spectateWaitTime;
        }
    }

    public void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn)
    {
        if (respawn.Respawner.HasInputAuthority)
        {
            _spectationManager.SpectateLocalPlayer();
        }
    }

    protected override void Render()
    {
        if (Runner.SimulationRenderTime > _startSpectateTime)
        {
            _startSpectateTime = null;
            Switch();
        }
    }

    // Asks who is dead by now, not who died last: two may fall within one wait, and only one of them was watched.
    private void Switch()
    {
        if (
            _spectationManager.CurrentSpectatable is { CanSpectate: false, CharacterModel: { } dead }
            && LivingPlayerRemains()
        )
        {
            _spectationManager.SpectateNext(
                dead.TeamOwnerModel.TeamId.Value,
                decrement: false,
                SpectationType.Teammate
            );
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

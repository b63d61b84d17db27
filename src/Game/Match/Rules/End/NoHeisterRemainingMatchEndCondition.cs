using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The heist is lost when no player lives, or when nobody is left on his feet to help the others up.</summary>
public sealed class NoHeisterRemainingMatchEndCondition : Component, IMatchEndedCondition
{
    [Serialized]
    internal int _teamId = NetworkTeamId.MinimumCustomTeamId;

    [Inject]
    private TeamManager _teamManager = null!;

    [AutoGet]
    internal Checkpoint? _checkpoint;

    public bool CheckMatchEnded() => _checkpoint is not { IsReached: true } && IsCrewDown();

    /// <summary>Nobody is left to play, or to help the others up.</summary>
    public bool IsCrewDown()
    {
        if (!_teamManager.TryGetTeamRoster(new(_teamId), out var roster))
        {
            return false;
        }

        var (hasPlayer, hasHelper) = (false, false);
        for (var index = 0; index < roster.TeamMembers.Count; index++)
        {
            if (
                roster.TeamMembers[index].GetModel().CharacterModel is
                { CharacterStateMachine.CurrentState: not CharacterState.Dead and var state } character
            )
            {
                hasPlayer |= character.PlayFabDataModel?.IsRealPlayer.Value == true;
                hasHelper |= state != CharacterState.BleedingOut;
            }
        }

        return !hasPlayer || !hasHelper;
    }
}

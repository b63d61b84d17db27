/*
 * Reports the match as ended when each member on one team's roster is in one of the listed
 * character states. It is worked out anew at each call and keeps nothing in between.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Holds for a team that everybody has left, but not for one that never was.</summary>
public sealed class AllPlayersOnTeamAreInStateMatchEndCondition : Component, IMatchEndedCondition
{
    [Serialized]
    internal int _teamId;

    [Serialized]
    internal CharacterState[] _characterStatesThatEndMatch = [];

    [Inject]
    private TeamManager _teamManager = null!;

    public bool CheckMatchEnded()
    {
        if (!_teamManager.TryGetTeamRoster(new(_teamId), out var roster))
        {
            return false;
        }

        for (var index = 0; index < roster.TeamMembers.Count; index++)
        {
            var state = roster.TeamMembers[index].GetModel().CharacterModel?.CharacterStateMachine?.CurrentState;
            // A member without a character or a state machine has no state, and keeps the match
            // going just like one whose state is not listed.
            if (state is not { } known || Array.IndexOf(_characterStatesThatEndMatch, known) < 0)
            {
                return false;
            }
        }

        return true;
    }
}

using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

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
    public bool IsCrewDown() => Muster() is { HasPlayer: false } or { HasHelper: false };

    /// <summary>Whether the heist is lost once this one has given up, whoever else is on his feet.</summary>
    public bool IsLastPlayer(CharacterModel player) =>
        _checkpoint is not { IsReached: true } && Muster(player) is { HasPlayer: false };

    /// <summary>Whether bots still stand, who do not go on alone.</summary>
    public bool IsAnybodyStanding() => Muster() is { HasHelper: true };

    /// <summary>Null as long as there is no crew.</summary>
    /// <param name="without">Who does not count.</param>
    private (bool HasPlayer, bool HasHelper)? Muster(CharacterModel? without = null)
    {
        if (!_teamManager.TryGetTeamRoster(new(_teamId), out var roster))
        {
            return null;
        }

        var (hasPlayer, hasHelper) = (false, false);
        for (var index = 0; index < roster.TeamMembers.Count; index++)
        {
            if (
                roster.TeamMembers[index].GetModel().CharacterModel
                    is { CharacterStateMachine.CurrentState: not CharacterState.Dead and var state } character
                && character != without
            )
            {
                hasPlayer |= character.PlayFabDataModel?.IsRealPlayer.Value == true;
                hasHelper |= state != CharacterState.BleedingOut;
            }
        }

        return (hasPlayer, hasHelper);
    }
}

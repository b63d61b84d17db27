using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Nobody drives off while another player who is on his feet is still on the way. Bots look after themselves.</summary>
public sealed class DepartureVerifier : Component, IVerifyInteractionCanStart
{
    /// <summary>Metres from here at which somebody with loot in his bag is as good as aboard.</summary>
    private const float ReachWithLoot = 4;

    /// <summary>Metres from here at which somebody is as good as aboard.</summary>
    [Serialized]
    internal float _reach = 12;

    [Serialized]
    internal string _interactionPermittedText = "INTERACT_LEAVE_BUTTON";

    [Serialized]
    internal string _interactionDeniedText = "INTERACT_LEAVE_DENIED";

    [Serialized]
    internal string _interactionInProgressText = "INTERACT_LEAVE";

    [Inject]
    private TeamManager _teamManager = null!;

    public string InteractionInProgressText => _interactionInProgressText;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        var isComplete = IsCrewHere();
        textToDisplay = isComplete ? _interactionPermittedText : _interactionDeniedText;
        return isComplete;
    }

    private bool IsCrewHere()
    {
        if (!_teamManager.TryGetTeamRoster(NetworkTeamId.Heisters, out var crew))
        {
            return true;
        }

        foreach (var member in crew.TeamMembers)
        {
            if (IsOnTheWay(member))
            {
                return false;
            }
        }

        return true;
    }

    private bool IsOnTheWay(TeamMember member) =>
        member.HasValidObject()
        && member.Object.InputAuthority.IsValid
        && member.SceneObject.Get<CharacterStateMachine>()
            is { CurrentState: not (CharacterState.Dying or CharacterState.Dead or CharacterState.BleedingOut) }
        && Vector3.Distance(member.Transform.Position, Transform.Position)
            > (member.SceneObject.Get<LootInventory>() is { IsEmpty: false } ? ReachWithLoot : _reach);
}

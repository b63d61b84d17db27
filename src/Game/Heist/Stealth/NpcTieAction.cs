using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The entry by which the crew ties somebody.</summary>
public sealed class NpcTieAction
    : Component,
        IVerifyInteractionVisibility,
        IVerifyInteractionCanStart,
        IInteractionFinishedHandler
{
    [AutoGet]
    internal NPCTieDown _npcTieDown = null!;

    public string InteractionInProgressText => _npcTieDown.InteractionInProgressText;

    public bool VerifyInteractionVisible(Interactor interactor) => !_npcTieDown.CannotTie && _npcTieDown.IsTieable;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay) =>
        _npcTieDown.VerifyInteractionCanStart(interactor, out textToDisplay);

    public void OnInteractionFinish(Interactor? interactor) => _npcTieDown.OnInteractionFinish(interactor);
}

/// <summary>The entry by which the police free somebody.</summary>
public sealed class NpcUntieAction
    : Component,
        IVerifyInteractionVisibility,
        IVerifyInteractionCanStart,
        IInteractionFinishedHandler
{
    [AutoGet]
    internal NPCTieDown _npcTieDown = null!;

    public string InteractionInProgressText => "INTERACTION_UNTIE_NPC_PROGRESS";

    public bool VerifyInteractionVisible(Interactor interactor) =>
        _npcTieDown.Tied && interactor.TeamOwner.Team == NetworkTeamId.Cops;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay) =>
        _npcTieDown.VerifyInteractionCanStart(interactor, out textToDisplay);

    public void OnInteractionFinish(Interactor? interactor) => _npcTieDown.OnInteractionFinish(interactor);
}

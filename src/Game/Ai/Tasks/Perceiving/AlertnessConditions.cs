using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>He is sure of a heist.</summary>
public sealed class IsAlerted : ConditionTask<AiAgent>
{
    public override string Label => "Is Alerted";

    protected override bool Check() => Agent.Status!.Alerted;
}

public sealed class IsSuspicious : ConditionTask<AiAgent>
{
    public override string Label => "Is Suspicious";

    protected override bool Check() => Agent.Status!.Suspicious;
}

/// <summary>The alarm has been raised.</summary>
public sealed class HeistIsInLoudMode : ConditionTask<AiAgent>
{
    public override string Label => "Heist Is In Loud Mode";

    protected override bool Check() => Agent.MatchResources.PhaseManager is { LoudModeStarted: true };
}

/// <summary>The police are attacking.</summary>
public sealed class PoliceAreComingIn : ConditionTask<AiAgent>
{
    protected override bool Check() =>
        Agent.MatchResources.PhaseManager is { CurrentPhase: PhaseManager.Phase.Engaging };
}

/// <summary>He is being sent to another part of the level.</summary>
public sealed class IsAgentForcedToSubZoneTask : ConditionTask<AiAgent>
{
    public override string Label => "Is Forced To SubZone";

    protected override bool Check() => Agent.GuardpointController.IsAgentForced(Agent);
}

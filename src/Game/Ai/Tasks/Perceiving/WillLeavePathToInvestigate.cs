/*
 * Passes on a switch from the agent's AI config, so that his tree can branch on it.
 */
using Engine.Behaviours;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class WillLeavePathToInvestigate : ConditionTask<AiAgent>
{
    public override string Label => "Will Leave Path To Investigate";

    protected override bool Check() => Agent.AiConfigAsset.AiConfig.WillLeavePathToInvestigate;
}

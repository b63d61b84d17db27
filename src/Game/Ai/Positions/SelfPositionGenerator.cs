using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where the agent stands.</summary>
public sealed class SelfPositionGenerator : PositionGenerator
{
    protected override bool Generate(List<Position> positions)
    {
        positions.Add(new(AgentPosition, Agent.Application.Navigation.FindNearest(AgentPosition)?.Node));
        return true;
    }
}

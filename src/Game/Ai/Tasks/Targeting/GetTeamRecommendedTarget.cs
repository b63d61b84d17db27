using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whom his team would have him fight; nobody, if it knows of nobody.</summary>
public sealed class GetTeamRecommendedTarget : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override void Start()
    {
        Target.Value = Agent.TeamResources.RecommendedTarget;
        End(success: true);
    }
}

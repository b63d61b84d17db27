using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where somebody can get to on foot, with the doors as they were when he looked.</summary>
public sealed class ReachableGround
{
    /// <summary>Longer than any way through a level.</summary>
    private const float Anywhere = 200;

    private readonly HashSet<NavigationNode> _nodes = [];

    public void Survey(AiAgent agent, float metres = Anywhere)
    {
        var navigation = agent.Application.Navigation;
        var flood = navigation.Rent<NavigationFlood>();
        flood.Setup(agent.Transform.Position, (uint)(metres * NavigationSearch.CostPerMetre));
        flood.AllowedTags = agent.MovementController.AllowedTags;
        navigation.Run(flood);
        _nodes.Clear();
        _nodes.UnionWith(flood.Nodes);
        flood.Release();
    }

    public bool Contains(AiAgent agent, Vector3 place) =>
        agent.Application.Navigation.FindNearest(place) is { } ground && _nodes.Contains(ground.Node);
}

/// <summary>Whether there is a way to a point for him, with the doors as they are.</summary>
public sealed class CanGetTo : ConditionTask<AiAgent>
{
    private readonly ReachableGround _reach = new();

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    public override string Label => $"Can Get To {Position}";

    protected override bool Check()
    {
        _reach.Survey(Agent);
        return _reach.Contains(Agent, Position.Value);
    }
}

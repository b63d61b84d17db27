using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Fills a query with places to choose among.</summary>
public abstract class PositionGenerator : ActionTask<AiAgent>
{
    private readonly List<Position> _positions = [];

    [field: Serialized]
    public Parameter<PositionQuery> Query { get; init; } = new();

    protected Vector3 AgentPosition => Agent.Status!.CurrWorldPosition;

    /// <summary>True when it has added all it will. False asks for another try in the next update, unless the task has ended.</summary>
    protected abstract bool Generate(List<Position> positions);

    protected override void Update()
    {
        _positions.Clear();
        if (Generate(_positions))
        {
            (Query.Value ??= new()).Initialize(_positions);
            End(success: true);
        }
    }
}

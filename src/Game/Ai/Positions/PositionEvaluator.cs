using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Scores the places of a query that are still in play.</summary>
public abstract class PositionEvaluator : ActionTask<AiAgent>
{
    private readonly List<int> _positionIndices = [];
    private readonly List<float> _positionValues = [];

    [field: Serialized]
    public Parameter<float> Weight { get; init; } = 1f;

    [field: Serialized]
    public Parameter<PositionQuery> Query { get; init; } = new();

    protected Vector3 AgentPosition => Agent.Status!.CurrWorldPosition;

    /// <summary>
    /// Adds where somebody will be: the end of his way, or else where he stands. Nothing for one who is gone, or whose
    /// first second is not over.
    /// </summary>
    internal static void AddAimPoint(List<Vector3> points, AiAgent? agent)
    {
        if (agent.OrNull()?.Status is { LastUpdateTime: >= 0 } status)
        {
            points.Add(status.DestWorldPosition ?? status.CurrWorldPosition);
        }
    }

    internal static void AddAimPoints(List<Vector3> points, List<AiAgent> agents)
    {
        foreach (var agent in agents)
        {
            AddAimPoint(points, agent);
        }
    }

    /// <summary>
    /// Writes the score of each index as the value at its place, <see cref="Weight"/> included. True when it is done.
    /// </summary>
    protected abstract bool Process(List<int> indices, List<float> values);

    protected override void Start() => Query.Value!.CreateEmptyValues(_positionIndices, _positionValues);

    protected override void Update()
    {
        if (Process(_positionIndices, _positionValues) && IsRunning)
        {
            Query.Value!.ApplyValues(_positionIndices, _positionValues);
            End(success: true);
        }
    }
}

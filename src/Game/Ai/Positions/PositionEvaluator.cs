using Engine.Behaviours;
using Engine.Content;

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

    /// <summary>Where somebody will be: the end of his way, or else where he stands.</summary>
    internal static Vector3 GetAimPoint(AiAgentStatus status) => status.DestWorldPosition ?? status.CurrWorldPosition;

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

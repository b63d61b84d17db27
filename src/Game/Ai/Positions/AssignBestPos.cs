using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Takes the place with the highest total. Fails if none is left.</summary>
public sealed class AssignBestPos : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<PositionQuery> Query { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> FinalPos { get; init; } = new();

    protected override void Start()
    {
        var isFound = Query.Value!.TryGetBest(out var best);
        if (isFound)
        {
            FinalPos.Value = best.Pos;
        }

        End(isFound);
    }
}

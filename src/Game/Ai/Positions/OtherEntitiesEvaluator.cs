using System.Runtime.InteropServices;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Scores each place by itself, from the points at which others are.</summary>
public abstract class OtherEntitiesEvaluator : PositionEvaluator
{
    private readonly List<Vector3> _resultList = new(10);

    /// <summary>Adds the points at which the others are to an empty list.</summary>
    protected abstract void GetOtherEntityPositions(List<Vector3> points);

    /// <summary>Before the weight.</summary>
    protected abstract float Rate(in Position position, ReadOnlySpan<Vector3> others);

    protected override bool Process(List<int> indices, List<float> values)
    {
        _resultList.Clear();
        GetOtherEntityPositions(_resultList);
        var positions = Query.Value!.Positions;
        var others = CollectionsMarshal.AsSpan(_resultList);
        for (var index = 0; index < indices.Count; index++)
        {
            values[index] = Weight.Value * Rate(positions[indices[index]], others);
        }

        return true;
    }

    /// <summary>Adds where somebody will be, if he is there at all.</summary>
    protected static void AddAimPoint(List<Vector3> points, AiAgent? agent)
    {
        if (agent.OrNull()?.Status is { } status)
        {
            points.Add(GetAimPoint(status));
        }
    }

    protected static void AddAimPoints(List<Vector3> points, List<AiAgent> agents)
    {
        foreach (var agent in agents)
        {
            AddAimPoint(points, agent);
        }
    }
}

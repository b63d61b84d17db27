using System.Runtime.InteropServices;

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
}

using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Of four lines across a place, the share on which the ground soon ends: all in a corner, three at the foot of a wall.
/// Nothing where one ends on both sides, since that is a doorway or a passage.
/// </summary>
public sealed class BesideWall : PositionEvaluator
{
    private const int Axes = 4;

    /// <summary>Metres of free ground, which itself keeps away from walls.</summary>
    [field: Serialized]
    public Parameter<float> Reach { get; init; } = 0.8f;

    protected override bool Process(List<int> indices, List<float> values)
    {
        var positions = Query.Value!.Positions;
        for (var index = 0; index < indices.Count; index++)
        {
            values[index] = positions[indices[index]].NavMeshNode is { } node
                ? Weight.Value * ShareOfWall(positions[indices[index]].Pos, node)
                : 0;
        }

        return true;
    }

    private float ShareOfWall(Vector3 place, NavigationNode node)
    {
        var count = 0;
        for (var axis = 0; axis < Axes; axis++)
        {
            var (sine, cosine) = MathF.SinCos(axis * MathF.PI / Axes);
            var way = Reach.Value * new Vector3(sine, 0, cosine);
            var isEnd = node.Graph.Linecast(place, place + way, out _, node);
            var isOtherEnd = node.Graph.Linecast(place, place - way, out _, node);
            if (isEnd && isOtherEnd)
            {
                return 0;
            }

            count += isEnd || isOtherEnd ? 1 : 0;
        }

        return count / (float)Axes;
    }
}

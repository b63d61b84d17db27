using System.Runtime.InteropServices;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Places that one agent chooses among. A generator fills it, evaluators add to each place's total or strike it out, and
/// <see cref="AssignBestPos"/> takes the best. A place's index in <see cref="Positions"/> is its id.
/// </summary>
public sealed class PositionQuery
{
    private readonly List<Position> _positions = [];
    private readonly List<int> _activePositionIndices = [];
    private readonly List<float> _cumulativeValues = [];

    public List<Position> Positions => _positions;

    /// <summary>Begins anew with copies of these: all are in play, with a total of 0.</summary>
    public void Initialize(List<Position> positions)
    {
        _positions.Clear();
        _positions.AddRange(positions);
        _activePositionIndices.Clear();
        for (var id = 0; id < positions.Count; id++)
        {
            _activePositionIndices.Add(id);
        }

        Zero(_cumulativeValues, positions.Count);
    }

    /// <summary>Fills the lists with the ids that are in play, and a 0 for each.</summary>
    public void CreateEmptyValues(List<int> indices, List<float> values)
    {
        indices.Clear();
        indices.AddRange(_activePositionIndices);
        Zero(values, indices.Count);
    }

    /// <summary>Adds each value to the total of its id. Whatever becomes invalid is out of play for good.</summary>
    public void ApplyValues(List<int> indices, List<float> values)
    {
        for (var index = 0; index < values.Count; index++)
        {
            var id = indices[index];
            _cumulativeValues[id] = PositionUtils.IsValueValid(values[index])
                ? _cumulativeValues[id] + values[index]
                : PositionUtils.InvalidValue;
        }

        var kept = 0;
        foreach (var id in CollectionsMarshal.AsSpan(_activePositionIndices))
        {
            if (PositionUtils.IsValueValid(_cumulativeValues[id]))
            {
                _activePositionIndices[kept++] = id;
            }
        }

        _activePositionIndices.RemoveRange(kept, _activePositionIndices.Count - kept);
    }

    /// <summary>False if nothing is in play.</summary>
    public bool TryGetBest(out Position best)
    {
        var (found, most) = (-1, PositionUtils.InvalidValue);
        foreach (var id in _activePositionIndices)
        {
            if (_cumulativeValues[id] > most)
            {
                (found, most) = (id, _cumulativeValues[id]);
            }
        }

        best = found < 0 ? default : _positions[found];
        return found >= 0;
    }

    private static void Zero(List<float> values, int count)
    {
        CollectionsMarshal.SetCount(values, count);
        CollectionsMarshal.AsSpan(values).Clear();
    }
}

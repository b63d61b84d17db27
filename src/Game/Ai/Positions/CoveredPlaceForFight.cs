using System.Runtime.InteropServices;
using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// For places that most enemies in range cannot see, a step away from where one can fire at them. It judges squares of a
/// metre: each by its least covered place, and by the best place to attack from within two squares of it.
/// </summary>
public sealed class CoveredPlaceForFight : PositionEvaluator
{
    private const int AttackingCheckDist = 2;
    private const float CellSize = 1;

    private readonly Grid _grid = new();
    private readonly List<Position> _places = [];
    private readonly List<Vector3> _enemies = new(10);
    private readonly List<int> _inCell = [];

    /// <summary>Row after row. One without a place is neither covered nor exposed.</summary>
    private readonly List<(float Cover, int Exposed)> _cells = [];

    /// <summary>So many enemies in the clear are as good as more.</summary>
    [field: Serialized]
    public Parameter<int> MaxEnemiesSeenForAttack { get; init; } = 3;

    [field: Serialized]
    public Parameter<float> MaxEnemyDist { get; init; } = 15f;

    /// <summary>A square that fewer of the enemies are hidden from is no cover at all.</summary>
    [field: Serialized]
    public Parameter<float> MinCoveredRatio { get; init; } = 0.5f;

    protected override bool Process(List<int> indices, List<float> values)
    {
        if (Agent.Application.Navigation.Graph is not { } mesh)
        {
            End(success: false);
            return false;
        }

        _places.Clear();
        foreach (var id in indices)
        {
            _places.Add(Query.Value!.Positions[id]);
        }

        _grid.Fill(_places, CellSize);
        _enemies.Clear();
        AddAimPoints(_enemies, Agent.TeamResources.Enemies);
        JudgeCells(mesh);
        for (var row = 0; row < _grid.Rows; row++)
        {
            for (var column = 0; column < _grid.Columns; column++)
            {
                _grid.FillPositionLocalIndices(row, column, _inCell);
                foreach (var place in _inCell)
                {
                    values[place] = ValueOf(row, column);
                }
            }
        }

        return true;
    }

    private void JudgeCells(NavigationGraph mesh)
    {
        _cells.Clear();
        for (var row = 0; row < _grid.Rows; row++)
        {
            for (var column = 0; column < _grid.Columns; column++)
            {
                _grid.FillPositionLocalIndices(row, column, _inCell);
                var (cover, exposed) = (_inCell.Count == 0 ? 0 : float.MaxValue, 0);
                foreach (var place in _inCell)
                {
                    var (covered, inRange) = OpenPlaceForShootingBase.CountCovered(
                        mesh,
                        _places[place],
                        CollectionsMarshal.AsSpan(_enemies),
                        MaxEnemyDist.Value
                    );
                    cover = Math.Min(cover, inRange == 0 ? 0 : covered / (float)inRange);
                    exposed = Math.Max(exposed, inRange - covered);
                }

                _cells.Add((cover, Math.Min(exposed, MaxEnemiesSeenForAttack.Value)));
            }
        }
    }

    private float ValueOf(int row, int column)
    {
        var cover = _cells[row * _grid.Columns + column].Cover;
        if (cover < MinCoveredRatio.Value)
        {
            return 0;
        }

        var attack = 0;
        for (
            var z = Math.Max(row - AttackingCheckDist, 0);
            z <= Math.Min(row + AttackingCheckDist, _grid.Rows - 1);
            z++
        )
        {
            for (
                var x = Math.Max(column - AttackingCheckDist, 0);
                x <= Math.Min(column + AttackingCheckDist, _grid.Columns - 1);
                x++
            )
            {
                attack = Math.Max(attack, _cells[z * _grid.Columns + x].Exposed);
            }
        }

        return attack * (cover * Weight.Value) / MaxEnemiesSeenForAttack.Value;
    }
}

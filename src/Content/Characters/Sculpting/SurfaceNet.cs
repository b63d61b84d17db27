/*
 * Meshes a solid wholly within the constructor: it measures distances at the nodes of a grid, then
 * looks for grid edges whose ends lie on different sides of the surface. Each such edge gives a
 * quad between the four cells around it, and VertexIn makes the vertex of a cell once and shares
 * it among quads. A cell goes by the number of its lowest node. Points and Corners are complete
 * when the constructor returns.
 */
namespace Content.Characters;

/// <summary>A dense mesh of a solid: one vertex in each cell of a grid that the surface passes through.</summary>
internal sealed class SurfaceNet
{
    private const int Block = 4;

    private readonly Clay _clay;
    private readonly float _cell;
    private readonly Vector3 _origin;
    private readonly int[] _sizes;
    private readonly int[] _strides;
    private readonly float[] _distances;
    private readonly Dictionary<int, int> _vertexOfCell = [];

    public SurfaceNet(Clay clay, float cell)
    {
        // The margin keeps the surface away from the border of the grid, as the steps to
        // neighbouring nodes are not checked there.
        var bounds = clay.Bounds.Expanded(2.3f * cell);
        (_clay, _cell, _origin) = (clay, cell, bounds.Min);
        // Rounded up to whole blocks, so that MeasureBlock stays within the array: 10 cells give
        // 12 nodes, 12 give 16.
        _sizes = [.. Enumerable.Range(0, 3).Select(axis => ((int)(bounds.Size[axis] / cell) / Block + 1) * Block)];
        _strides = [1, _sizes[0], _sizes[0] * _sizes[1]];
        _distances = new float[_strides[2] * _sizes[2]];
        for (var z = 0; z < _sizes[2]; z += Block)
        for (var y = 0; y < _sizes[1]; y += Block)
        for (var x = 0; x < _sizes[0]; x += Block)
        {
            MeasureBlock(x + y * _strides[1] + z * _strides[2]);
        }

        // Starts at node (1, 1, 1) and stops before the last layer, so the nodes before and after
        // it exist in the array.
        for (var node = _strides.Sum(); node < _distances.Length - _strides[2]; node++)
        for (var axis = 0; axis < 3; axis++)
        {
            // A distance of exactly 0 counts as outside, here and in VertexIn, so both find the
            // same crossings.
            if (_distances[node] < 0 != _distances[node + _strides[axis]] < 0)
            {
                AddQuad(node, axis);
            }
        }
    }

    public List<Vector3> Points { get; } = [];

    /// <summary>Three points for each triangle.</summary>
    public List<int> Corners { get; } = [];

    private Vector3 PlaceOf(int node) =>
        _origin + _cell * new Vector3(node % _sizes[0], node / _strides[1] % _sizes[1], node / _strides[2]);

    private void MeasureBlock(int first)
    {
        // Far from the surface only the sign matters. The margin allows for distances that are overestimated.
        var middle = _clay.DistanceTo(PlaceOf(first) + new Vector3(_cell * (Block - 1) / 2));
        // The limit is 8 cells, while no node of the block is more than 2.6 cells from its middle.
        var isFar = Math.Abs(middle) > 2 * Block * _cell;
        for (var i = 0; i < Block * Block * Block; i++)
        {
            // Unpacks i into x, y and z within the block: 27 is x 3, y 2, z 1.
            var node = first + i % Block + i / Block % Block * _strides[1] + i / (Block * Block) * _strides[2];
            _distances[node] = isFar ? middle : _clay.DistanceTo(PlaceOf(node));
        }
    }

    private void AddQuad(int node, int axis)
    {
        // The swap turns the quad round when the solid lies on the far side of the edge, so that
        // triangles face outwards either way.
        var (u, v) = (_strides[(axis + 1) % 3], _strides[(axis + 2) % 3]);
        (u, v) = _distances[node] < 0 ? (u, v) : (v, u);
        var (a, b, c, d) = (VertexIn(node), VertexIn(node - u), VertexIn(node - u - v), VertexIn(node - v));
        Corners.AddRange(a, b, c, a, c, d);
    }

    private int VertexIn(int cell)
    {
        if (_vertexOfCell.TryGetValue(cell, out var known))
        {
            return known;
        }

        var (sum, crossings) = (Vector3.Zero, 0);
        for (var edge = 0; edge < 12; edge++)
        {
            var axis = edge / 4;
            // The two low bits choose among the four parallel edges of an axis: edge 6 runs along
            // y, shifted by one in x.
            var from = cell + (edge & 1) * _strides[(axis + 1) % 3] + (edge >> 1 & 1) * _strides[(axis + 2) % 3];
            var to = from + _strides[axis];
            if (_distances[from] < 0 != _distances[to] < 0)
            {
                // The surface is placed in proportion to the distances: -1 and 3 put it a quarter
                // of the way along.
                sum += Vector3.Lerp(PlaceOf(from), PlaceOf(to), _distances[from] / (_distances[from] - _distances[to]));
                crossings++;
            }
        }

        // There is at least one crossing, because AddQuad asks only for cells around a crossed
        // edge. The mean of the crossings stays within the cell.
        Points.Add(sum / crossings);
        return _vertexOfCell[cell] = Points.Count - 1;
    }
}

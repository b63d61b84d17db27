/*
 * Blends light between probes laid out regularly in a box. PositionOf gives the world point that
 * belongs to an index, so whoever fills Probes matches the order in which AddTo looks them up.
 * AddTo adds to the caller's sum, so several grids can be mixed into one probe.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Probes in the middles of the cells of a box, x running fastest, then y, then z.</summary>
public sealed class ProbeGrid
{
    [Serialized]
    internal Bounds _box;

    [Serialized]
    internal Vector3 _counts;

    [Serialized]
    internal LightProbe[] _probes = [];

    public ProbeGrid() { }

    public ProbeGrid(Bounds box, int countX, int countY, int countZ) =>
        (_box, _counts, _probes) = (box, new Vector3(countX, countY, countZ), new LightProbe[countX * countY * countZ]);

    public Span<LightProbe> Probes => _probes;
    public Vector3 Spacing => _box.Size / _counts;

    public Vector3 PositionOf(int index)
    {
        var (countX, countY) = ((int)_counts.X, (int)_counts.Y);
        var cell = new Vector3(index % countX, index / countX % countY, index / (countX * countY));
        return _box.Min + (cell + new Vector3(0.5f)) * Spacing;
    }

    /// <summary>Adds the blend of the eight probes around a point; outside the box, of the nearest ones.</summary>
    public void AddTo(ref LightProbe sum, Vector3 point, float weight)
    {
        // A NaN or infinite point would give a meaningless array index below.
        if (_probes.Length == 0 || !float.IsFinite(Vector3.Sum(point)))
        {
            return;
        }

        var last = _counts - Vector3.One;
        var place = Vector3.Clamp((point - _box.Min) / Spacing - new Vector3(0.5f), Vector3.Zero, last);
        var first = Vector3.Truncate(place);
        for (var corner = 0; corner < 8; corner++)
        {
            var step = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
            // With place at 2.25 on an axis, probes 2 and 3 get 0.75 and 0.25; the eight products
            // sum to 1.
            var share = Vector3.One - Vector3.Abs(first + step - place);
            // At the last probe the step beyond has share 0, but its index must still stay inside
            // the array.
            var cell = Vector3.Min(first + step, last);
            sum.Add(
                _probes[(int)(cell.X + _counts.X * (cell.Y + _counts.Y * cell.Z))],
                weight * share.X * share.Y * share.Z
            );
        }
    }
}

using Engine.Content;

namespace Engine.Mathematics;

/// <summary>A point that a curve passes, with the slopes at which it arrives and leaves.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>A value over time, smooth between its keys and level before the first and after the last.</summary>
public sealed class Curve
{
    [Serialized]
    internal CurveKey[] _keys = [];

    public Curve() { }

    public Curve(params IEnumerable<CurveKey> keys) => _keys = [.. keys.OrderBy(key => key.Time)];

    public IReadOnlyList<CurveKey> Keys => _keys;

    public float EndTime => _keys.Length == 0 ? 0 : _keys[^1].Time;

    /// <summary>Straight lines through points that are given in the order of time.</summary>
    public static Curve Linear(params (float Time, float Value)[] points)
    {
        float Slope(int from) =>
            from < 0 || from + 1 == points.Length
                ? 0
                : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);

        return new Curve(points.Select((point, i) => new CurveKey(point.Time, point.Value, Slope(i - 1), Slope(i))));
    }

    public float Evaluate(float time)
    {
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time)
        {
            next++;
        }

        if (next == 0 || next == _keys.Length)
        {
            return _keys.Length == 0 ? 0 : _keys[Math.Max(next - 1, 0)].Value;
        }

        var (from, to) = (_keys[next - 1], _keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var bend = span * t * (1 - t) * ((1 - t) * from.OutSlope - t * to.InSlope);
        return float.Lerp(from.Value, to.Value, t * t * (3 - 2 * t)) + bend;
    }
}

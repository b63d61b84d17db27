using Engine.Content;

namespace Engine.Mathematics;

public readonly record struct GradientStop(float Time, Color Color);

/// <summary>A colour over time; white if it has no stops.</summary>
public sealed class Gradient
{
    [Serialized]
    internal GradientStop[] _stops = [];

    public Gradient() { }

    public Gradient(params (float Time, Color Color)[] stops) =>
        _stops = [.. stops.Select(stop => new GradientStop(stop.Time, stop.Color)).OrderBy(stop => stop.Time)];

    public IReadOnlyList<GradientStop> Stops => _stops;

    public Color Evaluate(float time)
    {
        for (var i = 1; i < _stops.Length; i++)
        {
            var (from, to) = (_stops[i - 1], _stops[i]);
            if (time < to.Time)
            {
                return Color.Lerp(from.Color, to.Color, Scalars.InverseLerp(from.Time, to.Time, time));
            }
        }

        return _stops.Length == 0 ? Color.White : _stops[^1].Color;
    }
}

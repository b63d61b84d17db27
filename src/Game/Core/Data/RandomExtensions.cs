using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

public static class RandomExtensions
{
    /// <summary>A value from x to y, both included, from the application's generator.</summary>
    public static float RandomFromMinMax(this Vector2 minMax) => Application.Current.Random.Range(minMax.X, minMax.Y);
}

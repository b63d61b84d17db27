namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Takes a number within a range to a point on a line.</summary>
public readonly record struct RemapParams1To2(float FromMin, float FromMax, Vector2 ToMin, Vector2 ToMax)
{
    public Vector2 Remap(float value) =>
        ToMin + (ToMax - ToMin) * VectorMathUtils.ClampedUnlerp(FromMin, FromMax, value);
}

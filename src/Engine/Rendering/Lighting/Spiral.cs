namespace Engine.Rendering;

/// <summary>Points that cover a shape evenly, however many are asked for.</summary>
internal static class Spiral
{
    private const float GoldenAngle = 2.399963f;

    public static Vector3 OnSphere(int index, int count)
    {
        var y = 1 - (index + 0.5f) * 2 / count;
        var (sine, cosine) = MathF.SinCos(index * GoldenAngle);
        var radius = MathF.Sqrt(1 - y * y);
        return new Vector3(cosine * radius, y, sine * radius);
    }

    /// <summary>Within the unit circle. <paramref name="shift"/>, 0 to 1 on both axes, gives another such set.</summary>
    public static Vector2 OnDisc(int index, int count, Vector2 shift)
    {
        var (sine, cosine) = MathF.SinCos(index * GoldenAngle + shift.X * MathF.Tau);
        return new Vector2(cosine, sine) * MathF.Sqrt((index + shift.Y) / count);
    }
}

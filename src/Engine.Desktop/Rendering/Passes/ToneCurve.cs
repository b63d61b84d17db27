using Engine.Mathematics;

namespace Engine.Desktop;

/// <summary>The way back through the composite shader's tone curve, for colours that are to show as they were picked.</summary>
internal static class ToneCurve
{
    /// <param name="color">As it is to be shown.</param>
    /// <param name="brightest">Caps it: pure white would take endless light.</param>
    public static Vector3 LightFor(Color color, float brightest = 0.99f)
    {
        var shown = Vector3.Min(color.Linear, new Vector3(brightest));
        var (a, b, c) = (Vector3.One - shown, new Vector3(0.1f) - 0.42f * shown, -0.13f * shown);
        return (Vector3.SquareRoot(b * b - 4 * a * c) - b) / (2 * a);
    }
}

namespace Content.Firearms;

/// <summary>A magazine that runs down from its mouth. In millimetres.</summary>
/// <param name="Depth">Along the barrel.</param>
/// <param name="Lean">How far its foot would stand before its mouth if it were straight.</param>
/// <param name="Curve">How much further it bends forward.</param>
internal sealed record BoxMagazine(
    float Z,
    float Top,
    float Length,
    float Depth,
    float Width,
    float Lean = 0,
    float Curve = 0
)
{
    /// <summary>At its end, with up towards the mouth. Feet are drawn for a width of 24 and a depth of 60.</summary>
    public Mount Foot =>
        new(Part.Magazine, new Vector3(0, At(1).Y, At(1).X), -float.RadiansToDegrees(MathF.Asin(Along(1).X)))
        {
            Scale = new Vector3(Width / 24, 1, Depth / 60),
        };

    /// <summary>The left hand round its lower half.</summary>
    public Characters.Arm Hand => Grips.Grasping(new Vector3(0, At(0.6f).Y, At(0.6f).X), Width, Depth);

    /// <summary>From 0 at the mouth to 1 at the foot, as z and y.</summary>
    public Vector2 At(float way) => new(Z + (Lean + Curve * way) * way, Top - Length * way);

    public Vector2 Along(float way) => Vector2.Normalize(new(Lean + 2 * Curve * way, -Length));
}

namespace Engine.Rendering;

/// <summary>From where one form of a thing is drawn, if it has simpler ones from afar.</summary>
/// <param name="Center">Of the box around all that changes its form together.</param>
/// <param name="Extents">Half the size of that box.</param>
/// <param name="Deviation">Metres by which this form may lie beside the finest, for which it is 0.</param>
/// <param name="NextDeviation">The same of the next simpler one; infinite if there is none.</param>
public readonly record struct ViewRange(Vector3 Center, Vector3 Extents, float Deviation, float NextDeviation)
{
    public static ViewRange Anywhere => new(Vector3.Zero, Vector3.Zero, 0, float.PositiveInfinity);

    /// <param name="eye">Where one looks from.</param>
    /// <param name="finest">Metres that can just be made out at a distance of one metre.</param>
    public bool Holds(Vector3 eye, float finest)
    {
        var visible = Vector3.Max(Vector3.Abs(eye - Center) - Extents, Vector3.Zero).Length() * finest;
        return Deviation <= visible && visible < NextDeviation;
    }
}

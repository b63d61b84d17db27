namespace Legacy.Arcade;

/// <summary>
/// Marks a public static method that takes an empty, sleeping object and furnishes a corner of the arcade with it. The
/// corner has the method's name. It stands on the object's origin with its back to +z, and is looked at from -z.
/// </summary>
/// <param name="x">Metres from the arcade's west end.</param>
/// <param name="z">Metres from its south end.</param>
/// <param name="yaw">0 for a corner whose back is to the north, 90 for one with its back to the east.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CornerAttribute(float x, float z, float yaw = 0) : Attribute
{
    public float X => x;
    public float Z => z;
    public float Yaw => yaw;
    public bool IsOnRoof { get; init; }
}

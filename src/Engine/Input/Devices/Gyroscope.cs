namespace Engine.Input;

/// <summary>How the player holds the gamepad, where one has a gyroscope.</summary>
public sealed class Gyroscope
{
    internal Gyroscope() { }

    public bool IsSupported { get; internal set; }

    /// <summary>The sensor is read only while this is set.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>
    /// All turning since it was first enabled; only changes mean something. It turns as the sensor counts: a positive
    /// angle about x raises the gamepad's far edge, one about y swings that edge to the left.
    /// </summary>
    public Quaternion Attitude { get; private set; } = Quaternion.Identity;

    internal void Turn(Vector3 radians)
    {
        if (IsEnabled && radians.Length() is > 0 and < MathF.PI and var angle)
        {
            Attitude = Quaternion.Normalize(Attitude * Quaternion.CreateFromAxisAngle(radians / angle, angle));
        }
    }
}

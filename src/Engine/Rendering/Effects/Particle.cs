namespace Engine.Rendering;

/// <summary>One living particle, in the world or, for a local system, as seen from its object.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Pitch, yaw and roll in degrees; a sprite only rolls.</summary>
    public Vector3 Rotation;

    /// <summary>Degrees in a second.</summary>
    public Vector3 Spin;
    public float Size;
    public float StartLifetime;
    public float RemainingLifetime;

    /// <summary>Given from outside: how far it has faded, from 0 to 1, beside what its system's colours say.</summary>
    public float Fade;

    /// <summary>0 at its birth, 1 at its end.</summary>
    public readonly float Age => 1 - RemainingLifetime / StartLifetime;
}

using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Two angles of aim, in degrees. A positive pitch looks down, a positive yaw to the right.</summary>
public record struct PitchYaw(float Pitch, float Yaw)
{
    public PitchYaw(Vector2 value)
        : this(value.X, value.Y) { }

    public static PitchYaw Default => default;

    public readonly Vector2 Value => new(Pitch, Yaw);

    public static explicit operator PitchYaw(Vector2 value) => new(value);

    public static PitchYaw operator +(PitchYaw left, PitchYaw right) => new(left.Value + right.Value);

    public static PitchYaw operator -(PitchYaw left, PitchYaw right) => new(left.Value - right.Value);

    public static PitchYaw operator *(PitchYaw angles, float factor) => new(angles.Value * factor);

    public static PitchYaw Lerp(PitchYaw from, PitchYaw to, float alpha) => from + (to - from) * Scalars.Clamp01(alpha);

    public readonly Quaternion ToRotation() => Quaternion.Euler(Pitch, Yaw);

    public override readonly string ToString() => $"{nameof(Pitch)}: {Pitch}, {nameof(Yaw)}: {Yaw}";
}

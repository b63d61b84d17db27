using Engine.Mathematics;

namespace Content.Lighting;

/// <summary>Light that is baked. At an intensity of 1, white paper that faces it a metre away shows as 1.</summary>
internal sealed record Lamp(Vector3 Position, Color Color, float Intensity)
{
    /// <summary>Metres at which it has faded out. The shorter, the quicker the bake.</summary>
    public float Range { get; init; } = 12;

    /// <summary>Of the glowing body: it softens shadows, and nothing within it casts one.</summary>
    public float Radius { get; init; } = 0.15f;

    /// <summary>The axis of a spot; zero shines all around.</summary>
    public Vector3 Direction { get; init; }

    /// <summary>Degrees from edge to edge of a spot's cone, which fades towards the edge.</summary>
    public float SpotAngle { get; init; } = 120;

    /// <summary>The radius of the glow that is drawn in the air around it; 0 for none.</summary>
    public float Halo { get; init; }

    /// <summary>Metres for which a spot's light shows in the air, as in dust or rain; 0 for none.</summary>
    public float Beam { get; init; }
}

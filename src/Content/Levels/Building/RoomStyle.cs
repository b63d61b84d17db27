using Content.Geometry;

namespace Content.Levels;

/// <summary>How a room's floor, walls and ceiling are finished.</summary>
internal sealed record RoomStyle(Paint Floor, Surface Underfoot, Paint Wall, Paint Ceiling, Paint Trim)
{
    /// <summary>What covers the foot of the walls, up to <see cref="DadoHeight"/>.</summary>
    public Paint? Dado { get; init; }
    public float DadoHeight { get; init; } = 1.1f;

    /// <summary>Whether the dado is divided into raised fields.</summary>
    public bool IsPanelled { get; init; }

    /// <summary>The height of the cornice; 0 for none.</summary>
    public float Cornice { get; init; }

    /// <summary>Whether the floor of a planned room is wet or polished enough to mirror.</summary>
    public bool Mirrors { get; init; }

    /// <summary>The height of what mirrors, where that is not the room's floor: a road beside a pavement, or water.</summary>
    public float? MirrorHeight { get; init; }

    /// <summary>Under the ceiling of a planned room.</summary>
    public Beams? Beams { get; init; }

    /// <summary>How finely a planned room is lit.</summary>
    public float TexelsPerMetre { get; init; } = 6;
}

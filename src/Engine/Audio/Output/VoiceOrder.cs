namespace Engine.Audio;

/// <summary>All that the audio thread knows of a sound. Times are frames of the audio clock.</summary>
internal readonly record struct VoiceOrder
{
    public long Id { get; init; }
    public AudioClip Clip { get; init; }

    /// <summary>When the clip is at <see cref="Offset"/>. Both count only in the first order that a voice sees.</summary>
    public long Start { get; init; }

    public double Offset { get; init; }

    /// <summary>Whether a late voice skips what it has missed, rather than play it late.</summary>
    public bool KeepsTime { get; init; }

    public long End { get; init; }

    /// <summary>Frames of the clip for one of the output.</summary>
    public double Step { get; init; }

    public bool Loops { get; init; }

    /// <summary>Left and right.</summary>
    public Vector2 Gains { get; init; }

    public float Muffling { get; init; }
}

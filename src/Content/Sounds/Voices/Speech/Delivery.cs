namespace Content.Sounds;

/// <summary>How a line is spoken.</summary>
/// <param name="Level">Its loudness.</param>
/// <param name="Pitch">Times the speaker's own.</param>
/// <param name="Range">How much livelier the melody is than in plain reading.</param>
/// <param name="Pace">Above 1 is slower.</param>
/// <param name="Brightness">How much of the treble: a raised voice has more, a hushed one less.</param>
/// <param name="Strain">How far the voice breaks up; 0 for not at all.</param>
/// <param name="Cry">For what has no words.</param>
internal sealed record Delivery(
    float Level,
    float Pitch,
    float Range,
    float Pace,
    float Brightness,
    float Strain,
    Cry Cry
)
{
    /// <summary>Of every spoken line, in decibels of full scale.</summary>
    public const float Peak = -4;

    public static readonly Delivery Calm = new(-18, 1, 1.15f, 1, 1, 0, Cry.Murmur);
    public static readonly Delivery Shouted = new(-17, 1.35f, 1.3f, 1.08f, 2, 1.5f, Cry.Pain);
    public static readonly Delivery Hushed = new(-25, 0.92f, 0.8f, 1, 0.63f, 0, Cry.Gasp);
    public static readonly Delivery Afraid = new(-18, 1.4f, 1.5f, 1, 1.6f, 1.2f, Cry.Terror);
    public static readonly Delivery Pleading = new(-23, 1.2f, 1.3f, 1.12f, 1, 0, Cry.Gasp);
    public static readonly Delivery Breathless = Hushed with { Level = -23 };
}

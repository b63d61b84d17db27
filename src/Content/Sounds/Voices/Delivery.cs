namespace Content.Sounds;

/// <summary>How a line is spoken.</summary>
/// <param name="Level">Its loudness.</param>
/// <param name="Pitch">Times the speaker's own.</param>
/// <param name="Fall">The pitch at its end against that at its start.</param>
/// <param name="Effort">From 0, soft, to 1, shouted.</param>
/// <param name="Air">From 0, clear, to 1, whispered.</param>
/// <param name="Tremble">How much the pitch shakes.</param>
/// <param name="Pace">Above 1 is faster.</param>
internal sealed record Delivery(
    float Level,
    float Pitch,
    float Fall,
    float Effort,
    float Air,
    float Tremble,
    float Pace
)
{
    public static readonly Delivery Calm = new(-24, 1, 0.78f, 0.3f, 0.08f, 0.012f, 1);
    public static readonly Delivery Shouted = new(-22, 1.55f, 0.8f, 1, 0.12f, 0.025f, 1.08f);
    public static readonly Delivery Hushed = new(-29, 0.92f, 0.85f, 0.1f, 0.75f, 0.015f, 1.1f);
    public static readonly Delivery Pained = new(-24, 1.45f, 0.6f, 0.8f, 0.35f, 0.07f, 0.95f);
    public static readonly Delivery Afraid = new(-23, 1.75f, 0.85f, 0.7f, 0.25f, 0.055f, 0.95f);
    public static readonly Delivery Gasped = new(-27, 1.6f, 1.3f, 0.4f, 0.85f, 0.04f, 1);
    public static readonly Delivery Pleading = new(-28, 1.4f, 0.75f, 0.2f, 0.4f, 0.07f, 0.85f);
}

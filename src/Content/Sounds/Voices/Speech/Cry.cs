namespace Content.Sounds;

/// <summary>How a voice sounds that has no words.</summary>
/// <param name="Pitch">Times that of the throat.</param>
/// <param name="Fall">The pitch at its end against that at its start.</param>
/// <param name="Effort">From 0, soft, to 1, shouted.</param>
/// <param name="Air">From 0, clear, to 1, whispered.</param>
/// <param name="Tremble">How much the pitch shakes.</param>
internal sealed record Cry(float Pitch, float Fall, float Effort, float Air, float Tremble)
{
    public static readonly Cry Murmur = new(1, 0.78f, 0.3f, 0.08f, 0.012f);
    public static readonly Cry Pain = new(1.45f, 0.6f, 0.8f, 0.35f, 0.07f);
    public static readonly Cry Terror = new(1.75f, 0.85f, 0.7f, 0.25f, 0.055f);
    public static readonly Cry Gasp = new(1.6f, 1.3f, 0.4f, 0.85f, 0.04f);
}

namespace Engine.Audio;

/// <summary>A sound as it reaches the listener: how loud, how far to the right (-1 to 1), how dull (0 to 1).</summary>
internal readonly record struct Arrival(float Gain, float Pan, float Muffling)
{
    /// <summary>The muffling of two obstacles, one behind the other.</summary>
    public static float Together(float first, float second) => first + second - first * second;

    public Arrival Through(Bus bus) => new(Gain * bus.Gain, Pan, Together(Muffling, bus.TotalMuffling));
}

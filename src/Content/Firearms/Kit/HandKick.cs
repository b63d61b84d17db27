using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>How far a shot throws a firearm in the hands of its owner, who sees it from behind.</summary>
/// <param name="Back">Metres towards his eye.</param>
/// <param name="Up">Degrees by which the muzzle climbs.</param>
/// <param name="Roll">Degrees.</param>
/// <param name="Seconds">Until it is still again.</param>
internal readonly record struct HandKick(float Back, float Up, float Roll, float Seconds)
{
    private const float RiseSeconds = 0.016f;

    /// <summary>How much of it there is: all within a picture; then it drops fast, swings a little past rest, and stops.</summary>
    public float At(float seconds)
    {
        if (seconds < RiseSeconds)
        {
            return MathF.Sqrt(seconds / RiseSeconds);
        }

        var settled = Scalars.Clamp01((seconds - RiseSeconds) / (Seconds - RiseSeconds));
        return MathF.Pow(1 - settled, 1.2f) * float.CosPi(0.9f * settled);
    }
}

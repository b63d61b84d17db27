namespace Content.Firearms;

/// <summary>An attachment that is seen: drawn from where it is mounted, for any firearm that takes it.</summary>
/// <param name="Draw">Its foot is at the origin, unless it is for a muzzle, which it goes on from.</param>
internal sealed record Fitting(Action<Gunsmith> Draw)
{
    /// <summary>Of a sight: how high above its foot one looks, and from how far behind it.</summary>
    public (float Height, float Relief)? Line { get; init; }
}

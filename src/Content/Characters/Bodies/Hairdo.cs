namespace Content.Characters;

/// <summary>A way of wearing hair, in the space of the head's bone.</summary>
/// <param name="Sides">What grows down to the ears and the nape; all that is left under a hat.</param>
/// <param name="Top">What is combed over it.</param>
internal sealed record Hairdo(Sculpture Sides, Sculpture? Top = null)
{
    /// <summary>So short at the sides that the skin shows through.</summary>
    public bool IsShorn { get; init; }
}

namespace Content.Characters;

/// <summary>How far down a jacket reaches, and what it does there.</summary>
/// <param name="Below">Millimetres from the hem of a plain jacket down to its own.</param>
/// <param name="Flare">How much wider than the hips the hem is, on each side.</param>
/// <param name="HasTails">Cut away in front from the waist down.</param>
internal sealed record Cut(float Below, float Flare, bool HasTails = false)
{
    public static Cut Jacket { get; } = new(0, 5);

    /// <summary>Ends on the hip, and makes legs long.</summary>
    public static Cut Short { get; } = new(-74, 0);

    /// <summary>To the middle of the thigh: the longest that one can crouch in.</summary>
    public static Cut Frock { get; } = new(126, 36);

    /// <summary>To the knee, for those who stay on their feet.</summary>
    public static Cut Overcoat { get; } = new(256, 46);

    public static Cut Tails { get; } = new(250, 4, HasTails: true);

    public bool IsLong => Below > 100;
}

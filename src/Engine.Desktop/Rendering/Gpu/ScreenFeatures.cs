namespace Engine.Desktop;

/// <summary>The variants of the shaders that cover a whole target.</summary>
[Flags]
internal enum ScreenFeatures
{
    None = 0,

    /// <summary>Is laid over what is there.</summary>
    Blended = 1 << 0,

    /// <summary>Fills only where nothing has been drawn.</summary>
    Behind = 1 << 1,
    Flipped = 1 << 2,
    Streaks = 1 << 3,
    Centered = 1 << 4,
    Bright = 1 << 5,
    Summed = 1 << 6,
    Effect = 1 << 7,
    Graded = 1 << 8,
    Table = 1 << 9,
    Transparent = 1 << 10,
}

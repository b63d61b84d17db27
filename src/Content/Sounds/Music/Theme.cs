namespace Content.Sounds;

/// <summary>The tune that all the music is made of: eight bars in D minor, and a bridge that falls through the fifths.</summary>
internal static class Theme
{
    public const string Call = "- A4:.5 D5:.5 F5 E5:.5 D5:.5 | G#4:.5 A4:2.5 -";
    public const string Answer = "- Bb4:.5 D5:.5 A5 G5:.5 F5:.5 | C#5:.5 D5:1.5 E5 -";
    public const string Close =
        "-:.5 F5:.5 Ab5:.5 G5 F5:.5 D5:.5 C5:.5 | C#5:1.5 E5:.5 Bb4 A4:.5 G4:.5 | F4:.5 A4:.5 E5:.5 D5:2.5";
    public const string Tune = $"{Call} | {Answer} | {Close} | -:2 Bb4:.5 A4:.5 G4:.5 E4:.5";

    public const string Bridge =
        "D5:1.5 F5:.5 A5:2 | -:.5 G5:.5 A5:.5 G5:.5 E5 D5 | C5:1.5 E5:.5 G5:2 | -:.5 F5:.5 G5:.5 F5:.5 E5 D5 | "
        + "Bb4:1.5 D5:.5 G5:2 | -:.5 E5:.5 F5:.5 E5:.5 C#5 Bb4 | Ab4:1.5 C5:.5 F5:2 | E5 C#5 A4 -";

    /// <summary>What a soloist makes of the tune, over its chords.</summary>
    public const string Solo =
        "D4:.5 F4:.5 A4:.5 C5:.5 D5 C5:.5 A4:.5 | G#4:.25 A4:1.25 F4:.5 E4:.5 D4:1.5 | "
        + "G4:.5 Bb4:.5 D5:.5 F5:.5 A5 G5:.5 F5:.5 | E5:1.5 D5:.5 Bb4:.5 G4:.5 E4 | "
        + "Ab4:.5 D5:.5 F5:.5 G5:.5 Ab5 G5:.5 F5:.5 | E5:.5 G5:.5 Bb5:.5 A5:.5 C#5:.5 E5:.5 G4:.5 A4:.5 | "
        + "F5:1.5 E5:.5 D5:.5 B4:.5 A4 | C#5:.5 D5:.5 E5:.5 F5:.5 G5:.5 A5:.5 Bb5:.5 C#6:.5";

    /// <summary>The same for the bridge.</summary>
    public const string BridgeSolo =
        "Bb4:.5 D5:.5 F5:.5 A5:.5 G5 D5 | E5:.5 G5:.5 Bb5:.5 A5:.5 G5 E5 | A4:.5 C5:.5 E5:.5 G5:.5 A5:2 | "
        + "F5:.5 D5:.5 A5:.5 F5:.5 D5:2 | G4:.5 Bb4:.5 D5:.5 E5:.5 G5 E5 | C#5:.5 E5:.5 G5:.5 Bb5:.5 A5 C#5 | "
        + "Ab5:1.5 F5:.5 D5:.5 C5:.5 Ab4 | G4:.5 A4:.5 C#5:.5 E5:.5 A5 -";

    /// <summary>A rhythm that holds its chord throughout.</summary>
    public const string Held = "x---------------";

    /// <summary>Dm9, Dm9, Gm9, Gm6, Bb13, A7, Dm6, A7, without their roots.</summary>
    public static readonly string[] Chords =
    [
        "F3 A3 C4 E4",
        "F3 A3 C4 E4",
        "F3 A3 Bb3 D4",
        "E3 A3 Bb3 D4",
        "Ab3 C4 D4 G4",
        "G3 Bb3 C#4 E4",
        "F3 A3 B3 E4",
        "G3 Bb3 C#4 F4",
    ];

    /// <summary>Gm9, C13, Fmaj9, Bbmaj7, Em7b5, A7, Bb9, A7.</summary>
    public static readonly string[] BridgeChords =
    [
        "F3 A3 Bb3 D4",
        "E3 A3 Bb3 D4",
        "E3 G3 A3 C4",
        "D3 F3 A3 D4",
        "D3 G3 Bb3 E4",
        "C#3 G3 Bb3 E4",
        "D3 Ab3 C4 F4",
        "C#3 G3 Bb3 E4",
    ];

    /// <summary>The roots of the chords, in semitones from D.</summary>
    public static readonly int[] Roots = [0, 0, 5, 5, -4, -5, 0, -5];
    public static readonly int[] BridgeRoots = [5, -2, 3, -4, 2, -5, -4, -5];
}

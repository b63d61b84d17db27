namespace Content.Sounds;

/// <summary>What one of the crew says, aloud and hushed, in the form that <see cref="Read"/> reads.</summary>
internal sealed record Script(string Aloud, string Hushed)
{
    /// <summary>On each line a name and, after a colon, its takes, parted by bars.</summary>
    public static IEnumerable<(string Name, string[] Takes)> Read(string text) =>
        text.Split('\n')
            .Select(line => line.Split(':', 2))
            .Select(line => (line[0].Trim(), line[1].Split('|', StringSplitOptions.TrimEntries)));
}

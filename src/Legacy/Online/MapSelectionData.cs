namespace Legacy.Online;

/// <summary>A map of the rotation, and the key of the text that says what to do there.</summary>
public sealed record MapSelectionData(string MapName, string ObjectiveString)
{
    public MapSelectionData()
        : this("", "") { }
}

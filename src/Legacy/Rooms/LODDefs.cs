namespace Legacy.Rooms;

/// <summary>
/// How much of a level is built and shown. A thing's name may say at which levels it is there: "Crate###[G:LM]" at low
/// and medium.
/// </summary>
public static class LODDefs
{
    private const string Separator = "###";

    public enum LOD
    {
        /// <summary>Marks what is used at every level.</summary>
        Always = 0,
        Low = 1,
        Medium = 2,
        High = 3,
        Ultra = 4,
    }

    public enum Category
    {
        Global = 1,
        Animation = 2,
    }

    public static List<LOD> GetLODs(string inName) =>
        inName.Split(Separator, StringSplitOptions.RemoveEmptyEntries) is [_, var tag, ..]
            ? ParseDetails(GetCategory(tag.ToUpperInvariant()))
            : [LOD.Always];

    /// <summary>The letters of the group that counts for everything; without one, those of <see cref="LOD.Always"/>.</summary>
    public static string GetCategory(string inAllLODs)
    {
        var letter = $"{Category.Global}"[0];
        var groups = inAllLODs.Trim('[', ']').Split("][", StringSplitOptions.RemoveEmptyEntries);
        var group = Array.Find(groups, group => group[0] == letter);
        return group is null ? $"{LOD.Always}"[..1] : group[(group.IndexOf(':') + 1)..];
    }

    public static List<LOD> ParseDetails(string inLODs) =>
        [.. Enum.GetValues<LOD>().Where(lod => inLODs.Contains($"{lod}"[0]))];
}

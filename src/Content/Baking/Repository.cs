namespace Content.Baking;

/// <summary>The working copy that this program was built in.</summary>
internal static class Repository
{
    private static readonly Lazy<string> Root = new(FindRoot);

    /// <summary>The full path of a file or folder, such as "src/Content/Lighting".</summary>
    public static string PathOf(string relativePath) => Path.Combine(Root.Value, relativePath);

    private static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Vornak.slnx")))
        {
            folder =
                folder.Parent
                ?? throw new DirectoryNotFoundException($"{AppContext.BaseDirectory} is in no working copy.");
        }

        return folder.FullName;
    }
}

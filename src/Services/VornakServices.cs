using BackendData;
using Services.Functions;
using Services.Titles;

namespace Services;

/// <summary>The services with this game's title and functions.</summary>
public static class VornakServices
{
    /// <param name="dataFolder">Where the accounts are kept; null for nowhere.</param>
    public static ServicesOptions Options(string? dataFolder) =>
        new()
        {
            DatabaseFile = dataFolder is null ? null : DatabaseIn(dataFolder),
            Title = () =>
                new TitleContent(
                    dataFolder is null
                        ? TitleFiles.Create(TitleContent.StandardId)
                        : KeptTitle.Open(Path.Combine(dataFolder, "title.txt"))
                ),
            Functions = VornakFunctions.Create,
        };

    public static string DatabaseIn(string dataFolder) => Path.GetFullPath(Path.Combine(dataFolder, "services.db"));
}

using Engine;

namespace Legacy.Online.Titles;

/// <summary>The texts that the backend keeps for the whole title, by key.</summary>
public sealed class TitleData
{
    private const string Folder = "TitleData/";

    public static TitleData Current => Application.Current.Facility<TitleData>();

    /// <summary>
    /// Asks for all of them. A program that is signed in to a backend puts its call here; without one, those that came
    /// with the program are given.
    /// </summary>
    public Func<Task<IReadOnlyDictionary<string, string>>> Fetch { get; set; } = FetchBuiltIn;

    private static Task<IReadOnlyDictionary<string, string>> FetchBuiltIn()
    {
        string[] keys = [PlayFabBaseCharDataSync.Key, PlayFabCharacterInfoSync.Key];
        return Task.FromResult<IReadOnlyDictionary<string, string>>(
            keys.Select(key => (key, Text: Resources.Current.LoadText(Folder + key)))
                .Where(entry => entry.Text is not null)
                .ToDictionary(entry => entry.key, entry => entry.Text!)
        );
    }
}

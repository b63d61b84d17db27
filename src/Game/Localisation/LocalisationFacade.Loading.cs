/*
 * Loads the list of keys and the values of a language, and puts a new language in place. A key and
 * its value are matched by line number, so the keys must be read before any values. LoadLanguage
 * gathers fonts, materials and words first, then swaps the override sets and calls LoadValues,
 * which rewrites the bound texts and announces the language. LoadBuiltInLocalisation takes the
 * same path with assets already at hand and leaves the override sets alone.
 */
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Localisation;

public sealed partial class LocalisationFacade
{
    internal const string BuiltInLanguage = "en";
    internal const string KeysFile = "keys";

    /// <summary>Stands in the files for a line break within a value, where a line feed would end it.</summary>
    internal const char LineSeparator = '\u2028';

    /// <summary>
    /// Callers turn each "\r\n" into "\n" before splitting; otherwise every such break would count
    /// as two and shift the line numbers.
    /// </summary>
    private static readonly char[] Separators = ['\n', '\r'];

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    /// <summary>
    /// Gives the line of each key in the keys file, which is also the index of its value in every
    /// language.
    /// </summary>
    private Dictionary<LocalisationKey, int>? _valueIndexLookup;
    private LoadedOverrides<Font> _fonts = new();
    private LoadedOverrides<TextMaterial> _materials = new();
    /// <summary>
    /// Raised by each LoadLanguage and by Dispose, so a load that finishes after either finds its
    /// own number outdated and changes nothing.
    /// </summary>
    private int _latestRequest;

    /// <summary>Reads the English that ships with the program, so that texts show before any package can be reached.</summary>
    public void LoadBuiltInLocalisation(TextAsset keys, IEnumerable<TextAsset> values)
    {
        LoadKeys(keys.Text);
        LoadValues(BuiltInLanguage, values.First(asset => asset.Name == BuiltInLanguage).Text);
    }

    /// <summary>Words, fonts and materials change together or not at all. Of loads that overlap, the latest counts.</summary>
    public async Task LoadLanguage(string language, TaskProgress? taskProgress = null)
    {
        var request = ++_latestRequest;
        if (_valueIndexLookup is null)
        {
            LoadKeys(await ReadFile(KeysFile));
        }

        taskProgress?.Report(new TaskProgressStatus(0.5f));
        var (fonts, materials) = (new LoadedOverrides<Font>(), new LoadedOverrides<TextMaterial>());
        try
        {
            // Everything that can fail to load is awaited before the current language is touched,
            // so a failure leaves it as it was.
            await LoadOverrides(language, fonts, materials);
            var values = await ReadFile(language);
            // The swap comes before LoadValues because the texts look up their overrides while
            // they render. The previous sets end up in the local variables and are disposed below,
            // once the texts no longer use them.
            if (request == _latestRequest)
            {
                (_fonts, fonts, _materials, materials) = (fonts, _fonts, materials, _materials);
                LoadValues(language, values);
            }

            taskProgress?.ReportComplete();
        }
        finally
        {
            // These are the previous language's sets after a swap, or the newly loaded ones if the
            // load failed or was outdated.
            fonts.Dispose();
            materials.Dispose();
        }
    }

    internal static string AddressOf(string file) => $"Localisation/{file}.txt";

    internal void LoadKeys(string text)
    {
        var lines = text.Replace("\r\n", "\n").Split(Separators);
        _valueIndexLookup = new(lines.Length);
        foreach (var (index, line) in lines.Index())
        {
            // Blank lines count too: "A\nB\n" gives the keys "A", "B" and an empty one, and a
            // second blank line would be a duplicate and throw.
            if (!_valueIndexLookup.TryAdd(line, index))
            {
                logger.LogError("Localisation Failed to add {Key} line {Line}", line, index);
                throw new ArgumentException($"The key '{line}' is listed twice.", nameof(text));
            }
        }
    }

    internal void LoadValues(string language, string text)
    {
        var keys =
            _valueIndexLookup ?? throw new InvalidOperationException("Localisation keys must be loaded before values");
        var values = new List<ArraySegment<char>>(keys.Count);
        text.Replace("\r\n", "\n").SplitToArraySegments(Separators, values);
        // Done after the split, or the line feeds put in here would cut a value in two.
        values.ForEach(static value => value.AsSpan().Replace(LineSeparator, '\n'));
        // A mismatch is logged but not fatal: with 3 keys and 2 values, the third key has no text
        // and is shown as its own name.
        if (values.Count != keys.Count)
        {
            logger.LogError(
                "The number of localisation values does not match the number of localisation keys. {Keys} vs {Values}",
                keys.Count,
                values.Count
            );
        }

        _builder.Language = new Language(language, keys, values);
        Application.Current.Ui.Language = language;
        // Builder and user interface already have the new language here, since Refresh renders
        // with them. The loop runs over a copy because rendering may bind or remove texts.
        foreach (var bound in _texts.Values.ToArray())
        {
            bound.Refresh();
        }

        // Comes last, so that subscribers find the bound texts already rewritten.
        _currentLanguage.SetValueAndForceNotify(language);
    }

    private async Task<string> ReadFile(string file)
    {
        using var handle = _loadingFacade.GetLoadHandle(AddressOf(file));
        return (await handle.LoadAssetAsync<TextAsset>()).Text;
    }

    private async Task LoadOverrides(
        string language,
        LoadedOverrides<Font> fonts,
        LoadedOverrides<TextMaterial> materials
    )
    {
        // Without an entry the set stays empty, so lookups find nothing and the originals are
        // used.
        if (fontConfig.TryGetFontOverrides(language, out var fontOverrides))
        {
            await fonts.LoadAsync(
                _loadingFacade,
                fontOverrides.Select(entry => (entry.OriginalFont, entry.OverrideFont))
            );
        }

        if (fontConfig.TryGetMaterialOverrides(language, out var materialOverrides))
        {
            await materials.LoadAsync(
                _loadingFacade,
                materialOverrides.Select(entry => (entry.OriginalMaterial, entry.OverrideMaterial))
            );
        }
    }
}

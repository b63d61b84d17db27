/*
 * Holds the names of the text tables and the selectable languages, and turns them into JSON and
 * back through data nodes. TextBase calls Load, which reads the resource and passes it to
 * DeserializeJson; SerializeJson is the way back. Both directions name the nodes after the
 * properties by nameof, so renaming a property also changes the format, and the part under the old
 * name is no longer found.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Texts;

/// <summary>Which tables there are and which languages a player may choose.</summary>
public sealed class TextBaseSettings
{
    private const string Resource = "TextBaseSettings";

    /// <summary>
    /// The order counts: of a key in two tables, the later table's text is used.
    /// </summary>
    public List<string> m_StandardTextFiles { get; init; } = [];
    public List<LanguageInfo> m_AvailableLanguages { get; init; } = [];

    public static TextBaseSettings DeserializeJson(string json)
    {
        var log = Application.Current.Log;
        var node = DataNodeJson.FromJson(json);
        var files = node?.FindNode(nameof(m_StandardTextFiles));
        var languages = node?.FindNode(nameof(m_AvailableLanguages));
        if (files is null)
        {
            log.Info("Missing standard files");
        }

        // Without languages TextBase accepts no language id, so this is logged as an error, yet
        // loading goes on with an empty list.
        if (languages is null)
        {
            log.Error("Missing available languages");
        }

        return new()
        {
            m_StandardTextFiles = [.. (files?.Nodes ?? []).Select(file => file.Content ?? "")],
            m_AvailableLanguages =
            [
                .. (languages?.Nodes ?? []).Select(language => new LanguageInfo(
                    language.FindValue(nameof(LanguageInfo.m_LanguageId)) ?? "",
                    language.FindValue(nameof(LanguageInfo.m_LanguageName)) ?? ""
                )),
            ],
        };
    }

    public string SerializeJson()
    {
        var root = new DataNode("TextBase");
        var files = new DataNode(nameof(m_StandardTextFiles), true);
        // The name "sf" plays no part in reading, which takes the content of each child node.
        m_StandardTextFiles.ForEach(file => files.AddString("sf", file));
        root.AddNode(files);

        var languages = new DataNode(nameof(m_AvailableLanguages), true);
        foreach (var (id, name) in m_AvailableLanguages)
        {
            var language = languages.AddNode("LanguageInfo");
            language.AddString(nameof(LanguageInfo.m_LanguageId), id);
            language.AddString(nameof(LanguageInfo.m_LanguageName), name);
        }

        root.AddNode(languages);
        return DataNodeJson.ToJson(root);
    }

    internal static TextBaseSettings? Load()
    {
        var log = Application.Current.Log;
        try
        {
            if (Resources.Current.LoadText(Resource) is { } json)
            {
                return DeserializeJson(json);
            }
        }
        catch (FormatException exception)
        {
            // A FormatException ends like a missing resource, with the message below and null.
            log.Error($"Error while loading settings: {exception.Message}");
        }

        log.Info("Can't find settings!");
        return null;
    }
}

using System.Text;
using System.Text.RegularExpressions;
using Engine;
using Engine.Files;

namespace Legacy.Data;

/// <summary>
/// The text form of a tree: JSON in which every value is a string. The reader takes far more than the writer makes, and
/// unwraps the one member in which a tree is written.
/// </summary>
public static partial class DataNodeJson
{
    private const string NoName = "nullName";

    public static string ToJson(DataNode node)
    {
        var text = new StringBuilder("{");
        Write(text, node, isInList: false);
        return text.Append('}').ToString();
    }

    public static void ToJsonFile(DataNode node, string fileName) =>
        AtomicFile.Write(fileName, Encoding.UTF8.GetBytes(ToJson(node)));

    /// <summary>Null, with an error in the log, for a text without any bracket.</summary>
    /// <exception cref="FormatException">It is no tree.</exception>
    public static DataNode? FromJson(string jsonString) => new DataNodeJsonReader(jsonString).Read();

    /// <inheritdoc cref="FromJson"/>
    public static DataNode? FromJsonFile(string fileName) => FromJson(File.ReadAllText(fileName));

    /// <summary>Null, with an error in the log, if there is no such resource or it cannot be read.</summary>
    public static DataNode? FromJsonResource(string resourceName)
    {
        var log = Application.Current.Log;
        switch (Resources.Current.LoadText(resourceName))
        {
            case null:
                log.Error($"Can't find resource file {resourceName}");
                return null;
            case "":
                log.Error($"Resource file empty: {resourceName}");
                return null;
            case var text:
                try
                {
                    return FromJson(text);
                }
                catch (FormatException exception)
                {
                    log.Error($"Failure while parsing json resource {resourceName}");
                    log.Exception(exception);
                    return null;
                }
        }
    }

    /// <summary>Reads a text whose quotes have been escaped once more, as a tree within another's string.</summary>
    public static DataNode? FromSanitizedJson(string jsonString) => FromJson(jsonString.Replace("\\\"", "\""));

    private static void Write(StringBuilder text, DataNode node, bool isInList)
    {
        if (!isInList)
        {
            text.Append('"').Append(string.IsNullOrEmpty(node.Name) ? NoName : node.Name).Append("\":");
        }

        if (!string.IsNullOrEmpty(node.Content))
        {
            if (node.Count > 0)
            {
                throw new InvalidOperationException("Node can't contain content and subnodes");
            }

            var content = MisreadBackslashes().Replace(node.Content, "$0$0").Replace("\"", "\\\"");
            text.Append('"').Append(content).Append('"');
        }
        else if (node.Count == 0 && !node.IsList)
        {
            text.Append("\"\"");
        }
        else
        {
            text.Append(node.IsList ? '[' : '{');
            for (var i = 0; i < node.Count; i++)
            {
                text.Append(i > 0 ? "," : "");
                Write(text, node.Nodes[i], node.IsList);
            }

            text.Append(node.IsList ? ']' : '}');
        }
    }

    /// <summary>
    /// Backslashes are written as they are, since texts hold their line breaks as a backslash and an n. Only those are
    /// doubled that would make the whole text unreadable: before a quote, at the end, or before a u without a number.
    /// </summary>
    [GeneratedRegex("""\\(?=\\*(?:"|\z|u(?![0-9A-Fa-f]{4})))""")]
    private static partial Regex MisreadBackslashes();
}

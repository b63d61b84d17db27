/*
 * Converts between DataNode trees and plain objects, both ways by recursion. Lists and
 * dictionaries keep their shape, but other values become culture-independent text, so a number
 * that goes through a tree comes back as a string.
 */
using System.Collections;
using System.Globalization;

namespace Legacy.Data;

/// <summary>Turns trees into plain dictionaries and lists, and back.</summary>
public static class DataNodeDictionary
{
    /// <summary>A text, a list or a dictionary; of children with one name the last stays.</summary>
    public static object? ContentToDictionary(DataNode dataNode)
    {
        // Tested before IsList, so a list without children also gives its content, which may be
        // null.
        if (dataNode.Count == 0)
        {
            return dataNode.Content;
        }

        if (dataNode.IsList)
        {
            return dataNode.Nodes.ConvertAll(ContentToDictionary);
        }

        Dictionary<string, object?> members = [];
        foreach (var node in dataNode)
        {
            // A dictionary takes no null key, so a child without a name is filed under the empty
            // text.
            members[node.Name ?? ""] = ContentToDictionary(node);
        }

        return members;
    }

    /// <summary>Null for a node that is no dictionary.</summary>
    public static Dictionary<string, object?>? ToDictionary(DataNode dataNode) =>
        ContentToDictionary(dataNode) as Dictionary<string, object?>;

    public static DataNode FromObject(string? name, object? obj)
    {
        var node = new DataNode(name, obj is IList);
        switch (obj)
        {
            case IList list:
                // Elements get no name, since their position identifies them.
                node.Nodes.AddRange(list.Cast<object?>().Select(element => FromObject(null, element)));
                break;
            case Dictionary<string, object?> members:
                node.Nodes.AddRange(members.Select(member => FromObject(member.Key, member.Value)));
                break;
            default:
                // A null becomes the empty text, and 1.5 becomes "1.5". Dictionaries of other
                // types land here too and are not taken apart.
                node.Content = Convert.ToString(obj, CultureInfo.InvariantCulture) ?? "";
                break;
        }

        return node;
    }

    public static DataNode FromDictionary(Dictionary<string, object?> dictionary) => FromObject("rval", dictionary);
}

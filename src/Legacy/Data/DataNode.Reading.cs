/*
 * Reads typed values out of the texts in a DataNode tree. The ReadAs methods parse the node
 * itself, while the Find methods look up the first child of a name through FindNode and hand over
 * to them, falling back to a default when the child is missing or unreadable. Vectors and
 * quaternions are nodes with one child for each axis, found by name. Nothing here changes the
 * tree; enumeration and list lookups may write errors to the log.
 */
using System.Globalization;
using Engine;

namespace Legacy.Data;

// What cannot be read gives false, and the value that the caller would have without the node.
public sealed partial class DataNode
{
    /// <summary>
    /// The child names of vectors and quaternions, by position. AddAxes writes with the same array,
    /// so changing a name or the order makes stored trees read differently.
    /// </summary>
    private static readonly string[] Axes = ["X", "Y", "Z", "W"];

    public bool ReadAsInt(out int outValue) =>
        int.TryParse(Content, NumberStyles.Integer, CultureInfo.CurrentCulture, out outValue);

    /// <summary>
    /// A comma is a group separator in the invariant culture, so "1,5" reads as 15 and not as 1.5.
    /// </summary>
    public bool ReadAsFloat(out float outValue) =>
        float.TryParse(Content, NumberStyles.Any, CultureInfo.InvariantCulture, out outValue);

    public bool ReadAsBool(out bool outValue)
    {
        // The comparison is exact, so "TRUE" or " true" is not recognised. The out value alone
        // cannot tell false from unreadable; the return value does.
        outValue = Content is "True" or "true" or "1";
        return outValue || Content is "False" or "false" or "0";
    }

    public bool ReadAsEnum<T>(out T outValue)
        where T : struct
    {
        // The constraint only demands a struct, so a type that is no enumeration is caught at run
        // time.
        RequireEnum(typeof(T));
        outValue = default;
        if (ReadAsEnum(typeof(T)) is not { } value)
        {
            return false;
        }

        outValue = (T)value;
        return true;
    }

    /// <summary>Only of a node with exactly three children.</summary>
    public bool ReadAsVector(out Vector3 outValue)
    {
        // Only the number of children is checked. Their order does not matter, and an axis whose
        // name is missing or whose text is no number counts as 0: children X=1, Z=3 and Q=5 give
        // (1, 0, 3) and true.
        outValue = Count == 3 ? new Vector3(Axis(0), Axis(1), Axis(2)) : default;
        return Count == 3;
    }

    /// <summary>Only of a node with exactly two children.</summary>
    public bool ReadAsVector2D(out Vector2 outValue)
    {
        outValue = Count == 2 ? new Vector2(Axis(0), Axis(1)) : default;
        return Count == 2;
    }

    /// <summary>Only of a node with exactly four children.</summary>
    public bool ReadAsQuaternion(out Quaternion outValue)
    {
        // The fallback is Identity, which means no rotation; the default of the struct would be
        // four zeros, which is no rotation at all.
        outValue = Count == 4 ? new Quaternion(Axis(0), Axis(1), Axis(2), Axis(3)) : Quaternion.Identity;
        return Count == 4;
    }

    /// <summary>Null if this is no list; what is no number in it counts as 0.</summary>
    public int[]? ReadAsIntArray() =>
        IsList ? [.. Nodes.Select(node => node.ReadAsInt(out var value) ? value : 0)] : null;

    /// <inheritdoc cref="ReadAsIntArray"/>
    public float[]? ReadAsFloatArray() =>
        IsList ? [.. Nodes.Select(node => node.ReadAsFloat(out var value) ? value : 0)] : null;

    /// <summary>
    /// Null has two causes: there is no such child, or it has no content.
    /// </summary>
    public string? FindValue(string? id) => FindNode(id)?.Content;

    public bool FindIntValue(string? id, out int outValue)
    {
        // Set beforehand because the call after the question mark is skipped when there is no
        // child; the comparison with true then turns the null into false.
        outValue = 0;
        return FindNode(id)?.ReadAsInt(out outValue) == true;
    }

    public int FindIntValue(string? id, int defValue) => FindIntValue(id, out int value) ? value : defValue;

    public bool FindFloatValue(string? id, out float outValue)
    {
        outValue = 0;
        return FindNode(id)?.ReadAsFloat(out outValue) == true;
    }

    public float FindFloatValue(string? id, float defValue) => FindFloatValue(id, out float value) ? value : defValue;

    public bool FindBoolValue(string? id, bool defValue) =>
        FindNode(id) is { } node && node.ReadAsBool(out var value) ? value : defValue;

    /// <summary>The number of a value of an enumeration that is known only at run time, or 0.</summary>
    public int FindEnumValue(string? id, Type enumType)
    {
        RequireEnum(enumType);
        // Convert turns null into 0, which covers a missing child, an empty one and an unknown
        // name. A member whose number does not fit an int throws.
        return Convert.ToInt32(FindNode(id)?.ReadAsEnum(enumType), CultureInfo.InvariantCulture);
    }

    public T FindEnumValue<T>(string? id, T defValue)
        where T : struct
    {
        // Checked before the lookup, so a wrong T fails even when the child is missing and the
        // default would have hidden the mistake.
        RequireEnum(typeof(T));
        return FindNode(id) is { } node && node.ReadAsEnum<T>(out var value) ? value : defValue;
    }

    public Vector2 FindVector2DValue(string? id, Vector2 defValue = default) =>
        FindNode(id) is { } node && node.ReadAsVector2D(out var value) ? value : defValue;

    public Vector3 FindVectorValue(string? id, Vector3 defValue = default) =>
        FindNode(id) is { } node && node.ReadAsVector(out var value) ? value : defValue;

    public Quaternion FindQuaternionValue(string? id, Quaternion defValue) =>
        FindNode(id) is { } node && node.ReadAsQuaternion(out var value) ? value : defValue;

    /// <summary>
    /// The result is a new list and never null. A missing child is silent, while one that is no
    /// list is logged; elements without content stay in as null.
    /// </summary>
    public List<string?> FindStringList(string? id)
    {
        if (FindNode(id) is not { } node)
        {
            return [];
        }

        if (!node.IsList)
        {
            Application.Current.Log.Error($"Data node is not a list - id {id}");
            return [];
        }

        return node.Nodes.ConvertAll(child => child.Content);
    }

    /// <summary>Writes the whole tree to the log, a line for each node.</summary>
    public void FlushToLog()
    {
        var log = Application.Current.Log;
        log.Info($"{Name} : {Content}");
        Nodes.ForEach(node => node.FlushToLog());
        log.Info($"End {Name}");
    }

    public string ToDebugString() =>
        $"[{string.Join(", ", Nodes.Select(node => $"{node.Name}={node.Content}{string.Concat(node.Nodes.Select(below => below.ToDebugString()))}"))}]";

    private static void RequireEnum(Type type)
    {
        if (!type.IsEnum)
        {
            throw new ArgumentException("Enum required!");
        }
    }

    private object? ReadAsEnum(Type type)
    {
        // An empty text counts as no value and is not logged, unlike a text that fails to parse.
        if (string.IsNullOrEmpty(Content))
        {
            return null;
        }

        if (!Enum.TryParse(type, Content, out var value))
        {
            Application.Current.Log.Error($"Can't parse {Content} as {type.FullName}");
        }

        // Still null when parsing failed, which callers take as unreadable.
        return value;
    }

    private float Axis(int index) => FindFloatValue(Axes[index], 0f);
}

using System.Collections;
using System.Globalization;

namespace Legacy.Data;

/// <summary>
/// A tree of named texts, in which the older generation keeps its settings, abilities and items. A node has either a
/// content or children. Numbers are written without regard to any culture.
/// </summary>
public sealed partial class DataNode(string? name, bool list) : IEnumerable<DataNode>
{
    public DataNode(string? name)
        : this(name, false) { }

    /// <summary>Siblings may share one; every lookup takes the first.</summary>
    public string? Name { get; set; } = name;

    /// <summary>Null and empty both mean that it holds no value.</summary>
    public string? Content { get; set; }

    public List<DataNode> Nodes { get; } = [];

    /// <summary>Whether the children are a row whose names mean nothing.</summary>
    public bool IsList { get; set; } = list;

    /// <summary>The children.</summary>
    public int Count => Nodes.Count;

    /// <summary>This node and all below it.</summary>
    public int TotalCount => 1 + Nodes.Sum(node => node.TotalCount);

    /// <summary>Setting replaces the first child of that name in its place, or appends.</summary>
    public DataNode? this[string? id]
    {
        get => FindNode(id);
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            if (value.Name != id)
            {
                throw new ArgumentException($"The node is named '{value.Name}' and not '{id}'.", nameof(value));
            }

            var index = Nodes.FindIndex(node => node.Name == id);
            if (index < 0)
            {
                Nodes.Add(value);
            }
            else
            {
                Nodes[index] = value;
            }
        }
    }

    public void AddNode(DataNode node)
    {
        ArgumentNullException.ThrowIfNull(node);
        Nodes.Add(node);
    }

    public DataNode AddNode(string? nodeName) => Append(new DataNode(nodeName));

    public DataNode? FindNode(string? id) => Nodes.Find(node => node.Name == id);

    /// <summary>As <see cref="FindNode"/>: despite its name it creates nothing.</summary>
    public DataNode? FindOrCreateNode(string? id) => FindNode(id);

    public void DeleteNode(DataNode node) => Nodes.Remove(node);

    public void DeleteNode(string? id, bool all)
    {
        if (all)
        {
            Nodes.RemoveAll(node => node.Name == id);
        }
        else if (FindNode(id) is { } first)
        {
            Nodes.Remove(first);
        }
    }

    public IEnumerator<DataNode> GetEnumerator() => Nodes.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public DataNode AddString(string? id, string? value) => Append(new DataNode(id) { Content = value });

    public DataNode AddBool(string? id, bool value) => AddString(id, value ? "True" : "False");

    public DataNode AddInt(string? name, int val) => AddString(name, val.ToString(CultureInfo.InvariantCulture));

    /// <summary>At most seven digits are kept.</summary>
    public DataNode AddFloat(string? name, float val) =>
        AddString(name, val.ToString("G7", CultureInfo.InvariantCulture));

    public DataNode AddIntArray(string? name, int[]? val)
    {
        var row = Append(new DataNode(name, true));
        Array.ForEach(val ?? [], element => row.AddInt(null, element));
        return row;
    }

    public DataNode AddFloatArray(string? name, float[]? val)
    {
        var row = Append(new DataNode(name, true));
        Array.ForEach(val ?? [], element => row.AddFloat(null, element));
        return row;
    }

    public DataNode AddVector(string? name, Vector3 val) => AddAxes(name, val.X, val.Y, val.Z);

    public DataNode AddVector2D(string? name, Vector2 val) => AddAxes(name, val.X, val.Y);

    public DataNode AddQuaternion(string? name, Quaternion val) => AddAxes(name, val.X, val.Y, val.Z, val.W);

    private DataNode AddAxes(string? name, params ReadOnlySpan<float> values)
    {
        var node = AddNode(name);
        for (var axis = 0; axis < values.Length; axis++)
        {
            node.AddFloat(Axes[axis], values[axis]);
        }

        return node;
    }

    private DataNode Append(DataNode node)
    {
        Nodes.Add(node);
        return node;
    }
}

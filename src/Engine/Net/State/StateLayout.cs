namespace Engine.Net;

/// <summary>The networked properties of a type of behaviour, in the order of declaration, inherited ones first.</summary>
public sealed class StateLayout
{
    private readonly StateField[] _fields;
    private readonly int _inheritedCount;

    private StateLayout(StateField[] fields, int inheritedCount)
    {
        (_fields, _inheritedCount) = (fields, inheritedCount);
        Size = fields.Sum(field => field.Size);
        Watched = Array.FindAll(fields, field => field.OnChanged is not null);
    }

    public static StateLayout Empty { get; } = new([], 0);

    /// <summary>In words.</summary>
    public int Size { get; }

    public IReadOnlyList<StateField> Fields => _fields;

    internal StateField[] Watched { get; }

    /// <summary>Null if the type has no networked property of that name.</summary>
    public StateField? Find(string name) => Array.FindLast(_fields, field => field.Name == name);

    /// <summary>The layout of a derived type that declares <paramref name="own"/>.</summary>
    public StateLayout Extend(params ReadOnlySpan<StateField> own)
    {
        var (fields, offset) = (_fields.ToList(), Size);
        foreach (var field in own)
        {
            fields.Add(field with { Offset = offset });
            offset += field.Size;
        }

        return new StateLayout([.. fields], _fields.Length);
    }

    /// <summary>The offset of the n-th property that the type itself declares.</summary>
    public int OffsetOfOwn(int index) => _fields[_inheritedCount + index].Offset;
}

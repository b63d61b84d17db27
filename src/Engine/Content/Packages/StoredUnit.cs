using Engine.Content.Serialization;

namespace Engine.Content.Packages;

/// <summary>Where a unit is stored.</summary>
internal readonly record struct UnitAddress(string Package, Guid Id);

/// <summary>One object, component or asset of another unit.</summary>
internal readonly record struct UnitLink(UnitAddress Unit, int Member);

/// <summary>A unit as a package holds it.</summary>
internal sealed record StoredUnit(Guid Id, ReadOnlyMemory<byte> Bytes, UnitLink[] Links)
{
    /// <summary>Arrays that were cut out of <see cref="Bytes"/> and are in memory already, by where they would begin.</summary>
    public Dictionary<int, Array> Arrays { get; private init; } = [];

    /// <summary>The same unit for several applications, all of which will hold the same large arrays.</summary>
    public StoredUnit WithSharedArrays()
    {
        Dictionary<int, Array> arrays = [];
        var rest = new MemoryStream();
        var start = 0;
        foreach (var (from, to, array) in UnitReader.FindLargeArrays(this))
        {
            rest.Write(Bytes.Span[start..from]);
            arrays.Add((int)rest.Length, array);
            start = to;
        }

        rest.Write(Bytes.Span[start..]);
        return this with { Bytes = rest.ToArray(), Arrays = arrays };
    }
}

using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>Tells each vertex of a mesh where the shader finds its submesh's material. One that two share is doubled.</summary>
internal sealed class MaterialSlots
{
    /// <summary>Submeshes whose numbers are less than this apart can be drawn in one call.</summary>
    public const int Count = 64;

    private const byte Unused = byte.MaxValue;

    private readonly List<int> _doubled = [];

    public MaterialSlots(Mesh mesh)
    {
        Indices = mesh.Indices;
        if (mesh.SubMeshCount == 1)
        {
            return;
        }

        Indices = [.. Indices];
        List<byte> slots = [.. Enumerable.Repeat(Unused, mesh.Positions.Length)];
        Dictionary<(int Vertex, byte Slot), int> twins = [];
        foreach (var (number, (first, count)) in mesh.SubMeshes.Index())
        {
            var slot = (byte)(number % Count);
            foreach (ref var vertex in Indices.AsSpan(first, count))
            {
                if (slots[vertex] == Unused || slots[vertex] == slot)
                {
                    slots[vertex] = slot;
                    continue;
                }

                if (twins.TryAdd((vertex, slot), slots.Count))
                {
                    slots.Add(slot);
                    _doubled.Add(vertex);
                }

                vertex = twins[(vertex, slot)];
            }
        }

        Slots = [.. slots];
    }

    public int[] Indices { get; }

    /// <summary>Empty if there is only one submesh.</summary>
    public byte[] Slots { get; } = [];

    /// <summary>What has to follow one of the mesh's vertex arrays for <see cref="Indices"/> to fit it.</summary>
    public T[] TwinsOf<T>(T[] values)
    {
        var twins = new T[_doubled.Count];
        for (var i = 0; i < twins.Length; i++)
        {
            twins[i] = values[_doubled[i]];
        }

        return twins;
    }
}

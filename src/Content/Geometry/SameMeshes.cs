/*
 * Hashes a model's mesh, name included, and swaps it for the one already known by that hash. A
 * mesh not yet known goes through FarSolid.AddTo before Known keeps it.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Content.Afar;
using Engine.Content.Packages;
using Engine.Rendering;

namespace Content.Geometry;

/// <summary>Gives things that come out alike, as most doors of a house do, one mesh: they are drawn together and stored once.</summary>
internal static class SameMeshes
{
    private static readonly ConcurrentDictionary<string, Mesh> Known = new();

    public static Model Shared(this Model model)
    {
        var mesh = model.Mesh;
        using var hash = ContentHash.Begin();
        hash.AppendData(Encoding.UTF8.GetBytes(mesh.Name));
        Add(hash, mesh.Positions);
        Add(hash, mesh.Normals);
        Add(hash, mesh.Uvs);
        Add(hash, mesh.Colors);
        Add(hash, mesh.Finishes);
        Add(hash, mesh.Indices);
        Add(hash, mesh.SubMeshes);
        // Threads that race for one key may each run the factory, but get the same stored mesh.
        return model with { Mesh = Known.GetOrAdd(ContentHash.Of(hash), _ => FarSolid.AddTo(mesh)) };
    }

    private static void Add<T>(IncrementalHash hash, T[] values)
        where T : unmanaged
    {
        // The count marks where one array ends and the next begins.
        hash.AppendData(BitConverter.GetBytes(values.Length));
        hash.AppendData(MemoryMarshal.AsBytes<T>(values));
    }
}

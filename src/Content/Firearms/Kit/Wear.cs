using Engine.Rendering;

namespace Content.Firearms;

/// <summary>Edges that hands and holsters have rubbed pale.</summary>
internal static class Wear
{
    private const float Paler = 1.7f;

    /// <summary>
    /// A bevel shades from the normal of one face to that of the next. The corners that only bevels have are on the
    /// edge, and the paint fades back from there.
    /// </summary>
    public static void On(Mesh mesh)
    {
        var onlyBevels = new bool?[mesh.Positions.Length];
        foreach (var face in mesh.Indices.Chunk(3))
        {
            var (a, b, c) = (mesh.Normals[face[0]], mesh.Normals[face[1]], mesh.Normals[face[2]]);
            var isBevel = Math.Min(Vector3.Dot(a, b), Math.Min(Vector3.Dot(b, c), Vector3.Dot(c, a))) < 0.3f;
            foreach (var corner in face)
            {
                onlyBevels[corner] = isBevel && onlyBevels[corner] is not false;
            }
        }

        for (var corner = 0; corner < onlyBevels.Length; corner++)
        {
            if (onlyBevels[corner] is true)
            {
                mesh.Colors[corner] = Rubbed(mesh.Colors[corner]);
            }
        }
    }

    private static Color32 Rubbed(Color32 color)
    {
        byte Lit(byte channel) => (byte)Math.Min(255, Paler * channel + 12);
        return new Color32(Lit(color.R), Lit(color.G), Lit(color.B), color.A);
    }
}

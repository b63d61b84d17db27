using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Arcade;

/// <summary>
/// Plain shapes for the arcade's things. Where one is to look better than a box, the gallery draws it anew, by name.
/// </summary>
public static class Props
{
    private const float Bevel = 0.015f;
    private const float FullGlow = 16;

    /// <summary>White, fully rough and glowing; the vertices say how much of each they are.</summary>
    internal static readonly Material Paint = new("Props")
    {
        Color = Color.White,
        Roughness = 1,
        EmissionColor = Color.White,
        Emission = FullGlow,
    };

    /// <summary>Adds a child that shows a box of one colour.</summary>
    /// <param name="parent">Asleep or awake.</param>
    /// <param name="name">What it is; the gallery finds a better drawing by it.</param>
    /// <param name="center">In the parent's space.</param>
    /// <param name="size">Of the whole box, whose edges are a little rounded.</param>
    /// <param name="color">0xRRGGBB.</param>
    /// <param name="glow">How many times its colour it shines, 0 to 16.</param>
    public static MeshRenderer AddBox(
        this SceneObject parent,
        string name,
        Vector3 center,
        Vector3 size,
        uint color,
        float glow = 0
    )
    {
        var prop = parent.AddChild(name);
        prop.Transform.LocalPosition = center;
        return prop.Add(new MeshRenderer { Mesh = Box(size, Color.Hex(color), glow), SharedMaterials = [Paint] });
    }

    /// <summary>Adds a child whose letters are centred on a point and read from -z.</summary>
    public static Sign AddSign(this SceneObject parent, string text, Vector3 center, float letterHeight, uint color)
    {
        var sign = parent.AddChild("Sign");
        sign.Transform.LocalPosition = center;
        return sign.Add(
            new Sign
            {
                _text = text,
                LetterHeight = letterHeight,
                Color = color,
            }
        );
    }

    /// <summary>For a picture, which is seen from -z.</summary>
    /// <param name="size">In metres.</param>
    /// <param name="edge">The share of the picture that is left out at each side, where others lie next to it.</param>
    internal static Mesh Sheet(Vector2 size, float edge = 0)
    {
        var (x, y) = (size.X / 2, size.Y / 2);
        var (near, far) = (edge, 1 - edge);
        return new()
        {
            Name = "Sheet",
            Positions = [new(-x, -y, 0), new(x, -y, 0), new(x, y, 0), new(-x, y, 0)],
            Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, 4)],
            Uvs = [new(near, far), new(far, far), new(far, near), new(near, near)],
            Indices = [0, 2, 1, 0, 3, 2],
        };
    }

    /// <summary>One mesh of several boxes.</summary>
    internal static Mesh Join(string name, IEnumerable<(Vector3 Center, Mesh Box)> boxes)
    {
        var all = boxes.ToList();
        var first = 0;
        return new Mesh
        {
            Name = name,
            Positions = [.. all.SelectMany(part => part.Box.Positions.Select(point => point + part.Center))],
            Normals = [.. all.SelectMany(part => part.Box.Normals)],
            Colors = [.. all.SelectMany(part => part.Box.Colors)],
            Finishes = [.. all.SelectMany(part => part.Box.Finishes)],
            Indices =
            [
                .. all.SelectMany(part =>
                {
                    var start = first;
                    first += part.Box.Positions.Length;
                    return part.Box.Indices.Select(index => start + index);
                }),
            ],
        };
    }

    internal static Mesh Box(Vector3 size, Color color, float glow)
    {
        var inner = size / 2 - new Vector3(MathF.Min(Bevel, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 4));
        List<Vector3> positions = [];
        List<Vector3> normals = [];
        List<int> indices = [];

        // Each corner has a vertex on each of its three faces; the gaps between the faces are the bevels.
        for (var corner = 0; corner < 8; corner++)
        {
            var sign = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * 2 - Vector3.One;
            for (var axis = 0; axis < 3; axis++)
            {
                positions.Add((sign * inner).WithElement(axis, sign[axis] * size[axis] / 2));
                normals.Add(Vector3.Zero.WithElement(axis, sign[axis]));
            }
        }

        for (var axis = 0; axis < 3; axis++)
        {
            var (second, third) = ((axis + 1) % 3, (axis + 2) % 3);
            var (along, u, v) = (1 << axis, 1 << second, 1 << third);
            foreach (var side in (ReadOnlySpan<int>)[0, along])
            {
                AddQuad((side, axis), (side | u, axis), (side | u | v, axis), (side | v, axis));
            }

            foreach (var edge in (ReadOnlySpan<int>)[0, u, v, u | v])
            {
                AddQuad((edge, second), (edge | along, second), (edge | along, third), (edge, third));
            }
        }

        for (var corner = 0; corner < 8; corner++)
        {
            AddTriangle((corner, 0), (corner, 1), (corner, 2));
        }

        var finish = new VertexFinish(roughness: 0.5f, metallic: 0, glow: glow / FullGlow);
        return new Mesh
        {
            Name = "Box",
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. Enumerable.Repeat<Color32>(color, positions.Count)],
            Finishes = [.. Enumerable.Repeat(finish, positions.Count)],
            Indices = [.. indices],
        };

        void AddQuad((int, int) a, (int, int) b, (int, int) c, (int, int) d)
        {
            AddTriangle(a, b, c);
            AddTriangle(a, c, d);
        }

        void AddTriangle((int Corner, int Axis) a, (int Corner, int Axis) b, (int Corner, int Axis) c)
        {
            var (i, j, k) = (3 * a.Corner + a.Axis, 3 * b.Corner + b.Axis, 3 * c.Corner + c.Axis);
            var front = Vector3.Cross(positions[j] - positions[i], positions[k] - positions[i]);
            var isOutward = Vector3.Dot(front, normals[i] + normals[j] + normals[k]) > 0;
            indices.AddRange(isOutward ? [i, j, k] : [i, k, j]);
        }
    }
}

/*
 * Builds a studded wall as a mesh and computes its lightmap. The constructor lays out the wall and
 * its studs as rectangular faces and gives each face its own rectangle in one square texture.
 * BuildMesh writes those rectangles into the vertices and Bake fills them with light, so the two
 * results fit together because both read the same list of faces. Nothing changes that list after
 * construction, so Bake can run again for another tube.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Legacy.Arcade;

/// <summary>
/// A wall of square studs that face -z, with room for baked light. A tube of light beside it draws long shadows.
/// </summary>
internal sealed class Relief
{
    private const int Size = 192;
    private const int Samples = 12;

    /// <summary>What reaches every corner from the rest of the room.</summary>
    private const float Ambient = 0.05f;

    private readonly List<Bounds> _studs = [];
    private readonly List<Face> _faces = [];
    private int _x;
    private int _y;
    private int _shelf;

    public Relief(Vector2 size, int columns, int rows)
    {
        // The wall goes first and takes 192 by 96 texels, half of the map. A stud needs 8 + 4 + 4
        // + 8 + 8 = 32 texels of width, so six share a shelf 8 high, and the twelve shelves left
        // hold 72 studs.
        AddFace(new(-size / 2, 0), new(size.X, 0, 0), new(0, size.Y, 0), new(Size, 96));
        var cell = size / new Vector2(columns, rows);
        for (var i = 0; i < columns * rows; i++)
        {
            var (column, row) = (i % columns, i / columns);
            var center = -size / 2 + cell * new Vector2(column + 0.5f, row + 0.5f);
            // Gives four depths from 0.05 to 0.17 in a repeating pattern: column 1, row 0 has 3 %
            // 4 = 3 and so 0.17, while column 1, row 1 has 8 % 4 = 0 and so 0.05.
            var depth = 0.05f + 0.04f * ((column * 3 + row * 5) % 4);
            AddStud(Bounds.Around(new(center, -depth / 2), new(cell * 0.55f, depth)));
        }
    }

    public Mesh BuildMesh()
    {
        List<Vector3> positions = [];
        List<Vector3> normals = [];
        List<BakedVertex> light = [];
        List<int> indices = [];
        foreach (var face in _faces)
        {
            // Must run before the face's corners are added, because positions.Count then still is
            // the index of its first corner.
            indices.AddRange(((int[])[0, 1, 2, 0, 2, 3]).Select(corner => positions.Count + corner));
            foreach (var (along, up) in (ReadOnlySpan<(int, int)>)[(0, 1), (1, 1), (1, 0), (0, 0)])
            {
                positions.Add(face.PointAt(along, up));
                normals.Add(face.Normal);
                light.Add(
                    new(
                        InMap(face.X + along * (face.Width - 1)),
                        InMap(face.Y + up * (face.Height - 1)),
                        default,
                        default
                    )
                );
            }
        }

        return new()
        {
            Name = "Relief",
            Positions = [.. positions],
            Normals = [.. normals],
            BakedLight = [.. light],
            Indices = [.. indices],
        };

        // Aims at the middle of a texel, where Bake's value holds exactly, so filtering at a
        // face's edge does not blend in its neighbour on the map. Texel 0 becomes 0.5 / 192 of the
        // range, which is 170.
        static ushort InMap(int texel) => (ushort)((texel + 0.5f) / Size * ushort.MaxValue);
    }

    /// <summary>The light of one tube on it, with the shadows of the studs.</summary>
    public Texture Bake(Vector3 from, Vector3 to, Color color, float strength)
    {
        var map = new Texture(Size, Size) { Repeats = false, HasMipmaps = false };
        foreach (var face in _faces)
        {
            for (var i = 0; i < face.Width * face.Height; i++)
            {
                var (x, y) = (i % face.Width, i / face.Width);
                // The first and last texels lie right on the face's edges, as the corners in
                // BuildMesh expect. The small lift keeps a face from shadowing itself through
                // rounding. Wall texels under a stud end up inside its box and keep only the
                // ambient light.
                var point = face.PointAt(x / (face.Width - 1f), y / (face.Height - 1f)) + face.Normal * 0.004f;
                var light = Ambient;
                for (var sample = 0; sample < Samples; sample++)
                {
                    var way = Vector3.Lerp(from, to, (sample + 0.5f) / Samples) - point;
                    var facing = Vector3.Dot(way, face.Normal) / way.Length();
                    if (facing > 0 && !IsBlocked(point, way))
                    {
                        // Each sample carries a twelfth of the strength, weakened by the angle and
                        // the squared distance. With strength 1 and the samples all 2 away and
                        // straight ahead, the sum is 1 / 4.
                        light += strength * facing / (Samples * way.LengthSquared());
                    }
                }

                map[face.X + x, face.Y + y] = PackedLight.Pack(color.Linear * light);
            }
        }

        return map;
    }

    /// <summary>
    /// Clips the ray against the three pairs of planes of each box. As way is not normalized, 1 is
    /// the lamp itself: a stud entered at 0.3 blocks, one entered at 1.2 lies behind the lamp, and
    /// a negative leave lies behind the point.
    /// </summary>
    private bool IsBlocked(Vector3 point, Vector3 way)
    {
        foreach (var stud in _studs)
        {
            var (first, second) = ((stud.Min - point) / way, (stud.Max - point) / way);
            var (enters, leaves) = (Vector3.Min(first, second), Vector3.Max(first, second));
            var enter = Math.Max(enters.X, Math.Max(enters.Y, enters.Z));
            var leave = Math.Min(leaves.X, Math.Min(leaves.Y, leaves.Z));
            if (leave > 0 && enter < Math.Min(leave, 1))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Adds the box as a blocker and five faces to be drawn. The side on the wall gets none, since
    /// it cannot be seen.
    /// </summary>
    private void AddStud(Bounds box)
    {
        _studs.Add(box);
        var (low, size) = (box.Min, box.Size);
        var (x, y, z) = (new Vector3(size.X, 0, 0), new Vector3(0, size.Y, 0), new Vector3(0, 0, size.Z));
        var (front, side) = (new Vector2(8), new Vector2(4, 8));
        AddFace(low, x, y, front);
        AddFace(low + z, -z, y, side);
        AddFace(low + x, z, y, side);
        AddFace(low + y, x, z, new(8, 4));
        AddFace(low + z, x, -z, new(8, 4));
    }

    /// <summary>Finds it a place in the lightmap, on shelves that follow one another.</summary>
    private void AddFace(Vector3 origin, Vector3 along, Vector3 up, Vector2 texels)
    {
        var (width, height) = ((int)texels.X, (int)texels.Y);
        // A face that no longer fits starts a new shelf, below the tallest face of the last one.
        if (_x + width > Size)
        {
            (_x, _y, _shelf) = (0, _y + _shelf, 0);
        }

        _faces.Add(new(origin, along, up, _x, _y, width, height));
        (_x, _shelf) = (_x + width, Math.Max(_shelf, height));
    }

    private readonly record struct Face(Vector3 Origin, Vector3 Along, Vector3 Up, int X, int Y, int Width, int Height)
    {
        /// <summary>
        /// The order Up, Along matters: for the wall, y cross x gives -z, towards the viewer.
        /// AddStud picks its edges so that this points out of the box.
        /// </summary>
        public Vector3 Normal => Vector3.Normalize(Vector3.Cross(Up, Along));

        public Vector3 PointAt(float along, float up) => Origin + Along * along + Up * up;
    }
}

/*
 * Rasterises triangles on the processor into a PictureSprite with a transparent background. The
 * public methods reduce a mesh or scene object to parts, and the private ones turn these to face
 * the viewer, scale them to fit, fill a grid of samples with a depth test and average the samples
 * into pixels. Pictures in the standard light go through BakeCache, while those with a paint
 * function of the caller's are drawn anew on each call. Points and normals both pass through Seen,
 * so light and depth are reckoned from the viewer's side.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Rigs;

/// <summary>Pictures of meshes, drawn without a graphics card, before nothing.</summary>
/// <param name="Turn">Degrees round the upright axis: 0 shows the right side of what faces +z, 90 its front.</param>
internal sealed record Photograph(int Width, int Height, float Turn = 0)
{
    /// <summary>
    /// Samples along each side of a pixel, so each pixel averages 3 × 3 = 9 of them.
    /// </summary>
    private const int Samples = 3;

    /// <summary>
    /// Given in the viewer's axes, so the light stays at the same shoulder whatever the Turn.
    /// </summary>
    private static readonly Vector3 Lamp = Vector3.Normalize(new(0.45f, 0.7f, 0.55f));

    /// <summary>A thing with all its parts, in its own colours.</summary>
    public PictureSprite Of(SceneObject thing) => Of(PartsOf(thing));

    /// <param name="paint">Gives a corner its colour, from 0 to 1, by its vertex colour and its normal as the viewer sees it.</param>
    public PictureSprite Of(SceneObject thing, Func<Color32, Vector3, Vector3> paint) => Of(PartsOf(thing), paint);

    public PictureSprite Of(Mesh mesh) => Of([new Part(mesh, Matrix4x4.Identity, Color.White)]);

    /// <summary>What has bones is at rest.</summary>
    private static Part[] PartsOf(SceneObject thing) =>
        [
            .. thing
                .GetAllInChildren<MeshRenderer>()
                .Where(part => !part.IsOpening)
                .Select(part => new Part(
                    part.Mesh!,
                    part.Transform.LocalToWorld,
                    part.SharedMaterial?.Color ?? Color.White
                )),
            .. thing
                .GetAllInChildren<SkinnedMeshRenderer>()
                .Select(part => new Part(part.SharedMesh!, Matrix4x4.Identity, Color.White)),
        ];

    /// <summary>
    /// The key names what this picture depends on: size, turn, and each part's mesh, place and
    /// tint. A new input has to join it, or two different pictures would share one entry. A paint
    /// function cannot be part of such a key, so the overload that takes one bypasses the cache.
    /// </summary>
    private PictureSprite Of(Part[] parts) =>
        BakeCache.Shared.Get(
            "Photograph",
            ["src/Content/Rigs/Photograph.cs"],
            (Width, Height, Turn, Array.ConvertAll(parts, part => (part.Mesh, part.Place, part.Tint))),
            () => Of(parts, Lit)
        );

    /// <summary>
    /// Needs at least one part with at least one corner, as Aggregate throws on an empty list.
    /// </summary>
    private PictureSprite Of(Part[] parts, Func<Color32, Vector3, Vector3> paint)
    {
        var field = new Vector2(Width, Height) * Samples;
        var corners = parts
            .SelectMany(part => part.Mesh.Positions.Select(point => Seen(Vector3.Transform(point, part.Place))))
            .ToList();
        var (least, most) = (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
        var (centre, size) = ((least + most) / 2, most - least);
        // One scale for both axes keeps the proportions, and the tighter axis decides. At 240 by
        // 96 the field is 720 by 288 samples, so a thing 2 wide and 0.5 high gets 0.96 * min(360,
        // 576) = 345.6 and spans 691 of the 720. The margin also keeps Fill inside the array,
        // since Fill does no clipping of its own.
        var scale = 0.96f * Math.Min(field.X / size.X, field.Y / size.Y);
        var samples = new Sample[Width * Samples * Height * Samples];
        foreach (var (mesh, place, tint) in parts)
        {
            var points = Array.ConvertAll(mesh.Positions, point => Place(Vector3.Transform(point, place)));
            var dye = new Vector3(tint.R, tint.G, tint.B);
            var colors = mesh
                .Colors.Zip(
                    mesh.Normals,
                    (color, normal) =>
                        dye * paint(color, Seen(Vector3.Normalize(Vector3.TransformNormal(normal, place))))
                )
                .ToArray();
            for (var face = 0; face < mesh.Indices.Length; face += 3)
            {
                Fill(
                    samples,
                    Corner(mesh.Indices[face]),
                    Corner(mesh.Indices[face + 1]),
                    Corner(mesh.Indices[face + 2])
                );
            }

            (Vector3 Point, Vector3 Color) Corner(int index) => (points[index], colors[index]);
        }

        var pixels = new Color32[Width * Height];
        for (var index = 0; index < pixels.Length; index++)
        {
            // Row 0 is the top of the picture, because Place turns the upward axis over.
            pixels[index] = Average(samples, index % Width, index / Width);
        }

        return new PictureSprite
        {
            Name = $"{parts[0].Mesh.Name}Picture",
            Texture = new Texture(Width, Height, pixels) { Repeats = false },
        };

        Vector3 Place(Vector3 position)
        {
            var seen = Seen(position) - centre;
            // Depth stays unscaled, as it is merely compared with other depths.
            return new Vector3(field / 2 + new Vector2(seen.X, -seen.Y) * scale, seen.Z);
        }
    }

    /// <summary>Right, up and towards the viewer.</summary>
    private Vector3 Seen(Vector3 point)
    {
        // At a Turn of 0 the point (0, 0, 1) lands at (1, 0, 0), so the front points to the
        // viewer's right. At 90 it lands at (0, 0, 1), straight towards the viewer.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Turn));
        return new Vector3(cos * point.Z - sin * point.X, point.Y, cos * point.X + sin * point.Z);
    }

    private void Fill(
        Sample[] samples,
        (Vector3 Point, Vector3 Color) a,
        (Vector3 Point, Vector3 Color) b,
        (Vector3 Point, Vector3 Color) c
    )
    {
        var least = Vector3.Min(a.Point, Vector3.Min(b.Point, c.Point));
        var most = Vector3.Max(a.Point, Vector3.Max(b.Point, c.Point));
        // Twice the signed area. A triangle seen edge-on has 0 and is skipped by the loop's
        // condition, which also prevents a division by zero below.
        var area = Area(a.Point, b.Point, c.Point);
        for (var y = (int)least.Y; y <= most.Y && area != 0; y++)
        {
            for (var x = (int)least.X; x <= most.X; x++)
            {
                ref var sample = ref samples[y * Width * Samples + x];
                var point = new Vector3(x + 0.5f, y + 0.5f, 0);
                // How much each corner weighs at this sample; the three add up to 1. For corners
                // (0, 0), (4, 0) and (0, 4) the area is 16, and the sample at (0.5, 0.5) gets 12,
                // 2 and 2 of it: 0.75, 0.125 and 0.125. Dividing by the signed area makes them
                // positive inside for either winding, so back faces are drawn too.
                var share =
                    new Vector3(
                        Area(point, b.Point, c.Point),
                        Area(a.Point, point, c.Point),
                        Area(a.Point, b.Point, point)
                    ) / area;
                var nearness = Vector3.Dot(share, new(a.Point.Z, b.Point.Z, c.Point.Z));
                // The greater nearness wins, whatever order the faces come in. At equal nearness
                // the later face replaces the earlier.
                if (share is { X: >= 0, Y: >= 0, Z: >= 0 } && !(sample.IsCovered && sample.Nearness > nearness))
                {
                    sample = new(true, nearness, share.X * a.Color + share.Y * b.Color + share.Z * c.Color);
                }
            }
        }
    }

    /// <summary>In a soft light from above the viewer's shoulder, and with a paler rim where the thing turns away.</summary>
    private static Vector3 Lit(Color32 color, Vector3 normal)
    {
        // Runs from 0.5 for what is turned from the lamp to 1.25 for what faces it. Results above
        // 1 are cut off later, in Average.
        var light = 0.5f + 0.75f * Math.Max(0, Vector3.Dot(normal, Lamp));
        // Nothing where the surface faces the viewer squarely, rising to 0.22 where it is seen
        // edge-on.
        var rim = 0.22f * MathF.Pow(1 - Math.Abs(normal.Z), 3);
        return new Vector3(color.R, color.G, color.B) / 255 * light + new Vector3(rim);
    }

    private static float Area(Vector3 a, Vector3 b, Vector3 c) => Vector3.Cross(b - a, c - a).Z;

    private Color32 Average(Sample[] samples, int x, int y)
    {
        var (sum, count) = (Vector3.Zero, 0);
        for (var i = 0; i < Samples * Samples; i++)
        {
            // The sample grid is Width * Samples wide. At a Width of 240, pixel (1, 0) with i = 4
            // reads row 1, column 4, which is index 724.
            var sample = samples[(y * Samples + i / Samples) * Width * Samples + x * Samples + i % Samples];
            (sum, count) = sample.IsCovered ? (sum + sample.Color, count + 1) : (sum, count);
        }

        // Colour is averaged over covered samples alone, so edges do not darken towards the empty
        // background, and coverage goes into alpha instead: 4 of 9 gives 113. An uncovered pixel
        // divides by 1 rather than 0 and comes out fully transparent.
        var color = Vector3.Clamp(sum / Math.Max(1, count), Vector3.Zero, Vector3.One) * 255;
        return new Color32((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)(255 * count / (Samples * Samples)));
    }

    private readonly record struct Sample(bool IsCovered, float Nearness, Vector3 Color);

    private readonly record struct Part(Mesh Mesh, Matrix4x4 Place, Color Tint);
}

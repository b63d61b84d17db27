/*
 * Paints sheets of pictures, of which a point sees one. The public methods call Frame to learn
 * which picture the point falls in and where within it, then hand that place to a painter and
 * finish the colour: paintings go through Varnished, photographs are toned instead. Scenes and
 * Sitters are read by picture number, so the order of their entries decides what appears where.
 * The painters lay shapes from back to front with Over, which takes distances such as those from
 * Oval.
 */
using Engine.Mathematics;
using static Content.Materials.Texel;

namespace Content.Materials;

/// <summary>What hangs in frames: each picture is a square of its pattern, of which a frame shows the middle.</summary>
internal static partial class Oils
{
    /// <summary>Twelve places and things, two of them for those who buy what is new.</summary>
    private static readonly Func<Vector2, Vector3>[] Scenes =
    [
        Winter,
        Storm,
        Fruit,
        Candle,
        Bridge,
        Birches,
        Lighthouse,
        Windmill,
        Panes,
        Moons,
        LateStreet,
        Poppies,
    ];

    /// <summary>
    /// Portraits and Photographs reach the first four entries, Collection the last four. Moving an
    /// entry changes who appears in which sheet.
    /// </summary>
    private static readonly Sitting[] Sitters =
    [
        new(0x1C2430, 0xD8A888, 0x8A8478, new(1.16f, 0.96f), Brow: 0.35f, Smile: -0.5f) { HasMoustache = true },
        new(0x6A1C28, 0xE2B89A, 0x4A2414, new(0.9f, 1.04f), Brow: -0.2f, Smile: 0.9f) { HasDress = true },
        new(0x2A3A2C, 0xB07A58, 0x1C1614, new(0.98f, 1.1f), Brow: -0.05f, Smile: 0.2f) { HasBeard = true },
        new(0x24384E, 0xDDB294, 0xC8C0B0, new(1.06f, 0.9f), Brow: 0.1f, Smile: -0.2f)
        {
            HasDress = true,
            HasGlasses = true,
        },
        new(0x3A2440, 0x8A5A40, 0x14100E, new(0.94f, 1.02f), Brow: -0.15f, Smile: 0.6f) { HasDress = true },
        new(0x4A4438, 0xE4BCA0, 0xB87038, new(1.1f, 1), Brow: 0.2f, Smile: 0.5f) { HasBeard = true },
        new(0x14342E, 0xD8AA88, 0x2A2018, new(1.02f, 0.94f), Brow: 0.4f, Smile: -0.9f)
        {
            HasMoustache = true,
            HasGlasses = true,
        },
        new(0xB08A3A, 0xECC8AC, 0xD8B068, new(0.88f, 0.98f), Brow: -0.3f, Smile: 0.2f) { HasDress = true },
    ];

    /// <summary>Hills under a low sun, a mill, a ship by moonlight, and flowers on a table.</summary>
    public static Texel Views(Vector2 at)
    {
        // Frame gives 0 to 3 here, and 0 falls to the last arm. Hills also takes the sheet's own
        // point, at which it reads its noise.
        var (which, p) = Frame(at);
        var color = which switch
        {
            1 => Windmill(p),
            2 => Ship(p),
            3 => Flowers(p),
            _ => Hills(at, p),
        };
        return Varnished(at, color);
    }

    /// <summary>People who were painted because they could pay for it.</summary>
    public static Texel Portraits(Vector2 at)
    {
        var (which, p) = Frame(at);
        return Varnished(at, Sitter(p, which));
    }

    /// <summary>The same people, as they let a photographer take them.</summary>
    public static Texel Photographs(Vector2 at)
    {
        var (which, p) = Frame(at);
        // The weights add up to 1, so a grey stays as bright as it was. The square root then lifts
        // the shadows: 0.25 becomes 0.5.
        var grey = Vector3.Dot(Sitter(p, which), new(0.3f, 0.59f, 0.11f));
        return new(Vector3.Lerp(Rgb(0x2A1C12), Rgb(0xE8D4B0), MathF.Sqrt(grey)));
    }

    /// <summary>What an auction house has beside these: sixteen pictures, of which the last four are people.</summary>
    public static Texel Collection(Vector2 at)
    {
        var (which, p) = Frame(at, across: 4);
        // After the twelve scenes, 12 to 15 become sitters 4 to 7, so adding a scene pushes a
        // person out. Pictures are half as large here as in the other sheets; doubling the point
        // keeps the varnish at the same scale within them.
        return Varnished(at * 2, which < Scenes.Length ? Scenes[which](p) : Sitter(p, which - Scenes.Length + 4));
    }

    private static (int Which, Vector2 Within) Frame(Vector2 at, int across = 2)
    {
        // The upper limit keeps a coordinate of exactly 1 in the last picture instead of one past
        // it. Numbers run along the row, then down: with two across, (0.7, 0.2) is picture 1 at
        // (0.4, 0.4).
        var (x, y) = (Math.Min((int)(at.X * across), across - 1), Math.Min((int)(at.Y * across), across - 1));
        return (x + across * y, at * across - new Vector2(x, y));
    }

    /// <summary>
    /// Varies the brightness between 0.88 and 1.08 in fine specks, wider than they are high.
    /// </summary>
    private static Texel Varnished(Vector2 at, Vector3 color) =>
        new(color * (0.88f + 0.2f * Noise.Blotches(at, 70, 140)));

    private static Vector3 Hills(Vector2 at, Vector2 p)
    {
        var sun = Vector2.Distance(p, new Vector2(0.4f, 0.42f));
        var color = Vector3.Lerp(
            Rgb(0x4C6478),
            Rgb(0xE8B070),
            Ramp(0, 0.55f, p.Y + 0.5f * (Noise.Clouds(at, 6, 4, down: 20) - 0.5f))
        );
        color = Vector3.Lerp(color, Rgb(0xFFF0C8), MathF.Exp(-sun * 9));
        for (var ridge = 0; ridge < 4; ridge++)
        {
            // The noise is read along one fixed row, with a seed for each ridge, so a crest
            // depends on at.X alone. Later ridges sit lower and cover the earlier ones.
            var crest = 0.34f + 0.13f * ridge + 0.26f * Noise.Clouds(new Vector2(at.X, 0.31f), 6, 4, ridge);
            var land = Vector3.Lerp(Rgb(0x9A8470), Rgb(0x1E2A20), ridge / 3f);
            color = Vector3.Lerp(color, land, Ramp(crest, crest + 0.01f, p.Y));
        }

        return color;
    }

    private static Vector3 Ship(Vector2 p)
    {
        const float horizon = 0.6f;
        var (moon, clouds) = (Vector2.Distance(p, new(0.7f, 0.3f)), Noise.Clouds(p, 4, 4, 5, down: 9));
        var sky = Vector3.Lerp(Rgb(0x1E3448), Rgb(0x7C98A0), Ramp(0, horizon, p.Y) * 0.7f + 0.4f * (clouds - 0.5f));
        // The larger of a wide, fading halo and a small disc, so the disc stays sharp within its
        // glow.
        sky = Vector3.Lerp(sky, Rgb(0xF4E8C0), MathF.Max(MathF.Exp(-moon * 7) * 0.7f, Ramp(0.062f, 0.05f, moon)));
        // Strongest straight below the moon, and cut into flat streaks by the blotches.
        var gleam = MathF.Exp(-MathF.Abs(p.X - 0.7f) * 9) * Ramp(0.45f, 0.75f, Noise.Blotches(p, 9, 60, 3));
        var sea = Vector3.Lerp(Rgb(0x16303C), Rgb(0x345C64), Noise.Clouds(p, 5, 3, 8, down: 36));
        var color = Vector3.Lerp(
            sky,
            Vector3.Lerp(sea, Rgb(0xE8DCB4), gleam * 0.8f),
            Ramp(horizon, horizon + 0.01f, p.Y)
        );
        foreach (
            var (x, top, width) in (ReadOnlySpan<(float, float, float)>)
                [(0.29f, 0.26f, 0.07f), (0.41f, 0.2f, 0.085f), (0.52f, 0.29f, 0.06f)]
        )
        {
            // down runs from 0 at the masthead to 1 at 0.55, and the sine bends the edges of the
            // sails.
            var (down, across) = ((p.Y - top) / (0.55f - top), MathF.Abs(p.X - x + 0.012f * MathF.Sin(p.Y * 20)));
            // The width grows from 0.55 of its full size to all of it. The fraction leaves a thin
            // gap at the start of each third, which divides the canvas into three sails.
            var sail =
                Ramp(0.004f, -0.004f, across - width * (0.55f + 0.45f * down)) * (Fraction(down * 3) > 0.08f ? 1 : 0);
            if (down is > 0 and < 1)
                color = Vector3.Lerp(color, Rgb(0xC8B890) * (0.75f + 0.4f * Ramp(x - 0.06f, x + 0.08f, p.X)), sail);
        }

        // Lies between two curves and is tested last, so it covers the foot of the sails. Being a
        // plain yes or no, it has a hard edge, unlike the strokes made with Over.
        var hull =
            p.X is > 0.2f and < 0.62f
            && p.Y > 0.555f + 0.16f * (p.X - 0.41f) * (p.X - 0.41f)
            && p.Y < 0.63f - 0.05f * MathF.Abs(p.X - 0.41f);
        return hull ? Rgb(0x2A1C18) : color;
    }

    private static Vector3 Flowers(Vector2 p)
    {
        var light = 1 - Vector2.Distance(p, new(0.4f, 0.4f));
        var color = Rgb(0x5A4430) * (0.45f + 0.7f * light);
        if (p.Y > 0.78f)
            color = Rgb(0x7A2C30) * (0.6f + 0.5f * light);
        // Half the width of the vase: 0.09 at its top and foot, 0.14 halfway down at 0.7. The
        // clamp holds the sine to half a turn.
        var belly = 0.09f + 0.05f * float.SinPi(Scalars.Clamp01((p.Y - 0.56f) / 0.28f));
        if (p.Y is > 0.56f and < 0.84f && MathF.Abs(p.X - 0.5f) < belly)
            color = Rgb(0x4A7488) * (1.2f - 3.4f * MathF.Abs(p.X - 0.46f));
        for (var i = 0; i < 15; i++)
        {
            // Seeding by flower and by purpose fixes the bunch: x lies between 0.23 and 0.77, y
            // between 0.2 and 0.56.
            var middle = new Vector2(0.5f + 0.27f * (Noise.Hash(i, 1) - 0.5f) * 2, 0.2f + 0.36f * Noise.Hash(i, 2));
            var (away, radius) = (p - middle, 0.045f + 0.04f * Noise.Hash(i, 3));
            // The cosine goes round six times, so the edge swells into six petals and draws in to
            // 0.64 of the radius between them.
            var petals = radius * (0.82f + 0.18f * MathF.Cos(6 * MathF.Atan2(away.Y, away.X)));
            // Leaves the colour of the flowers behind; inside, a later flower replaces it
            // entirely.
            if (away.Length() > petals)
                continue;

            var paint = Rgb(
                (i % 5) switch
                {
                    0 => 0xE8DCC8u,
                    1 => 0xC84A3Cu,
                    2 => 0xE0A848u,
                    3 => 0x4A6A40u,
                    _ => 0xD890A0u,
                }
            );
            color = paint * (0.55f + 0.55f * (1 - away.Length() / petals) - 1.5f * away.X);
        }

        return color;
    }

    private static Vector3 Sitter(Vector2 p, int which)
    {
        // The number must be from 0 to 7; anything else throws.
        var sitter = Sitters[which];
        var (coat, skin, hair, face, brow, smile) = sitter;
        var hasDress = sitter.HasDress;
        var from = p - new Vector2(0.5f, 0.42f);
        var color =
            Vector3.Lerp(Rgb(0x6E5638), Rgb(0x1E1612), Ramp(0.1f, 0.62f, from.Length()))
            * (0.8f + 0.4f * Noise.Clouds(p, 5, 3, which));
        // Full on the left, then falling from just left of the middle to about 0.13 at the right
        // edge. The strokes that multiply by it share one direction of light.
        var light = 1.12f - 1.9f * MathF.Max(0, from.X + 0.02f);

        // From the back to the front: hair, shoulders, neck, face.
        color = Over(
            color,
            Rgb(hair) * light * 0.8f,
            Oval(p, 0.5f, hasDress ? 0.44f : 0.37f, 0.15f, hasDress ? 0.21f : 0.16f)
        );
        // Centred below the picture, so only the top of the oval shows, rising to 0.65.
        var shoulders = Oval(p, 0.5f, 1.03f, 0.39f, 0.38f);
        color = Over(color, Rgb(coat) * (light + 0.25f), shoulders);
        // A wedge that narrows to nothing at 0.86: without a dress it is 0.04 to either side at a
        // height of 0.66. Doubling the distance below halves the softness of its edge.
        var open = MathF.Abs(p.X - 0.5f) - (hasDress ? 0.3f : 0.2f) * (0.86f - p.Y);
        // Testing the shoulders keeps the opening from being painted onto the background.
        if (p.Y is > 0.62f and < 0.86f && shoulders < 0)
            color = Over(color, Rgb(hasDress ? skin : 0xE4DCCCu) * light * 0.95f, open * 2);
        if (!hasDress && p.Y is > 0.7f and < 0.95f)
            color = Over(color, Rgb(0x7A1C24) * light, (MathF.Abs(p.X - 0.5f) - 0.016f) * 3);
        // The neck is darker than the face and painted before it, so the chin stands out where it
        // covers the neck's upper end.
        color = Over(
            color,
            Rgb(skin) * light * 0.72f,
            MathF.Max(MathF.Abs(p.X - 0.5f) - 0.055f, MathF.Abs(p.Y - 0.6f) - 0.08f) * 3
        );
        color = Over(color, Rgb(skin) * light, Oval(p, 0.5f, 0.43f, 0.115f * face.X, 0.155f * face.Y));
        // Cut off above a line that starts at 0.47 in the middle and sinks towards the cheeks,
        // which leaves the face free.
        if (sitter.HasBeard)
            color = Over(
                color,
                Rgb(hair) * light,
                MathF.Max(Oval(p, 0.5f, 0.5f, 0.112f, 0.13f), 0.47f - p.Y + 0.5f * MathF.Abs(p.X - 0.5f) * 0.4f)
            );
        // Hair over the forehead, kept above a line that is highest at the parting and falls away
        // to both sides. The moustache also decides where the parting lies.
        color = Over(
            color,
            Rgb(hair) * light,
            MathF.Max(
                Oval(p, 0.5f, 0.36f, 0.128f * face.X, 0.12f),
                p.Y - 0.33f - 0.6f * MathF.Abs(p.X - (sitter.HasMoustache ? 0.44f : 0.52f))
            )
        );

        // The absolute value folds both eyes into one, so whites, pupils, brows and glasses are
        // written once and appear twice. A positive X points outwards, to the temple, which is why
        // a positive brow rises there.
        var eye = new Vector2(MathF.Abs(p.X - 0.497f) - 0.046f * face.X, p.Y - 0.42f);
        color = Over(color, Rgb(0xE8DCD0) * light, (eye * new Vector2(1, 1.9f)).Length() - 0.021f);
        color = Over(color, Rgb(0x1A1210), eye.Length() - 0.0105f);
        color = Over(
            color,
            Rgb(hair) * 0.6f,
            MathF.Max(MathF.Abs(eye.Y + 0.034f + brow * eye.X) - 0.006f, MathF.Abs(eye.X) - 0.028f)
        );
        // The distance to a circle of 0.036, taken without its sign, leaves a ring instead of a
        // disc.
        if (sitter.HasGlasses)
            color = Over(color, Rgb(0xB89040) * light, MathF.Abs(eye.Length() - 0.036f) - 0.004f);
        color = Over(
            color,
            Rgb(skin) * light * 0.7f,
            MathF.Max(MathF.Abs(p.X - 0.512f) - 0.008f, MathF.Abs(p.Y - 0.455f) - 0.03f)
        );

        // Its corners rise, or hang.
        var mouth = new Vector2(p.X - 0.5f, p.Y - 0.51f + smile * (9 * (p.X - 0.5f) * (p.X - 0.5f) - 0.006f));
        // Stretching Y by 3.4 flattens the circle to about 0.011 above and below. For a smile of
        // 0.9 the middle drops by about 0.005 while points 0.03 to the side rise by about 0.002.
        color = Over(
            color,
            Rgb(hasDress ? 0xA83838u : 0x8A4A40u) * light,
            (mouth * new Vector2(1, 3.4f)).Length() - 0.037f
        );
        // Painted last, over the nose and mouth. The folded X gives two halves, and the last term
        // makes them droop outwards.
        return sitter.HasMoustache
            ? Over(
                color,
                Rgb(hair) * light * 1.1f,
                (
                    new Vector2(MathF.Abs(p.X - 0.5f) - 0.032f, 2.4f * (p.Y - 0.488f) - 0.4f * MathF.Abs(p.X - 0.5f))
                ).Length() - 0.036f
            )
            : color;
    }

    /// <param name="Face">How wide and how long it is.</param>
    /// <param name="Brow">How steeply it rises towards the temples: stern if much, mild if less than nothing.</param>
    /// <param name="Smile">From -1 to 1.</param>
    private sealed record Sitting(uint Coat, uint Skin, uint Hair, Vector2 Face, float Brow, float Smile)
    {
        public bool HasBeard { get; init; }
        public bool HasMoustache { get; init; }
        public bool HasGlasses { get; init; }
        /// <summary>
        /// Also lengthens the hair, widens the neckline and fills it with skin, leaves out the tie
        /// and changes the colour of the mouth.
        /// </summary>
        public bool HasDress { get; init; }
    }

    /// <summary>
    /// width and height are measured from the centre and must not be 0. Scaling by the smaller one
    /// brings the result close to picture units; it is exact for a circle, but falls short along
    /// the longer axis: with 0.1 and 0.05, a point 0.2 to the side gives 0.05, not 0.1.
    /// </summary>
    private static float Oval(Vector2 p, float x, float y, float width, float height) =>
        (((p - new Vector2(x, y)) / new Vector2(width, height)).Length() - 1) * MathF.Min(width, height);

    /// <summary>A stroke with a soft edge, where the distance to its shape is negative.</summary>
    private static Vector3 Over(Vector3 below, Vector3 paint, float distance) =>
        Vector3.Lerp(below, paint, Ramp(0.006f, -0.006f, distance));
}

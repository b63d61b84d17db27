using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>The garments of one kind of body, uncoloured and untrimmed, in millimetres in the bind pose.</summary>
internal sealed class Build
{
    private static readonly Vector3 Shoulder = Anatomy.Shoulder * 1000;
    private static readonly Vector3 Elbow = Anatomy.Elbow * 1000;
    private static readonly Vector3 Wrist = Anatomy.Wrist * 1000;
    private static readonly Vector3 AlongForearm = (Wrist - Elbow).Normalized;

    private readonly float _arm;
    private readonly (float, float, float, float)[] _chest;

    private Build(float arm, float neck, float waist, float leg, params (float, float, float, float)[] chest)
    {
        (_arm, Neck, _chest) = (arm, neck, chest);
        Jacket = Top(1100, (arm > 50 ? 810 : 860, 186, 116, -132), (930, 181, 116, -132), (1080, waist + 8, 112, -100));
        Shirt = Top(950, (1000, waist - 4, 96, -94), (1080, waist, 105, -96));
        Coat = Top(
            1350,
            (560, 226, 150, -168),
            (760, 204, 130, -150),
            (930, 183, 118, -134),
            (1080, waist + 6, 112, -100)
        );
        var sleeveless = Trunk(
                0.4f,
                [(985, waist + 12 + (156 - waist) / 2, 108, -114), (1080, waist + 2, 107, -100), .. chest]
            )
            .Add(Slope, 22)
            .Mirrored();
        Waistcoat = new(
            sleeveless
                .Grown(7)
                .Carve(Egg(new(215, 1375, -10), new(92, 175, 240)).Mirrored())
                .Where(point => Math.Min(point.Z + 20, 0.3f * (point.Y - 1265) - Math.Abs(point.X)))
                .Where(point => point.Y - 1494),
            8,
            420
        );
        var seat = Trunk(
            0.25f,
            (850, 150, 70, -92),
            (930, 166, 100, -116),
            (1000, waist + 6, 103, -106),
            (1045, waist + 3, 105, -100)
        );
        var trouserLeg = Chain(
                86,
                880,
                -4,
                86,
                98,
                700,
                6,
                76 * leg,
                108,
                505,
                12,
                60 * leg,
                116,
                360,
                -4,
                60 * leg,
                125,
                60,
                -6,
                48 * leg
            )
            .Where(point => 62 + 0.18f * point.Z - point.Y);
        Trousers = new(seat.Add(trouserLeg, 24).Mirrored(), 11, 760);
        Skirt = new(
            Trunk(
                0.25f,
                (540, 184, 104, -104),
                (760, 188, 108, -118),
                (920, 176, 104, -122),
                (1060, waist + 4, 107, -101)
            ),
            12,
            360
        );
    }

    public static Build Broad { get; } =
        new(
            56,
            58,
            156,
            1,
            (1210, 172, 126, -110),
            (1330, 182, 128, -122),
            (1405, 170, 102, -116),
            (1466, 116, 60, -100),
            (1506, 62, 26, -80)
        );

    public static Build Slight { get; } =
        new(
            46,
            50,
            126,
            0.9f,
            (1190, 138, 112, -92),
            (1295, 156, 138, -104),
            (1392, 152, 92, -102),
            (1456, 104, 50, -90),
            (1498, 54, 22, -72)
        );

    /// <summary>From the thigh down, in a stocking.</summary>
    public static Sculpture BareLeg { get; } =
        new(Chain(98, 690, 4, 66, 108, 505, 12, 48, 115, 370, -8, 52, 125, 130, -12, 28, 125, 60, -8, 30), 8, 190);

    /// <summary>The radius of a collar.</summary>
    public float Neck { get; }

    public Sculpture Jacket { get; }
    public Sculpture Shirt { get; }
    public Sculpture Coat { get; }

    /// <summary>Fits over the shirt.</summary>
    public Sculpture Waistcoat { get; }
    public Sculpture Trousers { get; }
    public Sculpture Skirt { get; }

    /// <summary>The right sleeve of a jacket, with folds in the crook of the arm and above the cuff.</summary>
    public Clay Sleeve =>
        Limb(Shoulder + new Vector3(-4, -6, 0), _arm, Elbow, _arm * 0.87f)
            .Add(Limb(Elbow, _arm * 0.87f, Wrist, _arm * 0.4f + 16))
            .Embossed(point =>
            {
                var along = Vector3.Dot(point - Elbow, AlongForearm);
                var slant = MathF.Sin(point.Z / 22 + point.X / 50) * 1.5f;
                return 2.2f * MathF.Sin(along / 8 + slant) * Scalars.SmoothStep(110, 20, Math.Abs(along - 10));
            })
            .Where(point => Vector3.Dot(point - Wrist, AlongForearm) + 30);

    /// <summary>From the neck to the right shoulder.</summary>
    private Clay Slope => Limb(new(50, 1412 + Neck, -24), 34, Shoulder + new Vector3(-14, 2, 0), _arm - 6);

    /// <summary>The end of the right shirt sleeve.</summary>
    public void DrawCuff(MeshBuilder mesh, Paint paint, int sides = 10) =>
        mesh.Use(paint).Cylinder(Wrist - AlongForearm * 40, Wrist - AlongForearm * 16, _arm * 0.4f + 13, sides);

    private Sculpture Top(int triangles, params (float, float, float, float)[] belowChest) =>
        new(Trunk(0.4f, [.. belowChest, .. _chest]).Add(Slope, 22).Add(Sleeve, 12).Mirrored(), 10, triangles);
}

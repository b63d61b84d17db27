/*
 * Models the garments of several body shapes in clay, from the measures of each. The constructor
 * shapes shirt, waistcoat, trousers and skirt at once, while a jacket is cut when its Cut is first
 * asked for and then kept. Shirt and jacket share Top, which joins trunk, shoulder and creased
 * sleeve on the right side and mirrors them. Trunk sections run from the lowest height up, as
 * height, half width, front and back. Where keeps the clay at which its function is negative, so
 * Math.Min keeps what either condition keeps.
 */
using System.Collections.Concurrent;
using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>The garments of one kind of body, uncoloured and untrimmed, in millimetres in the bind pose.</summary>
internal sealed class Build
{
    /// <summary>Where tails begin, and a jacket's front ends above them.</summary>
    private const float WaistLine = 1004;

    /// <summary>
    /// Static initialisers run in the order written, and the shared builds below use these vectors,
    /// through Slope and Sleeve, while they are constructed. The four fields must therefore stay
    /// above them, or limbs would be shaped from unset vectors. The factor turns metres into
    /// millimetres.
    /// </summary>
    private static readonly Vector3 Shoulder = Anatomy.Shoulder * 1000;
    private static readonly Vector3 Elbow = Anatomy.Elbow * 1000;
    private static readonly Vector3 Wrist = Anatomy.Wrist * 1000;
    /// <summary>
    /// Points towards the hand. Sleeve ends 30 mm before the wrist and DrawCuff spans 40 to 16 mm
    /// before it, so 10 mm of the cuff hide in the sleeve and 14 mm show.
    /// </summary>
    private static readonly Vector3 AlongForearm = (Wrist - Elbow).Normalized;

    private readonly Measures _body;
    /// <summary>
    /// Cut is a record and compares by value, so two equal cuts share one sculpture.
    /// </summary>
    private readonly ConcurrentDictionary<Cut, Sculpture> _jackets = [];

    private Build(Measures body)
    {
        var (waist, front) = (body.Waist, 106 + body.Belly);
        // Set before any garment is shaped, because Top, Slope, Sleeve and TrouserLeg read the
        // field and not the parameter.
        _body = body;
        // Tucked into the trousers: its half width is waist + 2 at 1003, against their waist + 5
        // at 1000. It takes 0.6 of the padding, 10.8 mm for Broad.
        Shirt = new(
            Top(padding: 0.6f * body.Padding, [(1003, waist + 2, front - 4, -103), (1080, waist, front, -98)]),
            10,
            950
        );
        // The carved eggs open the armholes. The first Where leaves everything behind z = -20
        // whole and cuts a V in front, which starts at 1265 and is 0.3 × 135 = 40.5 mm wide on
        // each side at 1400. The last one trims the top at 1490.
        Waistcoat = new(
            Trunk(0.4f, [(985, waist + 12, front + 2, -114), (1080, waist + 4, front + 2, -101), .. body.Chest])
                .Add(Slope(padding: 6), 22)
                .Mirrored()
                .Grown(9)
                .Carve(Egg(new(body.Chest[1].HalfWidth + 33, 1375, -10), new(92, 175, 240)).Mirrored())
                .Where(point => Math.Min(point.Z + 20, 0.3f * (point.Y - 1265) - Math.Abs(point.X)))
                .Where(point => point.Y - 1490),
            8,
            420
        );
        // A third of the belly reaches the seat, but all of it the waist: for Stout the front is
        // about 111 at 930 and 152 at 1045.
        var seat = Trunk(
            0.25f,
            (850, body.Seat - 14, 70, -92),
            (930, body.Seat, 96 + body.Belly / 3, -116),
            (1000, waist + 5, front - 2, -106),
            (1045, waist + 2, front, -100)
        );
        // TrouserLeg is the right leg alone. It is blended into the seat first and mirrored
        // afterwards, so both sides get the same join.
        Trousers = new(seat.Add(TrouserLeg, 24).Mirrored(), 11, 780);
        Skirt = new(
            Trunk(
                0.25f,
                (540, body.Seat + 20, 104, -104),
                (760, body.Seat + 26, 108, -118),
                (920, body.Seat + 12, 104, -122),
                (1060, waist + 4, front + 1, -101)
            ),
            12,
            360
        );
    }

    /// <summary>
    /// Its second chest section, with a half width of 194, is the divisor in Breadth, so that
    /// literal has to change along with this one. Heavy, at 222, comes to about 1.14.
    /// </summary>
    public static Build Broad { get; } =
        new(
            new()
            {
                Chest =
                [
                    (1200, 172, 126, -110),
                    (1330, 194, 130, -126),
                    (1410, 184, 104, -118),
                    (1470, 124, 62, -100),
                    (1508, 64, 28, -80),
                ],
                Waist = 150,
                Hips = 176,
                Seat = 158,
                Arm = 53,
                Neck = 60,
                Padding = 18,
            }
        );

    /// <summary>Shoulders of a doorman.</summary>
    public static Build Heavy { get; } =
        new(
            new()
            {
                Chest =
                [
                    (1200, 196, 142, -118),
                    (1330, 222, 150, -136),
                    (1410, 210, 118, -128),
                    (1470, 146, 72, -106),
                    (1508, 72, 32, -84),
                ],
                Waist = 168,
                Hips = 194,
                Seat = 176,
                Arm = 63,
                Neck = 66,
                Padding = 24,
                Hem = 806,
                Leg = 1.12f,
            }
        );

    /// <summary>A good eater.</summary>
    public static Build Stout { get; } =
        new(
            new()
            {
                Chest =
                [
                    (1200, 192, 156, -112),
                    (1330, 190, 136, -122),
                    (1410, 178, 104, -118),
                    (1470, 124, 62, -100),
                    (1508, 68, 30, -82),
                ],
                Waist = 190,
                Belly = 46,
                Hips = 205,
                Seat = 180,
                Arm = 55,
                Neck = 64,
                Padding = 12,
                Hem = 826,
                Leg = 1.08f,
            }
        );

    public static Build Lean { get; } =
        new(
            new()
            {
                Chest =
                [
                    (1200, 146, 110, -96),
                    (1330, 166, 114, -108),
                    (1410, 166, 94, -106),
                    (1470, 112, 56, -94),
                    (1508, 62, 28, -80),
                ],
                Waist = 128,
                Hips = 161,
                Seat = 148,
                Arm = 46,
                Neck = 59,
                Padding = 18,
                Leg = 0.86f,
            }
        );

    /// <summary>A woman's.</summary>
    public static Build Slight { get; } =
        new(
            new()
            {
                Chest =
                [
                    (1200, 134, 112, -90),
                    (1295, 154, 138, -102),
                    (1396, 164, 94, -102),
                    (1470, 114, 52, -90),
                    (1508, 52, 22, -72),
                ],
                Waist = 116,
                Hips = 158,
                Seat = 152,
                Arm = 45,
                Neck = 51,
                Padding = 24,
                Hem = 870,
                Leg = 0.92f,
            }
        );

    /// <summary>From the thigh down, in a stocking.</summary>
    public static Sculpture BareLeg { get; } =
        new(Chain(98, 690, 4, 66, 108, 505, 12, 48, 115, 370, -8, 52, 125, 130, -12, 28, 125, 60, -8, 30), 8, 190);

    /// <summary>The radius of a collar.</summary>
    public float Neck => _body.Neck;

    /// <summary>How wide the chest is beside that of <see cref="Broad"/>, for what lies on its front.</summary>
    public float Breadth => _body.Chest[1].HalfWidth / 194;

    /// <summary>The height of a plain jacket's hem.</summary>
    public float Hem => _body.Hem;

    public Sculpture Shirt { get; }

    /// <summary>Fits over the shirt.</summary>
    public Sculpture Waistcoat { get; }
    public Sculpture Trousers { get; }
    public Sculpture Skirt { get; }

    /// <summary>The right sleeve of a jacket, without a fold.</summary>
    public Clay Sleeve =>
        Limb(Shoulder + new Vector3(-4, -6, 0), _body.Arm, Elbow, _body.Arm * 0.82f)
            .Add(Limb(Elbow, _body.Arm * 0.82f, Wrist, _body.Arm * 0.36f + 17))
            .Where(point => Vector3.Dot(point - Wrist, AlongForearm) + 30);

    /// <summary>With an ironed crease, and one break above the shoe.</summary>
    private Clay TrouserLeg
    {
        get
        {
            // The numbers below come in fours, from the hip down: x, height, z and radius. The top
            // radius follows Seat, to fit the trunk, and the others scale with this factor: for
            // Lean the thigh is 82 × 0.86 = 70.5.
            var leg = _body.Leg;
            return Chain(
                    86,
                    880,
                    -4,
                    _body.Seat - 70,
                    96,
                    720,
                    4,
                    82 * leg,
                    108,
                    520,
                    12,
                    62 * leg,
                    114,
                    370,
                    0,
                    61 * leg,
                    123,
                    120,
                    -6,
                    49 * leg,
                    125,
                    40,
                    -6,
                    52 * leg
                )
                .Embossed(point =>
                {
                    // The crease belongs to the front half, and dies out from 220 down to 140 so
                    // that it does not run through the break at 150.
                    var front = point.Z > 0 ? Scalars.SmoothStep(140, 220, point.Y) : 0;
                    // Distance from the middle line of the leg, which leans from x = 125 at height
                    // 60 to x = 86 at 880, as the chain does. At height 470 the line is at 105.5.
                    var aside = Math.Abs(point.X - float.Lerp(125, 86, (point.Y - 60) / 820));
                    // The ridge falls evenly to nothing 22 mm to either side, and fades into the
                    // seat between 760 and 880.
                    var crease = Math.Max(1 - aside / 22, 0) * Scalars.SmoothStep(880, 760, point.Y);
                    // On the front at height 470, 11 mm off the line, the crease gives 9 × 0.5 =
                    // 4.5 mm. The second term is the break, a ring round the whole leg, 7 mm high
                    // at 150 and gone 26 mm above and below. The cut that follows slants the hem:
                    // 46 at z = 0, but 55 at z = 50.
                    return 9 * front * crease + 7 * Math.Max(1 - Math.Abs(point.Y - 150) / 26, 0);
                })
                .Where(point => 46 + 0.18f * point.Z - point.Y);
        }
    }

    /// <summary>
    /// If two threads ask for a new cut at once, Tailor may run twice, but both get the sculpture
    /// that was stored. Tailor changes no shared state, so the extra run costs only time.
    /// </summary>
    public Sculpture Jacket(Cut cut) => _jackets.GetOrAdd(cut, Tailor);

    /// <summary>The end of the right shirt sleeve.</summary>
    public void DrawCuff(MeshBuilder mesh, Paint paint, int sides = 10) =>
        mesh.Use(paint).Cylinder(Wrist - AlongForearm * 40, Wrist - AlongForearm * 16, _body.Arm * 0.36f + 14, sides);

    private Sculpture Tailor(Cut cut)
    {
        // Below counts downwards, so Short's -74 raises the hem, while Frock takes Heavy's from
        // 806 to 680.
        var (hips, hem, belly) = (_body.Hips, _body.Hem - cut.Below, _body.Belly);
        (float, float, float, float) Section(float y)
        {
            // How far y is on the way from 930 down to the hem, from 0 to 1; the divisor stays at
            // 1 or more even when the hem is above 930. Heavy in a Frock has half widths of 230 at
            // the hem, 212 at 805 and 194 at 930.
            var below = Math.Max(930 - y, 0) / Math.Max(930 - hem, 1);
            var flare = cut.Flare * below;
            return (y, hips + flare, 114 + belly * 0.85f + 0.8f * flare, -130 - 0.8f * flare);
        }

        // The heights must keep rising. The hem + 40 sees to that when a short cut lifts the hem
        // past 890: for Slight in Short the hem is at 944 and the next section at 984.
        var clay = Top(
            _body.Padding,
            [
                Section(hem),
                .. cut.IsLong ? [Section((hem + 930) / 2)] : Array.Empty<(float, float, float, float)>(),
                Section(Math.Max(930, hem + 40)),
                (1080, _body.Waist + 7, 111 + belly, -100),
            ]
        );
        // Tails count as long too, since 250 is above 100, so HasTails is tested first. For other
        // long cuts, Under lifts the hem behind the front by 30 mm in the middle and by nothing at
        // about 179 mm to the side.
        clay =
            cut.HasTails ? clay.Where(CutAway, 8)
            : cut.IsLong ? clay.Where(Under(hem))
            : clay;
        return new Sculpture(clay, 10, cut.IsLong ? 1250 : 1100);
    }

    /// <summary>
    /// Behind the front of a coat's hem, the middle is cut higher: it hangs on the hips, and would come out between legs that
    /// stand apart.
    /// </summary>
    private static Func<Vector3, float> Under(float hem) =>
        point => Math.Min(hem + 30 * (1 - point.X * point.X / 32_000) - point.Y, 70 - point.Z);

    /// <summary>
    /// Keeps what lies above a waist line that climbs 0.2 mm for each mm from the middle, and below
    /// it just what is far enough back: z under -30 at the waist, under -70 at height 754. The
    /// tails thus recede as they fall.
    /// </summary>
    private static float CutAway(Vector3 point) =>
        Math.Min(WaistLine + 0.2f * Math.Abs(point.X) - point.Y, point.Z + 30 + 0.16f * (WaistLine - point.Y));

    /// <summary>From the neck to the right shoulder.</summary>
    private Clay Slope(float padding) =>
        Limb(
            new(50, 1412 + Neck, -24),
            34,
            Shoulder + new Vector3(-14 + 0.6f * padding, 2 + 0.7f * padding, 0),
            _body.Arm - 6
        );

    /// <summary>
    /// The sections passed in must end below 1200, where the chest begins. Creases are pressed into
    /// the sleeve before it is joined, which leaves the trunk smooth, and mirroring comes last so
    /// that both arms get them.
    /// </summary>
    private Clay Top(float padding, (float, float, float, float)[] belowChest) =>
        Trunk(0.4f, [.. belowChest, .. _body.Chest])
            .Add(Slope(padding), 22)
            .Add(Sleeve.Embossed(Creases), 12)
            .Mirrored();

    /// <summary>In the crook of the arm and above the cuff.</summary>
    private static float Creases(Vector3 point)
    {
        var along = Vector3.Dot(point - Elbow, AlongForearm);
        // Shifts the folds by up to 1.5 radians, or 18 mm along the arm, so that they do not run
        // round it as even rings.
        var slant = MathF.Sin(point.Z / 22 + point.X / 50) * 1.5f;
        // Folds about 75 mm apart (2π × 12) and up to 5 mm high. They are full from 10 mm above
        // the elbow to 30 mm below it, and gone 80 mm above and 100 mm below.
        return 5 * MathF.Sin(along / 12 + slant) * Scalars.SmoothStep(90, 20, Math.Abs(along - 10));
    }
}

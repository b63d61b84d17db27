/*
 * Draws a fighter's upper clothing in a light or a plated variant, chosen by IsPlated. DrawTop
 * puts on shirt and belt, then the hard parts of each side, then the collars, and last the carrier
 * with its pouches and labels. Pads hang rigidly on single bones through DrawPad, while the
 * carrier and all that sits on it share the harness skin. The sculptures are static, so every
 * Armour shares them; only paints and build differ.
 */
using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Clay;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Fatigues under a carrier for plates, with pads on shoulders and knees.</summary>
internal sealed record Armour(Build Build, Paint Fabric, Paint Webbing) : Outfit(Build)
{
    private static readonly Sculpture LightCarrier = Carrier(8, 12);
    private static readonly Sculpture HeavyCarrier = Carrier(50, 40);

    /// <summary>
    /// Only the half with z above 0 is kept, which leaves a domed front and a flat back to lie
    /// against the limb.
    /// </summary>
    private static readonly Sculpture Pad = new(Egg(default, new(56, 72, 44)).Where(point => -point.Z, 8), 6, 70);

    /// <summary>Hangs from the shoulder like half a barrel.</summary>
    private static readonly Sculpture Pauldron = new(
        Slab(new(0, -34, 8), new(170, 190, 92), 40)
            .Carve(Slab(new(0, -60, -34), new(120, 260, 92), 30), 8)
            .Embossed(point => 5 * Scalars.SmoothStep(6, 0, Math.Abs(point.Y + 40)) * -1),
        7,
        150
    );

    private static readonly Sculpture Plate = new(Slab(default, new(112, 176, 26), 12), 8, 60);

    /// <summary>With steel on neck, shoulders, thighs and shins.</summary>
    public bool IsPlated { get; init; }

    protected override Sculpture Top => Build.Shirt;

    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        var carrier = IsPlated ? HeavyCarrier : LightCarrier;
        // Plated armour takes its hard parts from a darkened webbing with a finish of its own, so
        // they follow the outfit's colour; the light variant has the same dark shell whatever its
        // paints.
        var shell = IsPlated ? Webbing.Shaded(0.72f) with { Finish = new(0.5f, 0.2f, 1, 0) } : Of(0x1C1F24, 0.6f);
        Top.Draw(mesh, Fabric, under: carrier.Clay);
        DrawBelt(mesh, Webbing, Metal(0x55585C));
        // The positions are given for one side only and serve both, while the bone has to be
        // picked by side.
        foreach (var side in mesh.BothSides())
        {
            if (IsPlated)
            {
                DrawPad(mesh, Pauldron, shell, Bone.Of(side, Limb.UpperArm), new(276, 1432, -15), yaw: 90, pitch: -34);
                DrawPad(mesh, Plate, shell, Bone.Of(side, Limb.Thigh), new(142, 730, 82), yaw: 24, pitch: 3);
                DrawPad(mesh, Plate, shell, Bone.Of(side, Limb.Shin), new(116, 340, 66), yaw: 6, pitch: 4);
            }
            else
            {
                DrawPad(mesh, Pad, shell, Bone.Of(side, Limb.UpperArm), new(234, 1394, -15), yaw: 90, pitch: -42);
                // This skin ends with the branch, so it does not reach the shin pad below, which
                // sets its own bone.
                using var legs = mesh.Skinned(Skin.Legs);
                new Applique(mesh, Build.Trousers.Clay, 50, yaw: 90).Box(Webbing, 0, 730, new(96, 140, 30));
            }

            DrawPad(mesh, Pad, shell, Bone.Of(side, Limb.Shin), new(109, 492, 48), yaw: 0, pitch: 4);
        }

        DrawCollar(mesh, Fabric, 4, 34, dip: 12);
        if (IsPlated)
        {
            DrawCollar(mesh, shell, 40, 58, dip: 6);
        }

        // Stays in force to the end of the method, so pouches and labels bend along with the
        // carrier. Anything that should follow another bone has to be drawn before this.
        using var skin = mesh.Skinned(Skin.Harness);
        carrier.Draw(mesh, Webbing, under: Top.Clay);
        var (chest, back) = (new Applique(mesh, carrier.Clay, 60), new Applique(mesh, carrier.Clay, 60, yaw: 180));
        foreach (var x in (float[])[-76, 0, 76])
        {
            chest.Box(Webbing.Shaded(1.25f), x, 1150, new(66, 120, 36));
            chest.Box(shell, x, 1222, new(52, 34, 14), 10);
        }

        DrawLabel(chest, 1345);
        DrawLabel(back, 1330);
        back.Box(shell, 92, 1200, new(52, 120, 38));
    }

    /// <summary>
    /// Each row of the trunk gives a height, a half width, and how far it reaches to front and
    /// back. The armholes move out with the width: at y = 1395 their inner edge is at 210 + 8 - 88
    /// = 130 on the light carrier and at 172 on the heavy one.
    /// </summary>
    private static Sculpture Carrier(float wider, float thicker) =>
        new(
            Trunk(
                    0.75f,
                    (1060, 172 + wider, 128 + thicker, -120 - thicker),
                    (1200, 184 + wider, 146 + thicker, -132 - thicker),
                    (1330, 180 + wider, 150 + thicker, -144 - thicker),
                    (1430, 150 + wider, 122 + thicker, -136 - thicker)
                )
                .Carve(Egg(new(210 + wider, 1395, 0), new(88, 170, 400)).Mirrored(), 6)
                .Add(
                    Chain(92, 1410, 100, 20, 98, 1484, 40, 18, 98, 1500, -30, 18, 92, 1420, -116, 20)
                        .Stretched(1.3f, 1, 1)
                        .At(-22, 0, 0)
                        .Mirrored(),
                    8
                ),
            8,
            420
        );

    /// <summary>
    /// The pad is modelled around its own origin, so the position and the angles alone decide where
    /// it sits. Both scopes close on return, which leaves the caller's state as it was.
    /// </summary>
    private static void DrawPad(
        MeshBuilder mesh,
        Sculpture pad,
        Paint paint,
        int bone,
        Vector3 at,
        float yaw,
        float pitch
    )
    {
        using var skin = mesh.OnBone(bone);
        using var place = mesh.At(at, yaw, pitch);
        pad.Draw(mesh, paint);
    }

    private static void DrawLabel(Applique on, float y)
    {
        // Strokes are pairs of x and y from the middle of their letter, and a letter may take
        // several.
        float[][] letters =
        [
            [12, 16, -10, 16, -12, 3, 12, -3, 10, -16, -12, -16],
            [-15, 18, -8, -16],
            [-8, -16, 0, 10],
            [0, 10, 8, -16],
            [8, -16, 15, 18],
            [-13, -18, 0, 18],
            [0, 18, 13, -18],
            [-8, -7, 8, -7],
            [-14, 15, 14, 15],
            [0, 15, 0, -18],
        ];
        // The letter that each stroke belongs to. It needs one entry for each stroke, since Zip
        // stops at the shorter list. Letters are 37 apart, with their middles at 55, 18, -19 and
        // -56, so an x of 12 in the first lands at 55 - 12 = 43.
        int[] places = [0, 1, 1, 1, 1, 2, 2, 2, 3, 3];
        // The dark ground lies at 2 and the strokes at 2.9, so that the letters stand out in front
        // of it.
        on.Patch(Cloth(0x101216), 2, -84, y - 30, 84, y - 30, 84, y + 30, -84, y + 30);
        foreach (var (stroke, place) in letters.Zip(places))
        {
            // Seen from outside, x runs to the left.
            on.Line(
                Cloth(0xF0E6B8),
                2.9f,
                6.5f,
                [.. stroke.Select((value, i) => i % 2 == 0 ? 55 - 37 * place - value : y + value)]
            );
        }
    }
}

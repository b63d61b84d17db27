using Content.Geometry;
using static Content.Characters.Clay;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Fatigues under a plate carrier, with pads on shoulders and knees.</summary>
internal sealed record Armour(Paint Fatigues, Paint Webbing) : Outfit(Build.Broad)
{
    private static readonly Sculpture Carrier = new(
        Trunk(0.75f, (1065, 172, 128, -120), (1200, 184, 146, -132), (1330, 180, 150, -144), (1425, 150, 122, -136))
            .Carve(Egg(new(205, 1390, 0), new(88, 170, 400)).Mirrored(), 6)
            .Add(
                Chain(92, 1410, 100, 20, 98, 1478, 40, 18, 98, 1496, -30, 18, 92, 1420, -116, 20)
                    .Stretched(1.3f, 1, 1)
                    .At(-22, 0, 0)
                    .Mirrored(),
                8
            ),
        8,
        420
    );

    private static readonly Sculpture Pad = new(Egg(default, new(56, 72, 44)).Where(point => -point.Z, 8), 6, 70);

    protected override Sculpture Top => Build.Shirt;

    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        Top.Draw(mesh, Fatigues, under: Carrier.Clay);
        DrawCollar(mesh, Fatigues, 4, 34, dip: 12);
        DrawBelt(mesh, Webbing, Metal(0x55585C));
        var shell = Of(0x1C1F24, 0.6f);
        foreach (var side in mesh.BothSides())
        {
            DrawPad(mesh, shell, Bone.Of(side, Limb.UpperArm), new(230, 1384, -15), yaw: 90, pitch: -42);
            DrawPad(mesh, shell, Bone.Of(side, Limb.Shin), new(109, 490, 46), yaw: 0, pitch: 4);
            using var legs = mesh.Skinned(Skin.Legs);
            new Applique(mesh, Build.Trousers.Clay, 50, yaw: 90).Box(Webbing, 0, 730, new(96, 140, 30));
        }

        using var skin = mesh.Skinned(Skin.Harness);
        Carrier.Draw(mesh, Webbing, under: Top.Clay);
        var (chest, back) = (new Applique(mesh, Carrier.Clay, 60), new Applique(mesh, Carrier.Clay, 60, yaw: 180));
        foreach (var x in (float[])[-76, 0, 76])
        {
            chest.Box(Webbing.Shaded(1.25f), x, 1150, new(66, 120, 36));
            chest.Box(shell, x, 1222, new(52, 34, 14), 10);
        }

        DrawLabel(chest, 1345);
        DrawLabel(back, 1330);
        back.Box(shell, 92, 1200, new(52, 120, 38));
    }

    private static void DrawPad(MeshBuilder mesh, Paint paint, int bone, Vector3 at, float yaw, float pitch)
    {
        using var skin = mesh.OnBone(bone);
        using var place = mesh.At(at, yaw, pitch);
        Pad.Draw(mesh, paint);
    }

    private static void DrawLabel(Applique on, float y)
    {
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
        int[] places = [0, 1, 1, 1, 1, 2, 2, 2, 3, 3];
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

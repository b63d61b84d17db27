using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

internal enum Neckwear
{
    Tie,
    Bow,
    RollNeck,
    None,
}

/// <summary>A tailored jacket or overcoat with lapels, over a shirt.</summary>
internal sealed record Suit(Build Build, Paint Fabric) : Outfit(Build)
{
    public Paint Shirt { get; init; } = Linen;

    /// <summary>Of the neckwear and the pocket square.</summary>
    public Paint Accent { get; init; } = Satin(0xA3212B);
    public Neckwear Neckwear { get; init; }
    public Paint? Lapels { get; init; }
    public Paint? Waistcoat { get; init; }
    public Paint Buttons { get; init; } = Gloss(0x141416);
    public bool IsDoubleBreasted { get; init; }
    public bool IsLong { get; init; }

    protected override Sculpture Top => IsLong ? Build.Coat : Build.Jacket;

    /// <summary>The height at which the lapels meet.</summary>
    private float Break => IsDoubleBreasted ? 1200 : 1130;

    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        Top.Draw(mesh, Fabric);
        var top = 1432 + Build.Neck;
        front.Patch(Shirt, 2.5f, 0, Break, 54, 1380, 52, top, -52, top, -54, 1380);
        DrawNeck(mesh, front);
        if (Waistcoat is { } waistcoat)
        {
            front.Patch(waistcoat, 6.5f, 0, Break, 54, 1375, 0, 1275, -54, 1375);
            front.Stud(Brass, 0, 1250, 5, 7);
            front.Stud(Brass, 0, 1205, 5, 7);
        }

        var lapels = Lapels ?? Fabric.Shaded(0.84f);
        DrawCollar(mesh, lapels, 12, 8, gap: 105, dip: 20);
        foreach (var side in mesh.BothSides())
        {
            var lap = IsDoubleBreasted && side < 0 ? 34 : 0;
            front.Patch(
                lapels,
                9 + lap / 16f,
                -lap,
                Break - lap * 2.4f - 10,
                104,
                1376,
                78,
                1398,
                92,
                1420,
                68,
                top - 4,
                50,
                top - 4,
                46,
                1380
            );
            front.Patch(Fabric.Shaded(0.86f), 4, 74, 985, 150, 990, 150, 958, 74, 952);
        }

        DrawFastening(front);
        if (!IsLong)
        {
            front.Line(Fabric.Shaded(0.7f), 4.5f, 9, -142, 1306, -90, 1300);
            front.Patch(Accent, 4, -136, 1309, -96, 1304, -104, 1326, -114, 1316, -124, 1332);
        }

        new Applique(mesh, Top.Clay, 70, yaw: 180).Line(Fabric.Shaded(0.6f), 2.5f, 3, 0, Hem, 0, 1440);
    }

    private float Hem =>
        IsLong ? 566
        : Build == Build.Broad ? 816
        : 866;

    private void DrawNeck(MeshBuilder mesh, Applique front)
    {
        if (Neckwear == Neckwear.RollNeck)
        {
            DrawCollar(mesh, Shirt, 1, 36, dip: 10);
            return;
        }

        DrawShirtCollar(mesh, front, Shirt);
        var y = 1410 + Build.Neck;
        if (Neckwear == Neckwear.Tie)
        {
            DrawTie(front, Accent, Break + 10);
        }
        else if (Neckwear == Neckwear.Bow)
        {
            front.Patch(Accent, 16, -42, y - 18, 0, y - 5, 42, y - 18, 42, y + 12, 0, y + 5, -42, y + 12);
            front.Stud(Accent, 0, y, 10, 17);
            Array.ForEach([1400, 1345, 1290], height => front.Stud(Buttons, 0, height, 4.5f, 4));
        }
    }

    private void DrawFastening(Applique front)
    {
        var seam = Fabric.Shaded(0.5f);
        if (IsDoubleBreasted)
        {
            front.Line(seam, 2.5f, 3.5f, 34, Break - 90, 66, Break - 130, 68, Hem);
            foreach (var y in (float[])[1130, 1060, 990])
            {
                front.Stud(Buttons, 48, y, 9, 2);
                front.Stud(Buttons, -48, y, 9, 2);
            }

            return;
        }

        front.Line(seam, 2.5f, 3.5f, 0, Break, 6, 1100, 4, IsLong ? Hem : 990);
        front.Stud(Buttons, -7, 1105, 8, 2);
        front.Stud(Buttons, -7, 1030, 8, 2);
        if (!IsLong)
        {
            front.Patch(Legwear.Shaded(0.62f), 2.5f, 4, 995, -12, Hem + 50, -40, Hem, 44, Hem, 18, Hem + 50);
        }
    }
}

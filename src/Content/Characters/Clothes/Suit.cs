/*
 * Draws a jacket or coat as one sculpture and lays shirt, neckwear, waistcoat, lapels, pockets and
 * fastening on its front. DrawTop works from the shirt outwards, and the second argument of the
 * patches grows likewise, from 2.5 for the shirt through 6.5 for the waistcoat to 9 for the
 * lapels. Break, where the lapels meet, also sets the foot of the shirt front, the tip of the tie
 * and the start of the front seam, so a change to it moves them together. A long cut goes without
 * the breast pocket and the parting at the hem.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>
/// Tie stands first and is therefore what a Suit wears if its Neckwear is not set.
/// </summary>
internal enum Neckwear
{
    Tie,
    Bow,
    RollNeck,
    None,
}

/// <summary>A tailored jacket or coat with lapels, over a shirt.</summary>
internal sealed record Suit(Build Build, Paint Fabric) : Outfit(Build)
{
    public Cut Cut { get; init; } = Cut.Jacket;
    public Paint Shirt { get; init; } = Linen;

    /// <summary>Of the neckwear and the pocket square.</summary>
    public Paint Accent { get; init; } = Satin(0xA3212B);
    public Neckwear Neckwear { get; init; }

    /// <summary>Those of a dinner jacket are of silk, and run down in one curve.</summary>
    public Paint? Silk { get; init; }
    public Paint? Waistcoat { get; init; }
    public Paint Buttons { get; init; } = Gloss(0x141416);
    public bool IsDoubleBreasted { get; init; }
    public bool HasFurCollar { get; init; }
    public Paint Fur { get; init; } = Cloth(0x9A8468);

    protected override Sculpture Top => Build.Jacket(Cut);
    protected override bool IsTopLong => Cut.IsLong;

    /// <summary>The height at which the lapels meet.</summary>
    private float Break => IsDoubleBreasted ? 1200 : 1130;

    private float Hem => Build.Hem - Cut.Below;

    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        Top.Draw(mesh, Fabric);
        var top = 1432 + Build.Neck;
        front.Patch(Shirt, 2.5f, 0, Break, 54, 1380, 52, top, -52, top, -54, 1380);
        DrawNeck(mesh, front);
        if (Waistcoat is { } waistcoat)
        {
            // The upper edge dips to 1275 in the middle, so that shirt and neckwear stay visible
            // above it.
            front.Patch(waistcoat, 6.5f, 0, Break, 54, 1375, 0, 1275, -54, 1375);
            front.Stud(Brass, 0, 1250, 5, 7);
            front.Stud(Brass, 0, 1205, 5, 7);
        }

        var lapels = Silk ?? Fabric.Shaded(0.84f);
        DrawCollar(mesh, lapels, 12, 8, gap: 105, dip: 20);
        foreach (var side in mesh.BothSides())
        {
            // On a double-breasted front one lapel crosses the middle by 34 and lies over the
            // other: it starts at 1200 - 81.6 - 10 = 1108.4 with 11.125 instead of 9, while the
            // other starts at 1190.
            var lap = IsDoubleBreasted && side < 0 ? 34 : 0;
            front.Patch(lapels, 9 + lap / 16f, [new(-lap, Break - lap * 2.4f - 10), .. LapelUpTo(top - 4)]);
            front.Patch(Fabric.Shaded(0.86f), 4, 74, 985, 150, 990, 150, 958, 74, 952);
        }

        if (HasFurCollar)
        {
            DrawFur(mesh);
        }

        DrawFastening(front);
        if (!Cut.IsLong)
        {
            front.Line(Fabric.Shaded(0.7f), 4.5f, 9, -142, 1306, -90, 1300);
            front.Patch(Accent, 4, -136, 1309, -96, 1304, -104, 1326, -114, 1316, -124, 1332);
        }

        // The vent alone: a seam above it breaks into dark dashes from two metres on, as if the cloth had come apart.
        new Applique(mesh, Top.Clay, 40, yaw: 180).Line(Fabric.Shaded(0.72f), 2.9f, 8, 0, Hem, 0, Hem + 190);
    }

    /// <summary>
    /// The three shapes end alike beside the collar, which keeps them joined to it. Silk is asked
    /// first, so a double-breasted jacket with silk gets the curve as well.
    /// </summary>
    private Vector2[] LapelUpTo(float collar) =>
        Silk is not null ? Outlines.Of(62, 1250, 88, 1340, 86, 1404, 66, collar, 50, collar, 46, 1380)
        : IsDoubleBreasted ? Outlines.Of(112, 1376, 136, 1424, 88, 1406, 68, collar, 50, collar, 46, 1380)
        : Outlines.Of(104, 1376, 78, 1398, 92, 1420, 68, collar, 50, collar, 46, 1380);

    private void DrawNeck(MeshBuilder mesh, Applique front)
    {
        if (Neckwear == Neckwear.RollNeck)
        {
            // The cuffs drop out together with the shirt collar here, since DrawShirtCollar draws
            // both.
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

        DrawPulls(front);
        front.Line(seam, 2.5f, 3.5f, 0, Break, 6, 1100, 4, Cut.IsLong ? Hem : 990);
        front.Stud(Buttons, -7, 1105, 8, 2);
        front.Stud(Buttons, -7, 1030, 8, 2);
        if (!Cut.IsLong)
        {
            // A wedge in the colour of the legwear, widening to 84 at the hem, makes the fronts
            // seem to part below the buttons. The seam ends at 990, just inside its top at 995.
            front.Patch(Legwear.Shaded(0.62f), 2.5f, 4, 995, -12, Hem + 50, -40, Hem, 44, Hem, 18, Hem + 50);
        }
    }

    /// <summary>Lies round the neck and down both lapels.</summary>
    private void DrawFur(MeshBuilder mesh)
    {
        using var skin = mesh.Skinned(Skin.Harness);
        var neck = 1450 + Build.Neck;
        // Both chains share the point at neck - 14, where the piece along the lapel passes into
        // the one round the nape; mirroring then closes the collar at x = 0.
        var half = Clay.Chain(14, 1190, 150, 26, 62, 1300, 146, 38, 92, 1400, 104, 42, 88, neck - 14, 26, 42)
            .Add(Clay.Chain(88, neck - 14, 26, 42, 72, neck + 6, -60, 42, 0, neck + 10, -104, 42), 10);
        var tufts = half.Mirrored()
            .Embossed(point => 5 * MathF.Sin(point.X / 9) * MathF.Sin(point.Y / 11 + point.Z / 13));
        new Sculpture(tufts, 9, 360) { Crease = 70 }.Draw(mesh, Fur, under: Top.Clay);
    }

    /// <summary>The cloth strains at the button that is done up.</summary>
    private void DrawPulls(Applique front)
    {
        var fold = Fabric.Shaded(0.87f);
        foreach (var side in (float[])[1, -1])
        {
            // The folds start 14 beside the upper button, close to its height of 1105, and fan out
            // upwards and downwards.
            front.Brush(fold, 1.5f, 9, side * 14, 1106, side * 62, 1122, side * 112, 1158);
            front.Brush(fold, 1.5f, 8, side * 14, 1098, side * 60, 1084, side * 104, 1052);
        }
    }
}

/*
 * Draws what a character wears on feet, legs and trunk, and supplies the parts that several kinds
 * of clothing share. Draw fixes the order: shoes, legs, a skirt where one shows, then the top
 * through DrawTop, for which derived records also supply Top. The clay of Top is what the lower
 * garments are drawn under and what the front applique lies on. The helpers for collar, tie and
 * belt rely on the millimetre scale that Draw has opened.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Everything that somebody wears from the neck down, but for gloves.</summary>
internal abstract record Outfit(Build Build)
{
    /// <summary>Of the sleeves, and all that belongs to them.</summary>
    public abstract Paint Fabric { get; init; }

    public required Paint Legwear { get; init; }

    /// <summary>With stockings, the legwear is a skirt.</summary>
    public Paint? Stockings { get; init; }

    public Sculpture Footwear { get; init; } = Shoes.Laced;
    public uint ShoeColor { get; init; } = 0x17130F;

    /// <summary>What a strap lies on.</summary>
    public Clay Form => Top.Clay;

    protected abstract Sculpture Top { get; }

    /// <summary>Over a skirt, or instead of one.</summary>
    protected virtual bool IsTopLong => false;

    public void Draw(MeshBuilder mesh)
    {
        // Shoes open a millimetre scale of their own round each ankle, so they come before the one
        // below, or both would apply.
        Shoes.Draw(mesh, Footwear, Of(ShoeColor, Footwear == Shoes.Boots ? 0.55f : 0.3f));
        using var scale = mesh.Millimetres();
        using var legs = mesh.Skinned(Skin.Legs);
        DrawLegs(mesh);
        using var clothes = mesh.Skinned(Skin.Clothes);
        // With stockings under a long top, neither skirt nor trousers are drawn, and only the legs
        // remain below it.
        if (Stockings is not null && !IsTopLong)
        {
            Build.Skirt.Draw(mesh, Legwear, under: Top.Clay);
        }

        DrawTop(mesh, FrontOf(mesh, Top));
    }

    /// <summary>For drawings that are as wide as the chest.</summary>
    protected Applique FrontOf(MeshBuilder mesh, Sculpture garment) =>
        new(mesh, garment.Clay, 52) { Breadth = Build.Breadth };

    protected abstract void DrawTop(MeshBuilder mesh, Applique front);

    /// <summary>A band that stands round the neck, higher at the nape, leaving so many degrees open in front.</summary>
    protected void DrawCollar(MeshBuilder mesh, Paint paint, float ease, float height, float gap = 0, float dip = 20)
    {
        // With a gap of 14 the band runs from 97 to 443 degrees, leaving 7 open on either side of
        // the front at 90. The dip is taken off in front and added at the nape: with dip and
        // height both 20, the upper edge lies at 1446 plus the neck radius in front, and at 1486
        // plus it behind.
        Vector3[] Section(float way)
        {
            var round = Outlines.Direction(90 + gap / 2 + way * (360 - gap));
            Vector3 At(float radius, float y) =>
                new(round.X * radius, 1446 + Build.Neck - dip * round.Y + y, round.Y * (radius + 3) - 17);
            var radius = Build.Neck + ease;
            return [At(radius + 10, -22), At(radius + 2, height), At(radius - 5, height), At(radius - 5, -22)];
        }

        using var skin = mesh.Skinned(Skin.Harness);
        mesh.Use(paint).Loft(Paths.Sample(12, Section), caps: gap > 0);
    }

    protected void DrawShirtCollar(MeshBuilder mesh, Applique front, Paint paint)
    {
        DrawCollar(mesh, paint, 1, 20, gap: 14);
        foreach (var _ in mesh.BothSides())
        {
            var top = 1420 + Build.Neck;
            front.Patch(paint, 11, 5, top, 32, top - 36, 52, top + 8, 40, top + 16);
            Build.DrawCuff(mesh, paint);
        }
    }

    protected void DrawTie(Applique front, Paint paint, float end)
    {
        var top = 1420 + Build.Neck;
        front.Patch(paint, 5, -7, top - 24, 7, top - 24, 22, end + 24, 0, end, -22, end + 24);
        // The knot reaches down to top - 28, past the blade's start at top - 24, so no shirt shows
        // between them.
        front.Patch(paint, 10, -13, top + 2, 13, top + 2, 7, top - 28, -7, top - 28);
    }

    protected void DrawBelt(MeshBuilder mesh, Paint leather, Paint buckle)
    {
        // The joined clay carries the band over both garments; the buckle at 1021 is midway
        // between its edges.
        var waist = new Applique(
            mesh,
            (Stockings is null ? Build.Trousers : Build.Skirt).Clay.Add(Build.Shirt.Clay),
            50
        );
        waist.Band(leather, 1002, 1040, 7);
        waist.Box(buckle, 0, 1021, new(44, 34, 8), 8);
    }

    private void DrawLegs(MeshBuilder mesh)
    {
        if (Stockings is not { } stockings)
        {
            Build.Trousers.Draw(mesh, Legwear, under: Top.Clay);
            return;
        }

        foreach (var _ in mesh.BothSides())
        {
            Build.BareLeg.Draw(mesh, stockings);
        }
    }
}

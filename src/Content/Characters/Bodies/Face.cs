using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Somebody's head.</summary>
/// <param name="Skull">One of <see cref="Skulls"/>.</param>
/// <param name="Complexion">The colour of the skin.</param>
/// <param name="HairColor">Of the brows too.</param>
/// <param name="Hair">One of <see cref="Hairdos"/>.</param>
internal sealed record Face(Sculpture Skull, uint Complexion, uint HairColor, Hairdo Hair)
{
    /// <summary>Eyes are larger than life.</summary>
    private const float EyeScale = 1.18f;

    public uint Iris { get; init; } = 0x4A3220;
    public uint? Lipstick { get; init; }
    public Sculpture? Beard { get; init; }

    /// <summary>Draws a hat or glasses, in the space of the head's bone.</summary>
    public Action<MeshBuilder>? Wears { get; init; }

    /// <summary>Presses the hair flat.</summary>
    public bool HasHat { get; init; }

    private bool IsFine => Skull == Skulls.Fine;

    public void Draw(MeshBuilder mesh)
    {
        using var skin = mesh.Skinned(Skin.Head);
        using var scale = mesh.HeadSpace(Anatomy.Head);
        using (mesh.Tinted(Blush))
        {
            Skull.Draw(mesh, Flesh(Complexion), under: Hair.Sides.Clay);
        }

        using var rigid = mesh.OnBone(Bone.Head);
        var on = new Applique(mesh, Skull.Clay, 12);
        DrawMouth(on);
        foreach (var side in mesh.BothSides())
        {
            DrawEye(on, side);
        }

        DrawHair(mesh);
        Wears?.Invoke(mesh);
    }

    /// <summary>Blood shows in cheeks and nose; the eyes and the throat lie in shade.</summary>
    private static Color Blush(Vector3 position)
    {
        var point = (position with { X = Math.Abs(position.X) } - Anatomy.Head) * 1000 / Anatomy.HeadScale;
        float Near(Vector3 place, float reach) => Scalars.SmoothStep(reach, 0, Vector3.Distance(point, place));
        var warmth = Near(new(46, 50, 74), 38) + 0.4f * Near(new(0, 54, 112), 30) + Near(new(82, 74, -8), 30);
        var shade = 1 - 0.14f * Near(new(Skulls.EyeX, 92, 82), 26) - 0.24f * Near(new(0, -38, 30), 66);

        // A nose seen from far away is mostly its shadow, and that looks like an open mouth.
        shade += 0.45f * Near(new(0, 46, 102), 20);
        return new Color(shade, shade * (1 - 0.12f * warmth), shade * (1 - 0.12f * warmth));
    }

    private void DrawHair(MeshBuilder mesh)
    {
        var strands = Of(HairColor, 0.5f);
        if (Hair.IsShorn)
        {
            // What is left shows the skin between the hairs.
            var dull = Of(HairColor, 0.9f);
            strands = dull with { Tint = Color.Lerp(dull.Tint, Color.Hex(Complexion), 0.16f) };
        }

        Hair.Sides.Draw(mesh, strands, under: Skull.Clay);
        Beard?.Draw(mesh, Of(HairColor, 0.7f), under: Skull.Clay);
        using var sheen = mesh.Tinted(Sheen);
        if (!HasHat)
        {
            Hair.Top?.Draw(mesh, Of(HairColor, 0.5f), under: Skull.Clay);
        }
    }

    /// <summary>Hair is darkest at the nape, and shines in a band round the crown.</summary>
    private static Color Sheen(Vector3 position)
    {
        var height = (position.Y - Anatomy.Head.Y) * 1000 / Anatomy.HeadScale;
        var light =
            float.Lerp(0.7f, 1, Scalars.SmoothStep(0, 170, height))
            + 0.22f * Scalars.SmoothStep(22, 0, Math.Abs(height - 184));
        return new Color(light, light, light);
    }

    private void DrawEye(Applique on, int side)
    {
        static float[] Eye(params float[] outline) =>
            [.. outline.Select((at, i) => (i % 2 == 0 ? Skulls.EyeX : Skulls.EyeY) + at * EyeScale)];

        on.Patch(Satin(0xE9E4DC), 1.2f, Eye(-13, -1.5f, -5, -5, 6, -5, 14, 0, 7, 4.2f, -5, 4.4f));

        // White above or below an iris is what stares, so both lids cut it off.
        on.Patch(
            Gloss(Iris),
            1.8f,
            Eye(-6.2f, -3, -3.6f, -4.9f, 4.6f, -4.9f, 6.6f, -3, 6.6f, 2.6f, 4.4f, 5.2f, -3.4f, 5.2f, -6.2f, 2.6f)
        );
        on.Oval(Gloss(0x08080A), 2.3f, Skulls.EyeX + 0.6f, Skulls.EyeY + 0.6f, 6.6f, 6.8f, 6);
        on.Oval(Glowing(0xFFFFFF, 0.1f), 2.8f, Skulls.EyeX + 0.6f + 3 * side, Skulls.EyeY + 3.6f, 3.6f, 3.6f, 5);

        var lash = IsFine ? 3.1f : 2.2f;
        on.Patch(
            Flesh(Complexion).Shaded(0.8f),
            2,
            Eye(-14, -0.5f, -5, 3.8f, 6, 4, 15, 0.5f, 16, 3.4f, 7, 9.4f, -5, 9.4f, -14, 4)
        );
        on.Line(Cloth(0x21160F), 2.8f, lash, Eye(-14, -0.8f, -5, 3.8f, 6, 4, IsFine ? 17 : 15, 0.6f));

        // One brow is always a little higher.
        var lift = side > 0 ? 3 : 0;
        on.Brush(
            Cloth(HairColor).Shaded(0.8f),
            1.8f,
            IsFine ? 5.2f : 8.5f,
            11,
            (IsFine ? 101 : 99) + lift,
            34,
            (IsFine ? 110 : 107) + lift,
            55,
            101 + lift
        );
    }

    private void DrawMouth(Applique on)
    {
        const float y = Skulls.MouthY;
        var lips = Lipstick is { } color
            ? Satin(color)
            : Flesh(Complexion) with
            {
                Tint = Color.Hex(Complexion) * new Color(0.87f, 0.66f, 0.68f),
            };

        // Half a smile.
        on.Patch(
            lips,
            1,
            -23,
            y + 1,
            -10,
            y - 7.5f,
            0,
            y - 8.5f,
            10,
            y - 7.5f,
            23,
            y + 2.5f,
            6,
            y + 6,
            0,
            y + 4.5f,
            -6,
            y + 6
        );
        on.Line(
            Cloth(Complexion).Shaded(0.35f),
            1.8f,
            1.9f,
            -24,
            y + 1.6f,
            -11,
            y - 0.6f,
            0,
            y - 0.8f,
            11,
            y - 0.4f,
            24,
            y + 3.1f
        );
    }
}

using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Somebody's head.</summary>
/// <param name="Skull">One of <see cref="Skulls"/>.</param>
/// <param name="Complexion">The colour of the skin.</param>
/// <param name="HairColor">Of the brows too.</param>
/// <param name="Hair">Any of <see cref="Hairdos"/>.</param>
internal sealed record Face(Sculpture Skull, uint Complexion, uint HairColor, params Sculpture[] Hair)
{
    public uint Iris { get; init; } = 0x4A3220;
    public uint? Lipstick { get; init; }

    /// <summary>Draws a hat or glasses, in millimetres from the head's bone.</summary>
    public Action<MeshBuilder>? Wears { get; init; }

    private bool IsFine => Skull == Skulls.Fine;

    public void Draw(MeshBuilder mesh)
    {
        using var skin = mesh.Skinned(Skin.Head);
        using var scale = mesh.Millimetres(new Pose(Anatomy.Head));
        using (mesh.Tinted(Blush))
        {
            Skull.Draw(mesh, Flesh(Complexion), under: Hair.FirstOrDefault()?.Clay);
        }

        using var rigid = mesh.OnBone(Bone.Head);
        var on = new Applique(mesh, Skull.Clay, 12);
        DrawMouth(on);
        foreach (var _ in mesh.BothSides())
        {
            DrawEye(on);
        }

        foreach (var hair in Hair)
        {
            hair.Draw(mesh, Of(HairColor, 0.72f), under: Skull.Clay);
        }

        Wears?.Invoke(mesh);
    }

    /// <summary>Blood shows in cheeks and nose; the eyes and the throat lie in shade.</summary>
    private static Color Blush(Vector3 position)
    {
        var point = (position with { X = Math.Abs(position.X) } - Anatomy.Head) * 1000;
        float Near(Vector3 place, float reach) => Scalars.SmoothStep(reach, 0, Vector3.Distance(point, place));
        var warmth = Near(new(44, 52, 74), 36) + Near(new(0, 54, 112), 24) + Near(new(82, 74, -8), 30);
        var shade = 1 - 0.16f * Near(new(Skulls.EyeX, 90, 82), 26) - 0.2f * Near(new(0, -34, 34), 70);
        return new Color(shade, shade * (1 - 0.1f * warmth), shade * (1 - 0.1f * warmth));
    }

    private void DrawEye(Applique on)
    {
        const float x = Skulls.EyeX,
            y = Skulls.EyeY;
        on.Patch(
            Satin(0xE6E0D8),
            1.2f,
            x - 13,
            y - 1.5f,
            x - 4,
            y - 4.5f,
            x + 6,
            y - 4.5f,
            x + 14,
            y,
            x + 6,
            y + 5,
            x - 5,
            y + 5
        );
        on.Oval(Gloss(Iris), 1.7f, x, y + 0.6f, 11.5f, 10.6f, 8);
        on.Oval(Gloss(0x08080A), 2.1f, x, y + 0.8f, 5.4f, 5.4f, 6);
        on.Line(
            Cloth(0x21160F),
            2.5f,
            IsFine ? 2.8f : 1.8f,
            x - 14,
            y - 1,
            x - 5,
            y + 5,
            x + 6,
            y + 5.2f,
            x + (IsFine ? 17 : 15),
            y + 0.5f
        );
        on.Brush(Cloth(HairColor).Shaded(0.8f), 1.6f, IsFine ? 4 : 7, 12, 100, 34, IsFine ? 105 : 103, 53, 98);
    }

    private void DrawMouth(Applique on)
    {
        const float y = Skulls.MouthY;
        var lips = Lipstick is { } color
            ? Satin(color)
            : Flesh(Complexion) with
            {
                Tint = Color.Hex(Complexion) * new Color(0.88f, 0.72f, 0.74f),
            };
        on.Patch(lips, 1, -22, y, -10, y - 7.5f, 0, y - 8.5f, 10, y - 7.5f, 22, y, 6, y + 6, 0, y + 4.5f, -6, y + 6);
        on.Line(
            Cloth(Complexion).Shaded(0.35f),
            1.7f,
            1.5f,
            -23,
            y + 0.6f,
            -11,
            y - 0.6f,
            0,
            y - 0.8f,
            11,
            y - 0.6f,
            23,
            y + 0.6f
        );
    }
}

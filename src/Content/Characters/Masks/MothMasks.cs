/*
 * Builds two moth masks that differ only in paint: Glass and Gilt each hand a wing, an eye and a
 * body paint to Draw, which puts on the shared Body, lays the line and the eyes on it, and calls
 * DrawWing twice for each side.
 */
using Content.Geometry;
using static Content.Characters.MaskForms;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>A moth with its wings spread over the wearer's temples.</summary>
internal static class MothMasks
{
    private static readonly Sculpture Body = Cast(Blank, 420);

    public static void Glass(MeshBuilder mesh) =>
        Draw(mesh, Of(0x2E8C8A, 0.1f, 0.35f, 0.03f), Of(0xBDF2E6, 0.12f, 0.2f, 0.05f), Of(0x123A44, 0.14f, 0.3f));

    public static void Gilt(MeshBuilder mesh) =>
        Draw(mesh, Metal(0xE0A93C, 0.24f), Of(0xFFF0C0, 0.2f, 0.5f, 0.04f), Metal(0x7A4A16, 0.36f));

    private static void Draw(MeshBuilder mesh, Paint wing, Paint eye, Paint body)
    {
        var on = mesh.Wear(Body, body);
        on.Line(wing, 3, 16, 0, 186, 0, -30);
        foreach (var _ in mesh.BothSides())
        {
            on.Eye(0.2f, 7, eye, grown: 2);
            on.Eye(0.2f, 7, lift: 3);
            // The two wings are one shape; the lower is turned by -80 instead of -6 and shrunk
            // from 1.3 to 0.85.
            DrawWing(mesh, wing, eye, body, at: new(24, 108, 112), roll: -6, size: 1.3f);
            DrawWing(mesh, wing, eye, body, at: new(28, 56, 112), roll: -80, size: 0.85f);
            var feeler = Paths.Smooth(Paths.Through(10, 176, 92, 26, 226, 104, 60, 262, 100), 3);
            // The radius is 4 at way 0, 9 at 0.5 and 4 again at 1.
            mesh.Use(wing).Tube(feeler, way => 4 + 5 * float.SinPi(way), 5);
        }
    }

    /// <summary>Leans back along the head.</summary>
    private static void DrawWing(
        MeshBuilder mesh,
        Paint wing,
        Paint eye,
        Paint vein,
        Vector3 at,
        float roll,
        float size
    )
    {
        using var place = mesh.At(at, yaw: 30, roll: roll);
        using var scale = mesh.Scaled(size);
        mesh.Use(wing).Extrude(Outlines.Of(0, 0, 26, 40, 84, 92, 128, 104, 136, 84, 118, 40, 96, 8, 48, -14), 5, 1.5f);
        // The depths grow from 5 to 8 to 11, so that each layer shows in front of the last.
        mesh.Use(vein).Extrude(Outlines.Moved(Outlines.Oval(34, 34, 10), 92, 62), 8, 1);
        mesh.Use(eye).Extrude(Outlines.Moved(Outlines.Oval(18, 18, 8), 92, 62), 11, 1);
    }
}

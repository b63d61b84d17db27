/*
 * Draws the shirt with its collar, then either a tie or a row of buttons, then a waistcoat or a
 * belt, and a name tag last.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>A shirt or blouse tucked in under a belt, perhaps with a waistcoat.</summary>
internal record Shirtsleeves(Build Build, Paint Fabric) : Outfit(Build)
{
    public Paint? Tie { get; init; }
    public Paint? Waistcoat { get; init; }
    public bool HasNameTag { get; init; }

    protected override Sculpture Top => Build.Shirt;

    protected override void DrawTop(MeshBuilder mesh, Applique front)
    {
        Top.Draw(mesh, Fabric);
        DrawShirtCollar(mesh, front, Fabric);

        if (Tie is { } tie)
        {
            // Under a waistcoat the tie stops at 1230, below the top button at 1240; otherwise it
            // hangs to 1090, clear of the belt.
            DrawTie(front, tie, Waistcoat is null ? 1090 : 1230);
        }
        else
        {
            front.Line(Fabric.Shaded(0.92f), 3, 22, 0, 1045, 0, 1450);
            Array.ForEach([1120, 1200, 1280, 1360], height => front.Stud(Linen, 0, height, 4.5f, 4, 5));
        }

        if (Waistcoat is { } waistcoat)
        {
            Build.Waistcoat.Draw(mesh, waistcoat, under: Top.Clay);
            // From here on, buttons and name tag have to lie on the waistcoat instead of the shirt
            // beneath it.
            front = FrontOf(mesh, Build.Waistcoat);
            Array.ForEach([1060, 1120, 1180, 1240], height => front.Stud(Brass, 0, height, 6.5f, 1));
        }
        else
        {
            DrawBelt(mesh, Leather(0x1B1613), Silver);
        }

        if (HasNameTag)
        {
            front.Box(Brass, -92, 1325, new(52, 16, 6), 2);
        }
    }
}

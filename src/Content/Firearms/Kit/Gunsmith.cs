using Content.Characters;
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Firearms;

/// <summary>The bones of a firearm.</summary>
internal enum Part
{
    Frame,
    Magazine,
    Action,
}

/// <summary>
/// The parts that firearms are put together from, in millimetres. Outlines are runs of z and y, as seen from the side.
/// For a distant view it leaves out bevels and small things.
/// </summary>
internal sealed class Gunsmith(MeshBuilder mesh, bool isClose)
{
    public static Paint Blued => Of(0x5A616C, 0.36f, 0.6f);
    public static Paint Bright => Of(0xA9AEB5, 0.34f, 0.75f);
    public static Paint Polymer => Of(0x303338, 0.52f);
    public static Paint Walnut => Of(0x5E3922, 0.38f);
    public static Paint Recess => Of(0x0C0D0F, 0.8f);

    private int Sides => isClose ? 16 : 6;

    public MeshBuilder.Scope Moving(Part part) => mesh.OnBone((int)part);

    public void Plate(Paint paint, float width, float bevel, params float[] outline) =>
        mesh.Use(paint).ExtrudeAcross(Outlines.Of(outline), width, isClose ? bevel : 0);

    /// <summary>A plate with its corners rounded and its rims well worn: a stock.</summary>
    public void Carved(Paint paint, float width, params float[] outline) =>
        mesh.Use(paint)
            .ExtrudeAcross(
                isClose ? Outlines.Rounded(Outlines.Of(outline), 12) : Outlines.Of(outline),
                width,
                isClose ? 7 : 4
            );

    public void Block(Paint paint, Vector3 center, Vector3 size, float bevel = 1.2f) =>
        mesh.Use(paint).Box(center, size, isClose ? bevel : 0);

    public void Rod(Paint paint, float y, float from, float to, float radius, float x = 0) =>
        mesh.Use(paint)
            .Cylinder(new(x, y, from), new(x, y, to), radius, Sides, isClose ? Math.Min(1.5f, radius / 4) : 0);

    /// <summary>A rounded body through sections of z, the y of its middle, width and height.</summary>
    public void Body(Paint paint, float squareness, params float[] sections) =>
        mesh.Use(paint)
            .Loft(
                [
                    .. sections
                        .Chunk(4)
                        .Select(s =>
                            Outlines.Standing(
                                Outlines.Moved(Outlines.Oval(s[2], s[3], isClose ? 20 : 8, squareness), 0, s[1]),
                                s[0]
                            )
                        ),
                ],
                crease: 50
            );

    /// <summary>A short tube that can be seen through.</summary>
    public void Ring(Paint paint, float y, float from, float to, float inner, float outer)
    {
        using var _ = mesh.At(0, y, 0, pitch: 90);
        mesh.Use(paint)
            .Lathe(
                Outlines.Of(inner, from, outer - 0.8f, from, outer, from + 0.8f, outer, to, inner, to, inner, from),
                isClose ? 24 : 6,
                30
            );
    }

    public void Bore(Vector3 muzzle, float radius) => Rod(Recess, muzzle.Y, muzzle.Z - 2, muzzle.Z + 0.3f, radius);

    /// <summary>Strips right through a part, so many in a row along z: vents, serrations, the teeth of a rail.</summary>
    public void Row(Paint paint, int count, float y, float from, float to, Vector3 size)
    {
        foreach (var z in isClose ? Paths.Spread(from, to, count) : [])
        {
            mesh.Use(paint).Box(new(0, y, z), size);
        }
    }

    public void Rail(float y, float from, float to)
    {
        Block(Blued.Shaded(0.7f), new(0, y + 2, (from + to) / 2), new(16, 5, to - from), 0);
        Row(Blued, (int)((to - from) / 11), y + 5, from, to, new(21, 4, 6));
    }

    /// <summary>Pins through a part of that width, from a run of z and y.</summary>
    public void Pins(Paint paint, float width, float radius, params float[] places)
    {
        foreach (var at in isClose ? Outlines.Of(places) : [])
        {
            mesh.Use(paint).Cylinder(new(-width / 2 - 0.8f, at.Y, at.X), new(width / 2 + 0.8f, at.Y, at.X), radius, 8);
        }
    }

    /// <summary>The grip, trigger and guard that the right hand is posed for.</summary>
    public void Grip(Paint grip, Paint guard)
    {
        using (mesh.At(Vector3.Zero, pitch: Grips.Rake))
        {
            float[] sections = [8, 29, 54, -14, 28, 46, -50, 32, 51, -92, 31, 50, -104, 32, 54];
            mesh.Use(grip)
                .Loft([
                    .. sections
                        .Chunk(3)
                        .Select(s => Outlines.Lying(Outlines.Oval(s[1], s[2], isClose ? 16 : 8, 3), s[0])),
                ]);
        }

        Plate(guard, 13, 1, 14, -27, 66, -29, 76, -22, 78, 2, 83, 2, 81, -25, 68, -33, 12, -31);
        Plate(Brass, 7, 1, 42, 2, 44, -12, 49, -21, 55, -24, 50, -13, 50, 2);
    }

    /// <summary>A blade whose glowing tip stands on the line of sight.</summary>
    public void Post(float z, float foot, float line)
    {
        Plate(Polymer, 3.6f, 0.4f, z - 5, foot, z - 4, line, z + 2, line, z + 9, foot);
        Rod(Glowing(0x7CFF6B, 0.4f), line - 1.6f, z - 5.4f, z - 3, 1.3f);
    }

    public void Notch(float z, float foot, float line)
    {
        using var _ = mesh.At(0, 0, z);
        mesh.Use(Polymer)
            .Extrude(
                Outlines.Of(
                    -11,
                    foot,
                    11,
                    foot,
                    9,
                    line,
                    2.8f,
                    line,
                    2.4f,
                    line - 4.4f,
                    -2.4f,
                    line - 4.4f,
                    -2.8f,
                    line,
                    -9,
                    line
                ),
                7,
                isClose ? 0.4f : 0
            );
        Rod(Glowing(0xFFF2D0, 0.15f), line - 2.8f, -4, -3, 1.1f, x: 5.8f);
        Rod(Glowing(0xFFF2D0, 0.15f), line - 2.8f, -4, -3, 1.1f, x: -5.8f);
    }

    /// <summary>A wide ring on a foot, to look through.</summary>
    public void Peep(float z, float foot, float line, float radius = 8)
    {
        Ring(Polymer, line, z - 2, z + 2, radius, radius + 2.2f);
        Plate(Polymer, 12, 1, z - 12, foot, z - 3, line - radius - 0.8f, z + 3, line - radius - 0.8f, z + 16, foot);
    }

    /// <summary>A tube with a red dot in it.</summary>
    public void DotSight(float z, float foot, float line)
    {
        Ring(Polymer, line, z, z + 8, 15, 18);
        Ring(Blued.Shaded(0.7f), line, z + 8, z + 52, 15.5f, 17);
        Ring(Brass, line, z + 50, z + 53, 16, 19);
        Ring(Polymer, line, z + 53, z + 76, 17.5f, 20);
        Plate(
            Blued,
            30,
            2,
            z + 2,
            foot - 4,
            z + 2,
            foot + 4,
            z + 12,
            line - 15,
            z + 48,
            line - 15,
            z + 62,
            foot + 4,
            z + 62,
            foot - 4
        );
        Pins(Bright, 30, 3.4f, z + 16, foot + 2, z + 46, foot + 2);
        mesh.Use(Blued).Cylinder(new(16, line, z + 30), new(23, line, z + 30), 7, Sides, 1);
        mesh.Cylinder(new(-16, line, z + 30), new(-21, line, z + 30), 9, Sides, 1);
        mesh.Cylinder(new(0, line + 16, z + 30), new(0, line + 22, z + 30), 7, Sides, 1);
        if (isClose)
        {
            mesh.Use(Glowing(0xFF2A1A)).Sphere(new(0, line, z + 38), 0.9f, 8);
        }
    }

    /// <summary>A bent rod through a run of x, y and z.</summary>
    public void Wire(Paint paint, float radius, params float[] through) =>
        mesh.Use(paint).Tube(Paths.Through(through), radius, isClose ? 8 : 4);
}

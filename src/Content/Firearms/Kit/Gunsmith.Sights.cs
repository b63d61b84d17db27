using Content.Characters;
using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Surfaces;

namespace Content.Firearms;

// Each is given where it stands, the height of its foot, and that of the line of sight.
internal sealed partial class Gunsmith
{
    /// <summary>A blade whose glowing tip stands on the line of sight.</summary>
    public void Post(float z, float foot, float line)
    {
        Plate(Polymer, 3.6f, 0.4f, z - 5, foot, z - 4, line, z + 2, line, z + 9, foot);
        Rod(Glowing(0x7CFF6B, 0.4f), line - 1.6f, z - 5.4f, z - 3, 1.3f);
    }

    /// <summary>A post between two guards.</summary>
    public void WingedPost(float z, float foot, float line, Paint paint)
    {
        Post(z, foot, line);
        foreach (var _ in Mesh.BothSides())
        {
            Mesh.Use(paint)
                .Tube(Paths.Through(8, foot - 2, z + 2, 10.5f, line - 6, z + 1, 9, line + 5, z), 2, _isClose ? 6 : 4);
        }

        Block(paint, new(0, foot, z + 2), new(22, 6, 16));
    }

    public void Notch(float z, float foot, float line)
    {
        using var _ = Mesh.At(0, 0, z);
        Mesh.Use(Polymer)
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
                _isClose ? 0.4f : 0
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
        Disc(Blued, z + 30, line, 7, 7, 1, x: 19.5f);
        Disc(Blued, z + 30, line, 9, 5, 1, x: -18.5f);
        Mesh.Use(Blued).Cylinder(new(0, line + 16, z + 30), new(0, line + 22, z + 30), 7, Sides, 1);
        Dot(0xFF2A1A, z + 38, line);
    }

    /// <summary>A telescope: whoever looks into it sees what is before it, and nothing of itself or the barrel.</summary>
    public void Scope(float z, float foot, float line, float length, Paint paint, Paint trim, uint dot = 0xFF2A1A)
    {
        var (near, far) = (0.3f * length, 0.72f * length);
        Eyepiece(z, line, 26, paint, trim, dot, hair: 0.09f);
        Shade(z, line, 26);
        using (Mesh.At(0, line, z, pitch: 90))
        {
            Mesh.Use(paint)
                .Lathe(
                    Outlines.Of(28, 24, 27, near - 16, 15, near, 15, far - 10, 25, far + 18, 25, length, 0, length),
                    _isClose ? 24 : 8,
                    30
                );
        }

        Rod(trim, line, z + length - 6, z + length + 2, 26.4f);
        Rod(Of(0x20304A, 0.08f, 0.4f), line, z + length, z + length + 2.4f, 22);
        foreach (var at in (float[])[near + 12, far - 18])
        {
            Rod(Blued, line, z + at - 7, z + at + 7, 18.5f);
            Plate(Blued, 20, 1.5f, z + at - 9, foot, z + at - 7, line - 14, z + at + 7, line - 14, z + at + 9, foot);
            Pins(Bright, 20, 2.6f, z + at, foot + 5);
        }

        var middle = z + (near + far) / 2 - 3;
        Disc(paint, middle, line, 11, 16, 1.5f, x: 20);
        Disc(trim, middle, line, 8, 3, 0.5f, x: 29);
        Mesh.Use(paint).Cylinder(new(0, line + 12, middle), new(0, line + 27, middle), 11, Sides, 1.5f);
        Mesh.Use(trim).Cylinder(new(0, line + 27, middle), new(0, line + 29, middle), 8, Sides);
    }

    /// <summary>The near end of a glass, with hairs and a spot of light in it.</summary>
    public void Eyepiece(float z, float line, float radius, Paint paint, Paint trim, uint dot, float hair = 0.16f)
    {
        Ring(paint, line, z, z + 24, radius, radius + 3.5f);
        Ring(trim, line, z + 10, z + 13, radius + 1, radius + 4.2f);
        Reticle(z + 1, line, radius, hair: hair);
        Dot(dot, z + 1, line, 3 * hair);
        Lens(z + 3, line, radius + 0.5f);
    }

    /// <summary>Behind it, nothing of the firearm hides the world.</summary>
    public void Lens(float z, float line, float radius)
    {
        if (_isClose)
        {
            _lens.Use(Surfaces.Material).Flat(Outlines.Moved(Outlines.Circle(radius, 64), 0, line), z);
        }
    }

    /// <summary>
    /// Hides all but an eyepiece from the eye behind it, whose owner sees nothing else while he aims. Its edge is soft,
    /// and lies on the rim of the glass.
    /// </summary>
    private void Shade(float z, float line, float radius)
    {
        if (_isClose)
        {
            _shadePlace = new Vector3(0, line, z - ToShade);
            var rim = radius * (1 - ToShade / ToEye);
            using var upright = _shade.At(Vector3.Zero, pitch: 90);
            using var dark = _shade.Tinted(at =>
                Color.Black with
                {
                    A = Scalars.SmoothStep(0.88f * rim, rim, 1000 * at.Length()),
                }
            );
            _shade
                .Use(Darkness)
                .Lathe(Outlines.Of(0.88f * rim, 0, 0.91f * rim, 0, 0.94f * rim, 0, 0.97f * rim, 0, rim, 0, 140, 0), 64);
        }
    }

    /// <summary>A ring of light round the far glass.</summary>
    public void Lamp(Paint glow, float line, float z, float radius) =>
        Ring(glow, line, z, z + 3, radius, radius + 2.2f);

    /// <summary>Two hairs that leave the middle free, thicker towards the rim.</summary>
    public void Reticle(float z, float line, float radius, float gap = 1.6f, float hair = 0.16f)
    {
        if (!_isClose)
        {
            return;
        }

        foreach (var turn in (float[])[0, 90, 180, 270])
        {
            using var _ = Mesh.At(new Vector3(0, line, z), roll: turn);
            Mesh.Use(Recess).Box(new(0, (gap + radius) / 2, 0), new(hair, radius - gap, 0.1f));
            Mesh.Box(new(0, 0.75f * radius, 0), new(4.4f * hair, radius / 2, 0.1f));
        }
    }

    /// <summary>A circle of light in the glass.</summary>
    public void Halo(uint rgb, float z, float line, float radius, float width)
    {
        if (_isClose)
        {
            using var _ = Mesh.At(0, line, z, pitch: 90);
            Mesh.Use(Glowing(rgb)).Torus(Vector3.Zero, radius, width, 32, 4);
        }
    }

    /// <summary>A spot of light that hangs in the glass.</summary>
    public void Dot(uint rgb, float z, float line, float radius = 0.9f)
    {
        if (_isClose)
        {
            Mesh.Use(Glowing(rgb)).Sphere(new(0, line, z), radius, 8);
        }
    }
}

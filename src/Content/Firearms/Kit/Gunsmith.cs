using Content.Characters;
using Content.Geometry;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Surfaces;

namespace Content.Firearms;

/// <summary>The bones of a firearm.</summary>
internal enum Part
{
    Frame,
    Magazine,
    Action,

    /// <summary>A lid or a cylinder that is opened to reload.</summary>
    Cover,
}

/// <summary>The meshes of a firearm: what an attachment can take the place of is apart from the rest.</summary>
internal enum Piece
{
    Body,
    Sights,
    MagazineFoot,
}

/// <summary>
/// The parts that firearms are put together from, in millimetres. Outlines are runs of z and y, as seen from the side.
/// For a distant view it leaves out bevels and small things.
/// </summary>
internal sealed partial class Gunsmith
{
    private const float Swell = 7;

    private readonly MeshBuilder[] _pieces = [.. Enum.GetValues<Piece>().Select(_ => new MeshBuilder())];
    private readonly MeshBuilder _lens = new();
    private readonly MeshBuilder _shade = new();
    private readonly bool _isClose;
    private (Part Part, Piece Piece) _work;

    public Gunsmith(bool isClose)
    {
        _isClose = isClose;
        _lens.Millimetres();
        _shade.Millimetres();
        foreach (var piece in _pieces)
        {
            piece.Millimetres();
            piece.Skinned(_ => BoneWeights.Rigid((int)_work.Part));
        }
    }

    public static Paint Blued => Of(0x5A616C, 0.36f, 0.6f);
    public static Paint Bright => Of(0xA9AEB5, 0.34f, 0.75f);
    public static Paint Copper => Metal(0xB8693E, 0.34f);
    public static Paint Polymer => Of(0x303338, 0.52f);
    public static Paint Walnut => Of(0x5E3922, 0.38f);
    public static Paint Ebony => Of(0x2C211D, 0.34f);
    public static Paint Recess => Of(0x0C0D0F, 0.8f);

    private MeshBuilder Mesh => _pieces[(int)_work.Piece];
    private int Sides => _isClose ? 16 : 6;

    /// <summary>From the eyepiece of a telescope to the eye behind it, and to the shade between them.</summary>
    private const float ToEye = 74;
    private const float ToShade = 30;

    private static readonly Material Darkness = new("EyepieceShade", Shaders.Transparent);

    private Vector3 _shadePlace;

    /// <summary>Null if nothing was drawn of it.</summary>
    public Model? Build(Piece piece, string name)
    {
        if (_pieces[(int)piece] is not { VertexCount: > 0 } drawn)
        {
            return null;
        }

        var model = drawn.Build(name);
        if (_isClose)
        {
            Wear.On(model.Mesh);
        }

        return model;
    }

    /// <summary>Adds what its owner looks through, if anything: it has to stand still in the mesh of the sights.</summary>
    public void AddLens(SceneObject sights, string name)
    {
        if (_lens.VertexCount > 0)
        {
            sights
                .AddChild("Lens")
                .Add(
                    new MeshRenderer
                    {
                        Mesh = _lens.Build(name).Mesh,
                        SharedMaterial = Surfaces.Material,
                        IsOpening = true,
                        CastsShadows = false,
                    }
                );
        }

        if (_shade.VertexCount > 0)
        {
            var shade = sights.AddChild(FirearmRenderer.ShadeName);
            (shade.IsActive, shade.Transform.LocalPosition) = (false, _shadePlace / 1000);
            shade.Add(
                new MeshRenderer
                {
                    Mesh = _shade.Build($"{name}Shade").Mesh,
                    SharedMaterial = Darkness,
                    CastsShadows = false,
                }
            );
        }
    }

    /// <summary>Until the result is disposed, all is drawn on that bone.</summary>
    public Work Moving(Part part) => Begin(_work with { Part = part });

    /// <summary>Until the result is disposed, what is drawn goes away when an attachment takes its place.</summary>
    public Work Removable(Piece piece) => Begin(_work with { Piece = piece });

    public void Plate(Paint paint, float width, float bevel, params float[] outline) =>
        Mesh.Use(paint).ExtrudeAcross(Outlines.Of(outline), width, _isClose ? bevel : 0);

    /// <summary>A plate with its corners rounded and its rims well worn: a stock.</summary>
    public void Carved(Paint paint, float width, params float[] outline) =>
        Mesh.Use(paint)
            .ExtrudeAcross(
                _isClose ? Outlines.Rounded(Outlines.Of(outline), 12) : Outlines.Of(outline),
                width,
                _isClose ? 7 : 4
            );

    public void Block(Paint paint, Vector3 center, Vector3 size, float bevel = 1.2f) =>
        Mesh.Use(paint).Box(center, size, _isClose ? bevel : 0);

    public void Rod(Paint paint, float y, float from, float to, float radius, float x = 0) =>
        Mesh.Use(paint)
            .Cylinder(new(x, y, from), new(x, y, to), radius, Sides, _isClose ? Math.Min(1.5f, radius / 4) : 0);

    /// <summary>A round thing seen from the side: a knob, a hinge, a pan.</summary>
    public void Disc(Paint paint, float z, float y, float radius, float width, float bevel = 2, float x = 0) =>
        Mesh.Use(paint)
            .Cylinder(
                new(x - width / 2, y, z),
                new(x + width / 2, y, z),
                radius,
                2 * Sides,
                _isClose ? Math.Min(bevel, radius / 4) : 0
            );

    /// <summary>Something round that stands on end, and may run to a point.</summary>
    public void Upright(Paint paint, float z, float from, float to, float radius, float? top = null) =>
        Mesh.Use(paint)
            .Cylinder(new(0, from, z), new(0, to, z), radius, Sides, top is null ? Math.Min(1.5f, radius / 4) : 0, top);

    public void Knob(Paint paint, Vector3 center, float radius) =>
        Mesh.Use(paint).Sphere(center, radius, _isClose ? 14 : 6);

    /// <summary>A rounded body through sections of z, the y of its middle, width and height.</summary>
    public void Body(Paint paint, float squareness, params float[] sections) =>
        Mesh.Use(paint)
            .Loft(
                [
                    .. sections
                        .Chunk(4)
                        .Select(s =>
                            Outlines.Standing(
                                Outlines.Moved(Outlines.Oval(s[2], s[3], _isClose ? 20 : 8, squareness), 0, s[1]),
                                s[0]
                            )
                        ),
                ],
                crease: 50
            );

    /// <summary>A short tube that can be seen through.</summary>
    public void Ring(Paint paint, float y, float from, float to, float inner, float outer)
    {
        using var _ = Mesh.At(0, y, 0, pitch: 90);
        Mesh.Use(paint)
            .Lathe(
                Outlines.Of(inner, from, outer - 0.8f, from, outer, from + 0.8f, outer, to, inner, to, inner, from),
                _isClose ? 48 : 6,
                30
            );
    }

    /// <summary>Strips right through a part, so many in a row along z: vents, serrations, the teeth of a rail.</summary>
    public void Row(Paint paint, int count, float y, float from, float to, Vector3 size)
    {
        foreach (var z in _isClose ? Paths.Spread(from, to, count) : [])
        {
            Mesh.Use(paint).Box(new(0, y, z), size);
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
        foreach (var at in _isClose ? Outlines.Of(places) : [])
        {
            Mesh.Use(paint).Cylinder(new(-width / 2 - 0.8f, at.Y, at.X), new(width / 2 + 0.8f, at.Y, at.X), radius, 8);
        }
    }

    /// <summary>A bent rod through a run of x, y and z.</summary>
    public void Wire(Paint paint, float radius, params float[] through) =>
        Mesh.Use(paint).Tube(Paths.Through(through), radius, _isClose ? 8 : 4);

    /// <summary>Something over the grip, that much thicker than it.</summary>
    public void Sleeve(Paint paint, float from, float to, float thickness)
    {
        using var _ = Mesh.At(Vector3.Zero, pitch: Grips.Rake);
        Mesh.Use(paint)
            .Loft(
                Paths.Sample(
                    4,
                    way =>
                        Outlines.Lying(
                            GripOutline(31.5f + 2 * thickness, 50.5f + 2 * thickness),
                            float.Lerp(from, to, way)
                        )
                )
            );
    }

    /// <summary>The grip, trigger and guard that the right hand is posed for.</summary>
    public void Grip(Paint grip, Paint guard)
    {
        using (Mesh.At(Vector3.Zero, pitch: Grips.Rake))
        {
            float[] sections = [8, 29, 54, -14, 28, 46, -50, 32, 51, -92, 31, 50, -104, 32, 54];
            Mesh.Use(grip).Loft([.. sections.Chunk(3).Select(s => Outlines.Lying(GripOutline(s[1], s[2]), s[0]))]);
        }

        Plate(guard, 13, 1, 14, -27, 66, -29, 76, -22, 78, 2, 83, 2, 81, -25, 68, -33, 12, -31);
        Plate(Brass, 7, 1, 42, 2, 44, -12, 49, -21, 55, -24, 50, -13, 50, 2);
    }

    /// <summary>It reaches forward into the curled fingers, so that their tips lie on its side.</summary>
    private Vector2[] GripOutline(float width, float depth) =>
        Outlines.Moved(Outlines.Oval(width, depth + Swell, _isClose ? 16 : 8, 3), 0, Swell / 2);

    private Work Begin((Part, Piece) work)
    {
        var scope = new Work(this, _work);
        _work = work;
        return scope;
    }

    internal readonly struct Work(Gunsmith smith, (Part, Piece) outer) : IDisposable
    {
        public void Dispose() => smith._work = outer;
    }
}

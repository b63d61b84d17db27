using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Effects;

/// <summary>The flame, sparks, smoke, tracer and case of a shot.</summary>
[Package("ShotEffects")]
internal static class ShotEffects
{
    private static readonly Material Fire = new("MuzzleFlame", Shaders.Additive)
    {
        Albedo = Sprites.Draw("MuzzleFlame", 192, FlameAt),
        Emission = 1.7f,
        IsDoubleSided = true,
    };
    private static readonly Mesh Flame = FlameMesh();

    public static Entry<Tracer> Tracer { get; } =
        new(() =>
            new SceneObject("Tracer").Add(
                new Tracer
                {
                    SharedMaterial = new("Tracer", Shaders.Additive) { Emission = 4 },
                    CastsShadows = false,
                    Length = 2.6f,
                    StartWidth = 0.04f,
                    EndWidth = 0.008f,
                    StartColor = Color.Hex(0xFFD9A0),
                    EndColor = Color.Hex(0xFF7A20, 0.1f),
                }
            )
        );

    public static Entry<MeshRenderer> Case { get; } = new(() => CaseOf("Case", Surfaces.Brass, 4.6f, 26));
    public static Entry<MeshRenderer> Hull { get; } = new(() => CaseOf("Hull", Surfaces.Satin(0xB5231F), 9.5f, 60));

    /// <summary>From afar a flame is larger: it gives the shooter away, and hides nobody's sights.</summary>
    public static MuzzleFlash AddMuzzleFlash(this SceneObject firearm, FirearmDesign design, bool isClose)
    {
        var muzzle = firearm.Find("Muzzle")!;
        var forView =
            !isClose ? 2.2f
            : design.Butt is null ? 0.55f
            : 0.9f;
        var size = forView * (design.IsSilenced ? 0.25f : 0.7f + 0.3f * design.Recoil);
        var flame = muzzle.AddParticles(
            "Flame",
            Fire,
            new()
            {
                IsLocal = true,
                Lifetime = new(0.04f),
                Size = size * new Vector2(0.2f, 0.3f),
            }
        );
        flame.Mesh = Flame;
        var sparks = new ParticleSettings
        {
            Burst = (int)(5 * size),
            Lifetime = new(0.06f, 0.16f),
            Speed = new(4, 11),
            Spread = 22,
            Size = new(0.008f * size),
            Stretch = 0.012f,
            ColorOverLife = Sprites.Cooling,
        };
        var smoke = new ParticleSettings
        {
            Burst = 2,
            Lifetime = new(0.4f, 0.8f),
            Speed = new(0.5f, 1.6f),
            Drag = 4,
            Gravity = -0.06f,
            Spin = 60,
            Size = size * new Vector2(0.12f, 0.2f),
            SizeOverLife = Curve.Linear((0, 0.4f), (1, 1.8f)),
            ColorOverLife = new Gradient((0, Color.Hex(0x9A958E, 0.16f)), (1, Color.Hex(0x9A958E, 0))),
        };
        return muzzle.Add(
            new MuzzleFlash
            {
                _particleSystem = flame,
                _trimmings =
                [
                    muzzle.AddParticles("Sparks", Sprites.Spark, sparks),
                    muzzle.AddParticles("Smoke", Sprites.BrightPuff, smoke),
                ],
                _light = design.IsSilenced ? null : Blink(muzzle, isClose),
            }
        );
    }

    public static ShellEjector AddShellEjector(this SceneObject firearm, FirearmDesign design)
    {
        var port = firearm.Find("Port")!;
        var tumbling = new ParticleSettings
        {
            Lifetime = new(0.7f),
            Size = Vector2.One,
            Gravity = 1,
            Spin = 900,
        };
        return port.Add(
            new ShellEjector
            {
                _particleSystem = port.AddParticles("Cases", Surfaces.Material, tumbling),
                _shellTemplate = (design.IsPumped ? Hull : Case).Value,
                _localEjectionVelocity = new(1.7f, 1.5f, 0.4f),
                _emitVelocityRandomRange = new(0.8f, 1.2f),
            }
        );
    }

    private static Light Blink(SceneObject muzzle, bool isOwn)
    {
        var place = muzzle.AddChild("Blink");
        place.Transform.LocalPosition = new Vector3(0, 0.15f, 0.3f);
        return place.Add(
            new Light
            {
                Color = Color.Hex(0xFFB866),
                Intensity = 1.1f,
                Range = 6,
                IsImportant = isOwn,
                Enabled = false,
            }
        );
    }

    private static MeshRenderer CaseOf(string name, Paint wall, float radius, float length)
    {
        var mesh = new MeshBuilder();
        using var _ = mesh.Millimetres();
        mesh.Use(wall).Cylinder(new(0, 0, -0.3f * length), new(0, 0, length / 2), radius, 8);
        mesh.Use(Surfaces.Brass).Cylinder(new(0, 0, -length / 2), new(0, 0, -0.3f * length), 1.08f * radius, 8);
        return mesh.Build(name).AddTo(new SceneObject(name));
    }

    /// <summary>A star across the barrel and three tongues along it, so that it has a shape from every side.</summary>
    private static Mesh FlameMesh()
    {
        var mesh = new MeshBuilder().Use(Fire);
        Sheet(new(0, 0, 0.15f), Vector3.UnitX / 2, Vector3.UnitY / 2, left: 0);
        foreach (var _ in mesh.Around(3, Vector3.UnitZ))
        {
            Sheet(new(0, 0, 0.65f), 0.7f * Vector3.UnitZ, 0.35f * Vector3.UnitY, left: 0.5f);
        }

        return mesh.Build("MuzzleFlame").Mesh;

        void Sheet(Vector3 middle, Vector3 right, Vector3 up, float left)
        {
            var first = mesh.VertexCount;
            foreach (var corner in (Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
            {
                var uv = new Vector2(left + (corner.X + 1) / 4, (corner.Y + 1) / 2);
                mesh.Vertex(middle + corner.X * right + corner.Y * up, Vector3.Cross(up, right).Normalized, uv);
            }

            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
    }

    /// <summary>The star on the left, a tongue on the right; a white core that cools to orange.</summary>
    private static Color FlameAt(Vector2 place)
    {
        var at = place with { X = 2 * place.X - MathF.Sign(place.X) };
        var heat =
            Scalars.Clamp01(place.X < 0 ? StarAt(at) : TongueAt(at)) * (0.6f + 0.8f * Noise.Clouds(at / 2, 6, 3));
        return Color
            .Lerp(Color.Hex(0xFF5A10), Color.Hex(0xFFEEC4), Scalars.SmoothStep(0.15f, 0.85f, heat))
            .WithAlpha(Scalars.SmoothStep(0, 0.65f, heat));
    }

    private static float StarAt(Vector2 at)
    {
        var angle = MathF.Atan2(at.Y, at.X);
        var tongue = MathF.Pow(Math.Abs(MathF.Cos(2.5f * angle)), 4) * (0.8f + 0.2f * MathF.Sin(2 * angle + 1));
        return 1 - at.Length() / (0.3f + 0.52f * tongue + 0.16f * Sprites.Ragged(at, 17));
    }

    private static float TongueAt(Vector2 at)
    {
        var along = (at.X + 1) / 2;
        var width =
            MathF.Sin(MathF.PI * MathF.Pow(along, 0.6f)) * (0.45f + 0.55f * Noise.Clouds(at / 2, 5, 2, seed: 4));
        return (1 - Math.Abs(at.Y) / (width + 0.001f)) * (1 - 0.8f * along);
    }
}

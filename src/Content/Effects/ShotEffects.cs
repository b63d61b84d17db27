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
    private static readonly Mesh OwnFlame = FlameMesh("OwnMuzzleFlame", tongues: 1);
    private static readonly Mesh Flame = FlameMesh("MuzzleFlame", tongues: 3);

    public static Entry<Tracer> Tracer { get; } = new(() => TracerOf("Tracer", width: 0.04f, emission: 4));

    /// <summary>Seen from behind, where a wider one would be a white blob in the sights.</summary>
    public static Entry<Tracer> OwnTracer { get; } = new(() => TracerOf("OwnTracer", width: 0.012f, emission: 2.5f));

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
                Lifetime = new(isClose ? 0.025f : 0.04f),
                Size = size * new Vector2(0.2f, 0.3f),
            }
        );
        flame.Mesh = isClose ? OwnFlame : Flame;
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
            Burst = isClose ? 1 : 2,
            Lifetime = new(0.4f, 0.8f),
            Speed = isClose ? new(2.5f, 4) : new(0.5f, 1.6f),
            Drag = 4,
            Gravity = -0.06f,
            Spin = 60,
            Size = size * new Vector2(0.12f, 0.2f),
            SizeOverLife = Curve.Linear((0, 0.4f), (1, 1.8f)),
            ColorOverLife = new Gradient(
                (0, Color.Hex(0x9A958E, isClose ? 0.08f : 0.16f)),
                (1, Color.Hex(0x9A958E, 0))
            ),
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
                _blinkSeconds = isClose ? 0.03f : 0.04f,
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
                _shellTemplate = (design.IsShotgun ? Hull : Case).Value,
                _localEjectionVelocity = new(2.4f, 1.3f, 0.2f),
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
                Intensity = isOwn ? 0.4f : 1.1f,
                Range = isOwn ? 4 : 6,
                IsImportant = isOwn,
                Enabled = false,
            }
        );
    }

    private static Tracer TracerOf(string name, float width, float emission) =>
        new SceneObject(name).Add(
            new Tracer
            {
                SharedMaterial = new(name, Shaders.Additive) { Emission = emission },
                CastsShadows = false,
                Length = 2.6f,
                StartWidth = width,
                EndWidth = 0.008f,
                StartColor = Color.Hex(0xFFD9A0),
                EndColor = Color.Hex(0xFF7A20, 0.1f),
            }
        );

    private static MeshRenderer CaseOf(string name, Paint wall, float radius, float length)
    {
        var mesh = new MeshBuilder();
        using var _ = mesh.Millimetres();
        mesh.Use(wall).Cylinder(new(0, 0, -0.3f * length), new(0, 0, length / 2), radius, 8);
        mesh.Use(Surfaces.Brass).Cylinder(new(0, 0, -length / 2), new(0, 0, -0.3f * length), 1.08f * radius, 8);
        return mesh.Build(name).AddTo(new SceneObject(name));
    }

    /// <summary>Jets across the barrel and tongues along it: a single one lies flat, and three have a shape from every side.</summary>
    private static Mesh FlameMesh(string name, int tongues)
    {
        var mesh = new MeshBuilder().Use(Fire);
        Sheet(new(0, 0, 0.15f), Vector3.UnitX / 2, Vector3.UnitY / 2, left: 0);
        foreach (var _ in mesh.Around(tongues, Vector3.UnitZ))
        {
            Sheet(new(0, 0, 0.65f), 0.7f * Vector3.UnitZ, 0.35f * Vector3.UnitX, left: 0.5f);
        }

        return mesh.Build(name).Mesh;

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

    /// <summary>The jets on the left, a tongue on the right; a white core that cools to orange.</summary>
    private static Color FlameAt(Vector2 place)
    {
        var at = place with { X = 2 * place.X - MathF.Sign(place.X) };
        var heat =
            Scalars.Clamp01(place.X < 0 ? JetsAt(at) : TongueAt(at)) * (0.6f + 0.8f * Noise.Clouds(at / 2, 6, 3));
        return Color
            .Lerp(Color.Hex(0xFF5A10), Color.Hex(0xFFEEC4), Scalars.SmoothStep(0.15f, 0.85f, heat))
            .WithAlpha(Scalars.SmoothStep(0, 0.65f, heat));
    }

    // Two to the sides and two shorter ones downwards, as the rows of a texture run: above the bore are the sights.
    private static float JetsAt(Vector2 at)
    {
        var (side, down) = (new Vector2(Math.Abs(at.X), at.Y), new Vector2(0.72f, 0.69f));
        return Math.Max(JetAt(side, Vector2.UnitX, 0.95f), JetAt(side, down, 0.48f));
    }

    private static float JetAt(Vector2 at, Vector2 way, float length)
    {
        var along = Scalars.Clamp01(Vector2.Dot(at, way) / length);
        return TongueAt(new(2 * along - 1, 4 * (at.X * way.Y - at.Y * way.X) / length));
    }

    private static float TongueAt(Vector2 at)
    {
        var along = (at.X + 1) / 2;
        var width =
            MathF.Sin(MathF.PI * MathF.Pow(along, 0.6f)) * (0.45f + 0.55f * Noise.Clouds(at / 2, 5, 2, seed: 4));
        return (1 - Math.Abs(at.Y) / (width + 0.001f)) * (1 - 0.8f * along);
    }
}

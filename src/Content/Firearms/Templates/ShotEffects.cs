/*
 * Makes the particle systems and the light of a shot and hands them to a HeldFirearmEffects on the
 * muzzle. AddTo scales the flash to the firearm, and Particles creates each system so that it
 * waits to be played. The sprites are computed pixel by pixel from functions of a position, and
 * the cases are small built meshes. Materials and meshes are static and shared by all firearms, so
 * a change to one shows on each of them.
 */
using Content.Characters;
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Firearms;

/// <summary>The flame, sparks, smoke and cases of a shot.</summary>
internal static class ShotEffects
{
    private const int Pixels = 96;

    private static readonly Material Flame = new("MuzzleFlame", Shaders.Additive)
    {
        Albedo = Sprite("MuzzleFlame", FlameAt),
        Emission = 3,
    };
    /// <summary>
    /// Both the jet and the sparks are drawn with this.
    /// </summary>
    private static readonly Material Ember = new("MuzzleEmber", Shaders.Additive)
    {
        Albedo = Sprite("MuzzleEmber", at => Color.Hex(0xFFA845, Falloff(at))),
        Emission = 3,
    };
    private static readonly Material Smoke = new("MuzzleSmoke", Shaders.Transparent)
    {
        Albedo = Sprite("MuzzleSmoke", at => Color.Hex(0x9A958E, 0.13f * Falloff(at))),
    };

    private static readonly Mesh Case = CaseOf("Case", Surfaces.Brass, 4.6f, 26);
    private static readonly Mesh Hull = CaseOf("Hull", Surfaces.Satin(0xB5231F), 9.5f, 60);

    /// <summary>
    /// The firearm must already have its Muzzle and Port points, which FirearmModel.Bare adds.
    /// </summary>
    public static HeldFirearmEffects AddTo(SceneObject firearm, FirearmDesign design)
    {
        var (muzzle, port) = (firearm.Find("Muzzle")!, firearm.Find("Port")!);
        // Scales flame, jet and sparks, but not smoke. A recoil of 1 gives 1 and a recoil of 0.5
        // gives 0.85, while a silenced firearm gets 0.25 whatever its recoil.
        var size = design.IsSilenced ? 0.25f : 0.7f + 0.3f * design.Recoil;
        var flame = new ParticleSettings
        {
            Burst = 1,
            IsLocal = true,
            Lifetime = new(0.045f),
            Speed = new(1.5f),
            Spread = 0,
            Size = size * new Vector2(0.2f, 0.28f),
            Spin = 1,
        };
        var jet = new ParticleSettings
        {
            Burst = 3,
            IsLocal = true,
            Lifetime = new(0.04f),
            Speed = size * new Vector2(3, 7),
            Spread = 7,
            Size = new(0.07f * size),
            Stretch = 0.025f,
        };
        // The cast rounds down: 5 sparks at size 1, 4 at 0.85, and a single one when silenced.
        var sparks = new ParticleSettings
        {
            Burst = (int)(5 * size),
            Lifetime = new(0.06f, 0.16f),
            Speed = new(4, 11),
            Spread = 22,
            Size = new(0.006f),
            Stretch = 0.012f,
        };
        // Each puff grows from 0.4 to 1.8 times its size while it fades out, so one of 0.1 goes
        // from 0.04 to 0.18. Negative gravity lets it rise.
        var smoke = new ParticleSettings
        {
            Burst = 2,
            Lifetime = new(0.4f, 0.7f),
            Speed = new(0.4f, 1.2f),
            Drag = 4,
            Gravity = -0.06f,
            Size = new(0.1f, 0.16f),
            SizeOverLife = Curve.Linear((0, 0.4f), (1, 1.8f)),
            ColorOverLife = new Gradient((0, Color.White), (1, Color.White.WithAlpha(0))),
        };
        // No burst is set here, and the system is handed over as _cases, apart from the bursts of
        // the flash. The size is 1 because the meshes already have their real measures.
        var cases = Particles(
            port,
            "Cases",
            Surfaces.Material,
            new()
            {
                Lifetime = new(0.6f),
                Speed = new(1.8f, 2.4f),
                Spread = 10,
                Size = Vector2.One,
                Gravity = 0.8f,
                Spin = 900,
            }
        );
        cases.Mesh = design.IsPumped ? Hull : Case;
        // Negative pitch points up, and 80 degrees of yaw turn the stream almost square to the
        // barrel, so cases fly up and out to the side.
        cases.Transform.LocalRotation = Quaternion.Euler(-38, 80);
        return muzzle.Add(
            new HeldFirearmEffects
            {
                _bursts =
                [
                    Particles(muzzle, "Flame", Flame, flame),
                    Particles(muzzle, "Jet", Ember, jet),
                    Particles(muzzle, "Sparks", Ember, sparks),
                    Particles(muzzle, "Smoke", Smoke, smoke),
                ],
                _cases = cases,
                _light = design.IsSilenced ? null : Blink(muzzle),
            }
        );
    }

    /// <summary>
    /// The light starts switched off, a little above and ahead of the muzzle. Silenced firearms
    /// have none, so users of _light must expect null.
    /// </summary>
    private static Light Blink(SceneObject muzzle)
    {
        var place = muzzle.AddChild("Blink");
        place.Transform.LocalPosition = new Vector3(0, 0.15f, 0.3f);
        return place.Add(
            new Light
            {
                Color = Color.Hex(0xFFB866),
                Intensity = 1.5f,
                Range = 6,
                IsImportant = true,
                Enabled = false,
            }
        );
    }

    /// <summary>
    /// Overrides PlaysOnAwake and Capacity in the settings it is given, so setting them at the call
    /// has no effect. Otherwise a system could go off as soon as the firearm appears.
    /// </summary>
    private static ParticleSystem Particles(
        SceneObject parent,
        string name,
        Material material,
        ParticleSettings settings
    )
    {
        (settings.PlaysOnAwake, settings.Capacity) = (false, 32);
        return parent.AddChild(name).Add(new ParticleSystem { Settings = settings, SharedMaterial = material });
    }

    /// <summary>
    /// Lies along Z, centred on the origin, with a slightly wider brass base over the rear fifth.
    /// For a length of 26 and a radius of 4.6, the base runs from -13 to -7.8 with a radius of
    /// about 4.97, and the wall from there to 13.
    /// </summary>
    private static Mesh CaseOf(string name, Paint wall, float radius, float length)
    {
        var mesh = new MeshBuilder();
        using var _ = mesh.Millimetres();
        mesh.Use(wall).Cylinder(new(0, 0, -0.3f * length), new(0, 0, length / 2), radius, 8);
        mesh.Use(Surfaces.Brass).Cylinder(new(0, 0, -length / 2), new(0, 0, -0.3f * length), 1.08f * radius, 8);
        return mesh.Build(name).Mesh;
    }

    /// <summary>A white core with five uneven tongues that cool to orange.</summary>
    private static Color FlameAt(Vector2 at)
    {
        var angle = MathF.Atan2(at.Y, at.X);
        // The cosine peaks every 72 degrees, which makes five tongues, and the fourth power
        // narrows them. The sine varies their length between 0.6 and 1. At the seam where the
        // angle jumps from pi to -pi, both sides give the same value.
        var tongue = MathF.Pow(Math.Abs(MathF.Cos(2.5f * angle)), 4) * (0.8f + 0.2f * MathF.Sin(2 * angle + 1));
        // Heat falls from 1 in the centre to 0 at the flame's edge. That edge lies at most 0.38 +
        // 0.58 + 0.04 = 1 from the centre, so no tongue is cut off by the sprite's border, and at
        // least 0.34, so the division is never by zero.
        var heat = Scalars.Clamp01(1 - at.Length() / (0.38f + 0.58f * tongue + 0.04f * MathF.Sin(17 * angle)));
        return Color
            .Lerp(Color.Hex(0xFF6A14), Color.Hex(0xFFF6DC), Scalars.SmoothStep(0.15f, 0.8f, heat))
            .WithAlpha(Scalars.SmoothStep(0, 0.6f, heat));
    }

    /// <summary>
    /// The edges are given in reverse, so this is 1 in the centre, 0.5 halfway and 0 from a
    /// distance of 1 on, which leaves the sprite's corners empty.
    /// </summary>
    private static float Falloff(Vector2 at) => Scalars.SmoothStep(1, 0, at.Length());

    /// <summary>
    /// Goes row by row and asks for the colour at each pixel's centre, with both axes scaled to run
    /// from -1 to 1. The first pixel of a row is at 0.5 * 2 / 96 - 1, about -0.99, and the last at
    /// about 0.99.
    /// </summary>
    private static Texture Sprite(string name, Func<Vector2, Color> colorAt) =>
        new(
            Pixels,
            Pixels,
            [
                .. Enumerable
                    .Range(0, Pixels * Pixels)
                    .Select(i =>
                        (Color32)colorAt(new Vector2(i % Pixels + 0.5f, i / Pixels + 0.5f) * 2 / Pixels - Vector2.One)
                    ),
            ]
        )
        {
            Name = name,
        };
}

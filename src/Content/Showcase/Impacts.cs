/*
 * Prepares the marks of bullet strikes: a burst of sparks, a burst of dust and a stock of bullet
 * holes, all handed to a ShotMarks component under the owner. Nothing shows at first, since the
 * bursts do not play on awake and the holes are inactive. The hole's picture is computed pixel by
 * pixel once, when the class is initialised, and all the holes are made from that one model.
 */
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

/// <summary>What a bullet leaves where it strikes.</summary>
internal static class Impacts
{
    /// <summary>
    /// The holes are all created up front in AddShotMarks, so this is also the number of scene
    /// objects added for each owner.
    /// </summary>
    private const int HoleCount = 40;
    private const int HolePixels = 32;

    private static readonly Material Spark = new("Spark", Shaders.Additive)
    {
        Color = Color.Black,
        EmissionColor = Color.Hex(0xFFB050),
        Emission = 6,
    };
    private static readonly Material Dust = new("Dust", Shaders.Decal);
    private static readonly Model Hole = DrawHole();

    public static void AddShotMarks(this SceneObject owner, Visitor visitor, TourSounds sounds)
    {
        var marks = owner.AddChild("ShotMarks");
        var sparks = new ParticleSettings
        {
            Burst = 8,
            Spread = 60,
            Speed = new(1.5f, 5),
            Size = new(0.012f),
            Lifetime = new(0.1f, 0.35f),
            Gravity = 1,
            Stretch = 0.02f,
            ColorOverLife = new Gradient((0, Color.White), (1, Color.Hex(0xFF4000, 0))),
        };
        var dust = new ParticleSettings
        {
            Burst = 4,
            Spread = 25,
            Speed = new(0.3f, 1.4f),
            Size = new(0.2f, 0.4f),
            Lifetime = new(0.5f, 1),
            Drag = 3,
            Spin = 60,
            SizeOverLife = Curve.Linear((0, 0.3f), (1, 1.3f)),
            ColorOverLife = new Gradient((0, Color.Hex(0xC8C0B4, 0.5f)), (1, Color.Hex(0xC8C0B4, 0))),
        };
        marks.Add(
            new ShotMarks
            {
                _visitor = visitor,
                _sounds = sounds,
                _debris = [AddBurst(marks, Spark, sparks), AddBurst(marks, Dust, dust)],
                _holes =
                [
                    .. Enumerable
                        .Range(0, HoleCount)
                        .Select(_ =>
                            Hole.AddTo(marks.AddChild(new SceneObject("Hole") { IsActive = false })).Transform
                        ),
                ],
            }
        );
    }

    /// <summary>
    /// Writes into the settings it is given, so each burst needs its own instance. The material's
    /// name becomes the child's name.
    /// </summary>
    private static ParticleSystem AddBurst(SceneObject parent, Material material, ParticleSettings settings)
    {
        (settings.PlaysOnAwake, settings.Duration) = (false, 0.05f);
        return parent
            .AddChild(material.Name)
            .Add(new ParticleSystem { SharedMaterial = material, Settings = settings });
    }

    private static Model DrawHole()
    {
        var texture = new Texture(HolePixels, HolePixels);
        for (var i = 0; i < texture.Pixels.Length; i++)
        {
            // Maps pixel centres to the range -1 to 1 about the middle: column 0 gives -0.96875
            // and column 31 gives 0.96875.
            var offset =
                (new Vector2(i % HolePixels, i / HolePixels) + new Vector2(0.5f)) / HolePixels * 2 - Vector2.One;
            var angle = MathF.Atan2(offset.Y, offset.X);
            // The radius of the ragged rim, between 0.53 and 0.97, so it never reaches the
            // picture's edge at 1. The factors 5 and 9 must stay whole numbers, or a seam would
            // show where the angle jumps from π to -π.
            var chipped = 0.75f + 0.12f * MathF.Sin(5 * angle) + 0.1f * MathF.Sin(9 * angle + 1);
            // The limits run from high to low, so this falls with distance: 1 (black) within 0.25
            // of the middle, 0 (grey) beyond 0.42. Alpha below works likewise, opaque within 0.3
            // and gone at the rim.
            var depth = Scalars.SmoothStep(0.42f, 0.25f, offset.Length());
            texture.Pixels[i] = Color
                .Lerp(Color.Hex(0x4A4640), Color.Black, depth)
                .WithAlpha(Scalars.SmoothStep(chipped, 0.3f, offset.Length()));
        }

        var quad = new MeshBuilder().Use(
            new Material("BulletHole", Shaders.Decal) { Albedo = texture, IsDoubleSided = true }
        );
        quad.Picture(Vector3.Zero, new Vector2(0.09f));
        return quad.Build("BulletHole");
    }
}

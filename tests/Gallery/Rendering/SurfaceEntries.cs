/*
 * Lays out material samples in one mesh and shows them in the studio. Use sets the material for
 * the shapes that follow it, so it has to stand before its shape. Three rows of six balls vary in
 * roughness; a further column at x 6 holds glass, a glow and a box with the generated surface map.
 */
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery;

internal static class SurfaceEntries
{
    /// <summary>Brass, paint and steel from polished to dull; then glass, a glow and a surface map.</summary>
    [GalleryEntry]
    public static void Surfaces(Stage stage)
    {
        var balls = new MeshBuilder();
        foreach (
            var (row, (color, metallic)) in new (uint, float)[] { (0xE8B860, 1), (0xB02A22, 0), (0xC8CCD2, 1) }.Index()
        )
        {
            for (var i = 0; i < 6; i++)
            {
                balls.Use(
                    new Material("Sample")
                    {
                        Color = Color.Hex(color),
                        Metallic = metallic,
                        Roughness = 0.05f + i * 0.17f,
                    }
                );
                // Roughness runs from 0.05 to 0.9 along a row. Centres lie at 0.42 plus the row
                // number, so the lowest balls touch y 0 and the rows keep 0.16 apart.
                balls.Sphere(new Vector3(i, 0.42f + row, 0), 0.42f, sides: 32);
            }
        }

        balls.Use(new Material("Glass", Shaders.Glass) { Color = Color.Hex(0x9FD0D8, 0.12f), Roughness = 0.05f });
        balls.Sphere(new Vector3(6, 2.42f, 0), 0.42f, sides: 32);
        balls.Use(
            new Material("Glow")
            {
                Color = Color.Black,
                EmissionColor = Color.Hex(0x30E0D0),
                Emission = 6,
            }
        );
        balls.Sphere(new Vector3(6, 1.42f, 0), 0.3f, sides: 32);
        balls.Use(
            new Material("Studded")
            {
                Color = Color.Hex(0x8090A8),
                Roughness = 0.4f,
                SurfaceMap = Studs(),
                TextureScale = new Vector2(5),
            }
        );
        balls.Box(new Vector3(6, 0.4f, 0), new Vector3(0.8f), bevel: 0.04f);

        var samples = new SceneObject("Samples");
        balls.Build("Samples").AddTo(samples);
        stage.ShowInStudio(samples, yaw: -8);
    }

    private static Texture Studs()
    {
        var map = new Texture(64, 64);
        for (var i = 0; i < map.Pixels.Length; i++)
        {
            // Maps pixels to a range from -1 to just under 1 around the centre. Inside radius 0.75
            // the first two channels follow the offset: pixel (48, 32) has offset (0.5, 0) and
            // gets 0.8 and 0.5. The factor 0.6 keeps them between 0.05 and 0.95; outside the disc
            // both are 0.5.
            var offset = new Vector2(i % 64, i / 64) / 32 - Vector2.One;
            map.Pixels[i] = Color32.From(
                new Vector4(new Vector2(0.5f) + (offset.Length() < 0.75f ? offset * 0.6f : default), 1, 1)
            );
        }

        return map;
    }
}

using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Levels;

internal static class Weather
{
    private static readonly Material Drops = new("Rain", Shaders.Transparent) { Color = Color.Hex(0xB4C6E4, 0.3f) };
    private static readonly Material Flakes = new("Snow", Shaders.Transparent) { Color = Color.Hex(0xE4ECF8, 0.7f) };

    /// <summary>Rain that fills a box of the level's space. Nothing stops a drop, so keep roofs out of the box.</summary>
    public static void Rain(this LevelBuilder level, Bounds air) =>
        level.Fill(
            air,
            Drops,
            perCubicMetre: 0.16f,
            new()
            {
                Spread = 2,
                Speed = new Vector2(11, 12.1f),
                Size = new Vector2(0.012f, 0.018f),
                Stretch = 0.04f,
                NearFade = 6,
            }
        );

    /// <summary>Slow flakes that fill a box of the level's space.</summary>
    public static void Snowfall(this LevelBuilder level, Bounds air) =>
        level.Fill(
            air,
            Flakes,
            perCubicMetre: 0.07f,
            new()
            {
                Spread = 14,
                Speed = new Vector2(0.81f, 0.99f),
                Size = new Vector2(0.014f, 0.03f),
                NearFade = 3,
            }
        );

    /// <param name="level">Where it falls.</param>
    /// <param name="air">The slowest live long enough to cross it.</param>
    /// <param name="material">It is named after this.</param>
    /// <param name="perCubicMetre">How many are in the air.</param>
    /// <param name="looks">All but how many there are and how long they live.</param>
    private static void Fill(
        this LevelBuilder level,
        Bounds air,
        Material material,
        float perCubicMetre,
        ParticleSettings looks
    )
    {
        var (count, seconds) = (air.Size.X * air.Size.Y * air.Size.Z * perCubicMetre, air.Size.Y / looks.Speed.X);
        var cloud = level.Root.AddChild(material.Name);
        cloud.Transform.LocalPose = new Pose(air.Center with { Y = air.Max.Y }, Quaternion.Euler(90, 0));
        (looks.Loops, looks.Rate, looks.Capacity) = (true, count / seconds, (int)(count * 1.1f));
        (looks.Volume, looks.Lifetime) = (new Vector3(air.Size.X, air.Size.Z, 0.3f), new Vector2(seconds));
        cloud.Add(
            new ParticleSystem
            {
                SharedMaterial = material,
                CastsShadows = false,
                Settings = looks,
            }
        );
    }
}

using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Levels;

internal static class Weather
{
    private const float FallSpeed = 11;
    private const float DropsPerCubicMetre = 0.16f;

    /// <summary>Rain that fills a box of the level's space. Nothing stops a drop, so keep roofs out of the box.</summary>
    public static void Rain(this LevelBuilder level, Bounds air)
    {
        var (drops, seconds) = (air.Size.X * air.Size.Y * air.Size.Z * DropsPerCubicMetre, air.Size.Y / FallSpeed);
        var cloud = level.Root.AddChild("Rain");
        cloud.Transform.LocalPose = new Pose(air.Center with { Y = air.Max.Y }, Quaternion.Euler(90, 0));
        cloud.Add(
            new ParticleSystem
            {
                SharedMaterial = new Material("Rain", Shaders.Transparent) { Color = Color.Hex(0xB4C6E4, 0.3f) },
                CastsShadows = false,
                Settings = new ParticleSettings
                {
                    Loops = true,
                    Rate = drops / seconds,
                    Capacity = (int)(drops * 1.1f),
                    Volume = new Vector3(air.Size.X, air.Size.Z, 0.3f),
                    Spread = 2,
                    Lifetime = new Vector2(seconds),
                    Speed = new Vector2(1, 1.1f) * FallSpeed,
                    Size = new Vector2(0.012f, 0.018f),
                    Stretch = 0.04f,
                    NearFade = 6,
                },
            }
        );
    }

    /// <summary>Slow flakes that fill a box of the level's space.</summary>
    public static void Snowfall(this LevelBuilder level, Bounds air)
    {
        const float speed = 0.9f;
        var (flakes, seconds) = (air.Size.X * air.Size.Y * air.Size.Z * 0.07f, air.Size.Y / speed);
        var cloud = level.Root.AddChild("Snow");
        cloud.Transform.LocalPose = new Pose(air.Center with { Y = air.Max.Y }, Quaternion.Euler(90, 0));
        cloud.Add(
            new ParticleSystem
            {
                SharedMaterial = new Material("Snow", Shaders.Transparent) { Color = Color.Hex(0xE4ECF8, 0.7f) },
                CastsShadows = false,
                Settings = new ParticleSettings
                {
                    Loops = true,
                    Rate = flakes / seconds,
                    Capacity = (int)(flakes * 1.1f),
                    Volume = new Vector3(air.Size.X, air.Size.Z, 0.3f),
                    Spread = 14,
                    Lifetime = new Vector2(seconds),
                    Speed = new Vector2(0.9f, 1.1f) * speed,
                    Size = new Vector2(0.014f, 0.03f),
                    NearFade = 3,
                },
            }
        );
    }
}

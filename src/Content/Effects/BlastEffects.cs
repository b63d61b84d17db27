using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>What a charge leaves in the air on both sides of a wall that it has opened. They play as soon as they wake.</summary>
internal static class BlastEffects
{
    /// <param name="spot">On the face of the wall, looking into it.</param>
    /// <param name="wall">How thick it is.</param>
    public static void AddBlast(this SceneObject spot, float wall)
    {
        foreach (var (z, yaw) in (List<(float, float)>)[(-0.2f, 180), (wall + 0.2f, 0)])
        {
            var side = new Pose(new(0, 0, z), Quaternion.Euler(0, yaw, 0));
            Spray("Dust", Sprites.Puff, Dust, side);
            Spray("Stones", Sprites.Chip, Stones, side);
        }

        void Spray(string name, Material look, ParticleSettings settings, Pose pose)
        {
            var spray = spot.AddParticles(name, look, settings);
            spray.Settings.PlaysOnAwake = true;
            spray.Transform.LocalPose = pose;
        }
    }

    /// <summary>Few and large: more, and nobody sees the hole.</summary>
    private static ParticleSettings Dust =>
        new()
        {
            Duration = 0.2f,
            Burst = 26,
            Volume = new(2.2f, 2.2f, 0.3f),
            Spread = 55,
            Speed = new(1.5f, 7),
            Size = new(1.1f, 2.4f),
            Lifetime = new(4, 9),
            Drag = 2.4f,
            Gravity = 0.012f,
            Spin = 14,
            NearFade = 2.5f,
            SizeOverLife = Curve.Linear((0, 0.35f), (0.1f, 1), (1, 1.7f)),
            ColorOverLife = new(
                (0, Color.Hex(0xD8D2C6, 0.55f)),
                (0.25f, Color.Hex(0xC8C4BC, 0.22f)),
                (1, Color.Hex(0xB8BAC0, 0))
            ),
        };

    private static ParticleSettings Stones =>
        new()
        {
            Duration = 0.1f,
            Burst = 40,
            Volume = new(2, 2, 0.2f),
            Spread = 50,
            Speed = new(4, 12),
            Size = new(0.05f, 0.17f),
            Lifetime = new(0.7f, 1.5f),
            Gravity = 1,
            Spin = 400,
            ColorOverLife = new((0, Color.Hex(0x8A8E96)), (0.9f, Color.Hex(0x8A8E96)), (1, Color.Hex(0x8A8E96, 0))),
        };
}

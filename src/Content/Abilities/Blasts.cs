using Content.Baking;
using Content.Effects;
using Content.Sounds;
using Content.Stats;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Abilities;

/// <summary>
/// What is left of a tin or a charge in the moment in which it goes off. All are drawn as if they reached ten metres, and shown
/// as far as they do.
/// </summary>
[Package("Abilities")]
internal static class Blasts
{
    private const float Seconds = 3;

    private static readonly Material Flame = new("BlastFlame", Shaders.Additive)
    {
        Albedo = Sprites.Puff.Albedo,
        Emission = 2.2f,
    };

    public static Entry<NetworkObject> ShrapnelBlast { get; } =
        new(() => Build("ShrapnelTin", ExplosionSheets.ShrapnelBlast, PropSounds.Explosion, DrawFire));

    public static Entry<NetworkObject> TripBlast { get; } =
        new(() => Build("TripCharge", ExplosionSheets.TripBlast, PropSounds.Explosion, DrawFire));

    /// <summary>Of a charge that opens a wall.</summary>
    public static Entry<NetworkObject> WallBlast { get; } =
        new(() => Build("WallCharge", ExplosionSheets.WallBlast, PropSounds.Explosion, DrawFire, sparesFriends: false));

    public static Entry<NetworkObject> FlashBurst { get; } =
        new(() => Build("FlashTin", ExplosionSheets.FlashBurst, PropSounds.Concussion, DrawFlash));

    private static NetworkObject Build(
        string ability,
        Entry<ExplosionConfig> config,
        Entry<SoundBankAsset> sounds,
        Action<SceneObject> draw,
        bool sparesFriends = true
    )
    {
        var root = Looks($"{ability}Blast", draw);
        var networked = root.Add<NetworkObject>();
        root.Add<StatRegistry>();
        root.Add<DamageDealerProxy>();
        root.Add(
            new Explosion
            {
                _explosionConfig = config.Value,
                _explosionSoundFX = sounds.Value,
                _damagedById = ability,
                _friendlyFireDamage = !sparesFriends,
            }
        );
        root.Add(new DespawnAfterDelay { _delay = Seconds });
        return networked;
    }

    private static SceneObject Looks(string name, Action<SceneObject> draw)
    {
        var root = new SceneObject(name);
        draw(root);
        foreach (var system in root.GetAllInChildren<ParticleSystem>(includeInactive: true))
        {
            (system.Settings.PlaysOnAwake, system.Settings.Capacity) = (true, 96);
        }

        return root;
    }

    private static void DrawFire(SceneObject root)
    {
        Blink(root, 0xFFB060, 9, 14);
        root.AddParticles(
            "Core",
            Sprites.Spark,
            new()
            {
                Burst = 7,
                Spread = 180,
                Speed = new(0.8f, 5),
                Size = new(2.7f, 4.7f),
                Lifetime = new(0.08f, 0.2f),
                ColorOverLife = Sprites.Cooling,
            }
        );
        root.AddParticles(
            "Fire",
            Flame,
            new()
            {
                Burst = 34,
                Spread = 180,
                Speed = new(5, 34),
                Drag = 6,
                Gravity = -0.15f,
                Size = new(1.6f, 3.8f),
                Spin = 90,
                Lifetime = new(0.25f, 0.6f),
                SizeOverLife = Curve.Linear((0, 0.4f), (0.3f, 1), (1, 1.5f)),
                ColorOverLife = new Gradient(
                    (0, Color.Hex(0xFFE9B0)),
                    (0.25f, Color.Hex(0xFF8A28, 0.7f)),
                    (0.6f, Color.Hex(0xB83810, 0.35f)),
                    (1, Color.Hex(0x601808, 0))
                ),
            }
        );
        root.AddParticles(
            "Smoke",
            Sprites.Puff,
            new()
            {
                Burst = 30,
                Spread = 180,
                StartDelay = 0.05f,
                Speed = new(2, 12),
                Drag = 3,
                Gravity = -0.06f,
                Size = new(1.7f, 4.4f),
                Spin = 35,
                Lifetime = new(1.2f, 2.6f),
                SizeOverLife = Curve.Linear((0, 0.4f), (0.3f, 1), (1, 1.7f)),
                ColorOverLife = new Gradient(
                    (0, Color.Hex(0x3A342E, 0)),
                    (0.12f, Color.Hex(0x7A7268, 0.8f)),
                    (1, Color.Hex(0xA8A298, 0))
                ),
            }
        );
        root.AddParticles(
            "Splinters",
            Sprites.Spark,
            new()
            {
                Burst = 60,
                Spread = 180,
                Speed = new(12, 40),
                Drag = 2,
                Gravity = 1,
                Size = new(0.035f, 0.08f),
                Stretch = 0.03f,
                Lifetime = new(0.3f, 0.9f),
                ColorOverLife = Sprites.Cooling,
            }
        );
    }

    private static void DrawFlash(SceneObject root)
    {
        Blink(root, 0xF4F8FF, 14, 18);
        root.AddParticles(
            "Core",
            Sprites.Spark,
            new()
            {
                Burst = 6,
                Spread = 180,
                Speed = new(0.2f, 1),
                Size = new(2.7f, 5),
                Lifetime = new(0.1f, 0.24f),
                ColorOverLife = new Gradient((0, Color.White), (1, Color.Hex(0xB8D8FF, 0))),
            }
        );
        root.AddParticles(
            "Rays",
            Sprites.Spark,
            new()
            {
                Burst = 40,
                Spread = 180,
                Speed = new(11, 29),
                Drag = 6,
                Size = new(0.03f, 0.07f),
                Stretch = 0.05f,
                Lifetime = new(0.15f, 0.4f),
                ColorOverLife = new Gradient((0, Color.White), (1, Color.Hex(0x90C0FF, 0))),
            }
        );
        root.AddParticles(
            "Mist",
            Sprites.BrightPuff,
            new()
            {
                Burst = 14,
                Spread = 180,
                Speed = new(1.1f, 4.5f),
                Drag = 4,
                Size = new(0.9f, 1.8f),
                Spin = 40,
                Lifetime = new(0.8f, 1.8f),
                SizeOverLife = Curve.Linear((0, 0.4f), (1, 1.6f)),
                ColorOverLife = new Gradient((0, Color.Hex(0xFFFFFF, 0.55f)), (1, Color.Hex(0xD8E0E8, 0))),
            }
        );
    }

    private static void Blink(SceneObject root, uint color, float intensity, float range)
    {
        var place = root.AddChild("Blink");
        place.Transform.LocalPosition = new(0, 0.4f, 0);
        place.Add(new FadingLight { _light = place.Shine(color, intensity, range), _seconds = 0.35f });
    }
}

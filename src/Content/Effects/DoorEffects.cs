using Content.Baking;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Effects;

[Package("Impacts")]
internal static class DoorEffects
{
    /// <summary>A vault's door gives way with a thud, and the dust of years sinks from its lintel. It belongs at the sill.</summary>
    public static Entry<ParticleAndSoundFX> Unsealing { get; } =
        new(() =>
        {
            var root = new SceneObject("Unsealing");
            var sinking = new ParticleSettings
            {
                Duration = 2.6f,
                Burst = 22,
                Volume = new(1.4f, 0.9f, 0.2f),
                Spread = 75,
                Speed = new(0.4f, 2.2f),
                Size = new(0.5f, 0.9f),
                Lifetime = new(1.4f, 2.6f),
                Drag = 2,
                Gravity = 0.07f,
                Spin = 30,
                NearFade = 1.2f,
                SizeOverLife = Curve.Linear((0, 0.3f), (1, 1.5f)),
                ColorOverLife = new((0, Color.Hex(0xCFC7B8, 0.4f)), (1, Color.Hex(0xCFC7B8, 0))),
            };
            var dust = root.AddParticles("Dust", Sprites.Puff, sinking);
            dust.Transform.LocalPose = new(new(0, 2.1f, 0), Quaternion.Euler(90, 0));
            var sound = root.AddEmitter(Emitters.Middle);
            sound.Clip = PropSounds.Doors.Clip("Unsealed");
            return root.Add(new ParticleAndSoundFX { _audioFX = sound, _particleFX = dust });
        });
}

using Content.Animations;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Content.Rigs;

internal static class CharacterViews
{
    /// <summary>Lets an armed body with a loadout be seen, heard, and seen through.</summary>
    public static void AddTo(SceneObject body)
    {
        // What the first-person clips are composed for.
        body.Require<FirearmSimulator>()._standardizedFOV = 55;
        body.Add<OutlineRoot>();
        body.Add<HelmetDropper>();
        body.Add<VoicePlayer>();
        body.Add<Callouts>();
        body.Add(
            new CharacterCameraShake
            {
                _bulletImpactShakeAmplitude = 0.5f,
                _bulletImpactShakeFrequency = 1.5f,
                _bulletImpactShakeDuration = 0.18f,

                // A blast is felt as a blow: faster swings would be mere noise.
                _explosionAmplitudeGain = 1.8f,
                _explosionFrequencyGain = 1.4f,
                _explosionDuration = 0.7f,
            }
        );
        body.Add(
            new CharacterRenderRoot
            {
                _1PVCharacterAnimationRenderer = AnimationSets.AddRenderer(
                    body.AddChild("FirstPersonAnimation"),
                    ViewContext.FirstPersonView
                ),
                _3PVCharacterAnimationRenderer = AnimationSets.AddRenderer(
                    body.AddChild("ThirdPersonAnimation"),
                    ViewContext.ThirdPersonView
                ),
                _noneAnimationSet = AnimationSets.None,
                _bonds = Handiworks.Bonds.Value,
            }
        );
    }
}

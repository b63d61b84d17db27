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
        body.Add<CharacterCameraShake>();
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
            }
        );
    }
}

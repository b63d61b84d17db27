/*
 * Builds the arms, dresses them, puts a copy of the close-up firearm in their hands and wires both
 * to a HeldFirearm. The arms' mixer moves the firearm through its bone, while the firearm's own
 * Animator moves its parts as the arms' companion. Layers and shadows are set last, over the whole
 * tree.
 */
using Content.Characters;
using Content.Effects;
using Engine.Animation;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Firearms;

/// <summary>Puts together the template of a firearm in its owner's hands.</summary>
internal static class FirstPersonRig
{
    public static HeldFirearm Build(FirearmDesign design)
    {
        var root = new SceneObject($"{design.Name}Held");
        var arms = root.AddChild("Arms");
        var mixer = arms.Add(new AnimationMixer { _skeleton = Skeletons.FirstPersonArms.Value });
        Figure.Wear(mixer, "Sleeves", Wardrobe.FirstPersonSleeves.Value);
        Figure.Wear(mixer, "Gloves", Wardrobe.FirstPersonGloves.Value);
        // A clone, so that the attachment, effects and layers added here stay off the shared
        // close-up. It has to bring an Animator, which is required below.
        var firearm = arms.AddChild(Arsenal.CloseUps[design.Name].Value.Clone());
        // From here on the firearm goes where the clips put Bone.Firearm, the same pose from which
        // they place both hands.
        mixer.Attach(firearm.Transform, Bone.Firearm);
        var held = root.Add(
            new HeldFirearm
            {
                _arms = arms.Add(
                    new Animator
                    {
                        _controller = new FirstPersonMotions(design).Controller(),
                        _companion = firearm.Require<Animator>(),
                    }
                ),
                _flash = firearm.AddMuzzleFlash(design, isClose: true),
                _ejector = firearm.AddShellEjector(design),
                _magazineSize = design.MagazineSize,
                _secondsPerShot = design.SecondsPerShot,
                _reloadSeconds = design.ReloadSeconds,
                _drawSeconds = design.DrawSeconds,
                _isAutomatic = design.IsAutomatic,
                _loadsShellByShell = design.Reload.IsShellByShell,
            }
        );
        // This has to come after the flash and the ejector are added, or their objects would miss
        // the layer. Objects without a renderer only get the layer.
        foreach (var part in root.SelfAndDescendants())
        {
            part.Layer = GameLayers.StackedCamera;
            part.Get<Renderer>()?.CastsShadows = false;
        }

        return held;
    }
}

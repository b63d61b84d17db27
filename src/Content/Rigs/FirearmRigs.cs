/*
 * Assembles a FirearmRenderer for each design in Arsenal, once for the player's own view and once
 * for how others see it. Each makes an entry per design, and Build does the work: it starts from
 * the bare model, adds the aiming point, muzzle flash and shell ejector, and finally gathers the
 * parts by name into the renderer. The two views run through the same steps and differ where
 * isClose is tested.
 */
using Content.Baking;
using Content.Effects;
using Content.Firearms;
using Content.Looks;
using Content.Sounds;
using Content.Stats;
using Engine.Animation;
using Engine.Injection;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Rigs;

/// <summary>The firearms as a match shows them, by their designs.</summary>
[Package("FirearmLooks")]
internal static class FirearmRigs
{
    public static IReadOnlyDictionary<string, Entry<FirearmRenderer>> FirstPerson { get; } =
        Each("FirstPerson", isClose: true);
    public static IReadOnlyDictionary<string, Entry<FirearmRenderer>> ThirdPerson { get; } =
        Each("ThirdPerson", isClose: false);

    /// <summary>
    /// Designs are keyed by name, so two of the same name would make ToDictionary throw. The suffix
    /// matches the one that Build appends to the object's own name.
    /// </summary>
    private static Dictionary<string, Entry<FirearmRenderer>> Each(string suffix, bool isClose) =>
        Arsenal.All.ToDictionary(
            design => design.Name,
            design => new Entry<FirearmRenderer>(() => Build(design, isClose), design.Name + suffix)
        );

    private static FirearmRenderer Build(FirearmDesign design, bool isClose)
    {
        var root = FirearmModel.Bare(design, isClose);
        var mixer = root.Require<AnimationMixer>();
        // In the third person the animation is tied to the firearm's skinned renderer for culling.
        // In the first person it is tied to none.
        mixer.CulledWith = isClose ? null : root.Require<SkinnedMeshRenderer>();
        root.Name += isClose ? "FirstPerson" : "ThirdPerson";

        // It is put on the eye's near plane, and the sight is to be as large as it was drawn for, though aiming
        // narrows the lens.
        var relief = design.EyeRelief / 1000 * FirearmSheets.All[design.Name].Value.FirearmStats.ADSFlatness;
        // Lengths in a design are a thousandth of the scene's unit, hence the divisions by 1000.
        // The point lies behind the sight by the relief less the near clip. With a relief of 0.2
        // and a near clip of 0.05 it is 0.15 behind, and the eye, another 0.05 back, ends up the
        // full 0.2 from the sight.
        var alignment = root.AddChild(FirearmRenderer.AlignmentName).Transform;
        alignment.LocalPosition = design.Sight / 1000 - Vector3.UnitZ * (relief - Cameras.NearClip);
        var (flash, ejector) = (root.AddMuzzleFlash(design, isClose), root.AddShellEjector(design));
        root.Add<SmartInjectionRoot>();
        if (isClose)
        {
            root.MakeFirstPerson();
        }

        // This comes last because the renderers are gathered from whatever hangs below the root by
        // now. Muzzle, Sight, Magazine and Grip must exist in every model, since their transforms
        // are read at once, whereas the magazine and iron sight objects may be null.
        return root.Add(
            new FirearmRenderer
            {
                _animPlayer = mixer,
                _meshRenderers = [.. root.GetAllInChildren<SkinnedMeshRenderer>()],
                _muzzleTransform = root.Find("Muzzle")!.Transform,
                _sightTransform = root.Find("Sight")!.Transform,
                _magazineObject = root.Find($"{Piece.MagazineFoot}"),
                _ironSightObject = root.Find($"{Piece.Sights}"),
                _magazineTransform = root.Find("Magazine")!.Transform,
                _gripTransform = root.Find("Grip")!.Transform,
                _aimDownSightsAlignmentTransform = alignment,
                _playAudioAnimationEventReceiver = root.Add<PlayAudioAnimationEventReceiver>(),
                _workSounds = GadgetSounds.Handling.Value,

                // Only in one's own hands is the pump seen to throw the hull out.
                _playFXAnimationEventReceiver =
                    (isClose && design.IsWorked) || design.KeepsCases ? root.Add<PlayFXAnimationEventReceiver>() : null,
                _muzzleFlash = flash,
                _shellEjector = ejector,
                _bulletTracerTemplate = (isClose ? ShotEffects.OwnTracer : ShotEffects.Tracer).Value,
            }
        );
    }
}

/*
 * Turns a firearm design into a scene object whose parts move on a small skeleton. Bare draws the
 * pieces, skins them to Parts and adds the named points that effects and attachments look up.
 * Build puts an Animator on top, with a controller whose clips get their poses from Bones. Bones
 * also serves PartMotions, so its order has to agree with Parts.
 */
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Firearms;

/// <summary>A firearm by itself: one skinned mesh, the clips of its moving parts, and its named points.</summary>
internal static class FirearmModel
{
    /// <summary>
    /// Bones stand in the order of Part's values, and each one but the frame hangs from bone 0, so
    /// Frame has to be the first value. The bind poses are identities: a bone's pose is therefore
    /// how far its part has moved from where it was drawn.
    /// </summary>
    public static readonly Skeleton Parts = new(
        "Firearm",
        [
            .. Enum.GetValues<Part>()
                .Select(part => ($"{part}", part == Part.Frame ? Skeleton.NoParent : 0, Pose.Identity)),
        ]
    );

    /// <summary>With an animator of its own, for wherever there is no match.</summary>
    public static SceneObject Build(FirearmDesign design, bool isClose)
    {
        var root = Bare(design, isClose);
        root.Add(new Animator { _controller = Controller(design) });
        return root;
    }

    public static SceneObject Bare(FirearmDesign design, bool isClose)
    {
        var root = new SceneObject(design.Name);
        var mixer = root.Add(new AnimationMixer { _skeleton = Parts });
        var smith = new Gunsmith(isClose);
        design.Draw(smith);
        foreach (var piece in Enum.GetValues<Piece>())
        {
            // A piece for which the smith builds nothing gets no object. The body's renderer sits
            // on the root itself, the others on children named after their piece, which is how the
            // sights are found below.
            if (smith.Build(piece, $"{design.Name}{piece}") is { } model)
            {
                model.Mesh.BindPoses = Parts.BindPoses();
                (piece == Piece.Body ? root : root.AddChild($"{piece}")).Add(
                    new SkinnedMeshRenderer
                    {
                        SharedMesh = model.Mesh,
                        SharedMaterials = model.Materials,
                        Skeleton = mixer,
                    }
                );
            }
        }

        if (root.Find($"{Piece.Sights}") is { } sights)
        {
            smith.AddLens(sights, $"{design.Name}Lens");
        }

        foreach (
            var (name, place) in (ReadOnlySpan<(string, Vector3)>)[("Muzzle", design.Muzzle), ("Port", design.Port)]
        )
        {
            // Designs measure in millimetres and the scene in metres: a muzzle at 450 along Z ends
            // up at 0.45.
            root.AddChild(name).Transform.LocalPosition = place / 1000;
        }

        foreach (
            var (name, mount) in (ReadOnlySpan<(string, Mount)>)
                [("Sight", design.Rail), ("Magazine", design.MagazineFoot), ("Grip", design.ForeEnd)]
        )
        {
            var point = root.AddChild(name).Transform;
            (point.LocalPose, point.LocalScale) = (mount.Pose, mount.Scale);
            // A point on the frame just stays a child of the root. One on a moving part has to
            // follow that part's bone, and the part's value doubles as the bone's index.
            if (mount.On != Part.Frame)
            {
                mixer.Attach(point, (int)mount.On, mount.Pose);
            }
        }

        return root;
    }

    /// <summary>
    /// One pose per bone, in the order of Parts. The action slides back along Z: with a travel of
    /// 60 and Action at 0.5, it stands at -0.03.
    /// </summary>
    public static Pose[] Bones(FirearmDesign design, Handling handling) =>
        [
            Pose.Identity,
            handling.Magazine,
            new Pose(new Vector3(0, 0, -handling.Action * design.ActionTravel / 1000)),
            design.Opened(handling.Cover),
        ];

    private static AnimatorController Controller(FirearmDesign design)
    {
        AnimationClip Clip(string name, float seconds, Func<float, Handling> course) =>
            Clips.Bake(Parts, name, seconds, time => Bones(design, course(time)));

        // Fire is in an additive layer, so a shot can play over Hold or Reload. Its clip lasts
        // RecoilSeconds, so its time is already what Cycling expects, without the rescaling that
        // PartMotions needs.
        return new AnimatorController(
            design.Name,
            new AnimatorLayer
            {
                _entry = "Hold",
                _returnsToEntry = true,
                _states =
                {
                    ["Hold"] = Clip("Hold", 1, _ => design.AtRest),
                    ["Reload"] = Clip("Reload", design.ReloadSeconds, design.Reload.At),
                },
            },
            new AnimatorLayer
            {
                _isAdditive = true,
                _states = { ["Fire"] = Clip("Fire", design.RecoilSeconds, design.Cycling) },
            }
        );
    }
}

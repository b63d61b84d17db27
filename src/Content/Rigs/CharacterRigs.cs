/*
 * Assembles the objects that show a character: arms with a camera for the first person, a full
 * body with ragdoll for the third, and loose helmets. Both kinds of rig follow one path: an
 * AnimationMixer with its skeleton, sockets attached to bones, clothes put on with Figure.Wear,
 * and a CharacterRenderer that holds references to all of it. Third-person rigs are new objects
 * that take only the name and the meshes from a figure. What a figure has among its parts, such as
 * a suit or a helmet, decides which fields are filled. MakeFirstPerson is also used for
 * attachments.
 */
using Content.Baking;
using Content.Characters;
using Content.Looks;
using Engine.Animation;
using Engine.Injection;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Rigs;

/// <summary>The rigs that stand for characters in a match, made of the same figures as everywhere else.</summary>
[Package("CharacterLooks")]
internal static class CharacterRigs
{
    /// <summary>Eye and arms, the same for everybody; a suit brings its sleeves.</summary>
    public static Entry<CharacterRenderer> FirstPerson { get; } = new(BuildFirstPerson);

    /// <summary>By the figure's name. Each has a ragdoll, and so serves for the dead as well.</summary>
    public static IReadOnlyDictionary<string, Entry<CharacterRenderer>> ThirdPerson { get; } =
        Crew
            .All.Concat(Crew.Latecomers)
            .Concat(People.Officers)
            .Concat(People.Civilians)
            .ToDictionary(
                figure => figure.Name,
                figure => new Entry<CharacterRenderer>(() => BuildThirdPerson(figure.Value), $"{figure.Name}Rig")
            );

    /// <summary>By the name of the helmet's mesh.</summary>
    public static IReadOnlyDictionary<string, Entry<LocalSpawnableObject>> DroppedHelmets { get; } =
        Wardrobe.LooseHelmets.ToDictionary(
            helmet => helmet.Key,
            helmet => new Entry<LocalSpawnableObject>(
                () => BuildDroppedHelmet(helmet.Value.Value),
                $"Dropped{helmet.Key}"
            )
        );

    /// <summary>For what is drawn over the world by the second camera.</summary>
    public static void MakeFirstPerson(this SceneObject root)
    {
        // Works once on the tree as it stands: parts added later keep their own layer and shadows.
        // Parts without a renderer only change layer.
        foreach (var part in root.SelfAndDescendants())
        {
            part.Layer = GameLayers.StackedCamera;
            part.Get<Renderer>()?.CastsShadows = false;
        }
    }

    /// <summary>For any figure that may stand on a slope.</summary>
    public static FootPlacement AddFootPlacement(this SceneObject figure) =>
        figure.Add(
            new FootPlacement
            {
                _mixer = figure.Require<AnimationMixer>(),
                _thighs = [.. Bone.Sides.Select(side => Bone.Of(side, Limb.Thigh))],
            }
        );

    /// <summary>
    /// The initialiser of the renderer does much of the building, adding sockets, clothes and
    /// components as its fields are filled; all of these exist before the renderer itself is added
    /// to the root.
    /// </summary>
    private static CharacterRenderer BuildFirstPerson()
    {
        var root = new SceneObject("FirstPersonRig");
        root.Add<SmartInjectionRoot>();
        var body = root.AddChild("Body");
        // Siblings, so that the eye and the arms can be moved independently of each other.
        var (cameraPivot, handsPivot) = (body.AddChild("CameraPivot"), body.AddChild("HandsPivot"));
        var camera = cameraPivot.AddChild("Eye").AddVirtualCamera(fieldOfView: 62);
        (camera.Enabled, camera.Priority, camera.Noise) = (false, 20, new CameraNoise());

        // The mixer sits below the hands pivot, and with it the sockets and clothes, so the
        // firearm and sleeves follow when that pivot moves.
        var mixer = handsPivot.AddChild("Arms").Add(new AnimationMixer { _skeleton = Skeletons.FirstPersonArms.Value });
        var rig = root.Add(
            new CharacterRenderer
            {
                _animPlayer = mixer,
                _camera = camera,
                _aimPivot = body.AddChild("AimPivot").Transform,
                _cameraPivot = cameraPivot.Transform,
                _handsPivot = handsPivot.Transform,
                _firearmParent = AddSocket(mixer, "FirearmParent", Bone.Firearm).Transform,
                _hands = AddHands(mixer),
                _fallingEye = body.Add(new FallingEye { _eye = camera.Transform }),
                _footsteps = root.Add<Footsteps1PV>(),
                _firstPersonViewRenderers =
                [
                    Figure.Wear(mixer, "Sleeves", Wardrobe.FirstPersonSleeves.Value),
                    Figure.Wear(mixer, "Gloves", Wardrobe.FirstPersonGloves.Value),
                ],
            }
        );
        // Must stay after the initialiser, or sleeves and gloves would miss the layer of the
        // second camera.
        root.MakeFirstPerson();
        return rig;
    }

    /// <summary>
    /// The mesh gives only the looks; the collider is a fixed box, the same for each helmet.
    /// </summary>
    private static LocalSpawnableObject BuildDroppedHelmet(Mesh mesh)
    {
        var helmet = new SceneObject("DroppedHelmet") { Layer = GameLayers.Ragdoll };
        helmet.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = Surfaces.Material });
        helmet.Add(new BoxCollider { Size = new(0.18f, 0.15f, 0.2f) });

        // Far heavier than it looks, since its push grows with the range of the shot.
        helmet.Add(
            new RigidBody
            {
                Mass = 11,
                Drag = 0.6f,
                AngularDrag = 1,
                IsSmoothed = true,
            }
        );
        return helmet.Add<LocalSpawnableObject>();
    }

    /// <summary>
    /// The figure serves as a pattern and is not itself put into the rig: its meshes are worn anew
    /// on this rig's own mixer.
    /// </summary>
    private static CharacterRenderer BuildThirdPerson(SceneObject figure)
    {
        var root = new SceneObject($"{figure.Name}Rig");
        // Added before the rest, because AddFootPlacement requires a mixer on the root and the
        // sockets and clothes are made for it.
        var mixer = root.Add(new AnimationMixer { _skeleton = Skeletons.Figure.Value });
        root.Add<SmartInjectionRoot>();
        // The suit is the mark of the crew. It selects the body mesh here and further down the
        // bag, gloves, head and mask anchor.
        var isCrew = figure.Find("Suit") is not null;
        var rig = root.Add(
            new CharacterRenderer
            {
                _animPlayer = mixer,
                _outlinable = root.Add(new Outline { Enabled = false }),
                _firearmParent = AddSocket(mixer, "FirearmParent", Bone.Firearm).Transform,
                _hands = AddHands(mixer),
                _ragdoll = root.WithRagdoll().GetInChildren<Ragdoll>(includeInactive: true),
                _bodyRenderers = Borrow(isCrew ? "Suit" : "Body"),
                _footsteps = root.Add(
                    new Footsteps3PV
                    {
                        _footTransforms =
                        [
                            .. Bone.Sides.Select(side => AddSocket(mixer, "Foot", Bone.Of(side, Limb.Foot)).Transform),
                        ],
                        _minFootstepDistance = 0.6f,
                    }
                ),
                _feet = root.AddFootPlacement(),
            }
        );
        // Borrow gives an array of exactly one renderer, which makes index 0 valid here and for
        // the helmet.
        mixer.CulledWith = rig._bodyRenderers[0];
        // The figure's own mesh goes first, so index 0 is its usual look and the colleagues
        // follow.
        if (People.Colleagues.TryGetValue(figure.Name, out var colleagues))
        {
            rig._lookalikes = [rig._bodyRenderers[0].SharedMesh!, .. colleagues.Select(each => BodyOf(each.Value))];
        }

        // The name of the worn mesh is the key to the loose one, so each helmet worn by a figure
        // needs an entry under that name in Wardrobe.LooseHelmets; without it the lookup throws.
        if (figure.Find("Helmet") is not null)
        {
            rig._helmetRenderers = Borrow("Helmet");
            rig._helmetToDrop = DroppedHelmets[rig._helmetRenderers[0].SharedMesh!.Name].Value;
        }

        // For everybody else these fields stay unset.
        if (isCrew)
        {
            rig._headRenderers = Borrow("Head");
            rig._bagRenderers = [Figure.Wear(mixer, "Bag", Wardrobe.Duffel.Value)];
            rig._handsRenderers = [Figure.Wear(mixer, "Gloves", ClothesLooks.UndyedGloves.Value)];
            rig._maskAnchor = AddSocket(mixer, "MaskAnchor", Bone.Head);
            (rig._blueGloveMaterial, rig._redGloveMaterial) = (ClothesLooks.OurColour, ClothesLooks.TheirColour);
            (rig._blueBagMaterial, rig._redBagMaterial) = (ClothesLooks.OurColour, ClothesLooks.TheirColour);
        }

        return rig;

        // The part has to exist in the figure. Callers therefore test for helmet and suit first,
        // while a body without a suit and a crew member's head are taken for granted.
        SkinnedMeshRenderer[] Borrow(string part) =>
            [Figure.Wear(mixer, part, figure.Find(part)!.Require<SkinnedMeshRenderer>().SharedMesh!)];
    }

    /// <summary>
    /// Looks for a body and not a suit, so colleagues must be figures that have a part of that
    /// name.
    /// </summary>
    private static Mesh BodyOf(SceneObject figure) => figure.Find("Body")!.Require<SkinnedMeshRenderer>().SharedMesh!;

    /// <summary>
    /// One socket for each side, in the order of Bone.Sides, which the thighs and feet follow as
    /// well.
    /// </summary>
    private static Transform[] AddHands(AnimationMixer mixer) =>
        [.. Bone.Sides.Select(side => AddSocket(mixer, "Hand", Bone.Of(side, Limb.Hand)).Transform)];

    /// <summary>
    /// The socket becomes a child of the mixer's object and is then tied to the bone by its index,
    /// so whatever hangs on it goes along with the animation. Names may repeat, as both hands show;
    /// callers keep the returned object.
    /// </summary>
    private static SceneObject AddSocket(AnimationMixer mixer, string name, int bone)
    {
        var socket = mixer.SceneObject.AddChild(name);
        mixer.Attach(socket.Transform, bone);
        return socket;
    }
}

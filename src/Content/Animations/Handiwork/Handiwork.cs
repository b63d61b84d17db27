using Content.Characters;
using Content.Firearms;
using Content.Rigs;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Animations;

/// <summary>A place that a hand comes to: at so many seconds, and in centimetres from the eye to the right, up and ahead.</summary>
/// <param name="Roll">Degrees by which the hand is turned about its forearm.</param>
internal readonly record struct Reach(float Time, float X, float Y, float Z, Grasp? Grasp = null, float Roll = 0);

/// <summary>What one hand holds between two moments.</summary>
/// <param name="Draw">With its origin where it is held.</param>
/// <param name="Turn">As the eye sees it.</param>
internal sealed record Held(Func<SceneObject> Draw, float From, float Until, Quaternion Turn, bool IsLeft = false)
{
    public Grasp Grasp { get; init; } = Grasp.Pinch;

    /// <summary>With the hand's bone as its origin.</summary>
    public SceneObject Build(bool isOwn)
    {
        var (root, side) = (new SceneObject("InHand"), IsLeft ? Bone.Left : Bone.Right);
        var thing = root.AddChild(Draw());
        thing.GetAllInChildren<Collider>().ForEach(solid => solid.Enabled = false);
        thing.Transform.LocalPose = Grasp.Holding(new Pose(Vector3.Zero, Turn).On(side).Rotation).On(side);
        if (isOwn)
        {
            root.MakeFirstPerson();
        }

        return root;
    }
}

/// <summary>
/// A piece of work that the hands do under the crosshair. A right hand with nothing to do keeps the firearm low; else
/// the firearm hangs on its sling.
/// </summary>
internal sealed record Handiwork(string Name, float Seconds)
{
    private static readonly Pose Low = new(new(0.25f, -0.33f, 0.36f), Quaternion.Euler(-26, -20, 26));
    private static readonly Pose OutOfSight = new(new(0.35f, -0.75f, 0.05f));

    /// <summary>As the chest sees them.</summary>
    private static readonly Pose AtTheThigh = new(new(0.27f, -0.3f, 0.16f), Quaternion.Euler(62, -14, 0));
    private static readonly Pose AcrossTheBack = new(new(0.12f, -0.2f, -0.19f), Quaternion.Euler(-68, 90, 0));

    /// <summary>It goes on for as long as the button is held. Other work is stretched to the hold.</summary>
    public bool Repeats { get; init; }

    public Reach[] Right { get; init; } = [];
    public Reach[] Left { get; init; } = [];
    public Held[] Things { get; init; } = [];
    public (float Time, string Name)[] Sounds { get; init; } = [];

    /// <param name="things">In the order in which they are written: as their owner sees them, and as others do.</param>
    public AnimationOverrideAsset Build(IEnumerable<(Transform Own, Transform Others)> things)
    {
        var (right, left) = (Course(Right, Bone.Right), Course(Left, Bone.Left));
        var others = Bake(Skeletons.Figure.Value, time => Body(right?.Invoke(time), left?.Invoke(time)));
        return new()
        {
            _viewAnimations = new(
                Bake(Skeletons.FirstPersonArms.Value, time => Arms(right?.Invoke(time), left?.Invoke(time))),
                others,
                others
            ),
            _heldThings =
            [
                .. Things.Zip(
                    things,
                    (thing, looks) =>
                        new HeldThing
                        {
                            Template = new(looks.Own, looks.Others, looks.Others),
                            IsInLeftHand = thing.IsLeft,
                            From = thing.From / Seconds,
                            Until = thing.Until / Seconds,
                            RepeatsAfter = Repeats ? Seconds : 0,
                        }
                ),
            ],
        };
    }

    public static Pose[] Arms(Arm? right, Arm? left)
    {
        Pose[] bones = [.. Anatomy.Bind];
        bones[Bone.Firearm] = right is null ? Low : OutOfSight;
        FirstPersonMotions.PoseArm(bones, Bone.Right, right ?? Low * Grips.OnTrigger);
        FirstPersonMotions.PoseArm(bones, Bone.Left, left ?? Grasp.Open.At(new(0.3f, -0.6f, 0.1f), 0).On(Bone.Left));
        return bones;
    }

    /// <summary>The same places, drawn in to where a whole body can reach them.</summary>
    private static Pose[] Body(Arm? right, Arm? left)
    {
        var body = Postures.Braced with { Torso = new(12, 8, 0), Gaze = new(22, 0, 0) };
        body = body with
        {
            RightArm = right is { } working ? Nearer(working) : AtTheThigh * Grips.OnTrigger,
            LeftArm = left is { } helping ? Nearer(helping) : Arm.Swung(12, 30, 10).On(Bone.Left),
        };
        var bones = body.Bones();
        if (right is not null)
        {
            bones[Bone.Firearm] = bones[Bone.Chest] * AcrossTheBack;
        }

        return bones;

        static Arm Nearer(Arm arm) =>
            arm with
            {
                Hand = arm.Hand with
                {
                    Position = new Vector3(1, 0.9f, 0.72f) * arm.Hand.Position + new Vector3(0, 0.24f, 0.08f),
                },
            };
    }

    public static Func<float, Arm>? Course(Reach[] way, int side)
    {
        if (way is [])
        {
            return null;
        }

        return Keys.Of(
            Arm.Lerp,
            [
                .. way.Select(each =>
                    (
                        each.Time,
                        (each.Grasp ?? Grasp.Pinch)
                            .At(new Vector3(each.X, each.Y, each.Z).On(side) / 100, each.Roll)
                            .On(side)
                    )
                ),
            ]
        );
    }

    private AnimationClip Bake(Skeleton skeleton, Func<float, Pose[]> bones) =>
        Clips.Bake(
            skeleton,
            Name,
            Seconds,
            time => bones(time * Seconds),
            Repeats,
            events: Sounds.Select(sound => (sound.Time / Seconds, sound.Name))
        );
}

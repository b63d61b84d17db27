/*
 * Builds a tree of physics bodies from the shared bind pose: the hips are the root, chest and
 * thighs hang from them, and head and arms hang from the chest. Each body takes its name and pose
 * from one bone and is registered with the mixer as a socket for that bone, so the figure must
 * already have its AnimationMixer.
 */
using Engine.Animation;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;

namespace Content.Characters;

internal static class Ragdolls
{
    /// <summary>Gives a figure the child "Ragdoll". To let it fall, hand the mixer over, and then let that go limp.</summary>
    public static SceneObject WithRagdoll(this SceneObject figure)
    {
        var mixer = figure.Require<AnimationMixer>();
        var root = figure.AddChild("Ragdoll");
        root.Add(new Ragdoll { _maxForce = 1.8f });
        var hips = Add(root, Bone.Hips, Anatomy.Spine, 0.13f, null);
        var chest = Add(
            hips,
            Bone.Chest,
            Anatomy.Neck - new Vector3(0, 0.06f, 0),
            0.13f,
            new BallJoint { Swing = 28, Twist = 25 }
        );
        Add(chest, Bone.Head, Anatomy.Head + new Vector3(0, 0.16f, 0), 0.09f, new BallJoint { Swing = 35, Twist = 45 });
        foreach (var side in Bone.Sides)
        {
            var arm = Add(
                chest,
                Bone.Of(side, Limb.UpperArm),
                Anatomy.Elbow.On(side),
                0.05f,
                new BallJoint { Swing = 100, Twist = 80 }
            );
            // A point 0.1 past the wrist along the fingers, so that the forearm's body spans the
            // hand, which gets none of its own.
            var fingers = Anatomy.Hand.TransformPoint(new Vector3(0, 0, 0.1f)).On(side);
            Add(arm, Bone.Of(side, Limb.Forearm), fingers, 0.045f, Hinge(-15, 125));
            var thigh = Add(
                hips,
                Bone.Of(side, Limb.Thigh),
                Anatomy.BindOf(side, Limb.Shin).Position,
                0.08f,
                new BallJoint
                {
                    Swing = 44,
                    Twist = 15,
                    Lean = Quaternion.Euler(-40, 0),
                }
            );
            // The tip is lowered from the ankle's 0.085 to 0.04, because the foot has no body.
            Add(thigh, Bone.Of(side, Limb.Shin), Anatomy.Ankle.On(side) with { Y = 0.04f }, 0.06f, Hinge(-5, 120));
        }

        return figure;

        // The tip is in model space, like the bind pose. Only the hips pass no joint, being the
        // root.
        SceneObject Add(SceneObject parent, int bone, Vector3 tip, float radius, Joint? joint)
        {
            var body = parent.AddChild(mixer.Skeleton._names[bone]);
            (body.Layer, body.Transform.Pose) = (GameLayers.Ragdoll, Anatomy.Bind[bone]);
            Ragdoll.AddBone(body, tip, radius, joint);
            mixer._bodies.Add(new Socket(body.Transform, bone));
            return body;
        }
    }

    /// <summary>
    /// Limb bones point along z with the elbow or knee towards y, so both bend about x.
    /// </summary>
    private static HingeJoint Hinge(float least, float most) =>
        new()
        {
            _axis = Vector3.UnitX,
            MinAngle = least,
            MaxAngle = most,
        };
}

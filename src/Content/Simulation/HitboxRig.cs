using Content.Animations;
using Content.Characters;
using Content.Firearms;
using Engine.Animation;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Content.Simulation;

/// <summary>Fifteen hitboxes on the figures' skeleton, a little wider than their clothes.</summary>
internal static class HitboxRig
{
    public static void AddTo(SceneObject body)
    {
        var rig = body.AddChild("Hitboxes");
        var mixer = rig.Add(new AnimationMixer { _skeleton = Skeletons.Figure.Value });

        // The name is what makes a hit critical.
        var head = Add("Head", Bone.Head, new(0, 1.635f, 0.015f), new(0, 1.69f, 0.005f), 0.115f);
        var spine = Add("Spine", Bone.Spine, new(-0.04f, 1.14f, 0), new(0.04f, 1.14f, 0), 0.15f);
        List<Hitbox> all =
        [
            head,
            spine,
            Add("Neck", Bone.Neck, Anatomy.Neck, Anatomy.Neck + new Vector3(0, 0.03f, 0), 0.07f),
            Add("Chest", Bone.Chest, new(-0.06f, 1.33f, 0), new(0.06f, 1.33f, 0), 0.16f),
            Add("Hips", Bone.Hips, new(-0.05f, 0.96f, 0), new(0.05f, 0.96f, 0), 0.15f),
        ];
        foreach (var side in Bone.Sides)
        {
            var knee = Anatomy.BindOf(side, Limb.Shin).Position;
            var knuckles = Anatomy.Hand.TransformPoint(new Vector3(0, 0, 0.06f)).On(side);
            AddLimb(side, Limb.UpperArm, Anatomy.Elbow.On(side), 0.07f);
            AddLimb(side, Limb.Forearm, knuckles, 0.055f);
            AddLimb(side, Limb.Thigh, knee, 0.1f);
            AddLimb(side, Limb.Shin, Anatomy.Ankle.On(side), 0.075f);
            AddLimb(side, Limb.Foot, Anatomy.Toes.On(side) with { Y = 0.05f }, 0.06f);
        }

        var group = rig.Add(
            new HitboxGroup
            {
                Hitboxes = [.. all],
                HeadHitbox = head,
                SpineHitbox = spine,
            }
        );
        body.Add(new HitboxRoot { _hitboxes = [.. all] });
        body.Add(
            new HitboxUpdater
            {
                _mixer = mixer,
                _hitboxGroup = group,
                _noFirearmAnimations = AnimationSets.None3PV.Value,
                _firearmAnimations = AnimationSets.Bodies[Arsenal.All[0].Name].Value,
                _characterAnimationRenderer = AnimationSets.AddRenderer(rig, StateLayers.HitboxStates.Value),
            }
        );

        void AddLimb(int side, Limb limb, Vector3 tip, float radius) =>
            all.Add(
                Add(
                    $"{(side == Bone.Right ? "Right" : "Left")}{limb}",
                    Bone.Of(side, limb),
                    Anatomy.BindOf(side, limb).Position,
                    tip,
                    radius
                )
            );

        Hitbox Add(string name, int bone, Vector3 from, Vector3 to, float radius)
        {
            var (part, intoBone) = (rig.AddChild(name), Anatomy.Bind[bone].Inverse());
            (part.Layer, part.Transform.LocalPose) = (GameLayers.Player, Anatomy.Bind[bone]);
            mixer.Attach(part.Transform, bone);
            return part.Add(Hitbox.Capsule(intoBone.TransformPoint(from), intoBone.TransformPoint(to), radius));
        }
    }
}

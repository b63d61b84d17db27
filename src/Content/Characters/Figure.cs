using Content.Afar;
using Content.Baking;
using Content.Firearms;
using Content.Geometry;
using Engine.Animation;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Characters;

/// <summary>Puts together templates of people. Their roots stand on the ground and carry the animator and the mixer.</summary>
internal static class Figure
{
    /// <summary>Faces and masks are what one looks at, also from afar.</summary>
    private const float FaceCare = 4;

    /// <summary>A mesh in the bind pose, kept in the bake cache under its name.</summary>
    public static Mesh Sculpt(string name, Action<MeshBuilder> draw) =>
        BakeCache.Shared.Get(
            "Figure",
            ["src/Content/Characters", "src/Content/Geometry", "src/Content/Afar"],
            name,
            () =>
            {
                var builder = new MeshBuilder();
                draw(builder);
                var mesh = builder.Build(name).Mesh;
                mesh.BindPoses = mesh.BoneWeights.Length > 0 ? Skeletons.Figure.Value.BindPoses() : [];
                FarMesh.AddTo(mesh, mesh.BoneWeights is [] ? _ => FaceCare : CareFor);
                return mesh;
            }
        );

    private static float CareFor(Vector3 place) => place.Y > 1000 * Anatomy.Neck.Y ? FaceCare : 1;

    /// <summary>With one child for each part, whose mesh can be swapped for any other of the wardrobe.</summary>
    public static SceneObject Of(string name, params (string Name, Mesh Mesh)[] parts)
    {
        var root = new SceneObject(name);
        var mixer = root.Add(new AnimationMixer { _skeleton = Skeletons.Figure.Value });
        root.Add(new Animator { _controller = Controllers.Unarmed.Value });
        Array.ForEach(parts, part => Wear(mixer, part.Name, part.Mesh));
        return root;
    }

    public static SkinnedMeshRenderer Wear(AnimationMixer mixer, string part, Mesh mesh) =>
        mixer
            .SceneObject.AddChild(part)
            .Add(
                new SkinnedMeshRenderer
                {
                    SharedMesh = mesh,
                    SharedMaterial = Surfaces.Material,
                    Skeleton = mixer,
                }
            );

    extension(SceneObject figure)
    {
        /// <summary>Puts a mask on it, as the child "Mask".</summary>
        public SceneObject Masked(Mesh mask)
        {
            var anchor = figure.Find("Mask") ?? figure.AddChild("Mask");
            (anchor.Get<MeshRenderer>() ?? anchor.Add(new MeshRenderer { SharedMaterial = Surfaces.Material })).Mesh =
                mask;
            figure.Require<AnimationMixer>().Attach(anchor.Transform, Bone.Head);
            return figure;
        }

        /// <summary>Gives an unarmed figure a firearm, as the child "Firearm", and the states that go with it.</summary>
        public SceneObject Armed(FirearmDesign design)
        {
            var firearm = figure.AddChild(Arsenal.Models[design.Name].Value.Clone());
            firearm.Name = "Firearm";
            figure.Require<AnimationMixer>().Attach(firearm.Transform, Bone.Firearm);
            var animator = figure.Require<Animator>();
            (animator._controller, animator._companion) = (
                Controllers.Armed[design].Value,
                firearm.Require<Animator>()
            );
            return figure;
        }
    }
}

using Engine;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Support;

/// <summary>Bare colliders to build a test's level from, in the current application.</summary>
public static class Blockout
{
    /// <summary>A box between two corners.</summary>
    public static BoxCollider Block(float x, float y, float z, float endX, float endY, float endZ) =>
        Box(new Vector3(x + endX, y + endY, z + endZ) / 2, new Vector3(endX - x, endY - y, endZ - z));

    public static BoxCollider Box(Vector3 center, Vector3 size, Quaternion? rotation = null) =>
        Place(new BoxCollider { Size = size }, center, rotation);

    /// <summary>A hundred metres square, with its top at 0.</summary>
    public static BoxCollider Floor() => Block(-50, -1, -50, 50, 0, 50);

    /// <summary>A slab whose top starts at <paramref name="foot"/> and rises along z.</summary>
    public static BoxCollider Ramp(Vector3 foot, float degrees, float length, float width = 4)
    {
        var pose = new Pose(foot, Quaternion.Euler(-degrees, 0));
        return Box(
            pose.TransformPoint(new Vector3(0, -0.1f, length / 2)),
            new Vector3(width, 0.2f, length),
            pose.Rotation
        );
    }

    /// <summary>Two metres wide, rising along z from the middle of the first riser's foot.</summary>
    public static List<BoxCollider> Stairs(Vector3 foot, int count, float rise, float tread) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(stair =>
                    Box(
                        foot + new Vector3(0, (stair + 1) * rise / 2, (stair + 0.5f) * tread),
                        new Vector3(2, (stair + 1) * rise, tread)
                    )
                ),
        ];

    /// <summary>Triangles over a grid of metres.</summary>
    public static MeshCollider Terrain(Vector3 corner, int width, int depth, Func<float, float, float> height)
    {
        var vertices =
            from x in Enumerable.Range(0, width + 1)
            from z in Enumerable.Range(0, depth + 1)
            select new Vector3(x, height(x, z), z);
        var row = depth + 1;
        var indices =
            from x in Enumerable.Range(0, width)
            from z in Enumerable.Range(0, depth)
            from offset in new[] { 0, 1, row, row, 1, row + 1 }
            select x * row + z + offset;
        return Place(new MeshCollider { Mesh = new CollisionMesh([.. vertices], [.. indices]) }, corner);
    }

    /// <summary>Replaces a box by the twelve triangles of its faces.</summary>
    public static MeshCollider AsMesh(this BoxCollider box)
    {
        var corners = Enumerable
            .Range(0, 8)
            .Select(bits => (new Vector3(bits & 1, bits >> 1 & 1, bits >> 2) - new Vector3(0.5f)) * box.Size);
        int[] indices =
        [
            0,
            2,
            1,
            1,
            2,
            3,
            4,
            5,
            6,
            5,
            7,
            6,
            0,
            1,
            4,
            1,
            5,
            4,
            2,
            6,
            3,
            3,
            6,
            7,
            0,
            4,
            2,
            2,
            4,
            6,
            1,
            3,
            5,
            3,
            7,
            5,
        ];
        box.Enabled = false;
        return box.SceneObject.Add(new MeshCollider { Mesh = new CollisionMesh([.. corners], indices) });
    }

    public static RigidBody Ball(Vector3 center, float radius, float mass = 1, float bounciness = 0)
    {
        var collider = new SphereCollider
        {
            Radius = radius,
            Material = new PhysicsMaterial { Bounciness = bounciness },
        };
        return Place(collider, center).SceneObject.Add(new RigidBody { Mass = mass });
    }

    /// <summary>A character with the usual processors, and any others; it moves by itself unless that is declined.</summary>
    public static CharacterController Character(
        Vector3 feet,
        bool isDriven = true,
        params CharacterProcessor[] processors
    )
    {
        var character = Application.Current.Scenes.Create("Character");
        character.Transform.Position = feet;
        character.Add<GroundProcessor>();
        character.Add<AirProcessor>();
        Array.ForEach(processors, processor => character.Add(processor));
        character.Add(new CharacterDriver { Enabled = isDriven });
        return character.Add<CharacterController>();
    }

    /// <summary>Steers a character straight to a point; fails if it is not there within twenty seconds.</summary>
    public static void Walk(this TestApplication game, CharacterController walker, Vector3 to) =>
        game.StepUntil(
            () =>
            {
                var way = (to - walker.FixedData.Position).Flat;
                walker.SetInputDirection(way.Normalized * 0.7f);
                return way.Length() < 0.2f;
            },
            seconds: 20
        );

    /// <summary>A standing figure of eleven bones.</summary>
    public static Ragdoll Mannequin(Vector3 feet)
    {
        var root = Application.Current.Scenes.Create("Mannequin");
        root.Transform.Position = feet;
        var hips = Bone(root, "Hips", new(0, 0.95f, 0), new(0, 1.15f, 0), 0.14f, null);
        var chest = Bone(hips, "Chest", new(0, 1.15f, 0), new(0, 1.5f, 0), 0.15f, new BallJoint { Swing = 25 });
        Bone(chest, "Head", new(0, 1.55f, 0), new(0, 1.75f, 0), 0.1f, new BallJoint { Swing = 35 });
        foreach (var side in new[] { -1, 1 })
        {
            var thigh = Bone(
                hips,
                "Thigh",
                new(side * 0.1f, 0.92f, 0),
                new(side * 0.1f, 0.5f, 0),
                0.08f,
                new BallJoint { Swing = 60 }
            );
            Bone(
                thigh,
                "Shin",
                new(side * 0.1f, 0.5f, 0),
                new(side * 0.1f, 0.05f, 0),
                0.06f,
                new HingeJoint { MinAngle = 0, MaxAngle = 130 }
            );
            var arm = Bone(
                chest,
                "Arm",
                new(side * 0.22f, 1.45f, 0),
                new(side * 0.25f, 1.17f, 0),
                0.05f,
                new BallJoint { Swing = 80 }
            );
            Bone(
                arm,
                "Forearm",
                new(side * 0.25f, 1.17f, 0),
                new(side * 0.27f, 0.85f, 0),
                0.045f,
                new HingeJoint { MinAngle = -130, MaxAngle = 0 }
            );
        }

        return root.Add<Ragdoll>();

        SceneObject Bone(SceneObject parent, string name, Vector3 start, Vector3 tip, float radius, Joint? joint)
        {
            var bone = parent.AddChild(name);
            bone.Transform.Position = feet + start;
            Ragdoll.AddBone(bone, feet + tip, radius, joint);
            return bone;
        }
    }

    /// <summary>An object with one component.</summary>
    public static T Place<T>(T component, Vector3 position, Quaternion? rotation = null)
        where T : Component
    {
        var holder = Application.Current.Scenes.Create(typeof(T).Name);
        holder.Transform.Pose = new Pose(position, rotation ?? Quaternion.Identity);
        return holder.Add(component);
    }
}

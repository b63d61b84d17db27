/*
 * Models one right hand in millimetres and draws it on both sides. Sculpt joins a palm to fingers
 * that are built on the joints of the bind pose, so the shape fits the bones that later move it.
 * Draw goes through Pair, which sets skin and scale for each side before it calls back, and other
 * code can use Pair to put things on the hands.
 */
using Content.Geometry;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>A pair of hands, bare or gloved.</summary>
internal static class Hands
{
    private static readonly Sculpture Distant = new(Sculpt(), 3, 380) { Crease = 100 };

    /// <summary>The right one, in millimetres.</summary>
    public static Clay Form => Distant.Clay;

    public static void Draw(MeshBuilder mesh, Paint paint) => Pair(mesh, () => Distant.Draw(mesh, paint));

    /// <summary>Draws something on both hands, in the space of the right one and in millimetres.</summary>
    public static void Pair(MeshBuilder mesh, Action drawRight)
    {
        using var skin = mesh.Skinned(Skin.Hands);
        foreach (var _ in mesh.BothSides())
        {
            using var scale = mesh.Millimetres(Anatomy.Hand);
            drawRight();
        }
    }

    private static Clay Sculpt()
    {
        var palm = Limb(new(0, 0, -52), 28, new(0, 0, 4), 25)
            .Stretched(1.08f, 0.8f, 1)
            .Add(Slab(new(0, -1, 52), new(66, 23, 76), 11), 14)
            .Add(Egg(new(20, -8, 42), new(17, 13, 34)), 8)
            .Add(Egg(new(-20, -11, 36), new(19, 15, 28)), 8);
        // The fingers are joined to each other without a blend and only then to the palm with one,
        // so that they stay parted but grow smoothly out of the knuckles.
        var fingers = Enumerable.Range(1, 4).Select(Finger).Aggregate((all, finger) => all.Add(finger));
        return palm.Add(fingers, 7).Add(Finger(HandBones.Thumb), 12);
    }

    private static Clay Finger(int finger)
    {
        var radius = HandBones.RadiusOf(finger) * 1000;
        // One factor for each joint, from the root to the tip; a finger with more than four joints
        // would run past the end.
        float[] swell = finger == HandBones.Thumb ? [1.45f, 1.12f, 1.02f, 0.85f] : [1.14f, 1.02f, 0.9f, 0.8f];
        var joints = HandBones.Joints(finger, HandShape.Bind[finger]).Select(joint => joint.Position * 1000);
        return Chain([.. joints.SelectMany((at, i) => new[] { at.X, at.Y, at.Z, radius * swell[i] })]);
    }
}

using Content.Geometry;
using Engine.Mathematics;
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>A pair of hands, bare or gloved.</summary>
internal static class Hands
{
    private static readonly Clay Form = Sculpt();
    private static readonly Sculpture Distant = new(Form, 3, 380) { Crease = 100 };
    private static readonly Sculpture Close = new(Form, 1.8f, 3600) { Crease = 100 };

    private static readonly Pose[][] Joints =
    [
        .. Enumerable.Range(0, HandBones.Fingers).Select(i => HandBones.Joints(i, HandShape.Bind[i])),
    ];

    private static Paint Thread => Surfaces.Cloth(0x8A7350);

    public static void Draw(MeshBuilder mesh, Paint paint) => Pair(mesh, () => Distant.Draw(mesh, paint));

    /// <summary>Driving gloves with seams and a buckled strap, fine enough for their wearer's own eyes.</summary>
    public static void DrawClose(MeshBuilder mesh, Paint leather) =>
        Pair(
            mesh,
            () =>
            {
                using (mesh.Tinted(Gussets))
                {
                    Close.Draw(mesh, leather);
                }

                Sew(mesh);
                using var upright = mesh.At(Vector3.Zero, pitch: 90);
                var upended = Form.At(0, 0, 0, pitch: -90);
                var back = new Applique(mesh, upended, 10, yaw: 180);
                foreach (var x in (float[])[-15, 0, 15])
                {
                    back.Line(Thread, 0.7f, 1.2f, x * 0.6f, 30, x * 1.1f, 72);
                }

                back.Band(leather.Shaded(0.7f), -8, 6, 2, 16);
                back.Stud(Surfaces.Brass, 0, -1, 4.5f, 2.5f, 10);
            }
        );

    /// <summary>Darkens the strips of leather between the fingers, so that four closed ones are no lump.</summary>
    private static Color Gussets(Vector3 point)
    {
        var local = Anatomy.Hand.InverseTransformPoint(point with { X = Math.Abs(point.X) });
        var (least, aside) = (float.MaxValue, 0f);
        for (var finger = HandBones.Index; finger < HandBones.Fingers; finger++)
        for (var bone = 0; bone < 3; bone++)
        {
            var (joint, next) = (Joints[finger][bone], Joints[finger][bone + 1]);
            var place = joint.InverseTransformPoint(local);
            var past = Math.Clamp(place.Z, 0, Vector3.Distance(joint.Position, next.Position));
            var gap = (place with { Z = place.Z - past }).Length();
            if (gap < least)
            {
                var begun = bone > 0 ? 1 : Scalars.SmoothStep(0, 0.012f, past);
                (least, aside) = (gap, begun * Math.Abs(place.X) / HandBones.RadiusOf(finger));
            }
        }

        var light = float.Lerp(1, 0.4f, Scalars.SmoothStep(0.6f, 0.9f, aside));
        return new Color(light, light, light);
    }

    /// <summary>A seam along both edges of the back of each finger.</summary>
    private static void Sew(MeshBuilder mesh)
    {
        mesh.Use(Thread);
        foreach (var (finger, joints) in Joints.Index())
        foreach (var edge in Bone.Sides)
        {
            var root = finger == HandBones.Thumb ? 0.8f : 0.5f;
            mesh.Tube(Paths.Sample(9, way => OnEdge(float.Lerp(root, 2.7f, way))), 0.55f, 4);

            Vector3 OnEdge(float way)
            {
                var (from, to) = (joints[(int)way], joints[(int)way + 1]);
                var outward = from.TransformDirection(new Vector3(0.7f * edge, 0.7f, 0));
                var middle = Vector3.Lerp(from.Position, to.Position, way - (int)way) * 1000;
                return Form.Hit(middle + 30 * outward, -outward);
            }
        }
    }

    private static void Pair(MeshBuilder mesh, Action drawRight)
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
        var fingers = Enumerable.Range(1, 4).Select(Finger).Aggregate((all, finger) => all.Add(finger));
        return palm.Add(fingers, 7).Add(Finger(HandBones.Thumb), 12);
    }

    private static Clay Finger(int finger)
    {
        var radius = HandBones.RadiusOf(finger) * 1000;
        float[] swell = finger == HandBones.Thumb ? [1.45f, 1.12f, 1.02f, 0.85f] : [1.14f, 1.02f, 0.9f, 0.8f];
        var joints = HandBones.Joints(finger, HandShape.Bind[finger]).Select(joint => joint.Position * 1000);
        return Chain([.. joints.SelectMany((at, i) => new[] { at.X, at.Y, at.Z, radius * swell[i] })]);
    }
}

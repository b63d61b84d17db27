/*
 * Models leather gloves and sews them. Leather is the clay of the hand embossed by Relief with
 * knuckles, sinews and a groove along the thumb, and Panels darkens it between the fingers as it
 * is drawn. Draw then lays the seams in the hand's own frame, and last turns the hand upright to
 * put the strap, its stitching and the stud around it. Seams are found by casting rays onto
 * Leather.Clay, so they follow a change to the relief. Joints are in metres and the clay in
 * millimetres, hence the factors of 1000.
 */
using Content.Geometry;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Gloves with seams and a buckled strap, fine enough for their wearer's own eyes.</summary>
internal static class DrivingGloves
{
    /// <summary>Keeps threads above the leather, whose triangles cut its curves short.</summary>
    private const float Lift = 0.4f;

    /// <summary>
    /// Initialisers run in the order written: ThumbGroove is built from ThumbSeam, and Relief reads
    /// Joints and ThumbGroove on behalf of Leather, so all of them stay above it. Each finger needs
    /// at least four joints, as Panels and SewFingers read index 3.
    /// </summary>
    private static readonly Pose[][] Joints =
    [
        .. Enumerable.Range(0, HandBones.Fingers).Select(i => HandBones.Joints(i, HandShape.Bind[i])),
    ];

    /// <summary>From the strap to where the thumb leaves the palm.</summary>
    private static readonly Vector3[] ThumbSeam = Paths.Through(-26, 4, 7, -33, 1, 26, -40, -3, 46, -42, -8, 64);

    /// <summary>
    /// Joins each point of the seam to the next by a limb of no thickness, so that the distance to
    /// it is the distance to the seam itself. Four points give three limbs.
    /// </summary>
    private static readonly Clay[] ThumbGroove =
    [
        .. ThumbSeam.Zip(ThumbSeam[1..], (from, to) => Clay.Limb(from, 0, to, 0)),
    ];

    private static readonly Sculpture Leather = new(Hands.Form.Embossed(Relief), 1.8f, 4200) { Crease = 100 };

    private static Paint Thread => Surfaces.Cloth(0x8A7350);

    public static void Draw(MeshBuilder mesh, Paint leather) =>
        Hands.Pair(
            mesh,
            () =>
            {
                // The tint ends with this block, so thread and brass keep their own colours.
                using (mesh.Tinted(Panels))
                {
                    Leather.Draw(mesh, leather);
                }

                // The two sewing methods draw with the paint in use, so it is chosen first. They
                // also have to run before the turn below, as their points are in the untilted
                // frame of the hand.
                mesh.Use(Thread);
                SewFingers(mesh);
                SewThumb(mesh);
                using var upright = mesh.At(Vector3.Zero, pitch: 90);
                // Turned against the pitch of the mesh, so that the two cancel out and what is
                // laid on the upended clay lands on the glove.
                var upended = Leather.Clay.At(0, 0, 0, pitch: -90);
                var back = new Applique(mesh, upended, 10, yaw: 180);
                foreach (var x in (float[])[-15, 0, 15])
                {
                    back.Line(Thread, 0.7f, 1.2f, x * 0.6f, 30, x * 1.1f, 72);
                }

                back.Band(leather.Shaded(0.7f), -8, 6, 2, 24);
                // Thread is chosen again because the band was drawn in another paint. The angle
                // runs through a full 360 degrees, which closes the ring of stitches.
                mesh.Use(Thread).Tube(Paths.Sample(24, way => OnStrap(360 * way)), 0.6f, 4);
                back.Stud(Surfaces.Brass, 0, -1, 4.5f, 2.5f, 10);

                Vector3 OnStrap(float yaw) => new Applique(mesh, upended, 10, yaw).At(0, 4, 2.2f).Position;
            }
        );

    /// <summary>How far the leather stands out over knuckles and sinews, and where the thumb bends.</summary>
    private static float Relief(Vector3 point)
    {
        var height = 0f;
        for (var finger = HandBones.Index; finger < HandBones.Fingers; finger++)
        {
            var knuckle = Joints[finger][0].Position * 1000;
            var (aside, along) = (point.X - knuckle.X, point.Z - knuckle.Z);
            // Leaves out the palm, and whatever is more than 75 mm behind the knuckle, where the
            // sinew has already faded out.
            if (point.Y < 0 || along < -75)
                continue;

            height += 1.6f * Bump(aside, 10) * Bump(along, 13);
            // Sinews draw together towards the wrist: 35 mm behind the knuckle the ridge lies at
            // 0.75 of the knuckle's x. They are full up to 30 mm behind it and gone at 70.
            if (along < 0)
                height += 1.3f * Bump(point.X - knuckle.X * (1 + along / 140), 5) * Scalars.SmoothStep(-70, -30, along);
        }

        var thumb = Joints[HandBones.Thumb][1].InverseTransformPoint(point / 1000) * 1000;
        if (thumb.Y > 0)
            height += 2 * Bump(thumb.X, 9) * Bump(thumb.Z, 9);
        // Sinks the leather by 1.8 mm along the thumb seam, easing out to nothing 9 mm away.
        return height - 1.8f * Bump(ThumbGroove.Min(part => part.DistanceTo(point)), 9);
    }

    /// <summary>
    /// Is 1 in the middle and 0 from the given width outwards, on either side: Bump(5, 10) is 0.5.
    /// </summary>
    private static float Bump(float aside, float width) => Scalars.SmoothStep(width, 0, Math.Abs(aside));

    /// <summary>Darkens the strips of leather between the fingers, so that four closed ones are no lump.</summary>
    private static Color Panels(Vector3 point)
    {
        // Points arrive here in metres and from either side of the body. The absolute X folds the
        // left hand onto the right, so one set of joints serves both.
        var local = Anatomy.Hand.InverseTransformPoint(point with { X = Math.Abs(point.X) });
        var (least, aside) = (float.MaxValue, 0f);
        for (var finger = HandBones.Index; finger < HandBones.Fingers; finger++)
        for (var bone = 0; bone < 3; bone++)
        {
            var (joint, next) = (Joints[finger][bone], Joints[finger][bone + 1]);
            var place = joint.InverseTransformPoint(local);
            // Clamped to the length of the bone, so that the gap is measured to the bone itself
            // and not to its endless line; the nearest bone then decides the shade.
            var past = Math.Clamp(place.Z, 0, Vector3.Distance(joint.Position, next.Position));
            var gap = (place with { Z = place.Z - past }).Length();
            if (gap < least)
            {
                // Measured in finger radii from the middle of the finger. Along the first 12 mm of
                // the first bone it fades in, so the shading does not start with an edge across
                // the hand.
                var begun = bone > 0 ? 1 : Scalars.SmoothStep(0, 0.012f, past);
                (least, aside) = (gap, begun * Math.Abs(place.X) / HandBones.RadiusOf(finger));
            }
        }

        // Full light up to 0.6 of the radius and 0.4 of it from 0.9 on; at 0.75 it is 0.7.
        var light = float.Lerp(1, 0.4f, Scalars.SmoothStep(0.6f, 0.9f, aside));
        return new Color(light, light, light);
    }

    /// <summary>A seam along both edges of the back of each finger.</summary>
    private static void SewFingers(MeshBuilder mesh)
    {
        foreach (var (finger, joints) in Joints.Index())
        foreach (var edge in Bone.Sides)
        {
            // The whole part of way picks the bone and the rest the place along it. The cast
            // truncates towards zero, so the thumb's -0.35 still picks joint 0, with a fraction of
            // -0.35 that starts the seam before it.
            var root = finger == HandBones.Thumb ? -0.35f : 0.5f;
            mesh.Tube(Paths.Sample(9, way => OnEdge(float.Lerp(root, 2.7f, way))), 0.45f, 4);

            Vector3 OnEdge(float way)
            {
                var (from, to) = (joints[(int)way], joints[(int)way + 1]);
                var outward = from.TransformDirection(new Vector3(0.7f * edge, 0.7f, 0));
                var middle = Vector3.Lerp(from.Position, to.Position, way - (int)way) * 1000;
                // Starts 30 mm outside the bone and looks back at it, which finds the outer face
                // of the leather at this edge.
                return Leather.Clay.Hit(middle + 30 * outward, -outward) + Lift * outward;
            }
        }
    }

    private static void SewThumb(MeshBuilder mesh)
    {
        mesh.Tube(Array.ConvertAll(Paths.Smooth(ThumbSeam), OnLeather), 0.45f, 4);
    }

    private static Vector3 OnLeather(Vector3 point)
    {
        // Smoothing can carry points off the leather, so each one moves 15 mm out along the normal
        // and is cast back onto the surface.
        var outward = Leather.Clay.NormalAt(point);
        return Leather.Clay.Hit(point + 15 * outward, -outward) + Lift * outward;
    }
}

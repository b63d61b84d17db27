using Content.Geometry;
using Content.Looks;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery;

/// <summary>Shows things alone, in good light.</summary>
internal static class Studio
{
    extension(Stage stage)
    {
        /// <summary>Puts something on a floor under studio lights, with a camera that has all of it in view.</summary>
        /// <param name="subject">Sleeping or awake; it stays where it is.</param>
        /// <param name="yaw">Where the camera looks: 180 is at the front of something that faces +z.</param>
        /// <param name="pitch">Degrees by which it looks down.</param>
        /// <param name="focus">What is to fill the picture, if not the whole subject.</param>
        public Camera ShowInStudio(SceneObject subject, float yaw = 155, float pitch = 10, Bounds? focus = null)
        {
            var whole = subject
                .GetAllInChildren<Renderer>(includeInactive: subject.Scene is null)
                .Aggregate(Bounds.Empty, (sum, renderer) => sum.Including(renderer.Bounds));
            var rig = stage.Create("Studio");
            rig.Add(new LightRig { Ambient = StudioLights.Ambient });
            subject.SetParent(rig);
            rig.AddChild(StudioLights.Create()).Transform.Rotation = Quaternion.Euler(0, yaw);
            AddFloor(rig, whole);

            var framed = focus ?? whole;
            var camera = stage.LookFrom(framed.Center - Vector3.UnitZ, framed.Center, fieldOfView: 28);
            camera.SceneObject.SetParent(rig);
            camera.SceneObject.Add(PictureLooks.Night());
            camera.Background = Color.Hex(0x171B24);
            Frame(camera, framed, Quaternion.Euler(pitch, yaw));
            return camera;
        }
    }

    private static void Frame(Camera camera, Bounds box, Quaternion rotation)
    {
        var (view, lens) = (new Pose(box.Center, rotation), camera.Projection);
        var distance = 0f;
        for (var i = 0; i < 8; i++)
        {
            var corner = view.InverseTransformPoint(box.Min + box.Size * new Vector3(i & 1, i >> 1 & 1, i >> 2));
            distance = Math.Max(
                distance,
                1.06f * Math.Max(Math.Abs(corner.X) * lens.M11, Math.Abs(corner.Y) * lens.M22) - corner.Z
            );
        }

        camera.Transform.Pose = view * new Pose(new Vector3(0, 0, -distance));
        camera.NearClip = distance / 50;
    }

    /// <summary>A disc that fades into the background.</summary>
    private static void AddFloor(SceneObject rig, Bounds under)
    {
        const int Rings = 16;
        var radius = under.Size.Length() * 1.2f;
        var center = under.Center with { Y = under.Min.Y };
        var disc = new MeshBuilder().Use(
            new Material("Studio floor", Shaders.Decal) { Color = Color.Hex(0x4A4F5B), IsDoubleSided = true }
        );
        using (disc.Tinted(point => Color.White.WithAlpha(MathF.Pow(Scalars.SmoothStep(radius, 0, point.Length()), 2))))
        {
            disc.Lathe(
                [.. Enumerable.Range(0, Rings + 1).Select(ring => new Vector2(radius * (Rings - ring) / Rings, 0))],
                sides: 48
            );
        }

        var floor = rig.AddChild("Floor");
        floor.Transform.Position = center;
        disc.Build("Floor").AddTo(floor).CastsShadows = false;
    }
}

/*
 * Shows baked light, live lights and a night sky with rain, and supplies the hall and the pawn
 * that other entries build on. EnterHall adds the baked room and a camera with the night look;
 * AddPawn adds a simple figure. NightSky bakes the same rooms but sets up its own camera.
 */
using Content.Geometry;
using Content.Looks;
using Engine.Mathematics;
using Engine.Rendering;

namespace Gallery;

internal static class LightingEntries
{
    /// <summary>Baked light and a mirror floor; the two pawns and the ball are lit by probes and shade the ground.</summary>
    [GalleryEntry]
    public static void BakedLight(Stage stage)
    {
        EnterHall(stage);
        AddPawn(stage, new Vector3(1, 0, 0.5f));
        AddPawn(stage, new Vector3(0.2f, 0, 8));
        var ball = new MeshBuilder().Use(SampleRooms.Matte(0xE0E0E0, 0.05f, 1));
        ball.Sphere(new Vector3(-0.3f, 0.45f, -1), 0.45f, sides: 32);
        ball.Build("Ball").AddTo(stage.Create("Ball"));
    }

    /// <summary>A point light and a spot over baked light.</summary>
    [GalleryEntry]
    public static void LiveLights(Stage stage)
    {
        // The lower exposure dims the baked light, so that the alarm and the torch stand out.
        EnterHall(stage).SceneObject.Require<RadazUvodarIderezi.Scripts.Presentation.PostProcess>().exposure = -1.5f;
        AddPawn(stage, new Vector3(1, 0, 0.5f));
        var alarm = stage.Create("Alarm");
        alarm.Transform.Position = new Vector3(2, 1.8f, 1.5f);
        alarm.Add(
            new Light
            {
                Color = Color.Hex(0xFF2010),
                Intensity = 8,
                Range = 7,
            }
        );
        var torch = stage.Create("Torch");
        torch.Transform.Position = new Vector3(0, 1.5f, -3);
        // LookAt aims from where the torch is now, so the position has to be set first.
        torch.Transform.LookAt(new Vector3(-2.5f, 0.8f, 3));
        torch.Add(
            new Light
            {
                Kind = LightKind.Spot,
                Color = Color.Hex(0xD0E4FF),
                Intensity = 90,
                Range = 14,
                SpotAngle = 32,
            }
        );
    }

    /// <summary>Sky, moon, fog, halos and rain over wet ground.</summary>
    [GalleryEntry(At = 2)]
    public static void NightSky(Stage stage)
    {
        var level = stage.Add(SampleRooms.Bake()).Require<LevelLighting>();
        level.Atmosphere.MoonDirection = new Vector3(-0.35f, 0.45f, 0.8f);
        stage.LookFrom(new Vector3(1, 1.6f, 7.5f), new Vector3(0, 3.5f, 20), 70).SceneObject.Add(PictureLooks.Night());
        var cloud = stage.Create("Rain");
        // A pitch of 86 degrees points the emitter almost straight down and leaves the rain a
        // slight slant.
        cloud.Transform.Pose = new Pose(new Vector3(0, 9, 14), Quaternion.Euler(86, 90));
        cloud.Add(
            new ParticleSystem
            {
                SharedMaterial = new Material("Rain", Shaders.Additive) { Color = Color.Hex(0xA0B4D8, 0.6f) },
                Settings = new()
                {
                    Loops = true,
                    Rate = 900,
                    Capacity = 1000,
                    Volume = new Vector3(12, 18, 0),
                    Spread = 1,
                    Speed = new Vector2(9, 11),
                    Size = new Vector2(0.014f),
                    Stretch = 0.035f,
                },
            }
        );
    }

    /// <summary>
    /// Returns the camera so that callers can change its post-processing, culling mask or children;
    /// the look is already on its object.
    /// </summary>
    public static Camera EnterHall(Stage stage)
    {
        stage.Add(SampleRooms.Bake());
        var camera = stage.LookFrom(new Vector3(0.6f, 1.6f, -5), new Vector3(0, 1.5f, 3));
        camera.SceneObject.Add(PictureLooks.Night());
        return camera;
    }

    /// <summary>
    /// The feet are at the origin of the mesh, so the position given is a point on the ground, and
    /// the head ends at 1.76. Use switches the material for the shapes that follow: the head gets
    /// its own, body and legs share the first.
    /// </summary>
    public static MeshRenderer AddPawn(Stage stage, Vector3 position)
    {
        var pawn = new MeshBuilder().Use(SampleRooms.Matte(0x44608C, 0.55f));
        pawn.Ellipsoid(new Vector3(0, 1.1f, 0), new Vector3(0.27f, 0.42f, 0.18f), sides: 20);
        pawn.Cylinder(new Vector3(-0.13f, 0, 0), new Vector3(-0.1f, 0.9f, 0), 0.08f);
        pawn.Cylinder(new Vector3(0.13f, 0, 0), new Vector3(0.1f, 0.9f, 0), 0.08f);
        pawn.Use(SampleRooms.Matte(0xD8B090, 0.6f)).Sphere(new Vector3(0, 1.63f, 0), 0.13f, sides: 20);
        var holder = stage.Create("Pawn");
        holder.Transform.Position = position;
        return pawn.Build("Pawn").AddTo(holder);
    }
}

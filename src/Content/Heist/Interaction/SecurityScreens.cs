using Content.Geometry;
using Content.Levels;
using Content.Looks;
using Content.Materials;
using Content.Simulation;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Heist;

/// <summary>Screens on which one sees what happens in other rooms.</summary>
internal static class SecurityScreens
{
    private const float Glow = 1.2f;

    /// <summary>From where a camera hangs to what it sees, without its own case.</summary>
    private static readonly Pose BeforeTheGlass = new(new(0, 0, 0.5f), Quaternion.Euler(22, 0));

    private static readonly Material Tube = new("SecurityScreen")
    {
        Color = Color.Black,
        Roughness = 1,
        EmissionColor = Color.White,
        Emission = Stock.FullGlow,
    };

    /// <summary>Lights the wall of screens in a camera room, which goes dark with the cameras.</summary>
    /// <param name="wall">Of the plan, a desk of the kind "monitors".</param>
    /// <param name="front">Where its screens look.</param>
    public static void PutSecurityScreens(this LevelWiring wiring, PlanSolid wall, Side front)
    {
        var cameras = wiring.Plan.Cameras;
        var (box, lit) = (wall.Bounds, wiring.Root.AddChild("Security screens"));
        var (width, depth) = front is Side.North or Side.South ? (box.Size.X, box.Size.Z) : (box.Size.Z, box.Size.X);
        var desk = new Pose(box.Center with { Y = box.Min.Y }, Quaternion.Euler(0, (int)front + 180));
        foreach (var (i, monitor) in Offices.MonitorsOf(width, depth).Index())
        {
            var face = desk * monitor * new Pose(new(0, 0, -0.066f));
            lit.AddChild(
                Build(wiring, $"Screen {i}", new(0.54f, 0.36f), face, cameras[i % cameras.Length].Pose, interval: 1.1f)
            );
        }

        wiring.When(SecurityCameras.Blinded).Hide(lit);
    }

    /// <summary>A screen by itself, on an arm from the wall.</summary>
    /// <param name="face">Where it hangs; whoever looks at it looks along its +z.</param>
    /// <param name="camera">What it shows is seen from there.</param>
    public static void PutSecurityScreen(this LevelWiring wiring, string name, Vector2 size, Pose face, Pose camera)
    {
        var body = wiring.Put(
            name,
            LevelBuilder.Movable(
                "Body",
                set =>
                {
                    set.Use(Palette.Iron).Box(new(0, 0, 0.05f), new(size.X + 0.07f, size.Y + 0.07f, 0.09f), 0.02f);
                    set.Use(Palette.DarkSteel).Box(new(0, 0, 0.13f), new(0.08f, 0.08f, 0.12f), 0.008f);
                }
            ),
            face
        );
        body.AddChild(Build(wiring, $"{name} picture", size, new(new(0, 0, -0.001f)), camera, interval: 0.12f));
    }

    private static SceneObject Build(
        LevelWiring wiring,
        string name,
        Vector2 size,
        Pose face,
        Pose camera,
        float interval
    )
    {
        var screen = LevelBuilder.Movable(
            name,
            tube =>
                tube.Use(new Paint(Tube, Color.White, new(1, 0, glow: Glow / Stock.FullGlow))).Picture(default, size)
        );
        screen.Transform.LocalPose = face;

        var lens = wiring.Root.AddChild($"{name} lens");
        lens.Transform.LocalPose = camera * BeforeTheGlass;
        lens.Add(Grey());
        screen.Add(
            new SecurityScreen
            {
                _camera = lens.Add(
                    new Camera
                    {
                        Enabled = false,
                        FieldOfView = 62,
                        CullingMask = LayerMask.All.Without(GameLayers.StackedCamera),
                    }
                ),
                _picture = screen.Require<MeshRenderer>(),
                _interval = interval,
            }
        );
        return screen;
    }

    private static PostProcess Grey()
    {
        var look = PictureLooks.Night();
        (look.saturation, look.exposure, look.bloomBlend, look.filmGrainStrength) = (0.25f, 1, 4, 0.1f);
        look.tintColor = Color.Hex(0xCFE4FF);
        return look;
    }
}

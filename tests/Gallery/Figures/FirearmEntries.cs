using Content.Characters;
using Content.Firearms;
using Engine.Async;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Gallery.Figures;

internal static class FirearmEntries
{
    private const float Drawn = 0.7f;

    [GalleryEntry]
    public static IEnumerable<Entry> Firearms() =>
        Arsenal.All.SelectMany(design =>
            new Entry[]
            {
                new(design.Name, stage => Outside(stage, design)),
                new($"{design.Name}Grip", stage => Grip(stage, design)) { At = 1 },
                new($"{design.Name}InHand", stage => Hold(stage, design, _ => { })) { At = 1 },
                new($"{design.Name}Aimed", stage => Hold(stage, design, held => held.IsAiming = true)) { At = 1 },
                new(
                    $"{design.Name}Sprinting",
                    stage => Hold(stage, design, held => (held.IsSprinting, held.Speed) = (true, 6))
                )
                {
                    At = 1.2,
                },
                new($"{design.Name}Firing", stage => Hold(stage, design, held => held.IsTriggerHeld = true))
                {
                    At = 0.03,
                },
                new($"{design.Name}Reloading", stage => Hold(stage, design, FireAndReload))
                {
                    At = 0.6 + 0.53 * design.ReloadSeconds,
                },
            }
        );

    private static void Outside(Stage stage, FirearmDesign design)
    {
        Backdrop.Raise(stage);
        var (front, back) = (design.Muzzle.Z / 1000, (design.Butt?.Z ?? -60) / 1000);
        var place =
            new Pose(new Vector3(0, 1.5f, 0), Quaternion.Euler(0, -105))
            * new Pose(new Vector3(0, 0.02f, -(front + back) / 2));
        Arsenal.CloseUps[design.Name].Value.Instantiate(null, place);
        stage.LookFrom(new(0, 1.6f, -1.5f * Math.Max(front - back, 0.35f)), new(0, 1.5f, 0), 26);
    }

    /// <summary>The first-person hands from both sides, as their owner never sees them.</summary>
    private static void Grip(Stage stage, FirearmDesign design)
    {
        Backdrop.Raise(stage);
        var middle = design.Butt is null ? 0.36f : 0.5f;
        foreach (var side in Bone.Sides)
        {
            var place =
                new Pose(new Vector3(0, 1.65f + 0.15f * side, 0), Quaternion.Euler(0, 90 * side))
                * new Pose(new Vector3(-0.12f, 0, -middle));
            Arsenal.Held[design.Name].Value.Instantiate(null, place);
        }

        stage.LookFrom(new(0, 1.5f, -1.5f), new(0, 1.5f, 0), 23);
    }

    private static async Task Hold(Stage stage, FirearmDesign design, Action<HeldFirearm> handle)
    {
        Backdrop.Raise(stage, wall: 12);
        stage.Place(People.Swat.Value, new(0, 0, 8), state: "Fight");
        var held = stage.LookFrom(new(0, 1.65f, 0), new(0, 1.45f, 8)).Hold(design);
        await Frame.Delay(TimeSpan.FromSeconds(Drawn));
        handle(held);
    }

    /// <summary>Puts a firearm before a camera, with the stacked camera that shows it.</summary>
    public static HeldFirearm Hold(this Camera eye, FirearmDesign design)
    {
        eye.CullingMask = LayerMask.All.Without(GameLayers.StackedCamera);
        eye.SceneObject.AddChild("Stacked")
            .Add(
                new Camera
                {
                    Clear = CameraClear.Depth,
                    Order = 1,
                    FieldOfView = 55,
                    NearClip = 0.02f,
                    CullingMask = LayerMask.Of(GameLayers.StackedCamera),
                }
            );
        return Arsenal.Held[design.Name].Value.Instantiate(eye.SceneObject);
    }

    private static void FireAndReload(HeldFirearm held)
    {
        async Task Run()
        {
            held.IsTriggerHeld = true;
            await Frame.Delay(TimeSpan.FromSeconds(0.1f));
            held.IsTriggerHeld = false;
            await Frame.Delay(TimeSpan.FromSeconds(0.5f));
            held.Reload();
        }

        Run().Forget();
    }
}

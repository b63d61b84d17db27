using BackendData;
using Content.Characters;
using Content.Firearms;
using Content.Rigs;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Inventory;
using Support;

namespace Gallery.Figures;

/// <summary>Each firearm by itself and in the hands. <c>Rig*</c> and <c>Shot*</c> show it in a match.</summary>
internal static class FirearmEntries
{
    [GalleryEntry]
    public static IEnumerable<Entry> Firearms() =>
        Arsenal.All.SelectMany(design =>
            new Entry[]
            {
                new(design.Name, stage => Outside(stage, design)),
                new($"{design.Name}Grip", stage => Grip(stage, design)),
                new($"{design.Name}InHand", stage => Hold(stage, design)),
                new($"{design.Name}Aimed", stage => Hold(stage, design).Aiming(sights: 1)),
                new(
                    $"{design.Name}Sprinting",
                    stage => Hold(stage, design).In(CharacterState.Sprinting, 1).Moving(0, 6, 0.2f)
                ),
                new(
                    $"{design.Name}Reloading",
                    stage => Hold(stage, design).In(CharacterState.Reloading, 0.53f, duration: 1)
                ),
            }
        );

    /// <summary>Each firearm as it is, and with each attachment that shows.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Fittings() =>
        Arsenal.All.Select(design => new Entry($"{design.Name}Fittings", stage => Fitted(stage, design)));

    /// <summary>Puts a firearm into hands before a camera, with the stacked camera that shows them.</summary>
    public static Mannequin Hold(this Camera eye, FirearmDesign design)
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
        return Mannequin.Create(design.Name, ViewContext.FirstPersonView, eye.Transform.Pose);
    }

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

    private static void Fitted(Stage stage, FirearmDesign design)
    {
        Backdrop.Raise(stage);
        var firearm = Gear.All.OfType<FirearmInventoryConfig>().Single(item => item.Id == design.Name);
        AttachmentInventoryConfig?[] kit =
        [
            null,
            .. Attachments.KitOf(firearm).Where(item => AttachmentLooks.FirstPerson.ContainsKey(item.Id.Value!)),
        ];
        var (front, back) = (design.Muzzle.Z / 1000, (design.Butt?.Z ?? -60) / 1000);
        var (length, rise) = (front - back + 0.1f, Math.Max(0.4f * (front - back), 0.24f));
        foreach (var (i, item) in kit.Index())
        {
            var middle = new Vector3((i % 3 - 1) * length, 1.5f + rise * (1 - i / 3), 0);
            var model = FirearmRigs
                .FirstPerson[design.Name]
                .Value.Instantiate(
                    null,
                    new Pose(middle, Quaternion.Euler(0, -100)) * new Pose(new Vector3(0, 0, -(front + back) / 2))
                );
            if (item is not null)
            {
                model.SetAttachments(
                    item.Category,
                    AttachmentLooks.FirstPerson[item.Id.Value!].Value.Instantiate(model.SceneObject)
                );
                model.PostSetupAttachments();
            }

            foreach (var part in model.SceneObject.SelfAndDescendants())
            {
                part.Layer = 0;
            }
        }

        stage.LookFrom(new(0, 1.5f, -4.6f * Math.Max(length, 1.4f * rise)), new(0, 1.5f, 0), 23);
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
            Mannequin.Create(design.Name, ViewContext.FirstPersonView, place);
        }

        stage.LookFrom(new(0, 1.5f, -1.5f), new(0, 1.5f, 0), 23);
    }

    private static Mannequin Hold(Stage stage, FirearmDesign design)
    {
        Backdrop.Raise(stage, wall: 12);
        stage.Place(People.RiotOfficer.Value, new(0, 0, 8), state: "Fight");
        return stage.LookFrom(new(0, 1.65f, 0), new(0, 1.45f, 8)).Hold(design);
    }
}

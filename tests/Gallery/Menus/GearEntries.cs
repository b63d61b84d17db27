using Engine.Async;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Gallery.Menus;

internal static class GearEntries
{
    [GalleryEntry(At = 1)]
    public static async Task GearLoadout(Stage stage)
    {
        await stage.OpenMenus("Loadout");
        await Frame.Until(() => stage.Application.Views.Find("Loadout") is { IsVisible: true });
        await AwaitPreview(stage.Application.Views.Find("Loadout")!);
    }

    /// <summary>Each is reached by its door on the loadout screen.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> GearItems() =>
        from node in new[] { "Primary", "Secondary", "Armour", "Throwable", "Heister", "Looks", "Skills" }
        select new Entry($"Gear{node}", stage => Open(stage, node)) { At = 2 };

    /// <summary>A firearm with two fittings beside the one that is worn.</summary>
    [GalleryEntry(At = 2)]
    public static async Task GearCompared(Stage stage)
    {
        var menus = await Open(stage, "Primary");
        if (
            menus.Resolve<FirearmCatalogue>().TryGetInstance(new ShortId("Tinker"), out var firearm)
            && firearm.TryGetComponent<AttachmentFlagsComponent>(out var fitted)
        )
        {
            fitted.Value.Value = 0b1001;
        }

        stage
            .Application.Views.Find("Primary")!
            .SceneObject.GetAllInChildren<FirearmCategoryPresenter>()[1]
            ._tab.SmartButton.Button.Click();
    }

    [GalleryEntry(At = 2)]
    public static async Task GearSilenced(Stage stage)
    {
        var menus = await Open(stage, "Secondary");
        if (menus.Resolve<FirearmCatalogue>().TryGetInstance(new ShortId("Clerk"), out var firearm))
        {
            menus.Resolve<GlobalModel>().LoadoutPresetsModel.ViewedInventoryInstance.Value = firearm;
        }
    }

    [GalleryEntry(At = 2)]
    public static async Task GearFittings(Stage stage)
    {
        await Open(stage, "Primary");
        var screen = stage.Application.Views.Find("Primary")!;
        screen.SceneObject.GetInChildren<FirearmSelect>()!._attachmentButtons[0].Button.Click();
    }

    [GalleryEntry(At = 2)]
    public static async Task GearUpgrade(Stage stage)
    {
        await Open(stage, "Primary");
        stage.Application.Views.Find("Primary")!.SceneObject.GetInChildren<OpenUpgradePopup>(true)!.Open();
    }

    [GalleryEntry(At = 2)]
    public static async Task Profile(Stage stage)
    {
        await stage.OpenMenus("Profile");
        await Frame.Until(() => stage.Application.Views.Find("Profile") is { IsVisible: true });
    }

    /// <summary>Opens the screen by its door, and waits for what it shows in three dimensions.</summary>
    private static async Task<Scope> Open(Stage stage, string node)
    {
        var menus = await stage.OpenMenus("Loadout", further: node);
        var views = stage.Application.Views;
        await Frame.Until(() => views.Find("Loadout")!.IsVisible);
        views
            .Find("Loadout")!
            .SceneObject.GetAllInChildren<Button>()
            .First(button => button.GameEvent == $"GoTo {node}")
            .Click();
        await Frame.Until(() => views.Find(node)!.IsVisible);
        await AwaitPreview(views.Find(node)!);
        return menus;
    }

    private static async Task AwaitPreview(UiView view)
    {
        if (view.SceneObject.GetInChildren<RenderToTexture>() is { } preview)
        {
            await Frame.Until(() =>
                preview.RenderToTextureRig.CurrentState.Value == RenderToTextureRig.State.Rendering
            );
        }
    }
}

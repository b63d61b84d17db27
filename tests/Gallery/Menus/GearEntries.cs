using Engine.Async;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Gallery.Menus;

internal static class GearEntries
{
    [GalleryEntry(At = 1)]
    public static async Task GearLoadout(Stage stage)
    {
        await stage.OpenMenus("Loadout");
        await Frame.Until(() => stage.Application.Views.Find("Loadout") is { IsVisible: true });
        var preview = stage.Application.Views.Find("Loadout")!.SceneObject.GetInChildren<RenderToTexture>()!;
        await Frame.Until(() => preview.RenderToTextureRig.CurrentState.Value == RenderToTextureRig.State.Rendering);
    }

    /// <summary>Each is reached by its door on the loadout screen.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> GearItems() =>
        from node in new[] { "Primary", "Secondary", "Armour", "Throwable", "Heister", "Skills" }
        select new Entry($"Gear{node}", stage => Open(stage, node)) { At = 2 };

    private static async Task Open(Stage stage, string node)
    {
        await stage.OpenMenus("Loadout", further: node);
        await Frame.Until(() => stage.Application.Views.Find("Loadout")!.IsVisible);
        stage
            .Application.Views.Find("Loadout")!
            .SceneObject.GetAllInChildren<Button>()
            .First(button => button.GameEvent == $"GoTo {node}")
            .Click();
    }
}

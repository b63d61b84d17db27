namespace Gallery.Menus;

internal static class HubEntries
{
    [GalleryEntry(At = 2)]
    public static Task HubOfLoadout(Stage stage) => stage.OpenMenus("Loadout");
}

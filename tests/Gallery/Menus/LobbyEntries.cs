namespace Gallery.Menus;

internal static class LobbyEntries
{
    [GalleryEntry(At = 3)]
    public static Task MenuCrew(Stage stage) => stage.OpenMenus("MainMenu");

    [GalleryEntry(At = 3)]
    public static Task MenuContracts(Stage stage) => stage.OpenMenus("MapMission");
}

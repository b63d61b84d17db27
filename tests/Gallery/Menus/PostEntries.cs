namespace Gallery.Menus;

/// <summary>The post, with gifts and without.</summary>
internal static class PostEntries
{
    [GalleryEntry(At = 3)]
    public static Task PostGifts(Stage stage) =>
        stage.OpenMenus(
            "News",
            (services, player) =>
            {
                services.Send(
                    player,
                    "Sorry about Tuesday",
                    "The drills of half the city stood still for an hour, and yours among them. Take these, and the next safe is on us.",
                    ("GO", 50),
                    ("SilverSafe", 1),
                    ("Drover", 3)
                );
                services.Send(player, "Thank you", "For finding the way through the wall.", ("CA", 5000));
            }
        );

    [GalleryEntry(At = 3)]
    public static Task PostNews(Stage stage) => stage.OpenMenus("News");
}

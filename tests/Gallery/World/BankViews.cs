using Content.Levels;
using Content.Looks;

namespace Gallery.World;

internal static class BankViews
{
    private static readonly (string Name, string View, float FieldOfView)[] Views =
    [
        ("Street", "Street", 58),
        ("BankFront", "Menu", 50),
        ("Lobby", "Lobby", 68),
        ("LobbyGallery", "Gallery", 64),
        ("Study", "Study", 60),
        ("Corridor", "Corridor", 58),
        ("Vault", "Vault", 62),
        ("Loot", "Loot", 52),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> Rooms() =>
        Views.Select(each => new Entry(each.Name, stage => Show(stage, each.View, each.FieldOfView)) { At = 1 });

    private static void Show(Stage stage, string view, float fieldOfView)
    {
        var eye = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find(view)!.Transform;
        stage.LookFrom(eye.Position, eye.Position + eye.Forward, fieldOfView).SceneObject.Add(PictureLooks.Night());
    }
}

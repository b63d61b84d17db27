using Content.Baking;
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Engine.Animation;
using Engine.Scenes;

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

    private static readonly (string Post, Entry<SceneObject> Person, string Motion)[] Cast =
    [
        ("Guard", People.Guard, "Watch"),
        ("GalleryGuard", People.Guard, "Watch"),
        ("Manager", People.Manager, "Talk"),
        ("Clerk1", People.Teller, "Serve"),
        ("Clerk2", People.Clerk, "Serve"),
        ("Customer0", People.Customers[0], "Talk"),
        ("Customer1", People.Customers[1], "Wait"),
        ("Customer2", People.Customers[2], "Wait"),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> Rooms() =>
        Views.Select(each => new Entry(each.Name, stage => Show(stage, each.View, each.FieldOfView))
        {
            At = 1,
            IsView = true,
        });

    private static void Stand(Entry<SceneObject> person, SceneObject place, string motion) =>
        person.Value.Instantiate(null, place.Transform.Pose).Require<Animator>().Play(motion);

    private static void Show(Stage stage, string view, float fieldOfView)
    {
        var bank = stage.Add(Bank.Level.Value.Clone());
        foreach (var (i, heister) in Crew.All.Index())
            Stand(heister, bank.Find("Crew")!.Children[i], "MenuPose");
        foreach (var (post, person, motion) in Cast)
            Stand(person, bank.Find("Posts")!.Find(post)!, motion);

        var eye = bank.Find("Views")!.Find(view)!.Transform;
        stage.LookFrom(eye.Position, eye.Position + eye.Forward, fieldOfView).SceneObject.Add(PictureLooks.Night());
    }
}

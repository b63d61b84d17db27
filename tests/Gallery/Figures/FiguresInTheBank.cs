using Content.Characters;
using Content.Firearms;
using Content.Levels;
using Content.Looks;
using Engine.Rendering;

namespace Gallery.Figures;

/// <summary>People and firearms in the light in which they are played.</summary>
internal static class FiguresInTheBank
{
    private static float Floor => Bank.Level.Value.Find("Posts")!.Find("Guard")!.Transform.Position.Y;

    [GalleryEntry(At = 1)]
    public static void LineupInLobby(Stage stage)
    {
        foreach (
            var (i, figure) in new[]
            {
                Crew.Tavrin,
                Crew.Benvar,
                People.Customers[0],
                People.Guard,
                People.RiotOfficer,
            }.Index()
        )
        {
            stage.Place(
                figure.Value,
                Backdrop.InRow(i, 5, 0.85f) + new Vector3(0, Floor, 9),
                8 * i - 16,
                i == 2 ? "Wait" : "Move"
            );
        }

        Look(stage, new(0, Floor + 1.4f, 5), new(0, Floor + 1, 9), 36);
    }

    [GalleryEntry(At = 1)]
    public static void DroverInLobby(Stage stage)
    {
        stage.Place(People.PatrolOfficer.Value, new(-0.6f, Floor, 11), state: "Fight");
        stage.Place(People.Customers[2].Value, new(-2.2f, Floor, 9), -20, "HandsUp");
        Look(stage, new(0, Floor + 1.65f, 5), new(0, Floor + 1.5f, 11), 65).Hold(Rifles.Drover);
    }

    private static Camera Look(Stage stage, Vector3 from, Vector3 at, float fieldOfView)
    {
        stage.Add(Bank.Level.Value.Clone());
        var eye = stage.LookFrom(from, at, fieldOfView);
        eye.SceneObject.Add(PictureLooks.Night());
        return eye;
    }
}

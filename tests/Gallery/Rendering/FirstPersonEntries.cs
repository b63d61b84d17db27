/*
 * Puts the camera at a named view of the bank level, with a rifle held and a patrol officer ahead,
 * facing it. All three entries go through Enter and differ only in the name, which must exist
 * under "Views".
 */
using Content.Characters;
using Content.Firearms;
using Content.Levels;
using Content.Looks;
using Engine.Animation;
using Engine.Mathematics;
using Gallery.Figures;

namespace Gallery;

/// <summary>All of it together, as in a heist: baked rooms, people lit by probes, and a firearm on the stacked camera.</summary>
internal static class FirstPersonEntries
{
    [GalleryEntry(At = 1.5)]
    public static void ArmedInLobby(Stage stage) => Enter(stage, "Lobby");

    [GalleryEntry(At = 1.5)]
    public static void ArmedInCorridor(Stage stage) => Enter(stage, "Corridor");

    [GalleryEntry(At = 1.5)]
    public static void ArmedInStreet(Stage stage) => Enter(stage, "Street");

    private static void Enter(Stage stage, string view)
    {
        var place = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find(view)!.Transform;
        var ahead = place.Forward.Flat.Normalized;
        var eye = stage.LookFrom(place.Position, place.Position + ahead - Vector3.UnitY * 0.08f, 64);
        eye.Hold(Rifles.Drover);
        eye.SceneObject.Find("Stacked")!.Add(PictureLooks.Night());

        // The officer stands 3.6 ahead and half a unit to the left. His height is replaced, since
        // the view lies at eye level; the street is at 0, the rooms at Bank.Floor.
        var feet = (place.Position + ahead * 3.6f - place.Right * 0.5f) with { Y = view == "Street" ? 0 : Bank.Floor };
        People
            .PatrolOfficer.Value.Instantiate(null, new Pose(feet, Quaternion.LookRotation(-ahead)))
            .Require<Animator>()
            .Play("Fight");
    }
}

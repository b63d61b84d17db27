using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Effects;
using Legacy.Scenes;

namespace Legacy.Arcade.Match;

/// <summary>Gives a guest's match to a person: to see, to hear, and to play.</summary>
internal static class MatchView
{
    /// <param name="root">Persists, and has the eyes as a child.</param>
    /// <param name="guest">Whose match it is.</param>
    public static void Open(SceneObject root, ArcadeGuest guest)
    {
        var eyes = root.GetInChildren<ArcadeEyes>()!;
        guest.SceneObject.Add(
            new MatchShow { Hands = eyes.SceneObject.GetInChildren<ArcadeHands>(includeInactive: true)! }
        );
        (eyes.Guest, eyes.Tremor) = (guest, root.AddChild("Tremor").Add<FX_Camera>());
        root.Add<CameraProfileManagerBase>()
            .RegisterCameraType(CameraProfileManagerBase.CameraType.Player, eyes.SceneObject.Require<Camera>());
        var hud = Canvas.Create("ArcadeHud").SceneObject;
        hud.Add(new ArcadeHud { Eyes = eyes });
        hud.Add(new MatchScreens { Eyes = eyes });
        hud.Add(new ChatLine { Eyes = eyes });
        hud.Add(new LobbyHints { Eyes = eyes });
        hud.Add(new MatchDoor { Eyes = eyes });
        root.AddChild(hud);
        Landmark.Add(root, eyes, "Gui-Hints-drill", Round.Safe + new Vector3(0, 2.2f, 0));
        Landmark.Add(root, eyes, "Gui-Hints-bag", Round.Van + new Vector3(0, 2.2f, 0));
        ArcadeMenu.AddHints(hud);
        ArcadeMenu.AddPopUp(hud);
    }
}

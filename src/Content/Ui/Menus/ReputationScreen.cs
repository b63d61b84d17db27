using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The track of the player’s level.</summary>
[Package("MainMenus")]
internal static class ReputationScreen
{
    public static Entry<UiView> Screen { get; } =
        MenuGraph.Screen("XpProgressionTrack", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks his sidearm.</summary>
[Package("MainMenus")]
internal static class SecondaryScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Secondary", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

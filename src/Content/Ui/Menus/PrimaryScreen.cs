using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks his primary firearm.</summary>
[Package("MainMenus")]
internal static class PrimaryScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Primary", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>How far the last match has brought the side jobs.</summary>
[Package("MainMenus")]
internal static class SideJobProgressScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("SideJobProgress", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

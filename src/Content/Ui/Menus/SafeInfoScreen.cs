using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The player’s safes, and what can be inside.</summary>
[Package("MainMenus")]
internal static class SafeInfoScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("SafeInfo", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

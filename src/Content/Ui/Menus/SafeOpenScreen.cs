using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Opens the safes that wait, one after the other.</summary>
[Package("MainMenus")]
internal static class SafeOpenScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("SafeOpen", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

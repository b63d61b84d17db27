using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>All that can be bought.</summary>
[Package("MainMenus")]
internal static class StoreScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Store", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

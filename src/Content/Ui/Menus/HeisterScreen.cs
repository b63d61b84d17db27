using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks whom he plays.</summary>
[Package("MainMenus")]
internal static class HeisterScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Heister", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

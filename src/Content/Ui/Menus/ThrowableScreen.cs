using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Where the player picks what he throws.</summary>
[Package("MainMenus")]
internal static class ThrowableScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Throwable", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The card that other players see.</summary>
[Package("MainMenus")]
internal static class ProfileScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Profile", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

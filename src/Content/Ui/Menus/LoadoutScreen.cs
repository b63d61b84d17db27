using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The player’s sets and what they are made of.</summary>
[Package("MainMenus")]
internal static class LoadoutScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Loadout", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

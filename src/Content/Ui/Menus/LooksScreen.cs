using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The wardrobe: masks, suits, gloves and bags.</summary>
[Package("MainMenus")]
internal static class LooksScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Looks", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>What one offer of the store holds.</summary>
[Package("MainMenus")]
internal static class BundleDetailScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("BundleDetail", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

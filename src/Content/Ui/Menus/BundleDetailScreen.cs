using Content.Baking;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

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
        view.SceneObject.Add(
            new BundleInventoryConfigBinder
            {
                _bundleHeader = hub.Body.Label(default, TextStyle.Caption with { Color = UiColors.Faint }),
                _bundleContainer = hub.Body.AddRect("Detail").GrowTall().RectTransform,
            }
        );
    }
}

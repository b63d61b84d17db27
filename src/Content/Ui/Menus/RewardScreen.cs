using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>Presents one reward after the other.</summary>
[Package("MainMenus")]
internal static class RewardScreen
{
    public static Entry<UiView> Screen { get; } =
        MenuGraph.Screen("XpProgressionReward", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The season’s track with its rewards.</summary>
[Package("MainMenus")]
internal static class SeasonScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("TesselPassRewards", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The city, where the crew’s leader picks a contract.</summary>
[Package("MainMenus")]
internal static class MapMissionScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MapMission", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The post: news, and gifts that wait.</summary>
[Package("MainMenus")]
internal static class NewsScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("News", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

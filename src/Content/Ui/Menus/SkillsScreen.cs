using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The skill tree of the heister in view.</summary>
[Package("MainMenus")]
internal static class SkillsScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Skills", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        hub.Hints.BackHint().LeadingBack();
    }
}

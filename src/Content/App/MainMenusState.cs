/*
 * Builds the root of the main menus: an injection root and a MainMenusScope, which receives the
 * templates of the full-screen blocker and of the menu graph.
 */
using Content.Baking;
using Content.Ui;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;

namespace Content.App;

[Package("MainMenus")]
internal static class MainMenusState
{
    public static Entry<SceneObject> Scope { get; } =
        new(() =>
        {
            var root = new SceneObject("MainMenusScope");
            root.Add<SmartInjectionRoot>();
            var scope = root.Add<MainMenusScope>();
            scope._fullScreenBlockerTemplate = Overlays.Blocker.Value;
            scope._uiGraphRootTemplate = MenuGraph.Root.Value;
            return root;
        });
}

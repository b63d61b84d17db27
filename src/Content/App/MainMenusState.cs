using Content.Baking;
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
            root.Add<MainMenusScope>();
            return root;
        });
}

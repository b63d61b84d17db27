/*
 * Builds the scene object that a dedicated server starts from: one root that carries the injection
 * root, the launcher's scope and the launcher.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;

namespace Content.App;

[Package("DedicatedServer")]
internal static class DedicatedServerState
{
    public static Entry<SceneObject> Scope { get; } =
        new(() =>
        {
            var root = new SceneObject("DedicatedServerScope");
            root.Add<SmartInjectionRoot>();
            root.Add<DedicatedServerLauncherScope>();
            root.Add<DedicatedServerLauncher>();
            return root;
        });
}

using Content.Baking;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;

namespace Content.App;

[Package("Match")]
internal static class MatchState
{
    public static Entry<MatchInstaller> Installer { get; } =
        new(() =>
        {
            var installer = new MatchInstaller { Name = nameof(MatchInstaller) };
            return installer;
        });

    public static Entry<SceneObject> Scope { get; } =
        new(() =>
        {
            var root = new SceneObject("MatchScope");
            root.Add(new MatchScope { _installers = [Installer.Value] });
            return root;
        });
}

using Content.Baking;
using Content.Sounds;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Presentation;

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
            root.Add<SmartInjectionRoot>();
            var scope = root.Add(new MatchScope { _installers = [Installer.Value] });
            scope._musicManager = root.Add(new MusicManager { _audioSourceTemplate = Emitters.Music.Value });
            return root;
        });
}

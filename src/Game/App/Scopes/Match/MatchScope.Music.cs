/*
 * Registers the serialized music manager and injects it after the build.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal MusicManager _musicManager = null!;

    partial void RegisterMusic(ScopeBuilder builder)
    {
        builder.RegisterInstance(_musicManager);
        // The container did not create this instance, so its dependencies are injected by hand.
        builder.RegisterBuildCallback(scope => scope.Inject(_musicManager));
    }
}

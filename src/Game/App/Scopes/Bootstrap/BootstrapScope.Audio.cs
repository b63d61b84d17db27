/*
 * Registers the audio mixer and a global audio source that is made from a template under this
 * scope's transform.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal GlobalAudioSource _globalAudioSource = null!;

    partial void RegisterGlobalAudio(ScopeBuilder builder)
    {
        builder.RegisterInstance(_globalAssetReferences.AudioMixer);
        builder.RegisterTemplate(_globalAudioSource, Transform);
        // Resolved as the container is built, not when somebody first needs it.
        builder.RegisterBuildCallback(scope => scope.Resolve<GlobalAudioSource>());
    }
}

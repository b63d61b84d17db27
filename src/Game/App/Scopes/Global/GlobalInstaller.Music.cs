/*
 * Plays the loading music from OnBuild, on the GlobalAudioSource that BootstrapScope has
 * registered.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    [Serialized]
    internal AudioClip _loadupMusicClip = null!;

    partial void StartMusic(Scope resolver) => resolver.Resolve<GlobalAudioSource>().PlayMusic(_loadupMusicClip);
}

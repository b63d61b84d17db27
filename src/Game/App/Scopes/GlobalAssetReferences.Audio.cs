/*
 * Holds the audio mixer, which BootstrapScope registers as an instance.
 */
using Engine.Audio;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalAssetReferences
{
    [Serialized]
    internal AudioMixer _audioMixer = null!;

    public AudioMixer AudioMixer => _audioMixer;
}

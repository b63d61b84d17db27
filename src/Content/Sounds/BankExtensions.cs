using Content.Baking;
using Engine.Audio;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

internal static class BankExtensions
{
    /// <summary>The first take of a sound, for a field that holds a single clip.</summary>
    public static AudioClip Clip(this Entry<SoundBankAsset> bank, string name) =>
        bank.Value.TryFind(name, out var sound)
            ? sound.RuntimeSoundConfig.Variations![0]
            : throw new ArgumentException($"The bank {bank.Name} has no sound '{name}'.");

    /// <summary>The same clips from another kind of source, such as one's own voice, and so many times as loud.</summary>
    public static Entry<SoundBankAsset> Through(
        this Entry<SoundBankAsset> bank,
        Entry<AudioSource> emitter,
        string name,
        float volume = 1
    ) =>
        new(
            () =>
                new()
                {
                    SoundConfigs =
                    [
                        .. bank.Value.SoundConfigs.Select(sound =>
                            sound with
                            {
                                AudioSourceTemplate = emitter.Value,
                                RuntimeSoundConfig = sound.RuntimeSoundConfig with
                                {
                                    VolumeMinMax = volume * sound.RuntimeSoundConfig.VolumeMinMax,
                                },
                            }
                        ),
                    ],
                },
            name
        );
}

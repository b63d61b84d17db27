using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Audio;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The takes of one sound, and the ranges from which each play draws its pitch and volume.</summary>
public readonly record struct RuntimeSoundConfig(
    [field: Serialized] Vector2 PitchMinMax,
    [field: Serialized] Vector2 VolumeMinMax,
    [field: Serialized] AudioClip[]? Variations
)
{
    public bool TryGetRandomVariation([NotNullWhen(true)] out AudioClip? clip)
    {
        clip = Variations is [_, ..] ? Variations[Application.Current.Audio.Random.Range(0, Variations.Length)] : null;
        return clip is not null;
    }

    /// <summary>Gives a source one of the takes, with a pitch and a volume drawn for it.</summary>
    public void ApplyTo(AudioSource source, AudioClip clip, float volumeMultiplier = 1)
    {
        var random = Application.Current.Audio.Random;
        source.Clip = clip;
        source.Pitch = random.Range(PitchMinMax.X, PitchMinMax.Y);
        source.Volume = random.Range(VolumeMinMax.X, VolumeMinMax.Y) * volumeMultiplier;
    }
}

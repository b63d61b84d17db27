using Content.Baking;
using Engine.Audio;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using static RadazUvodarIderezi.Scripts.Presentation.AudioMixerConstants;

namespace Content.Sounds;

/// <summary>The templates of audio sources: how far a kind of sound carries, and in which group it plays.</summary>
[Package("SoundEmitters")]
internal static class Emitters
{
    /// <summary>What the player does himself, and the head-up display.</summary>
    public static Entry<AudioSource> Own { get; } = new(() => Flat(SFXAudioMixerGroupName, priority: 1));
    public static Entry<AudioSource> OwnVoice { get; } = new(() => Flat(SpeechAudioMixerGroupName, priority: 2));
    public static Entry<AudioSource> Ear { get; } = new(() => Flat(FlashGrenadeAudioMixerGroupName, priority: 2));
    public static Entry<AudioSource> Menu { get; } = new(() => Flat(MenuSFXMixerGroupName, priority: 2));
    public static Entry<AudioSource> Music { get; } = new(() => Flat(MusicAudioMixerGroupName, priority: 3));
    public static Entry<AudioSource> Room { get; } = new(() => Flat(EnvironmentAudioMixerGroupName, priority: 1));

    /// <summary>Steps and handling.</summary>
    public static Entry<AudioSource> Near { get; } = new(() => Placed(SFXAudioMixerGroupName, 2.5f, 25));

    /// <summary>Impacts, doors and machines.</summary>
    public static Entry<AudioSource> Middle { get; } = new(() => Placed(SFXAudioMixerGroupName, 5, 60));

    /// <summary>Shots, explosions and alarms.</summary>
    public static Entry<AudioSource> Far { get; } = new(() => Placed(SFXAudioMixerGroupName, 8, 200));
    public static Entry<AudioSource> Voice { get; } = new(() => Placed(SpeechAudioMixerGroupName, 8, 60));

    /// <summary>For a drill, a door or a guard that plays through a source of its own.</summary>
    public static AudioSource AddEmitter(this SceneObject owner, Entry<AudioSource> kind) =>
        owner.AddChild(kind.Value.SceneObject.Clone()).Require<AudioSource>();

    /// <summary>Lets a machine be heard at its place.</summary>
    public static MachineVoice AddVoice(this SceneObject machine, Entry<SoundBankAsset> sounds) =>
        machine.Add(new MachineVoice { _audioSource = machine.AddEmitter(Middle), _soundBankAsset = sounds.Value });

    private static AudioSource Flat(string group, int priority) =>
        new SceneObject($"{group} sound").Add(new AudioSource { Output = Mixing.Group(group), Priority = priority });

    private static AudioSource Placed(string group, float fullWithin, float silentFrom)
    {
        var source = Flat(group, priority: 0);
        (source.SpatialBlend, source.MinDistance, source.MaxDistance) = (1, fullWithin, silentFrom);
        return source;
    }
}

using Content.Baking;
using Engine.Audio;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using static RadazUvodarIderezi.Scripts.Presentation.AudioMixerConstants;

namespace Content.Sounds;

/// <summary>The game's mixer, and the player that is there from the first frame on.</summary>
[Package("Boot")]
internal static class Mixing
{
    /// <summary>The ringing in the ears is no child of the effects, so that it stays clear while they are muffled.</summary>
    public static Entry<AudioMixer> Mixer { get; } =
        new(() =>
            new AudioMixer()
                .AddGroup(SFXAudioMixerGroupName)
                .AddGroup(EnvironmentAudioMixerGroupName, parent: SFXAudioMixerGroupName)
                .AddGroup(FlashGrenadeAudioMixerGroupName)
                .AddGroup(SpeechAudioMixerGroupName)
                .AddGroup(MusicAudioMixerGroupName)
                .AddGroup(MenuAudioMixerGroupName)
                .AddGroup(MenuSFXMixerGroupName, parent: MenuAudioMixerGroupName)
        );

    public static Entry<GlobalAudioSource> GlobalAudio { get; } =
        new(() =>
        {
            var root = new SceneObject(nameof(GlobalAudioSource));
            var global = root.Add(
                new GlobalAudioSource
                {
                    _audioSourceMenuSFX = root.AddFlatSource(MenuSFXMixerGroupName),
                    _audioSourceSFX = root.AddFlatSource(SFXAudioMixerGroupName),
                    _audioSourceMusic = root.AddFlatSource(MusicAudioMixerGroupName),
                }
            );
            global._audioSourceMusic!.Loop = true;
            root.Add(
                new InterfaceSoundPlayer
                {
                    _output = global,
                    _clips = Enum.GetValues<UiSound>()
                        .ToDictionary(sound => sound, sound => InterfaceSounds.Widgets.Clip($"{sound}")),
                }
            );
            return global;
        });

    public static AudioMixerGroup Group(string name) =>
        Mixer.Value.FindGroup(name) ?? throw new ArgumentException($"The mixer has no group '{name}'.");

    /// <summary>A child that plays the same everywhere and never loses its voice to the world's sounds.</summary>
    public static AudioSource AddFlatSource(this SceneObject owner, string group) =>
        owner.AddChild(group).Add(new AudioSource { Output = Group(group), Priority = 3 });
}

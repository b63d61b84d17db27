/*
 * Builds the tree of mixer groups in code, naming each group after its AudioGroup value. The local
 * Add hangs a set of groups below one parent, and a null parent stands for Master.
 */
using Engine.Audio;
using static Legacy.Sound.AudioMixerController;

namespace Legacy.Sound;

/// <summary>The mixer that <see cref="AudioMixerController"/> expects among the resources.</summary>
public static class OlderMixer
{
    public static AudioMixer Build()
    {
        var mixer = new AudioMixer { Name = ResourceName };
        Add(
            null,
            AudioGroup.Music,
            AudioGroup.Speech,
            AudioGroup.Effects,
            AudioGroup.MenuEffects,
            AudioGroup.MenuSpeech
        );
        // Speech and Effects were added above, so their subgroups are placed under groups that
        // already exist.
        Add(AudioGroup.Speech, AudioGroup.SpeechFPV, AudioGroup.SpeechRadio, AudioGroup.Speech3PV);
        Add(AudioGroup.Effects, AudioGroup.Player, AudioGroup.Footsteps, AudioGroup.Environment, AudioGroup.Enemies);
        Add(null, AudioGroup.FlashGrenade);
        // Added by a plain name and without naming a parent, unlike the groups that go through
        // Add.
        return mixer.AddGroup("SafeMusic");

        void Add(AudioGroup? parent, params AudioGroup[] groups)
        {
            foreach (var group in groups)
            {
                mixer.AddGroup($"{group}", $"{parent ?? AudioGroup.Master}");
            }
        }
    }
}

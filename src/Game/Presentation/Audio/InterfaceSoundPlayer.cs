using Engine.Audio;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Gives the widgets their clips.</summary>
public sealed class InterfaceSoundPlayer : Component
{
    /// <summary>A pointer that sweeps over a list must not buzz.</summary>
    private const float ShortestPause = 0.04f;

    [Serialized]
    internal GlobalAudioSource _output = null!;

    [Serialized]
    internal Dictionary<UiSound, AudioClip> _clips = [];

    private (UiSound Sound, double Time)? _last;

    protected override void OnEnable() => Application.UiSounds.Played += Play;

    protected override void OnDisable() => Application.UiSounds.Played -= Play;

    private void Play(UiSound sound)
    {
        var now = Application.Audio.Time;
        if (_last is { } last && last.Sound == sound && now - last.Time < ShortestPause)
        {
            return;
        }

        _last = (sound, now);
        _output.PlayMenuSFX(_clips.GetValueOrDefault(sound));
    }
}

using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The music of a heist without assaults: quiet until the alarm, loud after it, and silent for the verdict.</summary>
public sealed class HeistMusicScheduler : SimulationBehaviour, IMatchStateChangedHandler
{
    [Serialized]
    internal PhaseMusic _quiet;

    [Serialized]
    internal PhaseMusic _loud;

    [AutoGet]
    internal GlobalHeistAlertness _alertness = null!;

    [Inject]
    private IProvideMusic _uiSounds = null!;

    [Inject]
    private MusicManager _musicManager = null!;

    private bool _isQuiet;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        _isQuiet = newState == MatchMode.State.InProgress;
        if (_isQuiet)
        {
            Enqueue(_quiet, interrupt: false);
            _musicManager.PlayMusic();
        }
        else if (oldState == MatchMode.State.InProgress)
        {
            _musicManager.StopMusic();
        }
    }

    protected override void Render()
    {
        if (_isQuiet && _alertness.LoudMode)
        {
            _isQuiet = false;
            Enqueue(_loud, interrupt: true);
        }
    }

    private void Enqueue(PhaseMusic music, bool interrupt)
    {
        if (
            _uiSounds.TryGetMusicSoundConfig(music.IntroClipName, out var intro)
            && _uiSounds.TryGetMusicSoundConfig(music.LoopClipName, out var loop)
        )
        {
            _musicManager.EnqueueMusicClip(intro, interrupt);
            _musicManager.EnqueueMusicClip(loop, interrupt: false);
        }
    }
}

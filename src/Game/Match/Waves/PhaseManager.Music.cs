/*
 * Plays the music of the current phase while the match is in progress. PlayPhaseMusic is called
 * when the match state changes, when the phase changes and when the level's music has been loaded,
 * because these may come in any order; it does nothing until all it needs is there.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Match;

// Each phase has its music, from the match's start on. The verdict is given in silence.
public sealed partial class PhaseManager : IMatchStateChangedHandler
{
    [Inject]
    private IProvideMusic _uiSounds = null!;

    [Inject]
    private MusicManager _musicManager = null!;

    /// <summary>
    /// Empty until InitializeAsync has the level config, so earlier calls find no music.
    /// </summary>
    private GenericDictionary<Phase, PhaseMusic> _music = [];
    private bool _isPlayed;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        _isPlayed = newState == MatchMode.State.InProgress;
        if (_isPlayed)
        {
            PlayPhaseMusic();
        }
        else if (oldState == MatchMode.State.InProgress)
        {
            _musicManager.StopMusic();
        }
    }

    private void PlayPhaseMusic()
    {
        if (!_isPlayed || !_music.TryGetValue(CurrentPhase, out var music))
        {
            return;
        }

        // The intro interrupts what is playing and the loop queues behind it. Without a usable
        // intro the loop interrupts instead, or the last phase's music would go on.
        var hasIntro = TryEnqueue(music.IntroClipName, interrupt: true);
        TryEnqueue(music.LoopClipName, interrupt: !hasIntro);
        _musicManager.PlayMusic();
    }

    private bool TryEnqueue(string clipName, bool interrupt)
    {
        if (clipName is null or "" || !_uiSounds.TryGetMusicSoundConfig(clipName, out var clip))
        {
            return false;
        }

        _musicManager.EnqueueMusicClip(clip, interrupt);
        return true;
    }
}

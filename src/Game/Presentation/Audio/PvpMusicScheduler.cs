using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Queues the music of a match between players, and starts it with the match.</summary>
public sealed class PvpMusicScheduler : Component, IMatchStateChangedHandler
{
    [Serialized]
    internal List<string> _clips = [];

    [Inject]
    private IProvideMusic _uiSounds = null!;

    [Inject]
    private MusicManager _musicManager = null!;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        if (newState == MatchMode.State.InProgress)
        {
            _musicManager.PlayMusic();
        }
    }

    protected override void Start()
    {
        foreach (var clip in _clips)
        {
            if (_uiSounds.TryGetMusicSoundConfig(clip, out var config))
            {
                _musicManager.EnqueueMusicClip(config, interrupt: false);
            }
        }
    }
}

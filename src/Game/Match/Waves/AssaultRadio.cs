using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// Tells the crew over the radio, on every peer, that the alarm is raised, and when the police come and go, until the match
/// is decided.
/// </summary>
public sealed class AssaultRadio : Component, IMatchStateChangedHandler
{
    [AutoGet]
    internal PhaseManager _phases = null!;

    /// <summary>The police gather again after each attack; that is said only once.</summary>
    [Serialized, SoundOf]
    internal GenericDictionary<PhaseManager.Phase, string> _calls = [];

    [Inject]
    private UISounds _uiSounds = null!;

    private PhaseManager.Phase _phase;
    private bool _isOver;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState) =>
        _isOver = newState > MatchMode.State.InProgress;

    protected override void Start()
    {
        // Who joins late has missed the call.
        var phase = _phases.GetModel().CurrentPhase;
        _phase = phase.Value;
        phase.Subscribe(Call).AddTo(this);
    }

    private void Call(PhaseManager.Phase phase)
    {
        var isOldNews = phase == _phase || (phase == PhaseManager.Phase.Staging && _phase != PhaseManager.Phase.None);
        _phase = phase;
        if (!isOldNews && !_isOver && _calls.TryGetValue(phase, out var call))
        {
            _uiSounds.QueueObjectiveClip(call);
        }
    }
}

using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Tells the crew over the radio, on every peer, that the alarm is raised, and when the police come and go.</summary>
public sealed class AssaultRadio : Component
{
    [AutoGet]
    internal PhaseManager _phases = null!;

    /// <summary>Clips of the objectives' bank. The police gather again after each attack; that is said only once.</summary>
    [Serialized]
    internal GenericDictionary<PhaseManager.Phase, string> _calls = [];

    [Inject]
    private UISounds _uiSounds = null!;

    private PhaseManager.Phase _phase;

    protected override void Start() => _phases.GetModel().CurrentPhase.Subscribe(Call).AddTo(this);

    private void Call(PhaseManager.Phase phase)
    {
        var isOldNews = phase == PhaseManager.Phase.Staging && _phase != PhaseManager.Phase.None;
        _phase = phase;
        if (!isOldNews && _calls.TryGetValue(phase, out var call))
        {
            _uiSounds.QueueObjectiveClip(call);
        }
    }
}

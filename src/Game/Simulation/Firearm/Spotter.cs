using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Marks whoever its character looks at for long enough, for everybody to see, and has him call it out.</summary>
[TickAfter(typeof(PointDetector))]
public sealed class Spotter : SimulationBehaviour
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal PointDetector _pointDetector = null!;

    [AutoGet]
    internal VoicePlayer? _voicePlayer;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [Serialized]
    internal float _observeSecondsBeforeSpotted = 0.5f;

    [Serialized]
    internal float _spottedDuration = 8;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    private bool _voiceCalledOut;

    private bool IsHeistAlerted => _matchLocator.TryGetInstance(out var match) && match.IsHouseAlerted == true;

    protected override void Spawned() => _voiceCalledOut = false;

    protected override void Tick()
    {
        if (!HasStateAuthority || !Runner.IsForward)
        {
            return;
        }

        var (target, since) = _pointDetector.GetRenderOutput();
        _voiceCalledOut &= since > 0;
        if (
            target.OrNull() is { Spottable: { IsSpottable: true } spottable } seen
            && !(seen.TryGetTeamId(out var team) && team == _teamOwner.Team.Id)
            && Runner.SimulationTime - since > _observeSecondsBeforeSpotted * spottable.GetTimeToSpotMultiplier()
        )
        {
            if (!spottable.Spotted)
            {
                _characterEventPublisher?.PublishEvent(new SpotEvent());
            }

            spottable.Spot(_spottedDuration);
            CallOut(seen);
        }
    }

    private void CallOut(PointDetectorTarget target)
    {
        if (_voiceCalledOut || _voicePlayer is null || target.NpcSetPieceInitializer is not { Type: var type })
        {
            return;
        }

        _voiceCalledOut = true;
        VoiceLines? line = type switch
        {
            NpcType.Civilian
                when IsHeistAlerted
                    && target.CharacterStateMachine
                        is not { CurrentState: CharacterState.Prone or CharacterState.Tied } => VoiceLines.GetDown,
            NpcType.Guard => VoiceLines.Spotted,
            _ => null,
        };
        if (line is { } called)
        {
            _voicePlayer.PlaySound(called, playByChance: false, time: 1);
        }
    }
}

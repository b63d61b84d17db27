using Engine.Behaviours;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The kind of a match and how far it has come.</summary>
public sealed partial class MatchMode : NetworkBehaviour
{
    [Serialized]
    internal MatchModeCategory _matchModeCategory;

    [Serialized]
    internal bool _playerVersusPlayer;

    [Serialized]
    internal BehaviourTree? _aiBehaviourTree;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    public enum State
    {
        WaitingToLaunch = 0,
        WaitingToStart = 1,
        Countdown = 2,
        InProgress = 3,
        DisplayingResults = 4,
        Ending = 5,
        Ended = 6,
        Timeout = 7,
    }

    [Networked]
    public partial State CurrentState { get; internal set; }

    public MatchModeCategory MatchModeCategory => _matchModeCategory;

    public bool PlayerVersusPlayer => _playerVersusPlayer;

    /// <summary>What the heroes that no player controls do in this mode.</summary>
    public BehaviourTree? AiBehaviourTree => _aiBehaviourTree;

    public bool MatchStatePermitsMovement =>
        Object is { IsValid: true } && CurrentState is State.InProgress or State.DisplayingResults or State.Ending;

    protected override void Spawned() => _matchModeLocator.SetInstance(this);
}

/*
 * Answers questions about the running match from its networked state and from the rule components
 * beside the mode. FindRules looks up the four that are kept in fields, once, in Awake; one that
 * is not there stays null, and its properties then give null or false.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

// What the characters may know of the rules beside the mode.
public sealed partial class MatchMode
{
    private GlobalHeistAlertness? _alertness;
    private PhaseManager? _phaseManager;
    private Checkpoint? _checkpoint;
    private IRespawnRule? _respawnRule;

    public bool IsInProgress => Object is { IsValid: true } && CurrentState == State.InProgress;
    /// <summary>
    /// Relies on the order of the enum, and so is true after a Timeout (7 &gt; 3) too, though no
    /// play took place.
    /// </summary>
    public bool IsOver => Object is { IsValid: true } && CurrentState > State.InProgress;
    public bool IsEnding => Object is { IsValid: true } && CurrentState is State.Ending or State.Ended;
    /// <summary>
    /// Null means that the mode has no alertness at all, which IsLoud reports as false.
    /// </summary>
    public bool? IsHouseAlerted => _alertness?.Alerted;
    public bool IsLoud => _alertness is { LoudMode: true };
    public bool IsStealthy => _phaseManager is { Object.IsValid: true, LoudModeStarted: false };
    public Transform? Checkpoint => _checkpoint is { IsReached: true } ? _checkpoint.Place : null;
    public float? RespawnDuration => _respawnRule?.RespawnDuration;
    public IProvideSquads? Squads => SceneObject.Get<IProvideSquads>();
    public List<IScoreTeams> TeamScorers => SceneObject.GetAll<IScoreTeams>();

    private void FindRules()
    {
        _alertness = SceneObject.Get<GlobalHeistAlertness>();
        _phaseManager = SceneObject.Get<PhaseManager>();
        _checkpoint = SceneObject.Get<Checkpoint>();
        _respawnRule = SceneObject.Get<IRespawnRule>();
    }
}

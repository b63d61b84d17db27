/*
 * Keeps a fallen character between life and death. StartBleedOut counts the fall and raises the
 * networked BleedingOut; while it stands, Tick runs the skip and, on the state authority, calls
 * Die once health is 0 or the skip has run out. A finished interaction leads to Revive instead.
 * Neither of the two changes the character's state itself: each raises a flag, which
 * TryGetOverrideStateTransition hands out once, and both end in Reset.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Lets a fallen player wait for help, which ends his life only if nobody comes, or if he gives up.</summary>
[TickAfter(typeof(HitPoints), typeof(CharacterStateMachine))]
public sealed partial class PlayerBleedOut
    : NetworkBehaviour,
        IBleedOut,
        IBleedOutAllowance,
        IOverrideStateTransition,
        IVerifyInteractionVisibility,
        IVerifyInteractionCanStart,
        IInteractionFinishedHandler,
        IRespawn
{
    /// <summary>Seconds in which a friend who begins anew says nothing more.</summary>
    private const float HelpersRest = 8;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal Interactable _interactable = null!;

    [AutoGet]
    internal VoicePlayer? _voicePlayer;

    /// <summary>In a heist, and in one life; elsewhere there is no limit.</summary>
    [Serialized]
    internal int _maxBleedOutCountPve = 3;

    /// <summary>Of 1.</summary>
    [Serialized]
    internal float _revivedPercentageOfHealth = 0.25f;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _reviveInvulnerability = 3;

    /// <summary>How long one who has just gone down holds the button to give up. With less left it goes faster.</summary>
    [Serialized]
    internal float _bleedOutSkipSeconds = 1;

    [Serialized]
    internal string _interactionPermittedReviveTeammateText = "Hold interact to revive teammate";

    [Serialized]
    internal string _interactionInProgressReviveTeammateText = "Reviving teammate";

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    [Inject]
    private AiBleederController _aiBleederController = null!;

    [Inject]
    private AiCashgrabController _aiCashgrabController = null!;

    /// <summary>
    /// Found in Awake and called by Revive.
    /// </summary>
    private List<IOnRevive> _onReviveCallbacks = [];
    /// <summary>
    /// Raised by Die and lowered as soon as the transition is handed out, so one death asks for one
    /// change of state.
    /// </summary>
    private bool _enterDeathState;
    private bool _enterRevivingState;

    /// <summary>When the skip would have begun if he had had all his health; 0 while none runs.</summary>
    [Networked]
    public partial float SkipStartTime { get; private set; }

    /// <summary>When the skip kills; 0 while none runs.</summary>
    [Networked]
    public partial float SkipEndTime { get; private set; }

    /// <summary>In this life.</summary>
    [Networked]
    public partial int BleedOutCount { get; private set; }

    [Networked(nameof(OnBleedingOutChanged))]
    public partial bool BleedingOut { get; private set; }

    public float TimeSpentBeingRevived { get; private set; }

    /// <summary>
    /// With a limit of 3 the counts 0, 1 and 2 pass, and a fourth fall is refused until Respawn
    /// puts the count back to 0.
    /// </summary>
    public bool CanBleedOut => this.HasValidObject() && Enabled && BleedOutCount < MaxBleedOutCount;

    public string InteractionInProgressText => _interactionInProgressReviveTeammateText;

    private MatchMode? Match =>
        _matchModeLocator.TryGetInstance(out var match) && match.HasValidObject() ? match : null;

    /// <summary>
    /// Without a valid match the limit is 0, so nobody can bleed out then.
    /// </summary>
    private int MaxBleedOutCount =>
        Match switch
        {
            null => 0,
            { MatchModeCategory: MatchModeCategory.Heist } => _maxBleedOutCountPve,
            _ => int.MaxValue,
        };

    public void StartBleedOut()
    {
        // Leaves before anything is changed, so a failed start uses up none of the allowed falls.
        if (!_statRegistry.TryGetHitPointStats(out _))
        {
            _logger.LogError("Unable to find HitPoint stats on bleed out.");
            return;
        }

        BleedOutCount++;
        BleedingOut = true;
        TellFriends(isDown: true);
        _voicePlayer?.PlaySound(VoiceLines.Downed, playByChance: true, time: 0);
    }

    /// <summary>
    /// Goes by the networked flag, while the start of the interaction goes by the state machine.
    /// The two need not change in the same tick, so the prompt may be visible before a hold is
    /// permitted.
    /// </summary>
    public bool VerifyInteractionVisible(Interactor interactor) =>
        this.HasValidObject() && BleedingOut && IsFriend(interactor);

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        var canStart = _characterStateMachine.CurrentState == CharacterState.BleedingOut && IsFriend(interactor);
        textToDisplay = canStart ? _interactionPermittedReviveTeammateText : "";
        return canStart;
    }

    /// <summary>
    /// The helper may be null; the fallen is revived all the same, and only the helper's own
    /// OnRevive is left out.
    /// </summary>
    public void OnInteractionFinish(Interactor? interactor)
    {
        // He may have died in the very tick in which the hold ended.
        if (BleedingOut)
        {
            Revive();
            interactor?.OnRevive();
        }
    }

    /// <summary>
    /// Death goes before revival. Reading lowers the flag, so the answer must be used: asking again
    /// at once gives None and false, unless the other flag is up too.
    /// </summary>
    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = CharacterState.None;
        if (_enterDeathState)
        {
            (_enterDeathState, state) = (false, CharacterState.Dead);
        }
        else if (_enterRevivingState)
        {
            (_enterRevivingState, state) = (false, CharacterState.Reviving);
            _voicePlayer?.PlaySound(VoiceLines.Revived, playByChance: false, time: 0);
        }

        return state != CharacterState.None;
    }

    /// <summary>
    /// Renews the allowance only; the bleeding itself is ended by Reset.
    /// </summary>
    public void Respawn() => BleedOutCount = 0;

    protected override void Awake() => _onReviveCallbacks = SceneObject.GetAll<IOnRevive>();

    /// <summary>
    /// The two flags are plain fields, not networked, so a leftover from before would otherwise
    /// force a transition on the new life.
    /// </summary>
    protected override void Spawned()
    {
        (_enterDeathState, _enterRevivingState) = (false, false);
        Reset();
    }

    /// <summary>
    /// Takes a bot that vanishes while down out of both controllers, which would otherwise keep an
    /// agent that is gone.
    /// </summary>
    protected override void Despawned() => TellFriends(isDown: false);

    protected override void Tick()
    {
        // Must come before the return below, which proxies take, because they count the help too.
        CountHelp();
        if (!HasStateAuthority && !HasInputAuthority)
        {
            return;
        }

        // Worked out anew in each tick, so the value that Revive sets holds only until the next
        // one.
        _interactable.Enabled = _characterStateMachine.CurrentState == CharacterState.BleedingOut;
        // Called outside the condition below, so that the player's own game also runs the skip
        // times, although only the state authority goes on to Die.
        var hasGivenUp = UpdateSkip();
        if (HasStateAuthority && BleedingOut && (hasGivenUp || _hitPoints.NormalizedHealth == 0))
        {
            Die();
        }
    }

    /// <summary>Each peer does, since each works out for itself how much he has bled.</summary>
    private void CountHelp()
    {
        if (!_interactable.InteractionInProgress)
        {
            // Letting go loses all progress; the next hold counts from 0.
            TimeSpentBeingRevived = 0;
        }
        else if (Runner.IsForward)
        {
            // Still 0 only in the first forward tick of a hold, so the helper speaks once for each
            // hold. Ticks that are simulated again are kept out, as they would add their time
            // twice.
            if (TimeSpentBeingRevived == 0)
            {
                _interactable.Hand?.SceneObject.Get<VoicePlayer>()?.PlaySound(VoiceLines.Helping, false, HelpersRest);
            }

            TimeSpentBeingRevived += Runner.DeltaTime;
        }
    }

    private bool IsFriend(Interactor interactor) =>
        _teamOwner.HasValidObject() && _hitPoints.FriendlyTeamCheck(interactor.TeamOwner.Team);

    /// <summary>Whether the button has been held for long enough.</summary>
    private bool UpdateSkip()
    {
        // Missing input counts as a released button. Zeroing both times makes the next hold start
        // afresh.
        if (!BleedingOut || !_characterInput.TryGetInput(out var input) || !input.DesiresSkipBleedOut)
        {
            (SkipStartTime, SkipEndTime) = (0, 0);
            return false;
        }

        var now = Runner.SimulationTime;
        if (SkipEndTime == 0)
        {
            // The length is fixed when the hold begins, and health lost later does not shorten it.
            // With 1 second, a quarter of his health and now = 10, seconds is 0.25, the start 9.25
            // and the end 10.25. The span is thus always the full second, and the progress begins
            // at three quarters.
            var seconds = _bleedOutSkipSeconds * _hitPoints.NormalizedHealth;
            (SkipStartTime, SkipEndTime) = (now - (_bleedOutSkipSeconds - seconds), now + seconds);
        }

        // Strictly later, so even a skip of no length takes one more tick.
        return now > SkipEndTime;
    }

    private void Die()
    {
        _enterDeathState = true;
        _hitPoints.UpdateTimeOfDeath();
        Reset();
    }

    /// <summary>
    /// The callbacks run before Reset, so they still find BleedingOut true. The state machine
    /// learns of the revival only through the flag.
    /// </summary>
    private void Revive()
    {
        _voicePlayer?.PlaySound(VoiceLines.Reviving, playByChance: false, time: 0);
        _interactable.Enabled = false;
        _enterRevivingState = true;
        _hitPoints.RestorePercentageOfHealth(_revivedPercentageOfHealth);
        _hitPoints.AddInvulnerability(_reviveInvulnerability);
        _onReviveCallbacks.ForEach(static callback => callback.OnRevive());
        Reset();
    }

    /// <summary>Bots, who come to help.</summary>
    private void TellFriends(bool isDown)
    {
        // The agent is that of the fallen himself; one without an AiAgent is entered in neither
        // controller.
        if (SceneObject.Get<AiAgent>() is not { } agent)
        {
            return;
        }

        if (isDown)
        {
            _aiBleederController.AddBleeder(agent);
            _aiCashgrabController.AddBleeder(agent);
        }
        else
        {
            // Also reached for an agent that was never entered, since Spawned calls Reset.
            _aiBleederController.RemoveBleeder(agent);
            _aiCashgrabController.RemoveBleeder(agent);
        }
    }

    /// <summary>
    /// Shared by spawn, death and revival. It leaves the skip times to UpdateSkip, which zeroes
    /// them once BleedingOut is false, and the count to Respawn.
    /// </summary>
    private void Reset()
    {
        (TimeSpentBeingRevived, BleedingOut) = (0, false);
        _interactable.ReservedAgent = null;
        TellFriends(isDown: false);
    }
}

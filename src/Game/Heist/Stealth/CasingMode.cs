/*
 * Keeps a heister's casing state twice: as the networked CasingModeActive, and as a local flag
 * that EquipMask drops at once. CasingModeActiveLocal needs both. Once FindMatchAsync has found
 * the match, Tick ends the mode if the house is alerted or loud, and otherwise times the hold of
 * the mask button up to EquipMask. The mask model in the hand is handled apart from this, by
 * EquipMaskObject and ReleaseMask.
 */
using Engine.Animation;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Lets a heister walk about as a customer until he has put his mask on, or until the house is alerted. There is no way
/// back. His own game predicts the mask.
/// </summary>
public sealed partial class CasingMode
    : NetworkBehaviour,
        ICasing,
        IApplyStatModifiers<CharacterStats>,
        IProvideMetaData
{
    /// <summary>
    /// How long the local flag withstands the networked one after the mask went on, in round trips.
    /// </summary>
    private const int RoundTripsUntilConfirmed = 3;

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterRenderRoot? _characterRenderRoot;

    [AutoGet]
    internal VoicePlayer? _voicePlayer;

    [AutoGet]
    internal Interactor? _interactor;

    /// <summary>How long the button is held, and how long the mask then takes.</summary>
    [Serialized]
    internal float _maskEquipSeconds = 1;

    [Serialized]
    internal string _maskEquipText = "INTERACT_MASK";

    [Serialized]
    internal ViewSelector<Motion> _maskEquipViewSelector;

    /// <summary>What nobody minds him for.</summary>
    [Serialized]
    internal CharacterStatsModifiersAsset _concealmentStatsModifiers = null!;

    [Serialized]
    internal GenericGameEventInvoker? _maskUpEventInvoker;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject(Optional = true)]
    private Locator<IPlayerAlerts>? _playerAlertsLocator;

    private MatchConfig? _matchConfig;
    /// <summary>
    /// Stays null outside a heist, as does the alertness. The checks on them are then false, which
    /// ends the casing mode.
    /// </summary>
    private PhaseManager? _phaseManager;
    private GlobalHeistAlertness? _globalHeistAlertness;
    private TemplateInstancePool<MaskObject>.Releaser _maskReleaser;
    private bool _initialized;
    private bool _casingModeActiveLocal;
    /// <summary>
    /// 0 while no wait runs. During a wait OnCasingModeActiveChanged leaves the local flag alone.
    /// </summary>
    private float _casingModeActiveLocalResetTime;

    /// <summary>
    /// Has to begin true: Tick goes on only while it is, and can only lower it.
    /// </summary>
    public CasingMode() => CasingModeActive = true;

    [Networked(nameof(OnCasingModeActiveChanged))]
    public partial bool CasingModeActive { get; private set; }

    /// <summary>When the running hold of the button began, in simulation time; 0 while none runs.</summary>
    [Networked]
    public partial float MaskEquipStartTime { get; private set; }

    [Networked]
    public partial float MaskEquipEndTime { get; private set; }

    /// <summary>The model of the view in use, once it is loaded.</summary>
    public MaskObject? MaskToEquip { get; set; }

    /// <summary>Those that he stands in, on the authority.</summary>
    public HashSet<SuspiciousZoneCasingModeConcealmentRemover> RestrictedZones { get; } = [];

    public bool CasingModeActiveLocal => _casingModeActiveLocal && this.HasValidObject() && CasingModeActive;
    public bool MaskEquipInProgress => MaskEquipStartTime > 0;
    public float MaskEquipSeconds => _maskEquipSeconds;
    public ViewSelector<Motion> MaskEquipViewSelectorClips => _maskEquipViewSelector;

    /// <summary>
    /// False without a hold, when the end time is 0 as well.
    /// </summary>
    private bool MaskEquipTimeComplete => MaskEquipInProgress && Runner.SimulationTime > MaskEquipEndTime;
    private bool StartInCasingMode => _matchConfig is { StartInCasingMode: true };
    private bool NpcsAreNotAlerted => _globalHeistAlertness is { Alerted: false };
    private bool LoudModeNotStarted => _phaseManager is { LoudModeStarted: false };

    /// <summary>
    /// With 4 seats and 3 active players this is true; with all seats taken, or another spawn mode,
    /// it is false.
    /// </summary>
    private bool HasBotsInCrew =>
        _matchConfig is { HeroCharacterSpawnMode: HeroCharacterSpawnMode.SpawnOnInitialize, MaxHeroes: var seats }
        && Runner.ActivePlayers.Length < seats;

    private bool CharacterInInvalidState =>
        _characterStateMachine.CurrentState
            is CharacterState.Dying
                or CharacterState.BleedingOut
                or CharacterState.Reviving
                or CharacterState.Dead;

    /// <summary>
    /// Does nothing until both the model and a hand to hold it exist. A mask already held goes back
    /// to its pool first, so there is never more than one.
    /// </summary>
    public void EquipMaskObject()
    {
        if (MaskToEquip is { } template && _characterRenderRoot?.CurrentCharacterRenderer?.FirearmParent is { } hand)
        {
            ReleaseMask();
            _maskReleaser = _objectPoolRoot.GetPool(template, inject: false).Acquire();
            _maskReleaser.Instance.SceneObject.SetParent(hand.SceneObject);
            _maskReleaser.Instance.Transform.LocalPose = Pose.Identity;
        }
    }

    /// <summary>
    /// May be called with no mask held, as in Despawned. Clearing the field keeps a second call
    /// from giving back the same instance again.
    /// </summary>
    public void ReleaseMask()
    {
        _maskReleaser.Release();
        _maskReleaser = default;
    }

    /// <summary>
    /// The modifiers count fully or not at all: standing in even one restricted zone brings the
    /// weight from 1 to 0.
    /// </summary>
    public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection) =>
        statModifierCollection.AddStatModifiers(
            _concealmentStatsModifiers.StatModifiers,
            CasingModeActiveLocal && RestrictedZones.Count == 0 ? 1 : 0
        );

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.MaskUp, () => CasingModeActive ? 0 : 1);

    protected override void Start() => FindMatchAsync().Forget();

    protected override void Spawned()
    {
        // Zones from an earlier spawn must not go on spoiling the disguise. The config may still
        // be unknown here; then the local flag starts false, and FindMatchAsync sets it later.
        RestrictedZones.Clear();
        (_casingModeActiveLocal, _casingModeActiveLocalResetTime) = (StartInCasingMode, 0);
    }

    protected override void Despawned() => ReleaseMask();

    protected override void Tick()
    {
        // Proxies simulate nothing here; their local flag follows the networked one through
        // OnCasingModeActiveChanged.
        if (IsProxy)
        {
            return;
        }

        // The wait is over, so the networked value decides. If the authority did not confirm the
        // mask, the casing mode returns.
        if (_casingModeActiveLocalResetTime > 0 && Runner.SimulationTime > _casingModeActiveLocalResetTime)
        {
            (_casingModeActiveLocal, _casingModeActiveLocalResetTime) = (CasingModeActive, 0);
        }

        if (!_initialized || !CasingModeActiveLocal)
        {
            return;
        }

        var hasInput = _characterInput.TryGetInput(out var input);
        // Only a warning on the player's own screen, which does not end the mode. Ticks that are
        // simulated again do not repeat it.
        if (HasInputAuthority && Runner.IsForward && IsSuspicious(input))
        {
            WarnPlayer();
        }

        // Reached only while the value is true, so this can lower it but never raise it.
        CasingModeActive = StartInCasingMode && NpcsAreNotAlerted && LoudModeNotStarted;
        // Without input the hold goes on as it was, so a lost packet neither starts nor breaks it.
        HoldMask(hasInput ? input.DesiresMaskEquip : MaskEquipInProgress);
    }

    private static bool IsSuspicious(in NetworkCharacterInput input) =>
        input.DesiresCrouching || input.DesiresJump || input.DesiredCharacterState == CharacterState.Sprinting;

    private void WarnPlayer()
    {
        if (_playerAlertsLocator?.TryGetInstance(out var alerts) == true)
        {
            alerts.CreateCasingModeAlert();
        }
    }

    private void HoldMask(bool isHeld)
    {
        // Comes first, so that one who goes down loses his hold even with the button pressed.
        if (CharacterInInvalidState || (!isHeld && MaskEquipInProgress))
        {
            (MaskEquipStartTime, MaskEquipEndTime) = (0, 0);
        }
        else if (isHeld && !MaskEquipInProgress)
        {
            MaskEquipStartTime = Runner.SimulationTime;
            MaskEquipEndTime = Runner.SimulationTime + _maskEquipSeconds;
        }
        else if (MaskEquipTimeComplete)
        {
            EquipMask();
        }
    }

    private void EquipMask()
    {
        var roundTrip = (float)Runner.GetPlayerRtt(Runner.LocalPlayer);
        _casingModeActiveLocal = false;
        // With a round trip of 0.1 seconds the wait is 0.3 seconds. Without it, an older networked
        // value of true could bring the casing mode back for a moment.
        _casingModeActiveLocalResetTime = Runner.SimulationTime + RoundTripsUntilConfirmed * roundTrip;
        (CasingModeActive, MaskEquipStartTime, MaskEquipEndTime) = (false, 0, 0);
        _voicePlayer?.PlaySound(VoiceLines.LoudModeStart, playByChance: false, time: 0);
        // Signals for the player himself, given once and not again when the tick is simulated
        // anew.
        if (HasInputAuthority && Runner.IsForward)
        {
            _interactor?.GetModel().Completed.OnNext(default);
            // Told only while the house is still calm and bots fill the free seats.
            if (NpcsAreNotAlerted && HasBotsInCrew && _playerAlertsLocator?.TryGetInstance(out var alerts) == true)
            {
                alerts.CreateCrewWaitsAlert();
            }
        }
    }

    private void OnCasingModeActiveChanged()
    {
        if (_casingModeActiveLocalResetTime <= 0)
        {
            _casingModeActiveLocal = CasingModeActive;
        }

        // Published for each change, even while the local flag is held back.
        _maskUpEventInvoker?.BuildAndPublish();
    }

    private async Task FindMatchAsync()
    {
        var mode = await _matchModeLocator.ToTask();
        if (mode.MatchModeCategory == MatchModeCategory.Heist)
        {
            _phaseManager = mode.SceneObject.Require<PhaseManager>();
            _globalHeistAlertness = mode.SceneObject.Require<GlobalHeistAlertness>();
        }

        _matchConfig = await _matchConfigLocator.ToTask();
        _casingModeActiveLocal = StartInCasingMode;
        // Must come last. If Tick ran without the config, StartInCasingMode would be false and the
        // casing mode would end at once, for good.
        _initialized = true;
    }
}

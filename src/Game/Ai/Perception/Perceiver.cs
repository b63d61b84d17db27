/*
 * Tells what a character or camera can sense at the moment, and answers questions about its
 * targets. The Can properties combine serialized abilities, the components found on the object and
 * the switches for disabled, blinded and deafened. StartPerceiving and StopPerceiving register it
 * with the PerceptionController, if there is one, which also supplies the awareness of targets;
 * recent shots are read from the damage receiver's history instead. The heist's alertness, looked
 * up from Start, decides whether awareness grows by the curve or at a flat rate.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The senses of a character or a camera.</summary>
public sealed class Perceiver : SimulationBehaviour, IValidated
{
    /// <summary>A share of the time for which hits are remembered at all.</summary>
    private const float RecentHit = 0.2f;

    [AutoGet]
    internal Seer? _seer;

    [AutoGet]
    internal DamageReceiver? _damageReceiver;

    [AutoGet]
    internal NpcSetPieceInitializer? _npcInitializer;

    [AutoGet]
    internal CharacterController? _characterController;

    [AutoGet]
    internal Collider? _collider;

    [Serialized]
    internal bool _canHear;

    [Serialized]
    internal bool _canFeel;

    [Serialized]
    internal bool _canFeelShots = true;

    /// <summary>How many times as long as usual it takes him.</summary>
    [Serialized]
    internal float _sightDetectionTimeScalar = 1;

    /// <inheritdoc cref="_sightDetectionTimeScalar"/>
    [Serialized]
    internal float _audioDetectionTimeScalar = 1;

    /// <summary>How fast he grows surer while the house is quiet, by how sure he is.</summary>
    [Serialized]
    internal Curve? _awarenessRateCurve = Curve.Linear((0, 1), (1, 1));

    [Inject(Optional = true)]
    private PerceptionController? _perceptionController;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    /// <summary>
    /// Null until FindAlertnessAsync is done, and afterwards if the match mode carries none. Null
    /// reads as loud mode.
    /// </summary>
    private GlobalHeistAlertness? _globalHeistAlertness;
    private bool _disabled;
    private bool _isBlinded;
    private bool _isDeafened;

    [AutoGet]
    internal TeamOwner? _teamOwner;

    [AutoGet]
    internal CharacterStateMachine? _characterStateMachine;

    /// <summary>Up to when its awareness is reckoned.</summary>
    internal double LastPerceptionTime { get; set; }

    public Seer? Seer => _seer;
    /// <summary>
    /// A character's collider comes from its controller, so it is asked for again until there is
    /// one, and then kept.
    /// </summary>
    public Collider? Collider => _collider ??= _characterController?.Collider;
    public float SightDetectionTimeScalar => _sightDetectionTimeScalar;
    public float AudioDetectionTimeScalar => _audioDetectionTimeScalar;

    public bool IsCivilian => _npcInitializer is { Type: NpcType.Civilian };
    public bool CanSee => !_disabled && _seer is not null && !_isBlinded;
    public bool CanHear => !_disabled && _canHear && !_isDeafened;
    public bool CanFeel => !_disabled && _canFeel;
    public bool CanFeelShots => _canFeelShots && _damageReceiver is not null;

    /// <summary>From when somebody has raised the alarm; also where no heist is, and everybody is on his guard.</summary>
    public bool IsInLoudMode => _globalHeistAlertness is null or { Alerted: true };

    /// <summary>
    /// Clears the flag as well as registering, so it also undoes SetActive(false).
    /// </summary>
    public void StartPerceiving()
    {
        _disabled = false;
        _perceptionController?.AddPerceiver(this);
    }

    public void StopPerceiving()
    {
        _perceptionController?.RemovePerceiver(this);
        _disabled = true;
    }

    /// <summary>
    /// Shuts off sight, hearing and touch but, unlike StopPerceiving, leaves the registration with
    /// the controller as it is.
    /// </summary>
    public void SetActive(bool isActive) => _disabled = !isActive;

    public void SetBlinded(bool isBlinded) => _isBlinded = isBlinded;

    public void SetDeafenned(bool isDeafened) => _isDeafened = isDeafened;

    /// <summary>Whether it is against that team, and nobody has tied it up.</summary>
    public bool IsOpponentAtLarge(NetworkTeamId team) =>
        (_teamOwner is null || (_teamOwner.HasValidObject() && _teamOwner.Team.IsOpponentTeamOf(team)))
        && _characterStateMachine is not { IsTied: true };

    /// <summary>The entry of the target of which it is most aware.</summary>
    public PerceptionEntry? GetMaxAwarenessOfTargets(IReadOnlyList<Perceived> targets) =>
        CanSee || CanHear || CanFeel ? _perceptionController?.GetMaxAwarenessOfTargets(this, targets) : null;

    /// <summary>
    /// Compares bounding boxes, so two colliders can count as touching before their shapes meet.
    /// Without a collider of its own it is false.
    /// </summary>
    public bool IsWithinTouch(Collider collider) => CanFeel && Collider?.Bounds.Intersects(collider.Bounds) == true;

    /// <summary>
    /// Disabled comes first, so the rate is 0 even in loud mode. Otherwise loud mode or a missing
    /// curve gives 1, and a quiet house reads the curve, where an awareness of 1.3 is looked up at
    /// 1.
    /// </summary>
    public float GetAwarenessRateScalar(float awareness) =>
        _disabled ? 0
        : IsInLoudMode || _awarenessRateCurve is null ? 1
        : _awarenessRateCurve.Evaluate(Scalars.Clamp01(awareness));

    /// <summary>By anybody.</summary>
    public bool HasBeenShotRecently()
    {
        // If hits were remembered for 10 seconds, those of the last 2 would count, as 2 / 10 is
        // 0.2.
        foreach (var hit in _damageReceiver is null ? [] : _damageReceiver.GetDamageHistoryForAi())
        {
            if (hit.NormalizedTimeSinceReceived <= RecentHit)
            {
                return true;
            }
        }

        return false;
    }

    public bool HasBeenShotRecentlyBy(Perceived target)
    {
        // The target's id is compared below, so its network object must be valid first; a target
        // without one yields false.
        if (
            _disabled
            || _damageReceiver is null
            || Object is not { IsValid: true }
            || target.Object is not { IsValid: true }
        )
        {
            return false;
        }

        foreach (var hit in _damageReceiver.GetDamageHistoryForAi())
        {
            if (hit.NormalizedTimeSinceReceived <= RecentHit && hit.OriginatorId == target.Object.Id)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// GetAwarenessRateScalar reads the curve from 0 to 1, so its keys must span that range. Keys
    /// at 0 and 1 pass; keys at 0.2 and 1 throw for the start, and an empty list throws too. Having
    /// no curve is allowed.
    /// </summary>
    public void OnValidate()
    {
        if (_awarenessRateCurve?.Keys is { } keys)
        {
            Check(keys.Any(key => key.Time <= 0), "before time 0.0");
            Check(keys.Any(key => key.Time >= 1), "after time 1.0");
        }

        static void Check(bool isCovered, string where)
        {
            if (!isCovered)
            {
                throw new ContentException($"Perceiver AwarenessRateCurve, needs to have a key at or {where}");
            }
        }
    }

    protected override void Start() => FindAlertnessAsync().Forget();

    protected override void Despawned() => _perceptionController?.Forget(this);

    /// <summary>
    /// Waits until there is a match mode. Start does not await it, so the other methods can run
    /// before the alertness is known.
    /// </summary>
    private async Task FindAlertnessAsync() =>
        _globalHeistAlertness = (await _matchModeLocator.ToTask()).SceneObject.Get<GlobalHeistAlertness>();
}

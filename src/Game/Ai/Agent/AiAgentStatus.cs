using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A snapshot of a character, which tasks read instead of asking its components.</summary>
public sealed partial class AiAgentStatus(SceneObject character)
{
    private const float SecondsToBeRecent = 0.2f;
    private const float NoArmour = 0.01f;

    /// <summary>Seconds for which the police leave it to breathe once its armour is gone, and its friends fight for it.</summary>
    private const float Respite = 60;

    private readonly HitPoints _hitPoints = character.Require<HitPoints>();
    private readonly CharacterStance _stance = character.Require<CharacterStance>();
    private readonly DamageReceiver _damageReceiver = character.Require<DamageReceiver>();
    private readonly AiMovementController _movementController = character.Require<AiMovementController>();
    private readonly HitboxUpdater _hitboxUpdater = character.Require<HitboxUpdater>();
    private readonly Loadout _loadout = character.Require<Loadout>();
    private readonly LootInventory? _lootInventory = character.Get<LootInventory>();
    private float _endOfRespite;

    public CharacterStateMachine CharacterStateMachine { get; } = character.Require<CharacterStateMachine>();

    /// <summary>Its own, by which others tie it up or help it.</summary>
    public Interactable? Interactable { get; } = character.Get<Interactable>();

    /// <summary>Null for those who die at once.</summary>
    public PlayerBleedOut? PlayerBleedOut { get; } = character.Get<PlayerBleedOut>();

    public Vector3 CurrWorldPosition { get; private set; }
    public Vector3 CurrentSpineHitboxWorldPosition { get; private set; }
    public Vector3 ForwardDir { get; private set; }
    public bool IsAlive { get; private set; }

    /// <summary>The eye, from which its shots leave.</summary>
    public Vector3 BarrelOrigin { get; private set; }
    public Vector3 BarrelForward { get; private set; }
    public Vector3 BarrelRight { get; private set; }
    public Vector3 BarrelUp { get; private set; }

    public bool IsAliveAndNotBleedingOut { get; private set; }
    public ReadOnlySpan<DamageReceiver.AiDamageEvent> DamageHistory => _damageReceiver.GetDamageHistoryForAi();

    /// <summary>The end of the path that it is on.</summary>
    public Vector3? DestWorldPosition { get; private set; }

    /// <summary>-1 until the first interval.</summary>
    public double LastUpdateTime { get; private set; } = -1;

    /// <summary>0 to 1, as are the others.</summary>
    public float CurrentAmmoPercentFull => _loadout.PercentAmmoFull;
    public float CurrentNormalizedHealth => _hitPoints.NormalizedHealth;
    public float CurrentNormalizedArmor => _hitPoints.NormalizedArmor;
    public float NormalizedEncumbrance => _lootInventory?.GetNormalizedEncumbrance() ?? 0;

    /// <summary>It has just been hurt, and no armour took it.</summary>
    public bool HasTakenHealthDamageRecently =>
        _hitPoints.HasValidObject()
        && _hitPoints.Runner.SimulationTime - _hitPoints.LastTookDamageTime < SecondsToBeRecent
        && CurrentNormalizedArmor < NoArmour;

    /// <summary>It has lost all its armour, or lain there, a short while ago.</summary>
    public bool HasHadItsShare => _hitPoints.Runner.SimulationTime < _endOfRespite;

    /// <summary>It wants to leave the level.</summary>
    public bool RequestingDespawn { get; set; }

    /// <summary>It has used an ability of late, or found that it cannot.</summary>
    public bool TriedDeployable
    {
        get;
        set => (field, LastDeployTime) = (value, value ? _hitPoints.Runner.SimulationTime : LastDeployTime);
    }

    /// <summary>When it last tried, in simulation time.</summary>
    public float LastDeployTime { get; private set; }

    public void UpdateFromCharacterEveryTick()
    {
        FollowInvestigation(character.Transform.Position);
        (CurrWorldPosition, ForwardDir) = (character.Transform.Position, character.Transform.Forward);
        _stance.GetCameraAxes(PitchYaw.Default, out var origin, out var forward, out var right, out var up);
        (BarrelOrigin, BarrelForward, BarrelRight, BarrelUp) = (origin, forward, right, up);
        CurrentSpineHitboxWorldPosition = _hitboxUpdater.SpineHitbox.Transform.Position;
        IsAlive = _hitPoints.IsAlive;
    }

    public void UpdateFromCharacterEveryAiInterval()
    {
        IsAliveAndNotBleedingOut = _hitPoints.IsAliveAndNotDowned;
        DestWorldPosition = _movementController.TryGetTargetPosition(out var target) ? target : null;
        LastUpdateTime = _stance.Application.Clock.Time;
        if (!IsAliveAndNotBleedingOut || CurrentNormalizedArmor < NoArmour)
        {
            _endOfRespite = _hitPoints.Runner.SimulationTime + Respite;
        }
    }
}

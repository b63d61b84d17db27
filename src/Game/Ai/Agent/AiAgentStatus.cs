using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A snapshot of a character, which tasks read instead of asking its components.</summary>
public sealed class AiAgentStatus(SceneObject character)
{
    private readonly HitPoints _hitPoints = character.Require<HitPoints>();
    private readonly CharacterStance _stance = character.Require<CharacterStance>();
    private readonly DamageReceiver _damageReceiver = character.Require<DamageReceiver>();
    private readonly AiMovementController _movementController = character.Require<AiMovementController>();
    private readonly HitboxUpdater _hitboxUpdater = character.Require<HitboxUpdater>();

    public CharacterStateMachine CharacterStateMachine { get; } = character.Require<CharacterStateMachine>();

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
    public List<DamageReceiver.AiDamageEvent> DamageHistory { get; private set; } = [];

    /// <summary>The end of the path that it is on.</summary>
    public Vector3? DestWorldPosition { get; private set; }

    /// <summary>-1 until the first interval.</summary>
    public double LastUpdateTime { get; private set; } = -1;

    public void UpdateFromCharacterEveryTick()
    {
        (CurrWorldPosition, ForwardDir) = (character.Transform.Position, character.Transform.Forward);
        _stance.GetCameraAxes(PitchYaw.Default, out var origin, out var forward, out var right, out var up);
        (BarrelOrigin, BarrelForward, BarrelRight, BarrelUp) = (origin, forward, right, up);
        CurrentSpineHitboxWorldPosition = _hitboxUpdater.SpineHitbox.Transform.Position;
        IsAlive = _hitPoints.IsAlive;
    }

    public void UpdateFromCharacterEveryAiInterval()
    {
        IsAliveAndNotBleedingOut = _hitPoints.IsAliveAndNotDowned;
        DamageHistory = _damageReceiver.GetDamageHistoryForAi();
        DestWorldPosition = _movementController.TryGetTargetPosition(out var target) ? target : null;
        LastUpdateTime = _stance.Application.Clock.Time;
    }
}

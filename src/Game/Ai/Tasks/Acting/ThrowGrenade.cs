using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Throws what he carries to where he last noticed somebody, or to where his squad hunts him. Fails if he has nothing to
/// throw, if it might reach somebody whom he has to spare, or if one of his team has thrown something a short while ago.
/// </summary>
public sealed class ThrowGrenade : ActionTask<AiAgent>
{
    /// <summary>With less awareness than this he would not bet on his being there any more.</summary>
    private const float StillThere = 0.4f;

    private readonly List<LagCompensatedHit> _hits = new(64);

    private AiShootingRequest _request = null!;

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    /// <summary>Metres from the place within which only enemies may be.</summary>
    [field: Serialized]
    public float SafeDistance { get; init; } = 6;

    /// <summary>Seconds for which nobody of his team then throws.</summary>
    [field: Serialized]
    public float TeamRest { get; init; } = 14;

    private CharacterState State => Agent.Status!.CharacterStateMachine.CurrentState;

    protected override void Start()
    {
        if (
            Agent.Throwable is not { } throwable
            || Agent.TeamAiManager?.GetTeamData(Agent) is not { } team
            || Agent.Runner.SimulationTime < team.NextThrowTime
            || FindPlace() is not { } place
            || IsAnybodyToSpareNear(place)
            || !throwable.TryAimAt(place, out var look, out var speed)
        )
        {
            End(success: false);
            return;
        }

        team.NextThrowTime = Agent.Runner.SimulationTime + TeamRest;
        _request = new()
        {
            AimPosition = Agent.Status!.BarrelOrigin + look * 20,
            DeployThrowable = true,
            LetsGo = () => State == CharacterState.ChargedAbility && throwable.LaunchSpeed >= speed,
        };
    }

    protected override void Update()
    {
        Agent.Resources.TrySetShootingRequest(_request);
        if (State is CharacterState.CastingAbility or CharacterState.ResettingAbility)
        {
            End(success: true);
        }
    }

    protected override void Stop(bool interrupted)
    {
        if (interrupted)
        {
            Agent._throwableAbilityCaster?.BreakOff();
        }
    }

    private Vector3? FindPlace() =>
        Target.Value is { } hunted && Agent.TeamResources.Squad?.TargetHeister == hunted
            ? Agent.Application.Navigation.FindNearest(hunted.Transform.Position)?.Position
            : FindSign();

    private Vector3? FindSign() =>
        Target.Value?.Perceived is { } target
        && Agent.Perceiver is { } perceiver
        && Agent.PerceptionController.GetCurrentPerceptionOfTarget(perceiver, target)
            is { Awareness: > StillThere } entry
        && entry.GetLatestStimuli() is { } sign
            ? Agent.Application.Navigation.FindNearest(sign.WorldPosition)?.Position
            : null;

    /// <summary>His own, and whoever only came to the bank.</summary>
    private bool IsAnybodyToSpareNear(Vector3 place)
    {
        _hits.Clear();
        Agent.Runner.Hitboxes.OverlapSphere(place, SafeDistance, PlayerRef.None, _hits, LayerMaskCache.PlayerLayerMask);
        return _hits.Exists(hit =>
            hit.Hitbox?.Root.SceneObject.Get<TeamOwner>() is { } owner && !Agent.TeamId.IsOpponentTeamOf(owner.Team)
        );
    }
}

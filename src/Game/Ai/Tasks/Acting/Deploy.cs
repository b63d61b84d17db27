using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Casts an ability at a point. Succeeds once it is cast, and fails if the firearm comes up again before.</summary>
public sealed class Deploy : ActionTask<AiAgent>
{
    private AiShootingRequest _request = null!;

    public enum DeployType
    {
        Ability = 0,
        Throwable = 1,
    }

    [field: Serialized]
    public Parameter<Vector3> AimAtPosition { get; init; } = new();

    [field: Serialized]
    public Parameter<DeployType> Type { get; init; } = new();

    protected override void Start() => _request = new();

    protected override void Update()
    {
        if (!AimAtPosition.IsDefined)
        {
            End(success: false);
            return;
        }

        // Letting go of the button is what casts a charged ability.
        var state = Agent.Status!.CharacterStateMachine.CurrentState;
        var isHeld = state != CharacterState.ChargedAbility;
        _request.AimPosition = AimAtPosition.Value;
        _request.DeployAbility = isHeld && Type.Value == DeployType.Ability;
        _request.DeployThrowable = isHeld && Type.Value == DeployType.Throwable;
        Agent.Resources.TrySetShootingRequest(_request);
        if (
            state is CharacterState.CastingAbility or CharacterState.EquippingFirearm or CharacterState.ResettingAbility
        )
        {
            Agent.Status.TriedDeployable = true;
            End(success: state == CharacterState.CastingAbility);
        }
    }
}

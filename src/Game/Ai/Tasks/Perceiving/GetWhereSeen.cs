/*
 * Copies the place of the agent's last view of Target into Position, and ends within Start.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where he has seen somebody last; it fails if he never has.</summary>
public sealed class GetWhereSeen : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        // An unset Target fails just as one without a last view does, and Position then keeps its
        // old value.
        if (Target.Value is not { } target || Agent.PerceptionController.GetLastView(target, Agent) is not { } view)
        {
            End(success: false);
            return;
        }

        Position.Value = view.WorldPosition;
        End(success: true);
    }
}

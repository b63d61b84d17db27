using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Goes to a place by a way that keeps away from all enemies.</summary>
public sealed class FlankTarget : MoveTask
{
    [field: Serialized]
    public Parameter<Vector3> TargetPosition { get; init; } = new();

    protected override AiMoveRequest CreateRequest() => new(TargetPosition.Value, useSwatAbPath: true, flank: true);
}

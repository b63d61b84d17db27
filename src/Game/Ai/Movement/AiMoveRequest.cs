namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class AiMoveRequest(Vector3 targetPosition, bool walk) : AiRequest
{
    public Vector3 TargetPosition => targetPosition;

    public bool Walk => walk;
}

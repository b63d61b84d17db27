namespace RadazUvodarIderezi.Scripts.Ai;

public enum AiRequestStatus
{
    Waiting = 0,
    Running = 1,
    Failed = 2,
    Succeeded = 3,
}

/// <summary>What a task wants of the character. The executor that takes it writes the status, and the task watches that.</summary>
public abstract class AiRequest
{
    public AiRequestStatus Status { get; set; }

    public bool HasFinished => Status is AiRequestStatus.Failed or AiRequestStatus.Succeeded;
}

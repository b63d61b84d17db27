namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>How far a step is, from 0 to 1, and the bytes that it has moved of all that it has to.</summary>
public readonly record struct TaskProgressStatus(float Progress, long Bytes = 0, long TotalBytes = 0)
{
    public override string ToString() =>
        TotalBytes < 1 ? $"Progress: {Progress:N1}" : $"Progress: {Progress:N1}, TotalBytes: {TotalBytes}";
}

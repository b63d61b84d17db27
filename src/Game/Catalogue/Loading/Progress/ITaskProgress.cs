namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A step of a load as its parent sees it.</summary>
public interface ITaskProgress
{
    TaskProgressResult Result { get; }

    Task Task { get; }

    /// <summary>Warns of every step, this one or below, that has not reported itself complete.</summary>
    void ValidateComplete();
}

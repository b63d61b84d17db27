using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A step as of its last report. Times are in seconds, the date is UTC.</summary>
public readonly record struct TaskProgressResult(
    LocalisationKey Description,
    TaskProgressStatus Status,
    float RealtimeElapsed,
    float EstimatedDuration,
    DateTime LastUpdateTime
)
{
    public float EstimatedTimeRemaining => EstimatedDuration - RealtimeElapsed;

    public override string ToString() =>
        $"Description: {Description}, Status: {Status}, RealtimeElapsed: {RealtimeElapsed}, "
        + $"EstimatedDuration: {EstimatedDuration}, EstimatedTimeRemaining: {EstimatedTimeRemaining}";

    /// <summary>Several steps as one: each weighs as long as it is expected to take, and the latest gives the description.</summary>
    internal static TaskProgressResult Combine(TaskProgressResult[] steps)
    {
        // The clock stands still during a frame, so steps that are over at once weigh nothing.
        var weights = steps.Sum(step => step.EstimatedDuration);
        var progress =
            weights > 0
                ? steps.Sum(step => step.Status.Progress * step.EstimatedDuration) / weights
                : steps.Average(step => step.Status.Progress);
        var elapsed = steps.Max(step => step.RealtimeElapsed);
        var current = steps.OrderByDescending(step => step.LastUpdateTime).ThenBy(step => step.Status.Progress).First();
        return new(
            current.Description,
            new(progress, steps.Sum(step => step.Status.Bytes), steps.Sum(step => step.Status.TotalBytes)),
            elapsed,
            progress > 0 ? elapsed / progress : 2 * elapsed,
            current.LastUpdateTime
        );
    }
}

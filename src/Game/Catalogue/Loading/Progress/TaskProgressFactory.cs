using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Makes steps, which start their function at once and log their start and end at the given level.</summary>
public sealed class TaskProgressFactory(ILogger logger)
{
    public TaskProgress CreateTaskProgress(
        LocalisationKey description,
        Func<TaskProgress, Task> run,
        LogLevel logLevel
    ) => new(description, run, logLevel, logger, this);

    public OutputTaskProgress<TOutput> CreateTaskProgress<TOutput>(
        LocalisationKey description,
        Func<OutputTaskProgress<TOutput>, Task<TOutput>> run,
        LogLevel logLevel
    ) => new(description, run, logLevel, logger, this);
}

using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A step without a result.</summary>
public sealed class TaskProgress : BaseTaskProgress
{
    internal TaskProgress(
        LocalisationKey description,
        Func<TaskProgress, Task> run,
        LogLevel logLevel,
        ILogger logger,
        TaskProgressFactory factory
    )
        : base(description, logLevel, logger, factory) => Task = run(this);

    public override Task Task { get; }
}

/// <summary>A step that yields a <typeparamref name="TOutput"/>.</summary>
public sealed class OutputTaskProgress<TOutput> : BaseTaskProgress
{
    internal OutputTaskProgress(
        LocalisationKey description,
        Func<OutputTaskProgress<TOutput>, Task<TOutput>> run,
        LogLevel logLevel,
        ILogger logger,
        TaskProgressFactory factory
    )
        : base(description, logLevel, logger, factory) => OutputTask = run(this);

    public Task<TOutput> OutputTask { get; }

    public override Task Task => OutputTask;
}

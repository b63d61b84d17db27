using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Shows a task that is already running as a step, which is complete when the task has succeeded.</summary>
public static class TaskProgressExtensions
{
    public static Task Wrap(this BaseTaskProgress parent, LocalisationKey description, Task task) =>
        parent.AddDependency(
            description,
            async step =>
            {
                await task;
                step.ReportComplete();
            },
            LogLevel.Trace
        );

    public static Task<TOutput> Wrap<TOutput>(
        this BaseTaskProgress parent,
        LocalisationKey description,
        Task<TOutput> task
    ) =>
        parent.AddDependency<TOutput>(
            description,
            async step =>
            {
                var output = await task;
                step.ReportComplete();
                return output;
            },
            LogLevel.Trace
        );
}

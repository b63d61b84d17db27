using Engine.Diagnostics;

namespace Engine.Async;

public static class Forgetting
{
    /// <summary>Lets a task run on with nobody awaiting it. A failure is logged; a cancellation is no failure.</summary>
    public static void Forget(this Task task) => task.Forget(Application.Current.Log);

    /// <summary>The same for a thread that has no current application.</summary>
    public static void Forget(this Task task, EngineLog log)
    {
        if (task.IsCompleted)
        {
            Report(task, log);
            return;
        }

        task.ContinueWith(
            static (finished, state) => Report(finished, (EngineLog)state!),
            log,
            CancellationToken.None,
            TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default
        );
    }

    private static void Report(Task task, EngineLog log)
    {
        foreach (var exception in task.Exception?.InnerExceptions ?? [])
        {
            if (exception is not OperationCanceledException)
            {
                log.Exception(exception);
            }
        }
    }
}

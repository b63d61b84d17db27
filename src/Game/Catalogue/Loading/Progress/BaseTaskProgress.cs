using System.Diagnostics;
using Engine;
using Engine.Time;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// A step of a load. It runs one function, which reports into it or adds steps below it, and ends with
/// <see cref="ReportComplete"/>. Main thread only.
/// </summary>
public abstract class BaseTaskProgress : IProgress<TaskProgressStatus>, ITaskProgress
{
    private readonly Clock _clock = Application.Current.Clock;
    private readonly LoadTimes _loadTimes = Application.Current.Facility<LoadTimes>();
    private readonly long _realStart = Stopwatch.GetTimestamp();
    private readonly ILogger _logger;
    private readonly TaskProgressFactory _taskProgressFactory;
    private readonly DateTime _startTime;
    private readonly List<ITaskProgress> _dependencies = [];
    private readonly LogLevel _logLevel;
    private TaskProgressResult _thisTaskResult;
    private int _stepsBehind;

    private protected BaseTaskProgress(
        LocalisationKey description,
        LogLevel logLevel,
        ILogger logger,
        TaskProgressFactory factory
    )
    {
        (_logLevel, _logger, _taskProgressFactory) = (logLevel, logger, factory);
        _startTime = _clock.UtcNow;
        _thisTaskResult = new() { Description = description, LastUpdateTime = _startTime };
        LogStatus();
    }

    /// <summary>Its own last report; once it has steps below it, only what those add up to.</summary>
    public TaskProgressResult Result =>
        _dependencies.Count == _stepsBehind
            ? _thisTaskResult
            : TaskProgressResult.Combine([.. _dependencies.Skip(_stepsBehind).Select(step => step.Result)]);

    public abstract Task Task { get; }

    public void Report(TaskProgressStatus value)
    {
        var now = _clock.UtcNow;
        var elapsed = (float)(now - _startTime).TotalSeconds;
        var duration = value.Progress > 0 ? elapsed / value.Progress : 1;
        _thisTaskResult = new(_thisTaskResult.Description, value, elapsed, duration, now);
    }

    public void ReportComplete()
    {
        Report(_thisTaskResult.Status with { Progress = 1 });
        _loadTimes.Report(_thisTaskResult.Description.Value, _realStart);
        LogStatus();
    }

    /// <summary>Starts a step below this one, at once.</summary>
    public Task AddDependency(LocalisationKey description, Func<TaskProgress, Task> run, LogLevel? logLevel = null)
    {
        var step = _taskProgressFactory.CreateTaskProgress(description, run, logLevel ?? _logLevel);
        _dependencies.Add(step);
        return step.Task;
    }

    /// <summary>Starts a step with a result below this one, at once.</summary>
    public Task<TOutput> AddDependency<TOutput>(
        LocalisationKey description,
        Func<OutputTaskProgress<TOutput>, Task<TOutput>> run,
        LogLevel? logLevel = null
    )
    {
        var step = _taskProgressFactory.CreateTaskProgress(description, run, logLevel ?? _logLevel);
        _dependencies.Add(step);
        return step.OutputTask;
    }

    /// <summary>
    /// Tells from now on only of steps that are yet to be added: what they will take is not known, and next to all that is
    /// done they would seem to be nothing.
    /// </summary>
    public void BeginAnew() => _stepsBehind = _dependencies.Count;

    /// <summary>Adds a detail for the log. The description is no key of a text any more.</summary>
    public void AppendDescription(string text) =>
        _thisTaskResult = _thisTaskResult with { Description = $"{_thisTaskResult.Description}: {text}" };

    public void ValidateComplete()
    {
        _dependencies.ForEach(step => step.ValidateComplete());
        if (_thisTaskResult.Status.Progress < 1)
        {
            _logger.LogWarning("Incomplete sub-task: {0}", _thisTaskResult.Description);
        }
    }

    private void LogStatus() =>
        _logger.Log(
            _logLevel,
            "{0} - Progress: {1}, Elapsed: {2}, Bytes: {3}",
            _thisTaskResult.Description,
            _thisTaskResult.Status.Progress,
            _thisTaskResult.RealtimeElapsed,
            _thisTaskResult.Status.TotalBytes
        );
}

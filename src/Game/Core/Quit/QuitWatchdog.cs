using Engine;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Ends the process by force if the application is still there a minute after it was asked to quit.</summary>
public sealed class QuitWatchdog
{
    private const int StepSeconds = 10;
    private const int LimitSeconds = 60;

    private readonly Application _application = Application.Current;

    /// <summary>How the watchdog's thread waits; a test replaces it, and <see cref="Abort"/>.</summary>
    public Action<TimeSpan> Sleep { get; set; } = Thread.Sleep;

    /// <summary>Counts on until the process ends: what is closed after the application may hang as well.</summary>
    public bool GuardsProcess { get; set; }

    public Action Abort { get; set; } = static () => Environment.FailFast("The game did not end when it was asked to.");

    /// <summary>Counts down on a thread of its own, by the real clock: the main thread may be what hangs.</summary>
    public void Start(IReadOnlyList<IPreventQuitting> preventers) =>
        new Thread(() => CountDown(preventers)) { IsBackground = true, Name = "Quit watchdog" }.Start();

    public void Crash()
    {
        _application.Log.Info("Crash");
        Abort();
    }

    private void CountDown(IReadOnlyList<IPreventQuitting> preventers)
    {
        for (var left = LimitSeconds; left > 0; left -= StepSeconds)
        {
            _application.Log.Info($"Force crash in {left}");
            Sleep(TimeSpan.FromSeconds(StepSeconds));
            if (_application.IsDisposed && !GuardsProcess)
            {
                return;
            }
        }

        var culprits = preventers
            .Where(preventer => preventer.PreventingQuit)
            .Select(preventer => preventer.GetType().Name);
        _application.Log.Info(
            $"Quit timeout. Forcing crash. Quit currently prevented by {string.Join(", ", culprits)}"
        );
        Crash();
    }
}

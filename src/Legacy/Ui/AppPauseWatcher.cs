/*
 * Times a pause of the window by the UTC clock and keeps the result in a facility of the current
 * application, so static readers reach it without the component. Enabling resets the figure and
 * starts listening; disabling stops listening. Enabling and destroying both shut down a running
 * session as well.
 */
using Engine.Device;
using Engine.Scenes;
using Legacy.Network;

namespace Legacy.Ui;

/// <summary>Measures how long the program was put aside. It outlives every change of scene.</summary>
public sealed class AppPauseWatcher : Component
{
    private long m_PausedTime;

    /// <summary>Milliseconds of the last pause.</summary>
    public static long PassedTime
    {
        get => Engine.Application.Current.Facility<Pause>().Milliseconds;
        set => Engine.Application.Current.Facility<Pause>().Milliseconds = value;
    }

    private long Now => Clock.UtcNow.Ticks / TimeSpan.TicksPerMillisecond;

    protected override void Start() => Application.Scenes.Persistent.Add(SceneObject.Root);

    protected override void OnEnable()
    {
        PassedTime = 0;
        LeaveSession();
        Application.Window.PauseChanged += OnPauseChanged;
    }

    protected override void OnDisable() => Application.Window.PauseChanged -= OnPauseChanged;

    protected override void OnDestroy()
    {
        Application.Log.Info($"{nameof(AppPauseWatcher)} {nameof(OnDestroy)}");
        LeaveSession();
    }

    private static void LeaveSession()
    {
        if (Session.Current.IsRunning)
        {
            Session.Current.Shutdown();
        }
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
        {
            m_PausedTime = Now;
        }
        else if (m_PausedTime >= 1)
        {
            // A resume counts only once a pause has been noted: paused at 1,000 and resumed at
            // 6,500 gives 5,500.
            PassedTime = Now - m_PausedTime;
        }
    }

    private sealed class Pause
    {
        public long Milliseconds;
    }
}

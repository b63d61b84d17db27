using Engine.Async;

namespace Legacy.Scenes.Profiles;

/// <summary>
/// Things of a scene that are switched as one. Each change is a routine for somebody else to run; a change that
/// another one overtakes ends in silence.
/// </summary>
public abstract class IProfile(int inPriority, string inName)
{
    private readonly int m_Priority = inPriority;

    public event Action<IProfile>? OnStarted;
    public event Action<IProfile>? OnStopped;
    public event Action<IProfile>? OnResumed;
    public event Action<IProfile>? OnSuspended;

    public enum RequestedState
    {
        Disabled = 0,
        Enabled = 1,
        Suspended = 2,
    }

    public enum State
    {
        Disabling = 0,
        Disabled = 1,
        Enabling = 2,
        Enabled = 3,
        Suspending = 4,
        Suspended = 5,
        Resuming = 6,
    }

    public string Name => inName;
    public State ActualState { get; protected set; } = State.Disabled;

    /// <summary>For whoever decides which profiles run.</summary>
    public RequestedState Requested { get; set; }

    public abstract bool IsSuspendable { get; }

    public static bool operator >(IProfile left, IProfile right) => left.m_Priority > right.m_Priority;

    public static bool operator <(IProfile left, IProfile right) => left.m_Priority < right.m_Priority;

    public IEnumerable<Wait> Start() => Change(State.Enabling, State.Enabled, () => OnStarted);

    public IEnumerable<Wait> Stop() => Change(State.Disabling, State.Disabled, () => OnStopped);

    public IEnumerable<Wait> Resume() => Change(State.Resuming, State.Enabled, () => OnResumed);

    public IEnumerable<Wait> Suspend() => Change(State.Suspending, State.Suspended, () => OnSuspended);

    /// <summary>Ends everything at once, and tells nobody.</summary>
    public void Cancel()
    {
        HandleCancel();
        ActualState = State.Disabled;
    }

    /// <summary>Does what a passing state is for. Null if that is done at once.</summary>
    protected abstract Routine? Handle(State passing);

    protected abstract void HandleCancel();

    private IEnumerable<Wait> Change(State passing, State final, Func<Action<IProfile>?> listeners)
    {
        ActualState = passing;
        if (Handle(passing) is { } routine)
        {
            yield return Wait.For(routine);
        }

        if (ActualState == passing)
        {
            ActualState = final;
            listeners()?.Invoke(this);
        }
    }
}

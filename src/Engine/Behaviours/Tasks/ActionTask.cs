namespace Engine.Behaviours;

/// <summary>
/// Something that a character does until it calls <see cref="End"/> or is interrupted. It starts and has its first
/// update in one tick, and every <see cref="Start"/> is followed by exactly one <see cref="Stop"/>.
/// </summary>
public abstract class ActionTask<TAgent> : AgentTask<TAgent>
    where TAgent : class
{
    private Status _outcome;
    private double _startedAt;

    /// <summary>Seconds of tree time since it started.</summary>
    protected float ElapsedTime => (float)(Owner.Time - _startedAt);

    protected bool IsRunning => _outcome == Status.Running;

    internal sealed override void SetPaused(bool isPaused)
    {
        if (IsRunning)
        {
            Owner.Application.Log.Guard(isPaused ? Pause : Resume, Owner);
        }
    }

    /// <summary>May be called between ticks too. The first call counts.</summary>
    protected void End(bool success) => Finish(success ? Status.Success : Status.Failure, interrupted: false);

    protected virtual void Start() { }

    protected virtual void Update() { }

    protected virtual void Stop(bool interrupted) { }

    protected virtual void Pause() { }

    protected virtual void Resume() { }

    protected sealed override Status OnExecute()
    {
        if (Status != Status.Running)
        {
            if (!IsUsable())
            {
                return Status.Failure;
            }

            (_outcome, _startedAt) = (Status.Running, Owner.Time);
            Start();
        }

        if (IsRunning)
        {
            Update();
        }

        return _outcome;
    }

    protected sealed override void OnReset() => Finish(Status.Failure, interrupted: true);

    private void Finish(Status outcome, bool interrupted)
    {
        if (IsRunning)
        {
            _outcome = outcome;
            Stop(interrupted);
        }
    }
}

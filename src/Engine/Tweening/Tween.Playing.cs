namespace Engine.Tweening;

public abstract partial class Tween
{
    // Frames are sums of rounded seconds: sixty of them have to finish a tween of one second.
    private const double Tolerance = 1e-5;

    private double _position;
    private int _loop;
    private bool _hasStarted;
    private bool _isAdvancing;

    /// <summary>Whether the runner has it in its list.</summary>
    internal bool IsListed { get; set; }

    private protected bool HasStarted => _hasStarted;

    private int LastLoop =>
        Duration <= 0 ? 0
        : _loops == Endless ? int.MaxValue
        : _loops - 1;

    internal void AdvanceBy(float seconds) => AdvanceTo(_position + seconds);

    /// <summary>Plays forwards to so many seconds from its beginning, with all callbacks.</summary>
    internal void AdvanceTo(double position)
    {
        _position = Math.Max(_position, position);

        // One of its own callbacks may ask it to go further; the run that is under way does that.
        if (_isAdvancing)
        {
            return;
        }

        _isAdvancing = true;
        for (var reached = double.NaN; reached != _position && IsActive; )
        {
            reached = _position;
            TryRun(reached - _delay + Tolerance);
        }

        _isAdvancing = false;
    }

    /// <summary>Shows the state at a position, without callbacks, if it has ever started.</summary>
    internal void ShowAt(double position)
    {
        if (!_hasStarted || IsKilled || _target is { IsDestroyed: true })
        {
            return;
        }

        var time = Math.Max(0, position - _delay);
        var loop = LoopAt(time);
        var inLoop = (float)Math.Min(Duration, time - loop * (double)Duration);
        Show(RunsBackwards(loop) ? Duration - inLoop : inLoop);
    }

    /// <summary>Makes it ready to play again, from the values at which it first started.</summary>
    internal void Rearm()
    {
        (_position, _loop, IsComplete) = (0, 0, false);
        RearmChildren();
    }

    /// <summary>Takes the start values.</summary>
    private protected virtual void Begin() { }

    /// <summary>Goes forwards to a time within one loop.</summary>
    private protected virtual void Forward(float time) => Show(time);

    private protected abstract void Show(float time);

    private protected virtual void RearmChildren() { }

    private protected virtual void KillChildren() { }

    private void TryRun(double time)
    {
        if (_target is { IsDestroyed: true })
        {
            Kill();
            return;
        }

        try
        {
            Run(time);
        }
        catch (Exception exception)
        {
            Runner.Log.Exception(exception, _target);
            Kill();
        }
    }

    private void Run(double time)
    {
        if (time < 0)
        {
            return;
        }

        if (!_hasStarted)
        {
            _hasStarted = true;
            Raise(_started);
            Begin();
        }

        for (var loop = LoopAt(time); _loop < loop && !IsKilled; )
        {
            RunLoopTo(Duration);
            if (!RunsBackwards(++_loop))
            {
                Show(0);
                RearmChildren();
            }
        }

        if (IsKilled)
        {
            return;
        }

        var inLoop = time - _loop * (double)Duration;
        RunLoopTo((float)Math.Min(inLoop, Duration));
        Raise(_updated);
        if (_loop == LastLoop && inLoop >= Duration && !IsKilled)
        {
            IsComplete = true;
            Raise(_completed);
        }
    }

    private void RunLoopTo(float time)
    {
        if (RunsBackwards(_loop))
        {
            Show(Duration - time);
        }
        else
        {
            Forward(time);
        }
    }

    private int LoopAt(double time) => Duration <= 0 ? 0 : (int)Math.Min(time / Duration, LastLoop);

    private bool RunsBackwards(int loop) => _isYoyo && loop % 2 == 1;
}

using Engine.Scenes;

namespace Engine.Async;

/// <summary>
/// An enumerator that is stepped by frames. It ends when its owner is destroyed or the owner's object is deactivated;
/// disabling the owner alone does not end it.
/// </summary>
public sealed class Routine
{
    private readonly Application _application;
    private IEnumerator<Wait>? _steps;
    private Wait _wait;
    private bool _isStepping;

    internal Routine(Application application, Component owner, IEnumerator<Wait> steps) =>
        (_application, Owner, _steps) = (application, owner, steps);

    public bool IsRunning => _steps is not null;

    internal Component Owner { get; }

    /// <summary>Ends the routine where it waits; its finally blocks run.</summary>
    public void Stop()
    {
        var steps = _steps;
        _steps = null;
        if (steps is not null && !_isStepping)
        {
            _application.Log.Guard(steps.Dispose, Owner);
        }
    }

    /// <summary>Runs up to the next wait, if the present one is over.</summary>
    internal void Resume()
    {
        if (_steps is not { } steps)
        {
            return;
        }

        _isStepping = true;
        var goesOn = TryStep(steps);
        _isStepping = false;
        if (!goesOn || !IsRunning)
        {
            _steps = null;
            _application.Log.Guard(steps.Dispose, Owner);
        }
    }

    private bool TryStep(IEnumerator<Wait> steps)
    {
        try
        {
            if (!_wait.IsOver(_application.Clock))
            {
                return true;
            }

            var hasMore = steps.MoveNext();
            _wait = hasMore ? steps.Current : default;
            return hasMore;
        }
        catch (Exception exception)
        {
            _application.Log.Exception(exception, Owner);
            return false;
        }
    }
}

/*
 * Runs each routine to its first wait when started, then resumes them all in the Waits phase;
 * stopped ones stay listed until that pass ends.
 */
using Engine.Scenes;
using Engine.Time;

namespace Engine.Async;

/// <summary>Steps an application's routines in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly Application _application;
    private readonly List<Routine> _routines = [];

    public RoutineRunner(Application application)
    {
        _application = application;
        application.Loop.On(FramePhase.Waits, Resume);
    }

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(_application, owner, steps);
        // Listed before its first step, so that a StopAll from within that step finds it.
        _routines.Add(routine);
        routine.Resume();
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (int i = 0, count = _routines.Count; i < count; i++)
        {
            if (_routines[i].Owner == owner)
            {
                _routines[i].Stop();
            }
        }
    }

    private void Resume()
    {
        // Routines started during the pass land behind 'count', having just had their first step,
        // and go on next frame.
        for (int i = 0, count = _routines.Count; i < count; i++)
        {
            _routines[i].Resume();
        }

        _routines.RemoveAll(static routine => !routine.IsRunning);
    }
}

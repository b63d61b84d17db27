using Engine.Async;
using Engine.Content;

namespace Legacy.Effects.Pools;

/// <summary>Can be felt before it can be seen.</summary>
public abstract class PooledSceneComponentDelayed : PooledSceneComponent
{
    /// <summary>In seconds.</summary>
    [Serialized]
    internal float m_EnableVisualAfter;

    private int m_EnableObjectsRoutineID;

    /// <summary>Runs from the moment at which it can be seen.</summary>
    protected abstract IEnumerable<Wait> OnVisualEnabled(int inRoutineID);

    protected override void EnableObjects()
    {
        if (AreObjectsOn)
        {
            return;
        }

        // First, as an object that is off would refuse the routines.
        TurnAllButRenderers(true);
        StartRoutine(EnableDelayed(m_EnableVisualAfter, ++m_EnableObjectsRoutineID));
    }

    protected override void DisableObjects()
    {
        m_EnableObjectsRoutineID++;
        base.DisableObjects();
    }

    private IEnumerable<Wait> EnableDelayed(float delay, int id)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        if (id == m_EnableObjectsRoutineID && m_HandleRenderer)
        {
            TurnRenderers(true);
            StartRoutine(OnVisualEnabled(id));
        }
    }
}

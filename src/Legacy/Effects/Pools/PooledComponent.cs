using Engine.Async;

namespace Legacy.Effects.Pools;

/// <summary>
/// Hands itself back to the pool that made it. One that stands in a scene, or was made ahead, is off after its first
/// frame until somebody activates it.
/// </summary>
/// <typeparam name="T">The concrete class itself.</typeparam>
public abstract class PooledComponent<T> : PooledComponentBase
    where T : PooledComponent<T>
{
    private Action<T>? m_ReturnToPoolDelegate;
    private int m_RoutineID;
    private bool m_IsPoolManaged;

    public override void Activate()
    {
        var wasActivated = IsActivated;
        IsActivated = m_IsPoolManaged = true;
        if (!wasActivated)
        {
            FireOnActivatedEvent();
        }
    }

    public override void Deactivate(bool inReturnToPool)
    {
        if (!IsActivated)
        {
            return;
        }

        IsActivated = false;
        if (m_IsPoolManaged && inReturnToPool)
        {
            m_ReturnToPoolDelegate?.Invoke((T)this);
            m_RoutineID++;
        }

        FireOnDeactivatedEvent();
    }

    public override void SetReleaseDelegate<TItem>(Action<TItem> inDelegate) =>
        m_ReturnToPoolDelegate = (Action<T>)(object)inDelegate;

    public override void SetIsPoolManaged(bool inIsPoolManaged) => m_IsPoolManaged = inIsPoolManaged;

    protected override void Start()
    {
        if (m_IsPoolManaged)
        {
            return;
        }

        if (!IsActivated)
        {
            IsActivated = true;
            Deactivate(true);
        }

        m_IsPoolManaged = true;
    }

    /// <summary>Unless it is back in its pool by then, or another time has been set.</summary>
    protected void DeactivateAfter(float inLength) => StartRoutine(DeactivateAfter(inLength, ++m_RoutineID));

    private IEnumerable<Wait> DeactivateAfter(float length, int id)
    {
        yield return Wait.Seconds(length);
        if (id == m_RoutineID)
        {
            Deactivate(true);
        }
    }
}

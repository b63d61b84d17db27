namespace Legacy.Brains.Nodes;

/// <summary>Runs what is wanted most. That goes on, even if no longer wanted, until something else is wanted more.</summary>
public sealed class BehaviorSelector(IEnumerable<DesireInternal> inDesires) : BehaviorWithDesires(inDesires)
{
    private DesireInternal? m_ActiveDesire;

    protected override void HandleDeactivate()
    {
        m_ActiveDesire?.OnDesireLost();
        m_ActiveDesire = null;
        base.HandleDeactivate();
    }

    protected override void Choose()
    {
        if (m_Desires.Count == 0)
        {
            return;
        }

        // Of equal ones, that which was in front stays there.
        List<DesireInternal> sorted = [.. m_Desires.OrderByDescending(desire => desire.Amount)];
        m_Desires.Clear();
        m_Desires.AddRange(sorted);
        if (sorted[0] != m_ActiveDesire)
        {
            m_ActiveDesire?.OnDesireLost();
            m_ActiveDesire = sorted[0].Amount > 0 ? sorted[0] : null;
        }

        m_ActiveDesire?.OnDesireWin();
    }
}

namespace Legacy.Brains.Nodes;

/// <summary>A desire that sets its amount in its tick. It wants nothing before the first.</summary>
public abstract class DesireBase : IDesire
{
    protected int m_ActualDesirability { get; set; }

    public int GetDesireAmount() => m_ActualDesirability;

    public virtual void OnCreate() { }

    public virtual void OnActivate() => m_ActualDesirability = 0;

    public virtual void OnDesireWin() { }

    public virtual void OnDesireLost() { }

    public virtual void OnDeactivate() { }

    public virtual void OnDestroy() { }

    public abstract void OnTick(float inBrainDeltaTime);
}

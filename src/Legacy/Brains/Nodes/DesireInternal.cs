/*
 * Ties a desire to its behaviour through three states. OnActivate leads from Disabled to Enabled,
 * OnDesireWin on to Running, and OnDesireLost back to Enabled; a call that does not fit the state
 * is ignored. The desire is measured in Enabled and in Running, but its behaviour ticks only in
 * Running.
 */
namespace Legacy.Brains.Nodes;

/// <summary>A desire's place in the tree, with the one behaviour that runs while it has won.</summary>
public sealed class DesireInternal(IDesire inDesire, BehaviorBase inBehavior) : INode
{
    public enum DesireState
    {
        Disabled = 0,
        Enabled = 1,
        Running = 2,
    }

    public DesireState State { get; private set; }
    public int Amount => inDesire.GetDesireAmount();

    public void OnCreate()
    {
        inDesire.OnCreate();
        inBehavior.OnCreate();
    }

    public void OnActivate()
    {
        if (State == DesireState.Disabled)
        {
            inDesire.OnActivate();
            State = DesireState.Enabled;
        }
    }

    public void OnDeactivate()
    {
        if (State != DesireState.Disabled)
        {
            inDesire.OnDeactivate();
            // Must come before the state becomes Disabled: OnDesireLost acts only in Running, and
            // the behaviour would otherwise stay enabled.
            OnDesireLost();
            State = DesireState.Disabled;
        }
    }

    public void OnDestroy()
    {
        // The reverse of OnCreate, so the behaviour goes before its desire.
        inBehavior.OnDestroy();
        inDesire.OnDestroy();
    }

    public void OnDesireWin()
    {
        // BehaviorSelector reports its winner in each tick; only the first report after a loss may
        // activate the behaviour.
        if (State == DesireState.Enabled)
        {
            inDesire.OnDesireWin();
            inBehavior.OnActivate();
            State = DesireState.Running;
        }
    }

    public void OnDesireLost()
    {
        if (State == DesireState.Running)
        {
            inBehavior.OnDeactivate();
            inDesire.OnDesireLost();
            State = DesireState.Enabled;
        }
    }

    /// <summary>Measures anew.</summary>
    public void OnTick(float inBrainDeltaTime)
    {
        if (State != DesireState.Disabled)
        {
            inDesire.OnTick(inBrainDeltaTime);
        }
    }

    public void OnTickBehavior(float inBrainDeltaTime)
    {
        if (State == DesireState.Running)
        {
            inBehavior.OnTick(inBrainDeltaTime);
        }
    }
}

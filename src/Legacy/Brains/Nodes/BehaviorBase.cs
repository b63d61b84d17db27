/*
 * Lets calls through to a deriving class by a state of two values. OnActivate, OnDeactivate and
 * OnTick check it and then call the matching Handle method, while OnCreate and OnDestroy go to the
 * deriving class unchecked.
 */
namespace Legacy.Brains.Nodes;

/// <summary>A behaviour's place in the tree. It hears of each change once, and ticks only while it is enabled.</summary>
public abstract class BehaviorBase : INode
{
    public enum BehaviorState
    {
        Disabled = 0,
        Enabled = 1,
    }

    public BehaviorState State { get; private set; }

    public abstract void OnCreate();

    public void OnActivate()
    {
        if (State == BehaviorState.Disabled)
        {
            // The state changes before the handler runs, so a handler that throws is not run again
            // by a repeated call.
            State = BehaviorState.Enabled;
            HandleActivate();
        }
    }

    public void OnDeactivate()
    {
        if (State == BehaviorState.Enabled)
        {
            State = BehaviorState.Disabled;
            HandleDeactivate();
        }
    }

    public abstract void OnDestroy();

    public void OnTick(float inBrainDeltaTime)
    {
        if (State == BehaviorState.Enabled)
        {
            HandleTick(inBrainDeltaTime);
        }
    }

    protected abstract void HandleActivate();

    protected abstract void HandleDeactivate();

    protected abstract void HandleTick(float inBrainDeltaTime);
}

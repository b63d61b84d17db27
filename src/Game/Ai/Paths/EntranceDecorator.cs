/*
 * Calls hooks around a child node: OnEnter and OnUpdate before the child runs from rest, OnUpdate
 * alone while it is running, and OnLeave when the node is reset.
 */
using Engine.Behaviours;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Hears when its branch is entered, goes on and is left.</summary>
public abstract class EntranceDecorator : Decorator
{
    protected virtual void OnEnter() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLeave() { }

    protected sealed override Status Decorate(Node child)
    {
        if (Status == Status.Resting)
        {
            OnEnter();
        }

        if (Status is Status.Resting or Status.Running)
        {
            OnUpdate();
        }

        return child.Execute();
    }

    protected sealed override void OnReset() => OnLeave();
}

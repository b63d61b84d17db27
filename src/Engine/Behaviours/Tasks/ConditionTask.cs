namespace Engine.Behaviours;

/// <summary>A question that is answered each time the tree comes to it.</summary>
public abstract class ConditionTask<TAgent> : AgentTask<TAgent>
    where TAgent : class
{
    protected abstract bool Check();

    protected sealed override Status OnExecute() => IsUsable() && Check() ? Status.Success : Status.Failure;
}

namespace Engine.Behaviours;

/// <summary>Runs its second child while its first, a condition, succeeds; interrupts it and fails once that stops.</summary>
internal sealed class Guard : Composite
{
    public override string Label => "While";

    protected override Status OnExecute()
    {
        var (condition, branch) = (_children[0], _children[1]);
        condition.Reset();
        if (condition.Execute() == Status.Success)
        {
            return branch.Execute();
        }

        branch.Reset();
        return Status.Failure;
    }
}

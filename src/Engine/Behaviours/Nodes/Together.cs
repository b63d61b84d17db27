using Engine.Content;

namespace Engine.Behaviours;

/// <summary>Runs all children side by side. One that fails ends all.</summary>
internal sealed class Together : Composite
{
    /// <summary>Whether one success ends all too; otherwise every child has to succeed.</summary>
    [Serialized]
    internal bool _isRace;

    public override string Label => _isRace ? "Race" : "Parallel";

    protected override Status OnExecute()
    {
        var outcome = Status.Success;
        foreach (var child in _children)
        {
            var status = child.Status is Status.Resting or Status.Running ? child.Execute() : child.Status;
            if (status == Status.Failure || (_isRace && status == Status.Success))
            {
                Array.ForEach(_children, static each => each.Reset());
                return status;
            }

            outcome = status == Status.Running ? status : outcome;
        }

        return outcome;
    }
}

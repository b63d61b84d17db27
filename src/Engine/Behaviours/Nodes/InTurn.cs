using Engine.Content;

namespace Engine.Behaviours;

/// <summary>Runs its children one after another, within one tick, until one gives the deciding outcome.</summary>
internal sealed class InTurn : Composite
{
    /// <summary>Failure makes a sequence of it, success a selector.</summary>
    [Serialized]
    internal Status _decidedBy;

    private int _current;

    public override string Label => _decidedBy == Status.Failure ? "Sequence" : "Selector";

    protected override Status OnExecute()
    {
        for (; _current < _children.Length; _current++)
        {
            var status = _children[_current].Execute();
            if (status == Status.Running || status == _decidedBy)
            {
                return status;
            }
        }

        return _decidedBy == Status.Failure ? Status.Success : Status.Failure;
    }

    protected override void OnReset() => _current = 0;
}

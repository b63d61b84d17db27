namespace Engine.Behaviours;

/// <summary>A selector that asks its earlier children again in every tick, and leaves a later one for them.</summary>
internal sealed class Priorities : Composite
{
    protected override Status OnExecute()
    {
        for (var i = 0; i < _children.Length; i++)
        {
            var status = _children[i].Execute();
            if (status is Status.Failure or Status.Optional)
            {
                _children[i].Reset();
                continue;
            }

            foreach (var later in _children.AsSpan(i + 1))
            {
                later.Reset();
            }

            return status;
        }

        return Status.Failure;
    }
}

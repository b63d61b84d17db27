using Engine.Content;

namespace Engine.Behaviours;

/// <summary>Runs its child again and again, at most once in a tick.</summary>
internal sealed class Repeat : Decorator
{
    /// <summary>Null for no limit.</summary>
    [Serialized]
    internal int? _times;

    [Serialized]
    internal Status? _until;

    private int _rounds;

    protected override Status Decorate(Node child)
    {
        var status = child.Execute();
        if (status == Status.Running || status == _until || ++_rounds >= _times)
        {
            return status;
        }

        child.Reset();
        return Status.Running;
    }

    protected override void OnReset() => _rounds = 0;
}

namespace Engine.Behaviours;

/// <summary>A leaf that works with one component of the character, its agent.</summary>
public abstract class AgentTask<TAgent> : Node
    where TAgent : class
{
    private bool? _isUsable;

    protected TAgent Agent { get; private set; } = null!;

    /// <summary>Once, before its first use. An error text is logged, and the task then always fails.</summary>
    protected virtual string? Init() => null;

    private protected bool IsUsable() => _isUsable ??= Prepare();

    private bool Prepare()
    {
        // Stays so if Init throws.
        _isUsable = false;
        Agent = Owner.SceneObject.Get<TAgent>()!;
        var error = Agent is null ? $"its object has no {typeof(TAgent).Name}" : Init();
        if (error is not null)
        {
            Owner.Application.Log.Error($"The task '{Label}' cannot start and will always fail: {error}", Owner);
        }

        return error is null;
    }
}

/*
 * Executes its child and swaps success and failure for the two configured statuses.
 */
using Engine.Content;

namespace Engine.Behaviours;

/// <summary>Reports other outcomes than its child's.</summary>
internal sealed class Remap : Decorator
{
    [Serialized]
    internal Status _onSuccess;

    [Serialized]
    internal Status _onFailure;

    public override string Label => $"Success as {_onSuccess}, failure as {_onFailure}";

    /// <summary>
    /// Running and Optional pass unchanged, and the child's own Status keeps the outcome from
    /// before the swap.
    /// </summary>
    protected override Status Decorate(Node child) =>
        child.Execute() switch
        {
            Status.Success => _onSuccess,
            Status.Failure => _onFailure,
            var other => other,
        };
}

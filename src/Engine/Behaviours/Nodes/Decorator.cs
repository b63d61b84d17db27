/*
 * Deals with a missing child in one place, so that Decorate always gets a node, and shows the
 * child to the walks that Node makes.
 */
using Engine.Content;

namespace Engine.Behaviours;

/// <summary>A node that stands between its parent and one child.</summary>
public abstract class Decorator : Node
{
    [Serialized]
    private Node? _child;

    public Node? Child
    {
        get => _child;
        init => _child = value;
    }

    private protected override ReadOnlySpan<Node> Children => _child is null ? [] : new ReadOnlySpan<Node>(ref _child!);

    /// <summary>
    /// Optional lets a parent pass over an empty decorator.
    /// </summary>
    protected sealed override Status OnExecute() => _child is null ? Status.Optional : Decorate(_child);

    protected abstract Status Decorate(Node child);
}

using Engine.Content;

namespace Engine.Behaviours;

/// <summary>A node that chooses among several children.</summary>
internal abstract class Composite : Node
{
    [Serialized]
    internal Node[] _children = [];

    private protected override ReadOnlySpan<Node> Children => _children;
}

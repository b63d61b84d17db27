using Engine.Content;

namespace Engine.Behaviours;

/// <summary>Runs another tree in its place, on the same blackboard.</summary>
internal sealed class SubTree : Node
{
    [Serialized]
    internal BehaviourTree _tree = null!;

    private Node[] _instance = [];

    public override string Label => _tree.Name;

    private protected override ReadOnlySpan<Node> Children => _instance;

    protected override Status OnExecute()
    {
        // Made at its first use: most characters never enter most of their branches.
        if (_instance is [])
        {
            _instance = [_tree.CreateInstance(Owner)];
        }

        return _instance[0].Execute();
    }
}

using Engine.Content;

namespace Engine.Behaviours;

/// <summary>The authored shape of a mind. Every <see cref="BehaviourTreeOwner"/> runs a copy of its own.</summary>
public sealed class BehaviourTree : DataAsset
{
    [Serialized]
    internal Node _root = null!;

    public static BehaviourTree Of(string name, Node root) => new() { Name = name, _root = root };

    internal Node CreateInstance(BehaviourTreeOwner owner)
    {
        var root = this.Clone()._root;
        root.Attach(owner);
        return root;
    }
}

namespace Legacy.Brains.Nodes;

/// <summary>Something that an agent does while its desire has won.</summary>
public interface IBehavior : INode;

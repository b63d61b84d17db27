namespace Engine.Navigation;

/// <summary>A place on the ground, and the node that it lies on.</summary>
public readonly record struct NavigationPoint(NavigationNode Node, Vector3 Position);

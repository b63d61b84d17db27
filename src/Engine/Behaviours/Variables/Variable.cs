namespace Engine.Behaviours;

/// <summary>The name and type of a place on a blackboard, so that the compiler checks who shares it.</summary>
public readonly record struct Variable<T>(string Name);

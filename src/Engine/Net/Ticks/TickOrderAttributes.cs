namespace Engine.Net;

/// <summary>All behaviours of this type tick, and render, after all of the types named and those derived from them.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TickAfterAttribute(params Type[] types) : Attribute
{
    public IReadOnlyList<Type> Types { get; } = types;
}

/// <summary>All behaviours of this type tick, and render, before all of the types named and those derived from them.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TickBeforeAttribute(params Type[] types) : Attribute
{
    public IReadOnlyList<Type> Types { get; } = types;
}

namespace Engine.Injection;

/// <summary>
/// Marks what a scope fills or calls, private or inherited too: fields first, then properties, then methods, each
/// from the base class down. On a constructor it picks the one to use; otherwise the longest is.
/// </summary>
[AttributeUsage(
    AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method | AttributeTargets.Constructor
)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>For a field: it is left as it is if no scope registers its type.</summary>
    public bool Optional { get; init; }
}

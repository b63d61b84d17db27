namespace Content.Baking;

/// <summary>
/// Has the entries in the static properties and fields of a class, single or in collections, baked into the package
/// of that name. Several classes may fill one package.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class PackageAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>Gives each entry a package of its own, for large things of which only one or two are wanted at a time.</summary>
    public bool IsSplit { get; init; }
}

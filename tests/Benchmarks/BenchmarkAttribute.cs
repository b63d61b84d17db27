namespace Benchmarks;

/// <summary>Marks a public static method that prints figures; the command line picks it by its name.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class BenchmarkAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

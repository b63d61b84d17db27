using System.Collections;
using System.Reflection;

namespace Content.Baking;

/// <summary>Finds the entries of the classes marked <see cref="PackageAttribute"/>. Finding them builds none.</summary>
internal static class Entries
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Lazy<Dictionary<Entry, string>> Packages = new(
        Discover,
        LazyThreadSafetyMode.PublicationOnly
    );

    public static IReadOnlyCollection<Entry> All => Packages.Value.Keys;

    public static string? PackageOf(Entry entry) => Packages.Value.GetValueOrDefault(entry);

    private static Dictionary<Entry, string> Discover() =>
        (
            from type in typeof(Entries).Assembly.GetTypes()
            from package in type.GetCustomAttributes<PackageAttribute>()
            from field in type.GetFields(Statics)
            from entry in Within(field.GetValue(null))
            select (entry, package.IsSplit ? package.Name + entry.Name : package.Name)
        )
            .DistinctBy(found => found.entry)
            .ToDictionary();

    private static IEnumerable<Entry> Within(object? value) =>
        value switch
        {
            Entry entry => [entry],
            IEnumerable<Entry> entries => entries,
            IDictionary table => table.Values.OfType<Entry>(),
            _ => [],
        };
}

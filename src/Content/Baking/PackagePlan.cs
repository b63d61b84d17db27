using System.Runtime.InteropServices;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>
/// Decides what goes into which package. What is no entry goes with the entries that need it; if those are in several
/// packages, into one that just these share.
/// </summary>
internal static class PackagePlan
{
    /// <param name="entries">In an order that is the same in every bake.</param>
    /// <param name="units">Of the entries and all that they reach, by root.</param>
    public static ILookup<string, PlacedUnit> Of(
        IReadOnlyList<Entry> entries,
        IReadOnlyDictionary<EngineObject, UnitSurvey> units
    )
    {
        var placement = new UnitPlacement(units.Count);
        foreach (var entry in entries)
        {
            placement[entry.Root] = new UnitAddress(
                entry.Package,
                new Guid(Convert.FromHexString(entry.Guid), bigEndian: true)
            );
        }

        OrderedDictionary<EngineObject, SortedSet<string>> users = [];
        Stack<EngineObject> pending = [];
        foreach (var entry in entries)
        {
            pending.Push(entry.Root);
            while (pending.TryPop(out var next))
            {
                foreach (var link in units[next].Links)
                {
                    var linked = Unit.RootOf(link);
                    if (placement.Has(linked))
                    {
                        continue;
                    }

                    users.TryAdd(linked, new SortedSet<string>(StringComparer.Ordinal));
                    if (users[linked].Add(entry.Package))
                    {
                        pending.Push(linked);
                    }
                }
            }
        }

        // Known by name rather than by position, so that a newcomer does not change the packages that link to the rest.
        Dictionary<string, int> namesakes = [];
        foreach (var (root, packages) in users)
        {
            var home = HomeOf(packages);
            var index = CollectionsMarshal.GetValueRefOrAddDefault(namesakes, $"{home}\n{root}", out _)++;
            placement[root] = new UnitAddress(home, ContentHash.IdOf($"{root}\n{index}"));
        }

        return entries
            .Select(entry => entry.Root)
            .Concat(users.Keys)
            .ToLookup(root => placement[root].Package, root => placement.Place(units[root]));
    }

    private static string HomeOf(SortedSet<string> users) =>
        users.Count == 1 ? users.Min! : $"Shared-{ContentHash.IdOf(string.Join(' ', users)).ToString("N")[..8]}";
}

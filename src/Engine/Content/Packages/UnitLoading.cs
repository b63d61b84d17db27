using Engine.Content.Serialization;
using Engine.Scenes;

namespace Engine.Content.Packages;

/// <summary>Brings a unit and what it needs out of packages: what to read, then the objects.</summary>
internal static class UnitLoading
{
    /// <summary>What is not loaded yet of all that <paramref name="root"/> reaches; who is needed comes first.</summary>
    /// <param name="root">The unit that is wanted.</param>
    /// <param name="fileOf">Null for a package that is not open: the search ends there.</param>
    /// <param name="findLoaded">The members of a unit, if it is loaded.</param>
    public static List<UnitAddress> Needed(
        UnitAddress root,
        Func<string, PackageFile?> fileOf,
        Func<UnitAddress, List<EngineObject>?> findLoaded
    )
    {
        List<UnitAddress> order = [];
        HashSet<UnitAddress> seen = [];
        Stack<(UnitAddress Address, bool IsSupplied)> pending = [];
        pending.Push((root, false));
        while (pending.TryPop(out var next))
        {
            if (next.IsSupplied)
            {
                order.Add(next.Address);
            }
            else if (
                findLoaded(next.Address) is null
                && fileOf(next.Address.Package) is { } file
                && seen.Add(next.Address)
            )
            {
                pending.Push((next.Address, true));
                foreach (var link in file.LinksOf(next.Address.Id))
                {
                    pending.Push((link.Unit, false));
                }
            }
        }

        return order;
    }

    /// <summary>Makes the objects of those units that are still not loaded, and returns their members. All or none.</summary>
    public static Dictionary<UnitAddress, List<EngineObject>> Materialise(
        UnpackedUnit[] unpacked,
        Func<UnitAddress, List<EngineObject>?> findLoaded
    )
    {
        Dictionary<UnitAddress, List<EngineObject>> made = [];
        List<(UnitReader Reader, UnpackedUnit Unit)> readers = [];
        foreach (var unit in unpacked)
        {
            if (findLoaded(unit.Address) is null)
            {
                var reader = unit.Filled ?? new UnitReader(unit.Stored);
                readers.Add((reader, unit));
                made[unit.Address] = reader.Members;
            }
        }

        foreach (var (reader, unit) in readers.Where(each => each.Unit.Filled is null))
        {
            reader.Fill(
                Array.ConvertAll(unit.Stored.Links, link => (findLoaded(link.Unit) ?? made[link.Unit])[link.Member])
            );
        }

        readers.ForEach(static each => each.Reader.RunHooks());
        return made;
    }
}

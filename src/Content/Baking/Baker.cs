using System.Collections.Concurrent;
using System.Text;
using Engine.Content;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Device;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>Builds entries, side by side, and brings a folder of packages up to date with them.</summary>
internal static class Baker
{
    /// <returns>The packages that had changed.</returns>
    /// <exception cref="ContentException">Lists every fault, one to a line; the folder is as it was.</exception>
    public static List<PackageInfo> Bake(IEnumerable<Entry> content, string folder)
    {
        var target = new FolderSource(folder);
        var reading = Task.Run(() => PackagesIn(target));
        var entries = content.OrderBy(entry => entry.Address, StringComparer.Ordinal).ToList();
        var plan = PackagePlan.Of(entries, Build(entries)).ToList();

        var before = reading.GetAwaiter().GetResult();
        var packages = new PackageInfo[plan.Count];
        Parallel.For(0, plan.Count, i => packages[i] = Write(plan[i].Key, [.. plan[i]], before, target));
        Publish(packages, entries, target);
        return [.. packages.Except(before)];
    }

    private static Dictionary<EngineObject, WrittenUnit> Build(List<Entry> entries)
    {
        var checks = new ContentChecks(entries);
        var faults = new ConcurrentBag<string>(checks.FaultsOfNames());
        var built = Map(entries, entry => entry.Root, faults);
        if (faults.IsEmpty)
        {
            entries.Select(AssetTable.FaultOf).OfType<string>().ToList().ForEach(faults.Add);
        }

        var seen = new HashSet<EngineObject>(built.Count);
        foreach (var twice in built.Where(root => !seen.Add(root)))
        {
            faults.Add($"'{twice}' is the value of several entries; clone it for all but one.");
        }

        Dictionary<EngineObject, WrittenUnit> units = new(entries.Count);
        while (built.Count > 0)
        {
            var written = Map(built, UnitWriter.Write, faults);
            built = [];
            foreach (var unit in written)
            {
                units[unit.Root] = unit;
                checks.Check(unit, faults.Add);
                built.AddRange(unit.Links.Select(Unit.RootOf).Where(seen.Add));
            }
        }

        return faults.IsEmpty ? units : throw new ContentException(string.Join('\n', faults.Distinct().Order()));
    }

    /// <summary>Works on all cores, one item at a time since their costs differ widely. What fails is noted and left out.</summary>
    private static List<TResult> Map<T, TResult>(List<T> items, Func<T, TResult> work, ConcurrentBag<string> faults)
    {
        var (results, taken) = (new TResult[items.Count], -1);
        Parallel.For(
            0,
            Environment.ProcessorCount,
            _ =>
            {
                while (Interlocked.Increment(ref taken) is var i && i < items.Count)
                {
                    try
                    {
                        results[i] = work(items[i]);
                    }
                    catch (ContentException exception)
                    {
                        faults.Add(exception.Message);
                    }
                }
            }
        );
        return [.. results.OfType<TResult>()];
    }

    private static IReadOnlyList<PackageInfo> PackagesIn(FolderSource folder)
    {
        try
        {
            return folder.ReadCatalogue()?.Packages ?? [];
        }
        catch (ContentException)
        {
            // A damaged catalogue only means that everything is written anew.
            return [];
        }
    }

    private static PackageInfo Write(
        string name,
        StoredUnit[] units,
        IReadOnlyList<PackageInfo> before,
        FolderSource target
    )
    {
        var writer = new PackageWriter(units);
        var digest = writer.Digest();
        if (
            before.FirstOrDefault(old => (old.Name, old.Digest) == (name, digest)) is { } same
            && IsIntact(same, target)
        )
        {
            return same;
        }

        var file = writer.ToFile();
        var linked = units.SelectMany(unit => unit.Links).Select(link => link.Unit.Package).Except([name]);
        var package = new PackageInfo(name, file.Length, ContentHash.Of(file), digest, [.. linked]);
        AtomicFile.Write(target.PathOf(package), file);
        return package;
    }

    private static bool IsIntact(PackageInfo package, FolderSource folder) =>
        folder.Has(package) && ContentHash.Of(File.ReadAllBytes(folder.PathOf(package))) == package.Hash;

    /// <summary>The catalogue changes only when all that it lists is there; what it no longer lists goes last.</summary>
    private static void Publish(PackageInfo[] packages, List<Entry> entries, FolderSource target)
    {
        var json = CatalogueJson.Write(
            packages,
            entries.Select(entry => new CatalogueEntry(
                entry.Address,
                entry.Guid,
                entry.Root.GetType().ToString(),
                entry.Package
            ))
        );
        WriteIfChanged(target.CataloguePath, json);
        WriteIfChanged(
            Path.ChangeExtension(target.CataloguePath, "hash"),
            Encoding.UTF8.GetBytes(ContentHash.Of(json))
        );
        foreach (
            var stale in Directory
                .GetFiles(target.Folder, $"*{PackageInfo.Extension}")
                .Except(packages.Select(target.PathOf))
        )
        {
            File.Delete(stale);
        }
    }

    private static void WriteIfChanged(string path, byte[] content)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(content))
        {
            AtomicFile.Write(path, content);
        }
    }
}

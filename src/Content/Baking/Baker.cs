using System.Collections.Concurrent;
using Engine.Content;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Files;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>Builds entries, side by side, and brings a folder of packages up to date with them.</summary>
internal static class Baker
{
    /// <summary>What the player waits for longest is stored as it is: unpacking it takes longer than reading it.</summary>
    private const string PackageOfFirstScene = "Boot";

    /// <param name="report">Told, on any thread, how many percent are built, each time that it is another tenth.</param>
    /// <returns>The packages that had changed.</returns>
    /// <exception cref="ContentException">Lists every fault, one to a line; the folder is as it was.</exception>
    public static List<PackageInfo> Bake(IEnumerable<Entry> content, string folder, Action<int>? report = null)
    {
        var target = new FolderSource(folder);
        var entries = content.OrderBy(entry => entry.Address, StringComparer.Ordinal).ToList();
        var catalogue = File.Exists(target.CataloguePath) ? File.ReadAllBytes(target.CataloguePath) : [];
        var before = CatalogueJson.PackagesIn(catalogue);
        var plan = PackagePlan.Of(entries, Build(entries, before, report)).ToList();

        Directory.CreateDirectory(folder);
        var packages = new PackageInfo[plan.Count];
        var faults = new ConcurrentBag<string>();
        Parallel.For(
            0,
            plan.Count,
            i =>
            {
                try
                {
                    packages[i] = Write(plan[i].Key, [.. plan[i]], before, target);
                }
                catch (ContentException exception)
                {
                    faults.Add(exception.Message);
                }
            }
        );
        ThrowIfAny(faults);
        Publish(packages, entries, catalogue, target);
        return [.. packages.Except(before)];
    }

    private static Dictionary<EngineObject, UnitSurvey> Build(
        List<Entry> entries,
        IReadOnlyList<PackageInfo> before,
        Action<int>? report
    )
    {
        var built = 0;
        var checks = new ContentChecks(entries);
        var faults = new ConcurrentBag<string>(checks.FaultsOfNames());

        // Large levels take longest: begun last, they would keep one core busy while the others have nothing left.
        var sizes = before.ToDictionary(package => package.Name, package => package.Size);
        var longestFirst = entries
            .OrderBy(entry => entry is not Entry<SceneObject>)
            .ThenByDescending(entry => sizes.GetValueOrDefault(entry.Package))
            .ToList();
        var surveyed = SurveyAll(longestFirst, RootOf, checks, faults);
        var seen = new HashSet<EngineObject>(surveyed.Count);
        foreach (var twice in surveyed.Where(unit => !seen.Add(unit.Root)))
        {
            faults.Add($"'{twice.Root}' is the value of several entries; clone it for all but one.");
        }

        Dictionary<EngineObject, UnitSurvey> units = new(entries.Count);
        while (surveyed.Count > 0)
        {
            surveyed.ForEach(unit => units[unit.Root] = unit);
            var linked = surveyed.SelectMany(unit => unit.Links).Select(Unit.RootOf).Where(seen.Add).ToList();
            surveyed = linked.Count > 0 ? SurveyAll(linked, root => root, checks, faults) : [];
        }

        checks.CheckMatches(faults.Add);
        ThrowIfAny(faults);
        return units;

        EngineObject RootOf(Entry entry)
        {
            if (AssetTable.FaultOf(entry) is { } fault)
            {
                faults.Add(fault);
            }

            var root = entry.Root;
            var count = Interlocked.Increment(ref built);
            if (10 * count / entries.Count is var tenths && tenths > 10 * (count - 1) / entries.Count)
            {
                report?.Invoke(10 * tenths);
            }

            return root;
        }
    }

    private static void ThrowIfAny(ConcurrentBag<string> faults)
    {
        if (!faults.IsEmpty)
        {
            throw new ContentException(string.Join('\n', faults.Distinct().Order()));
        }
    }

    /// <summary>Works on all cores, one item at a time since their costs differ widely. What fails is noted and left out.</summary>
    private static List<UnitSurvey> SurveyAll<T>(
        List<T> items,
        Func<T, EngineObject> build,
        ContentChecks checks,
        ConcurrentBag<string> faults
    )
    {
        var (units, taken, report) = (new UnitSurvey[items.Count], -1, (Action<string>)faults.Add);
        Parallel.For(
            0,
            Environment.ProcessorCount,
            _ =>
            {
                var writer = new UnitWriter();
                while (Interlocked.Increment(ref taken) is var i && i < items.Count)
                {
                    try
                    {
                        checks.Check(units[i] = writer.Survey(build(items[i])), report);
                    }
                    catch (ContentException exception)
                    {
                        report(exception.Message);
                    }
                }
            }
        );
        return [.. units.OfType<UnitSurvey>()];
    }

    private static PackageInfo Write(
        string name,
        PlacedUnit[] units,
        IReadOnlyList<PackageInfo> before,
        FolderSource target
    )
    {
        var digest = $"{PackageWriter.Packing}-{PlacedUnit.DigestOf(units)}";
        if (
            before.FirstOrDefault(old => (old.Name, old.Digest) == (name, digest)) is { } same
            && IsIntact(same, target)
        )
        {
            return same;
        }

        var writer = new UnitWriter();
        var packing = new PackageWriter(Array.ConvertAll(units, unit => unit.Write(writer)));
        var file = name == PackageOfFirstScene ? packing.ToPlainFile() : packing.ToFile();
        var linked = units.SelectMany(unit => unit.Links).Select(link => link.Unit.Package).Except([name]);
        var package = new PackageInfo(name, file.Length, ContentHash.Of(file), digest, [.. linked]);

        // Its name holds its hash and nothing lists it yet, so half of it does no harm.
        File.WriteAllBytes(target.PathOf(package), file);
        return package;
    }

    private static bool IsIntact(PackageInfo package, FolderSource folder)
    {
        using var file = folder.Has(package) ? File.OpenRead(folder.PathOf(package)) : Stream.Null;
        return ContentHash.Of(file) == package.Hash;
    }

    /// <summary>The catalogue changes only when all that it lists is there; what it no longer lists goes last.</summary>
    private static void Publish(PackageInfo[] packages, List<Entry> entries, byte[] before, FolderSource target)
    {
        var json = CatalogueJson.Write(
            packages,
            entries.ConvertAll(entry => new CatalogueEntry(
                entry.Address,
                entry.Guid,
                entry.Root.GetType().ToString(),
                entry.Package
            ))
        );
        if (!json.SequenceEqual(before))
        {
            AtomicFile.Write(target.CataloguePath, json);
        }

        File.WriteAllText(Path.ChangeExtension(target.CataloguePath, "hash"), ContentHash.Of(json));
        foreach (
            var stale in Directory
                .GetFiles(target.Folder, $"*{PackageInfo.Extension}")
                .Except(packages.Select(target.PathOf))
        )
        {
            File.Delete(stale);
        }
    }
}

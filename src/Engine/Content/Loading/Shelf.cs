using System.Runtime.ExceptionServices;
using Engine.Content.Packages;
using Engine.Scenes;

namespace Engine.Content;

/// <summary>What is loaded of one catalogue's packages, and how many hold each. Main thread only.</summary>
/// <param name="catalogue">Lists the packages.</param>
/// <param name="open">Reads and checks a file, on any thread.</param>
internal sealed class Shelf(Catalogue catalogue, Func<PackageInfo, PackageFile> open)
{
    /// <summary>Bytes that are unpacked sooner than another thread is asked and a frame is waited.</summary>
    private const int Trifle = 256 * 1024;

    /// <summary>A level's hundreds of units must not stand in the pool's queue ahead of every answer from the network.</summary>
    private static readonly TaskFactory Unpackers = new(
        new ConcurrentExclusiveSchedulerPair(
            TaskScheduler.Default,
            Math.Max(1, Environment.ProcessorCount - 2)
        ).ConcurrentScheduler
    );

    private readonly Dictionary<string, Place> _places = catalogue.Packages.ToDictionary(
        package => package.Name,
        package => new Place(package)
    );

    public Catalogue Catalogue { get; } = catalogue;

    public int ReferenceCount(string package) => _places.GetValueOrDefault(package)?.Count ?? 0;

    /// <summary>Holds every package that an entry needs.</summary>
    public void Hold(CatalogueEntry entry)
    {
        foreach (var place in NeedsOf(entry))
        {
            place.Count++;
        }
    }

    public void Release(CatalogueEntry entry)
    {
        foreach (var place in NeedsOf(entry))
        {
            if (--place.Count == 0)
            {
                place.Empty();
            }
        }
    }

    /// <summary>Reads and checks all packages that an entry may need side by side, which a load does as it finds them.</summary>
    public void OpenAll(CatalogueEntry entry)
    {
        try
        {
            Parallel.ForEach(NeedsOf(entry), place => place.File ??= open(place.Info));
        }
        catch (AggregateException failures)
        {
            ExceptionDispatchInfo.Throw(failures.InnerExceptions[0]);
        }
    }

    /// <summary>The asset or template; its packages must be held.</summary>
    public EngineObject Load(UnitAddress root)
    {
        var needed = UnitLoading.Needed(root, name => _places[name].File ??= open(_places[name].Info), Find);
        var large = needed.Where(unit => SizeOf(unit) > Trifle).ToDictionary(unit => unit, UnpackElsewhere);
        return Materialise(
            root,
            [.. needed.Select(unit => large.GetValueOrDefault(unit)?.GetAwaiter().GetResult() ?? Unpack(unit))]
        );
    }

    /// <summary>As <see cref="Load"/>, with reading, checking and all but trifling unpacking on other threads.</summary>
    public async Task<EngineObject> LoadAsync(UnitAddress root)
    {
        var needed = await OpenNeeded(root);
        return needed.Sum(unit => (long)SizeOf(unit)) <= Trifle
            ? Materialise(root, [.. needed.Select(Unpack)])
            : Materialise(root, await Task.WhenAll(needed.Select(UnpackElsewhere)));
    }

    /// <summary>Does on other threads what they can do of a load that is still to come.</summary>
    public async Task ReadAsync(UnitAddress root) =>
        await Task.WhenAll((await OpenNeeded(root)).Select(UnpackElsewhere));

    private async Task<List<UnitAddress>> OpenNeeded(UnitAddress root)
    {
        List<Task> opening = [];
        while (true)
        {
            var needed = UnitLoading.Needed(root, name => FileOrOpening(_places[name], opening), Find);
            if (opening.Count == 0)
            {
                return needed;
            }

            await Task.WhenAll(opening);
            opening.Clear();
        }
    }

    private Place[] NeedsOf(CatalogueEntry entry) =>
        _places[entry.Package].Needs ??= [.. Catalogue.PackagesOf(entry.Guid).Select(package => _places[package.Name])];

    private List<EngineObject>? Find(UnitAddress unit) => _places[unit.Package].Units.GetValueOrDefault(unit.Id);

    private PackageFile FileOf(UnitAddress unit) => _places[unit.Package].File!;

    private int SizeOf(UnitAddress unit) => FileOf(unit).SizeOf(unit.Id);

    private UnpackedUnit Unpack(UnitAddress unit) =>
        _places[unit.Package].Unpacking.GetValueOrDefault(unit.Id) is { IsCompletedSuccessfully: true } read
            ? read.Result
            : new(unit, FileOf(unit).Read(unit.Id));

    /// <summary>Once for all the loads under way, many of which want the same textures.</summary>
    private Task<UnpackedUnit> UnpackElsewhere(UnitAddress unit)
    {
        var (unpacking, file) = (_places[unit.Package].Unpacking, FileOf(unit));
        return unpacking.GetValueOrDefault(unit.Id)
            ?? (unpacking[unit.Id] = Unpackers.StartNew(() => new UnpackedUnit(unit, file.Read(unit.Id))));
    }

    private PackageFile? FileOrOpening(Place place, List<Task> opening)
    {
        if (place.File is null)
        {
            if (place.Opening is null or { IsFaulted: true })
            {
                place.Opening = Task.Run(() => place.File = open(place.Info));
            }

            opening.Add(place.Opening);
            return null;
        }

        return place.File;
    }

    private EngineObject Materialise(UnitAddress root, UnpackedUnit[] unpacked)
    {
        foreach (var (address, members) in UnitLoading.Materialise(unpacked, Find))
        {
            _places[address.Package].Units[address.Id] = members;
            _places[address.Package].Unpacking.Remove(address.Id);
        }

        return Find(root)![0];
    }

    private sealed class Place(PackageInfo info)
    {
        public PackageInfo Info { get; } = info;
        public Dictionary<Guid, List<EngineObject>> Units { get; } = [];
        public Dictionary<Guid, Task<UnpackedUnit>> Unpacking { get; } = [];
        public Task? Opening { get; set; }
        public PackageFile? File { get; set; }
        public int Count { get; set; }

        /// <summary>Itself and all that it depends on, directly or not.</summary>
        public Place[]? Needs { get; set; }

        public void Empty()
        {
            var roots = Units.Values.Select(members => members[0]).ToList();
            Units.Clear();
            Unpacking.Clear();
            (Opening, File) = (null, null);
            roots.ForEach(root => root.DestroyImmediate());
        }
    }
}

using System.Collections.Concurrent;
using Engine.Content.Packages;
using Engine.Scenes;

namespace Engine.Content;

/// <summary>What is loaded of one catalogue's packages, and how many hold each.</summary>
internal sealed class Shelf(Catalogue catalogue, Func<PackageInfo, PackageFile> open)
{
    private readonly ConcurrentDictionary<string, HeldPackage> _held = new();

    public Catalogue Catalogue { get; } = catalogue;

    public int ReferenceCount(string package) => _held.TryGetValue(package, out var held) ? held.Count : 0;

    public void Hold(List<PackageInfo> packages)
    {
        foreach (var package in packages)
        {
            _held.GetOrAdd(package.Name, _ => new HeldPackage(package)).Count++;
        }
    }

    public void Release(List<PackageInfo> packages)
    {
        foreach (var package in packages)
        {
            if (--_held[package.Name].Count == 0 && _held.TryRemove(package.Name, out var held))
            {
                foreach (var (_, members) in held.Units)
                {
                    members[0].DestroyImmediate();
                }
            }
        }
    }

    /// <summary>The members of a unit in a package that is held, if it is loaded. Any thread may ask.</summary>
    public List<EngineObject>? Find(UnitAddress unit) => _held[unit.Package].Units.GetValueOrDefault(unit.Id);

    /// <summary>The slow half of loading, for any thread.</summary>
    public (UnitAddress, StoredUnit)[] Unpack(UnitAddress root) => UnitLoading.Unpack(root, FileOf, Find);

    public void Materialise((UnitAddress, StoredUnit)[] unpacked)
    {
        foreach (var (address, members) in UnitLoading.Materialise(unpacked, Find))
        {
            _held[address.Package].Units[address.Id] = members;
        }
    }

    private PackageFile FileOf(string package)
    {
        var held = _held[package];
        lock (held)
        {
            return held.File ??= open(held.Info);
        }
    }

    private sealed class HeldPackage(PackageInfo info)
    {
        public PackageInfo Info { get; } = info;
        public ConcurrentDictionary<Guid, List<EngineObject>> Units { get; } = new();
        public PackageFile? File { get; set; }
        public int Count { get; set; }
    }
}

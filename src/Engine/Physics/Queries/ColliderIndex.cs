using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>
/// Finds colliders by place. Those that stand still are in a tree; those that are new or have moved lately are in a
/// plain list, until enough of them have come to rest to be worth a new tree.
/// </summary>
internal sealed class ColliderIndex
{
    private const int WorthATree = 24;
    private const int StepsToRest = 120;

    private readonly List<Entry> _loose = [];
    private int _added;

    public BoundsTree Tree { get; private set; } = new([]);

    /// <summary>By item of the tree; null where one has left.</summary>
    public Collider?[] Still { get; private set; } = [];

    /// <summary>A bit for each layer that anything in the tree is on.</summary>
    public int StillLayers { get; private set; }

    public bool HasAny => Still.Length + _loose.Count > 0;

    public ReadOnlySpan<Entry> Loose => CollectionsMarshal.AsSpan(_loose);

    public void Add(Collider collider)
    {
        collider.Slot = ~_loose.Count;
        _loose.Add(new Entry(collider.PlacedBounds, 1 << collider.Layer, collider));
        _added++;
    }

    public void Remove(Collider collider)
    {
        if (collider.Slot >= 0)
        {
            Still[collider.Slot] = null;
            return;
        }

        var last = _loose[^1];
        _loose[~collider.Slot] = last;
        last.Collider.Slot = collider.Slot;
        _loose.RemoveAt(_loose.Count - 1);
    }

    public void Update(Collider collider)
    {
        if (collider.Slot >= 0)
        {
            Remove(collider);
            Add(collider);
            return;
        }

        _loose[~collider.Slot] = new Entry(collider.PlacedBounds, 1 << collider.Layer, collider);
    }

    /// <summary>Builds a new tree if that pays.</summary>
    public void Tidy(int step, bool evenIfNothingIsNew = false)
    {
        var enough = WorthATree + Still.Length / 32;
        if (_added < enough && !evenIfNothingIsNew)
        {
            return;
        }

        _added = 0;
        var resting = 0;
        foreach (var entry in Loose)
        {
            resting += IsResting(entry.Collider, step) ? 1 : 0;
        }

        if (resting >= enough)
        {
            Rebuild(step);
        }
    }

    private static bool IsResting(Collider collider, int step) =>
        collider.Body is null && (collider.MovedInStep is not { } moved || step - moved > StepsToRest);

    private void Rebuild(int step)
    {
        var resting = _loose.Select(entry => entry.Collider).Where(collider => IsResting(collider, step)).ToArray();
        Array.ForEach(resting, Remove);
        Collider[] still = [.. Still.OfType<Collider>(), .. resting];
        for (var slot = 0; slot < still.Length; slot++)
        {
            still[slot].Slot = slot;
        }

        Still = still;
        StillLayers = still.Aggregate(0, (bits, collider) => bits | 1 << collider.Layer);
        Tree = new BoundsTree(Array.ConvertAll(still, collider => collider.PlacedBounds));
    }

    public readonly record struct Entry(Bounds Bounds, int LayerBit, Collider Collider);
}

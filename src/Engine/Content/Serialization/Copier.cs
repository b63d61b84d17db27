/*
 * Copies a graph of objects in two phases, so that references in circles find their targets. A
 * user rents a copier, registers originals with their twins through CreateTree, CreateTwin or
 * Pair, calls Finish to copy the slots and run the hooks, and then disposes it. The table of twins
 * is shared by both phases and decides what a copied reference to an object becomes. Between uses
 * one copier is kept idle per thread.
 */
using System.Runtime.CompilerServices;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>Copies serialised fields. What is referred to inside the graph is exchanged for its twin; the rest stays.</summary>
internal sealed class Copier : IDisposable
{
    // Kept for its tables. A hook that copies in its turn finds none and gets its own.
    [ThreadStatic]
    private static Copier? _idle;

    private readonly Dictionary<object, object> _twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<(EngineObject Original, EngineObject Twin, StoredType Type)> _toFill = [];
    private readonly List<ISerializationHooks> _filled = [];

    public static Copier Rent()
    {
        // The field stays empty while the copier is in use, so a nested Rent on this thread makes
        // a new one instead of mixing its twins into these tables.
        var copier = _idle ?? new Copier();
        _idle = null;
        return copier;
    }

    /// <summary>A blank twin of a component or an asset, to be filled by <see cref="Finish"/>.</summary>
    public T CreateTwin<T>(T original)
        where T : EngineObject
    {
        // The runtime type counts here, not T, so a derived component is copied with all its
        // slots.
        var type = StoredType.Of(original.GetType());
        var twin = (T)type.Create();
        _twins[original] = twin;
        _toFill.Add((original, twin, type));
        return twin;
    }

    /// <summary>Builds the tree of twins, in no scene.</summary>
    public SceneObject CreateTree(SceneObject original)
    {
        var components = new Component[original.Components.Length];
        for (var i = 0; i < components.Length; i++)
        {
            components[i] = CreateTwin(original.Components[i]);
        }

        var twin = new SceneObject(original.Name, original.Layer, original.IsActive, components);
        // A scene object gets a twin but no entry in _toFill, since its constructor has already
        // taken the name, layer, state and components.
        _twins[original] = twin;
        foreach (var child in original.Children)
        {
            twin.Adopt(CreateTree(child));
        }

        return twin;
    }

    /// <summary>Takes what exists already for the twin of <paramref name="original"/>.</summary>
    public void Pair(EngineObject original, EngineObject twin)
    {
        _twins[original] = twin;
        if (original is not SceneObject)
        {
            _toFill.Add((original, twin, StoredType.Of(original.GetType())));
        }
    }

    /// <summary>Fills every twin, then runs the hooks.</summary>
    public void Finish()
    {
        foreach (var (original, twin, type) in _toFill)
        {
            Fill(original, twin, type);
        }

        // Hooks wait until the last twin is filled, so that one may follow its references to other
        // twins.
        foreach (var hooks in _filled)
        {
            hooks.OnAfterLoad();
        }
    }

    public void Dispose()
    {
        // Entries left behind would keep the copied objects alive and hand old twins to the next
        // user.
        _twins.Clear();
        _toFill.Clear();
        _filled.Clear();
        _idle = this;
    }

    private void Fill(object original, object twin, StoredType type)
    {
        (original as ISerializationHooks)?.OnBeforeSave();
        CopySlots(type.Slots, ref Slot.FieldsOf(original), ref Slot.FieldsOf(twin));
        if (twin is ISerializationHooks hooks)
        {
            // Added only after the slots are copied, so plain objects first met inside this one
            // run their hooks before it does.
            _filled.Add(hooks);
        }
    }

    private void CopySlots(Slot[] slots, ref byte from, ref byte to)
    {
        foreach (var slot in slots)
        {
            if (slot.IsReference)
            {
                slot.ReferenceIn(ref to) = Copy(slot.ReferenceIn(ref from));
            }
            else
            {
                Unsafe.CopyBlockUnaligned(ref slot.BytesIn(ref to), ref slot.BytesIn(ref from), (uint)slot.Size);
            }
        }
    }

    private object? Copy(object? value)
    {
        if (value is null or string or Array { Length: 0 })
        {
            return value;
        }

        if (value is EngineObject)
        {
            return _twins.GetValueOrDefault(value, value);
        }

        var type = StoredType.Of(value.GetType());
        if (type.IsSequence)
        {
            return CopySequence(value, type);
        }

        if (!_twins.TryGetValue(value, out var twin))
        {
            // Recorded before it is filled, so that circles end: a node whose field refers to
            // itself finds this twin on the second visit instead of recursing again.
            _twins[value] = twin = type.Create();
            Fill(value, twin, type);
        }

        return twin;
    }

    private object CopySequence(object sequence, StoredType type)
    {
        // Sequences are not entered in _twins, so two fields that share one list end up with a
        // list each.
        var items = type.Collection?.ToArray(sequence) ?? (Array)((Array)sequence).Clone();
        for (var i = 0; type.HasReferences && i < items.Length; i++)
        {
            // The new array already holds the original items, so source and target are the same
            // place: bytes stay as they are and each reference is replaced by its copy.
            CopySlots(type.Slots, ref type.Item(items, i), ref type.Item(items, i));
        }

        return type.Collection?.FromArray(items) ?? items;
    }
}

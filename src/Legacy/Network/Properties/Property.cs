using System.Globalization;
using Engine.Net;

namespace Legacy.Network;

/// <summary>A property as its type declares it, or as a type copies it from a part of itself.</summary>
public abstract record Property(string Name)
{
    public int Priority { get; init; } = 1;
    public Peers Filter { get; init; } = Peers.All;
    public Limits? Range { get; init; }
    public int? Snap { get; init; }
    public bool IsAngle { get; init; }
    public bool IsAscii { get; init; }
    public bool IsFlat { get; init; }
    public bool IsSecret { get; init; }

    /// <inheritdoc cref="SenderAttribute"/>
    public bool IsSender { get; init; }

    /// <summary>The owner takes its value from the animator's parameter of the same name, and all others set that.</summary>
    public bool IsMirrored { get; init; }

    public string Path { get; init; } = Name;

    /// <summary>Where its slots begin among those of its type.</summary>
    public int FirstSlot { get; init; }

    /// <summary>The number of the object to which it belongs; 0 is the whole.</summary>
    public int Object { get; init; }

    /// <summary>Its place in a row of objects, or -1.</summary>
    public int Row { get; init; } = -1;

    /// <summary>What is blended has a second slot for what it is blended to.</summary>
    public virtual int Slots => Snap is null ? 1 : 2;

    /// <summary>A line with all that decides about its bits.</summary>
    public sealed override string ToString()
    {
        var marks = new[] { (IsAngle, "angle"), (IsAscii, "ascii"), (IsFlat, "flat"), (IsMirrored, "mirrored") };
        var range = Range is { } limits
            ? string.Create(CultureInfo.InvariantCulture, $" {limits.Low} to {limits.High} by {limits.Steps}")
            : "";
        var words = string.Concat(marks.Where(mark => mark.Item1).Select(mark => $" {mark.Item2}"));
        var snap = Snap is null ? "" : $" snap {Snap}";
        return $"{GetType().Name[..^nameof(Property).Length]} {Path} {Priority} {Filter}{range}{snap}{words}";
    }

    /// <summary>What it counts for in a packet's budget.</summary>
    internal abstract int CountBits(Span<Slot> slots);

    internal abstract void Write(ref BitWriter writer, scoped Span<Slot> slots);

    /// <summary>Takes what arrived as the newest value, within its limits. What cannot be a value spoils the reader.</summary>
    internal abstract void Read(ref BitReader reader, scoped Span<Slot> slots);

    internal abstract string Show(Span<Slot> slots);

    /// <summary>Whether what it says of the sender is true.</summary>
    internal virtual bool Names(Span<Slot> slots, int peer, string? player) => true;

    /// <summary>On the owner, before changes are sent: takes what scene objects show. True if that is new.</summary>
    internal virtual bool Capture(Span<Slot> slots, Entity entity) => false;

    /// <summary>On all others, each frame: goes a share of the way to the newest value.</summary>
    internal virtual void Blend(Span<Slot> slots, Entity entity, float share) { }

    private protected void WriteFloat(ref BitWriter writer, float value) =>
        writer.Write(Range?.Pack(value) ?? BitConverter.SingleToUInt32Bits(value), Range?.Bits ?? 32);

    private protected float ReadFloat(ref BitReader reader)
    {
        if (Range is { } range)
        {
            return range.Clamp(range.Unpack(reader.Read(range.Bits)));
        }

        var value = BitConverter.UInt32BitsToSingle(reader.Read(32));
        return float.IsFinite(value) ? value : reader.Spoil();
    }
}

/// <summary>A property whose values are of one type.</summary>
public abstract record Property<T>(string Name) : Property(Name)
{
    internal abstract T Load(Span<Slot> slots);

    internal abstract void Save(Span<Slot> slots, T value);

    internal virtual T Clamp(T value) => value;

    internal virtual bool Differs(T old, T value) => !EqualityComparer<T>.Default.Equals(old, value);

    internal override string Show(Span<Slot> slots) =>
        Convert.ToString(Load(slots), CultureInfo.InvariantCulture) ?? "";
}

/*
 * Puts Guids, entities, strings and tokens into the slots of an object and on the wire. Load and
 * Save turn a slot into the value that callers see and back, while Write and Read move the slot's
 * content as bits and must agree on order and size. An entity is kept as a number and looked up at
 * each Load; a string or token is kept by reference, so its Differs compares instances, not
 * contents. Names tells whether a value stands for a given peer, which Session asks of sender
 * properties when a client's event arrives.
 */
using System.Text;
using Engine.Net;

namespace Legacy.Network;

public sealed record GuidProperty(string Name) : ValueProperty<Guid>(Name)
{
    internal override int CountBits(Span<Slot> slots) => 128;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots)
    {
        // A Guid fills exactly these 16 bytes, which is why the result of TryWriteBytes needs no
        // look.
        Span<byte> bytes = stackalloc byte[16];
        slots[0].As<Guid>().TryWriteBytes(bytes);
        writer.WriteBytes(bytes);
    }

    private protected override Guid ReadValue(ref BitReader reader)
    {
        Span<byte> bytes = stackalloc byte[16];
        reader.ReadBytes(bytes);
        return new(bytes);
    }
}

/// <summary>Held as the entity's number, so that it may outlive the entity.</summary>
public sealed record EntityProperty(string Name) : Property<Entity?>(Name)
{
    internal override Entity? Load(Span<Slot> slots) => Session.Current.Find(slots[0].As<int>());

    /// <summary>
    /// Null and detached entities are both stored as 0. The numbers that Session gives out start at
    /// 1, so Load turns 0 back into null.
    /// </summary>
    internal override void Save(Span<Slot> slots, Entity? value) =>
        slots[0].As<int>() = value is { IsAttached: true } ? value.Number : 0;

    internal override int CountBits(Span<Slot> slots) => 32;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots) =>
        writer.WriteCount((uint)slots[0].As<int>());

    internal override void Read(ref BitReader reader, scoped Span<Slot> slots) =>
        slots[0].As<int>() = reader.ReadCount(Entity.LastNumber);

    internal override bool Names(Span<Slot> slots, int peer, string? player) => Load(slots)?.Controller == peer;
}

public sealed record TextProperty(string Name) : Property<string?>(Name)
{
    private const int MostBytes = 512;

    private Encoding Encoding => IsAscii ? Encoding.ASCII : Encoding.UTF8;

    internal override string? Load(Span<Slot> slots) => (string?)slots[0].Reference;

    internal override void Save(Span<Slot> slots, string? value) => slots[0].Reference = value;

    internal override bool Differs(string? old, string? value) => !ReferenceEquals(old, value);

    internal override string Show(Span<Slot> slots) =>
        !IsSecret ? base.Show(slots)
        : string.IsNullOrEmpty(Load(slots)) ? "(none)"
        : "(set)";

    /// <summary>
    /// Without a player name nothing matches, not even a null text.
    /// </summary>
    internal override bool Names(Span<Slot> slots, int peer, string? player) =>
        player is not null && Load(slots) == player;

    internal override int CountBits(Span<Slot> slots) => 8 * (Load(slots)?.Length ?? 0) + 8;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots)
    {
        // What is too long ends after the last letter that fits whole.
        Span<byte> bytes = stackalloc byte[MostBytes];
        // In UTF-8, 511 ASCII letters and one 'é' would need 513 bytes, so length ends at 511.
        // Null converts like an empty text, and Read gives back an empty string for it.
        Encoding.GetEncoder().Convert(Load(slots), bytes, flush: true, out _, out var length, out _);
        writer.WriteCount((uint)length);
        writer.WriteBytes(bytes[..length]);
    }

    internal override void Read(ref BitReader reader, scoped Span<Slot> slots)
    {
        Span<byte> bytes = stackalloc byte[reader.ReadCount(MostBytes)];
        reader.ReadBytes(bytes);
        slots[0].Reference = Encoding.GetString(bytes);
    }
}

public sealed record TokenProperty(string Name) : Property<IToken?>(Name)
{
    internal override IToken? Load(Span<Slot> slots) => (IToken?)slots[0].Reference;

    internal override void Save(Span<Slot> slots, IToken? value) => slots[0].Reference = value;

    internal override bool Differs(IToken? old, IToken? value) => !ReferenceEquals(old, value);

    internal override int CountBits(Span<Slot> slots) => Load(slots) is null ? 1 : Tokens.MostBytes;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots) =>
        Tokens.Current.Write(ref writer, Load(slots));

    internal override void Read(ref BitReader reader, scoped Span<Slot> slots) =>
        slots[0].Reference = Tokens.Current.Read(ref reader);
}

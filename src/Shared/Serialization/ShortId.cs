using System.ComponentModel;

namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>The id of a catalogue item or a configuration. Case is ignored; an id without text equals nothing.</summary>
[TypeConverter(typeof(ShortIdTypeConverter))]
public readonly struct ShortId(string? value) : IEquatable<ShortId>
{
    /// <summary>Stands where an item is missing. Unlike the default it is valid, and equals itself.</summary>
    public static readonly ShortId Null = new("null");

    public string? Value { get; } = value;

    public bool IsValid => !string.IsNullOrEmpty(Value);

    public static implicit operator ShortId(string? value) => new(value);

    public static bool operator ==(ShortId left, ShortId right) => left.Equals(right);

    public static bool operator !=(ShortId left, ShortId right) => !left.Equals(right);

    public bool Equals(ShortId other) =>
        Value is not null && Value.Equals(other.Value, StringComparison.OrdinalIgnoreCase);

    public override bool Equals(object? other) => other is ShortId id && Equals(id);

    public override int GetHashCode() => Value?.GetHashCode(StringComparison.OrdinalIgnoreCase) ?? 0;

    public override string ToString() => $"[ShortId:'{Value}']";
}

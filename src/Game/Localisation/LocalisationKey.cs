/*
 * Wraps the string that names a text, so that it can be passed around as a type of its own and
 * used in dictionaries. Strings convert to it implicitly, and equality and hash both go by Value.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>The name under which the language files hold a text.</summary>
public readonly struct LocalisationKey(string? value) : IEquatable<LocalisationKey>
{
    [Serialized]
    internal readonly string? _value = value;

    /// <summary>
    /// A default instance holds null and reads as "NULL", so comparing and hashing need no null
    /// check. It therefore equals a key made from "NULL", though IsValid tells the two apart.
    /// </summary>
    public string Value => _value ?? "NULL";
    public bool IsValid => !string.IsNullOrEmpty(_value);

    public static implicit operator LocalisationKey(string? value) => new(value);

    public static bool operator ==(LocalisationKey left, LocalisationKey right) => left.Equals(right);

    public static bool operator !=(LocalisationKey left, LocalisationKey right) => !left.Equals(right);

    public bool Equals(LocalisationKey other) => Value == other.Value;

    public override bool Equals(object? other) => other is LocalisationKey key && Equals(key);

    public override int GetHashCode() => Value.GetHashCode();

    public override string ToString() => $"[LocalisationKey: {Value}]";
}

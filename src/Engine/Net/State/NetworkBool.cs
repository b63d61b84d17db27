namespace Engine.Net;

/// <summary>A truth value that fills a word, for input and for structures in state. Anything but 1 is false.</summary>
public readonly struct NetworkBool(bool value) : IEquatable<NetworkBool>
{
    private readonly int _word = value ? 1 : 0;

    public static implicit operator bool(NetworkBool value) => value._word == 1;

    public static implicit operator NetworkBool(bool value) => new(value);

    public bool Equals(NetworkBool other) => (bool)this == (bool)other;

    public override bool Equals(object? other) => other is NetworkBool value && Equals(value);

    public override int GetHashCode() => this ? 1 : 0;

    public override string ToString() => ((bool)this).ToString();
}

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A value with an identity, for tables and pools that hold references only.</summary>
public sealed class Box<T>(T value)
{
    public Box()
        : this(default!) { }

    public T Value { get; set; } = value;
}

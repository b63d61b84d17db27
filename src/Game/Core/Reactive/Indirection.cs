namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A cell that several closures share, so that a value replaced by one is seen by all.</summary>
public sealed class Indirection<T>
{
    public T? Value { get; set; }
}

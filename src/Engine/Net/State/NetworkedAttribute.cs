namespace Engine.Net;

/// <summary>Makes a partial property of a <see cref="NetworkBehaviour"/> the same on all peers.</summary>
/// <param name="onChanged">
/// A method without parameters, or with one for the previous value. It is called after the tick or snapshot that
/// changed the property, never from the setter.
/// </param>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NetworkedAttribute(string? onChanged = null) : Attribute
{
    public string? OnChanged { get; } = onChanged;

    /// <summary>Elements of an array, list or dictionary; characters of a string.</summary>
    public int Capacity { get; set; }

    /// <summary>Keeps every bit of floats and vectors, which otherwise are rounded to thousandths.</summary>
    public bool Raw { get; set; }
}

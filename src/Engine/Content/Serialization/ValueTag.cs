namespace Engine.Content.Serialization;

/// <summary>Says what follows where a slot holds a reference.</summary>
internal enum ValueTag : byte
{
    Null,
    Text,

    /// <summary>The index of an object or component of this unit.</summary>
    Member,

    /// <summary>The index of a link to another unit.</summary>
    Link,

    /// <summary>The index of a plain object that has occurred before.</summary>
    Repeat,

    /// <summary>A type, and its slots or items.</summary>
    New,
}

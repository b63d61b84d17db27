namespace Gallery;

/// <summary>
/// Marks a public static method that puts something on a <see cref="Stage"/>, returning nothing or a task; the entry
/// has the method's name. A method without parameters may return a whole family as <see cref="Entry"/> records.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class GalleryEntryAttribute : Attribute
{
    /// <inheritdoc cref="Entry.At"/>
    public double At { get; init; } = Entry.UsualMoment;
}

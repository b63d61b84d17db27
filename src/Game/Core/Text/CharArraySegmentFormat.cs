/*
 * Registers a formatter that copies an ArraySegment of char straight into the builder's buffer,
 * once, as the module is initialised and so before any other code in it can append a segment.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Cysharp.Text;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Lets the pooled text builder take segments of characters without making strings of them.</summary>
internal static class CharArraySegmentFormat
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "It has to be there before anything formats a text.")]
    internal static void Register() => Utf16ValueStringBuilder.RegisterTryFormat<ArraySegment<char>>(TryFormat);

    private static bool TryFormat(
        ArraySegment<char> segment,
        Span<char> destination,
        out int written,
        ReadOnlySpan<char> format
    )
    {
        // The copy is all or nothing: a destination that is too short gets no characters and
        // written is 0, while an empty segment also writes 0 but counts as a success.
        var fits = segment.AsSpan().TryCopyTo(destination);
        written = fits ? segment.Count : 0;
        return fits;
    }
}

/*
 * Cuts a font down to a given set of characters by calling HarfBuzz's C functions through
 * P/Invoke. Cut wraps the font's bytes in a blob and a face, fills a native request with the
 * characters and runs the subsetter; TakeBytes then turns the resulting native face into a managed
 * array. The handles made by the imported functions are plain nint values which the garbage
 * collector does not free, so they are destroyed by hand and must not be used afterwards.
 */
using System.Runtime.InteropServices;
using Engine.Ui;
using HarfBuzzSharp;

namespace Content.Ui;

/// <summary>HarfBuzz's subsetter, which its binding ships but does not wrap.</summary>
internal static partial class FontSubset
{
    private const string Library = "libHarfBuzzSharp";
    private const uint WithoutHinting = 0x01;
    private const uint WithPlaceholder = 0x40;

    /// <summary>A font of those characters, with their regional forms.</summary>
    public static unsafe byte[] Cut(FontFace font, IEnumerable<int> characters)
    {
        // The blob reads this array in place, so it has to stay pinned until the subset is made
        // and copied out; both happen inside the block.
        fixed (byte* bytes = font.Data)
        {
            using var blob = new Blob((nint)bytes, font.Data.Length, MemoryMode.ReadOnly);
            using var face = new Face(blob, font.Index);
            var request = hb_subset_input_create_or_fail();
            hb_subset_input_set_flags(request, WithoutHinting | WithPlaceholder);
            foreach (var character in characters)
            {
                // The set belongs to the request and goes with it. A character that comes twice
                // changes nothing.
                hb_set_add(hb_subset_input_unicode_set(request), character);
            }

            var subset = hb_subset_or_fail(face.Handle, request);
            // Before the result is checked, so that the path that throws releases the request too.
            hb_subset_input_destroy(request);
            return subset != 0
                ? TakeBytes(subset)
                : throw new InvalidDataException(
                    $"The font '{font.Name}' could not be cut down; its file may be damaged."
                );
        }
    }

    /// <summary>
    /// Takes over the face and destroys it. The copy has to come first, since the start pointer
    /// leads into the blob's own memory.
    /// </summary>
    private static unsafe byte[] TakeBytes(nint face)
    {
        var blob = hb_face_reference_blob(face);
        var start = hb_blob_get_data(blob, out var length);
        var bytes = new ReadOnlySpan<byte>((void*)start, length).ToArray();
        hb_blob_destroy(blob);
        hb_face_destroy(face);
        return bytes;
    }

    [LibraryImport(Library)]
    private static partial nint hb_subset_input_create_or_fail();

    [LibraryImport(Library)]
    private static partial void hb_subset_input_set_flags(nint request, uint flags);

    [LibraryImport(Library)]
    private static partial nint hb_subset_input_unicode_set(nint request);

    [LibraryImport(Library)]
    private static partial void hb_subset_input_destroy(nint request);

    [LibraryImport(Library)]
    private static partial void hb_set_add(nint set, int character);

    [LibraryImport(Library)]
    private static partial nint hb_subset_or_fail(nint face, nint request);

    [LibraryImport(Library)]
    private static partial nint hb_face_reference_blob(nint face);

    [LibraryImport(Library)]
    private static partial void hb_face_destroy(nint face);

    [LibraryImport(Library)]
    private static partial nint hb_blob_get_data(nint blob, out int length);

    [LibraryImport(Library)]
    private static partial void hb_blob_destroy(nint blob);
}

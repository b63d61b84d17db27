/*
 * Turns the catalogue's packages and entries into JSON and back. Write emits one object with two
 * arrays; Read finds them by name and fills Catalogue, while PackagesIn takes the packages alone.
 * Bad input surfaces as exceptions of the JSON library, which IsDamage sorts out for PackagesIn
 * and Catalogue.Parse.
 */
using System.Buffers;
using System.Text.Json;

namespace Engine.Content.Packages;

/// <summary>The catalogue as a file. Written out by hand: a serialiser would add its warm-up to every start.</summary>
internal static class CatalogueJson
{
    public static ReadOnlySpan<byte> Write(IReadOnlyList<PackageInfo> packages, IReadOnlyList<CatalogueEntry> entries)
    {
        var buffer = new ArrayBufferWriter<byte>(160 * (packages.Count + entries.Count) + 64);
        // Without validation the writer accepts unbalanced calls, so every start below needs its
        // matching end, or the output is silently malformed.
        using var json = new Utf8JsonWriter(buffer, new JsonWriterOptions { SkipValidation = true });
        json.WriteStartObject();
        // This array has to come first: PackagesIn takes the value of the first property without
        // looking at its name.
        json.WriteStartArray("Packages"u8);
        foreach (var package in packages)
        {
            json.WriteStartObject();
            json.WriteString("Name"u8, package.Name);
            json.WriteNumber("Size"u8, package.Size);
            json.WriteString("Hash"u8, package.Hash);
            json.WriteString("Digest"u8, package.Digest);
            json.WriteStartArray("Dependencies"u8);
            package.Dependencies.ToList().ForEach(json.WriteStringValue);
            json.WriteEndArray();
            json.WriteEndObject();
        }

        json.WriteEndArray();
        json.WriteStartArray("Entries"u8);
        foreach (var entry in entries)
        {
            json.WriteStartObject();
            json.WriteString("Address"u8, entry.Address);
            json.WriteString("Guid"u8, entry.Guid);
            json.WriteString("Type"u8, entry.Type);
            json.WriteString("Package"u8, entry.Package);
            json.WriteEndObject();
        }

        json.WriteEndArray();
        json.WriteEndObject();
        // Disposal would flush too, but only after the span has been taken, which would then lack
        // the last bytes.
        json.Flush();
        return buffer.WrittenSpan;
    }

    public static (PackageInfo[] Packages, CatalogueEntry[] Entries) Read(byte[] json)
    {
        using var document = JsonDocument.Parse(json);
        return (
            All(document.RootElement, "Packages"u8, ReadPackage),
            All(document.RootElement, "Entries"u8, ReadEntry)
        );
    }

    /// <summary>Reads no further than the packages; what is damaged lists none.</summary>
    public static PackageInfo[] PackagesIn(byte[] json)
    {
        try
        {
            var reader = new Utf8JsonReader(json);
            // Steps onto the opening brace, then onto the first property name; ParseValue moves on
            // to the array by itself.
            _ = reader.Read() && reader.Read();
            return [.. JsonElement.ParseValue(ref reader).EnumerateArray().Select(ReadPackage)];
        }
        catch (Exception exception) when (IsDamage(exception))
        {
            return [];
        }
    }

    /// <summary>
    /// A missing property gives KeyNotFoundException, a value of the wrong kind
    /// InvalidOperationException, a size of 1.5 FormatException, and two packages of one name
    /// ArgumentException from ToDictionary in Catalogue.
    /// </summary>
    public static bool IsDamage(Exception exception) =>
        exception
            is JsonException
                or InvalidDataException
                or InvalidOperationException
                or KeyNotFoundException
                or FormatException
                or ArgumentException;

    private static PackageInfo ReadPackage(JsonElement package) =>
        new(
            Text(package, "Name"u8),
            package.GetProperty("Size"u8).GetInt64(),
            Text(package, "Hash"u8),
            Text(package, "Digest"u8),
            All(package, "Dependencies"u8, name => name.ToString())
        );

    private static CatalogueEntry ReadEntry(JsonElement entry) =>
        new(Text(entry, "Address"u8), Text(entry, "Guid"u8), Text(entry, "Type"u8), Text(entry, "Package"u8));

    /// <summary>
    /// ToString lets a number through as its text and turns a JSON null into an empty string; an
    /// absent property still throws.
    /// </summary>
    private static string Text(JsonElement owner, ReadOnlySpan<byte> name) => owner.GetProperty(name).ToString();

    private static T[] All<T>(JsonElement owner, ReadOnlySpan<byte> name, Func<JsonElement, T> read)
    {
        List<T> items = [];
        foreach (var item in owner.GetProperty(name).EnumerateArray())
        {
            items.Add(read(item));
        }

        return [.. items];
    }
}

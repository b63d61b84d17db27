/*
 * Sends the tests' JSON through the shared serializer; Fill changes an existing record in place,
 * where Read makes a new one.
 */
namespace Shared.Tests;

internal static class Json
{
    public static string Write(object value) => JsonSerializerFactory.Default.SerializeToString(value);

    public static T Read<T>(string json) => JsonSerializerFactory.Default.DeserializeFromString<T>(json);

    public static void Fill(object record, string json) =>
        JsonSerializerFactory.Default.PopulateFromString(json, record);
}

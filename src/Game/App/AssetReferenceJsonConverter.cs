/*
 * Lets Newtonsoft.Json store an AssetReference as its guid alone; both directions take the
 * member's name from the property, so renaming that property cuts off JSON already written.
 */
using Engine.Content;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A reference as an object with its one member, "AssetGuid".</summary>
internal sealed class AssetReferenceJsonConverter : JsonConverter<AssetReference>
{
    public override void WriteJson(JsonWriter writer, AssetReference? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, new { value!.AssetGuid });

    /// <summary>
    /// Other members are ignored, and a token that is not an object makes JObject.Load throw.
    /// </summary>
    public override AssetReference ReadJson(
        JsonReader reader,
        Type objectType,
        AssetReference? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    ) => new(JObject.Load(reader).Value<string>(nameof(AssetReference.AssetGuid)) ?? "");
}

using System.Text.Json.Serialization;
using Backend.ClientModels;

namespace Services.Storage;

/// <summary>The records that are stored as JSON. Generated code reads them, since every call waits while one does.</summary>
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(ItemInstance))]
internal sealed partial class StoredJson : JsonSerializerContext;

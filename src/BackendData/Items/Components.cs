using Microsoft.Extensions.Logging.Abstractions;

namespace BackendData;

internal static class Components
{
    /// <summary>Components in the form in which a configuration holds those that its items start with.</summary>
    public static Dictionary<string, string> Of(params InventoryComponent[] components) =>
        InventoryInstance.Serialize(JsonSerializerFactory.Default, NullLogger.Instance, components);
}

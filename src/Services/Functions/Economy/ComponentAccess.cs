using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Services.Functions;

internal static class ComponentAccess
{
    public static T? Find<T>(this InventoryInstance item)
        where T : InventoryComponent => item.TryGetComponent(out T? component) ? component : null;

    /// <summary>Refuses a call that names the wrong kind of item.</summary>
    public static T Require<T>(this InventoryInstance item)
        where T : InventoryComponent =>
        item.Find<T>()
        ?? throw new Refusal(PlayFabErrorCode.InvalidParams, $"{item.Config.Id.Value} has no {typeof(T).Name}.");

    public static T Ensure<T>(this InventoryInstance item)
        where T : InventoryComponent, new()
    {
        if (item.Find<T>() is not { } component)
        {
            item.Components.Add(component = new() { Instance = item });
        }

        return component;
    }
}

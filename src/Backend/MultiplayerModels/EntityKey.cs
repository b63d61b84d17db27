/*
 * Names an entity by its id together with its type.
 */
namespace Backend.MultiplayerModels;

/// <summary>
/// Has no equality of its own: two keys with equal Id and Type still differ under == and as
/// dictionary keys, so compare the two strings.
/// </summary>
public sealed class EntityKey
{
    public string? Id { get; set; }
    public string? Type { get; set; }
}

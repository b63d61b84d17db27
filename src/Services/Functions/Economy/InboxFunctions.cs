/*
 * Creates gifts and pays them out through the player's pending economy. An operator's gift is
 * either granted at once or stored as JSON in the annotation of a new message item; claiming reads
 * that JSON back, checks for room, removes the message and grants the contents. Both ways of
 * granting share the same validation, and each public method commits once at its end, so a refusal
 * on the way stores nothing.
 */
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Gifts: those that an operator makes, and claiming them. Who calls the operator's must have checked the key.</summary>
public static class InboxFunctions
{
    /// <summary>More of anything but a currency is a slip of the hand, and would keep the services busy.</summary>
    private const int MostCopies = 1000;

    /// <summary>
    /// No room is checked for here, unlike when a message is claimed: items beyond the free slots
    /// are left out and the rest is given.
    /// </summary>
    public static GrantItemsResult GrantAsOperator(this PlayerEconomy player, GrantItemsRequest request)
    {
        player.Grant(request);
        return new() { InventoryUpdate = player.Commit() };
    }

    public static GrantMessageInboxRewardResult GrantMessageInboxReward(
        this PlayerEconomy player,
        GrantMessageInboxRewardRequest request
    )
    {
        // Only the entries are kept: a key inside the gift must not reach the player.
        var gift = new GrantItemsRequest { Entries = request.GrantItemsRequest?.Entries ?? [] };
        // Checked before the message exists, so that a bad count or an unknown item is refused to
        // the operator and not first to the player who claims it.
        player.Validate(gift);
        var annotation = new MessageInboxRewardAnnotation
        {
            Title = request.Title,
            Message = request.Message,
            GrantItemsRequest = gift,
        };
        // Create has already marked the message as changed, and Commit writes it later, so the
        // annotation set in between is stored with it.
        player.Create(player.Configure(PlayFabStoreConfig.MessageInboxAsset)).ItemInstance.Annotation =
            JsonSerializerFactory.Default.SerializeToString(annotation);
        return new() { InventoryUpdate = player.Commit() };
    }

    public static ConsumeAnnotationItemResult ConsumeAnnotationItem(
        this PlayerEconomy player,
        ConsumeAnnotationItemRequest request
    )
    {
        var message = player.GetItem(request.ItemInstanceId);
        Refuse.Unless(
            message.Config is MessageInboxInventoryConfig,
            PlayFabErrorCode.InvalidParams,
            "The item is no message."
        );

        var annotation = JsonSerializerFactory.Default.DeserializeFromString<MessageInboxRewardAnnotation>(
            message.ItemInstance.Annotation ?? "{}"
        );
        // A missing annotation is read as an empty object, and a missing gift becomes a new
        // request, so neither is dereferenced as null.
        var gift = annotation.GrantItemsRequest ?? new();
        // Granting skips what finds no slot, so without this test the message would be used up and
        // its items lost. Currencies need no slot.
        Refuse.If(
            gift.Entries.Any(entry => !PlayerEconomy.IsCurrency(entry.ItemId) && !player.HasRoomFor(entry)),
            PlayFabErrorCode.InvalidRequest,
            "The player has no room for the gift yet."
        );
        // The removal is only pending. If the validation inside Grant refuses, for example because
        // an item has left the catalogue, the message stays stored.
        player.Remove(message);
        player.Grant(gift);
        return new() { InventoryUpdate = player.Commit() };
    }

    private static void Grant(this PlayerEconomy player, GrantItemsRequest gift)
    {
        player.Validate(gift);
        foreach (var entry in gift.Entries)
        {
            player.Grant(entry.ItemId, entry.Count);
        }
    }

    /// <summary>
    /// With 3 free slots a count of 3 fits and 4 does not; an item without a limit fits in any
    /// count.
    /// </summary>
    private static bool HasRoomFor(this PlayerEconomy player, GrantItemsRequestEntry entry) =>
        player.FreeSlots(player.Configure(entry.ItemId)) >= entry.Count;

    private static void Validate(this PlayerEconomy player, GrantItemsRequest gift)
    {
        foreach (var entry in gift.Entries)
        {
            // The pattern also fails for a null entry, which is thus refused before its item id is
            // read.
            Refuse.Unless(entry is { Count: >= 1 }, PlayFabErrorCode.InvalidParams, "Every count must be at least 1.");
            if (!PlayerEconomy.IsCurrency(entry.ItemId))
            {
                // Called only for its refusal when the catalogue lacks the item; the result is not
                // needed.
                player.Configure(entry.ItemId);
                Refuse.If(
                    entry.Count > MostCopies,
                    PlayFabErrorCode.InvalidParams,
                    $"A gift holds at most {MostCopies} of an item."
                );
            }
        }
    }
}

/*
 * Catalogues by category that hold owned items only. With placeholders turned off, HasInstance
 * means that the player owns the item, and a category's instance list can be empty although it has
 * catalogue entries.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SafeCatalogue : CategorisedCatalogue<SafeCategory, SafeInventoryConfig>
{
    protected override bool RequireDummyLockedInstances => false;
}

public sealed class MessageInboxCatalogue : CategorisedCatalogue<MessageInboxCategory, MessageInboxInventoryConfig>
{
    protected override bool RequireDummyLockedInstances => false;
}

public sealed class ProfileCustomisationCatalogue
    : CategorisedCatalogue<ProfileCustomisationCategory, ProfileCustomisationConfig>
{
    protected override bool RequireDummyLockedInstances => false;
}

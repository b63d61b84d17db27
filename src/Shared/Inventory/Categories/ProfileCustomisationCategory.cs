/*
 * Numbers profile parts by order, with Portrait as default and no Disabled.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum ProfileCustomisationCategory
{
    Portrait,
    Frame,
    Background,
}

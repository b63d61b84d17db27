/*
 * Numbers cosmetic kinds by order; a member inserted before Disabled shifts its 4.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum CosmeticCategory
{
    Masks,
    Suits,
    Gloves,
    Bags,
    Disabled,
}

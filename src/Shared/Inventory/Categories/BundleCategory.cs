/*
 * Numbers bundle kinds by order, so an unset value reads as NewUser.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum BundleCategory
{
    NewUser,
    Store,
    Disabled,
}

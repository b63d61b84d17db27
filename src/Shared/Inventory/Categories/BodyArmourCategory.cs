/*
 * Numbers armour weights by order, from Light 0 to Disabled 3.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum BodyArmourCategory
{
    Light,
    Medium,
    Heavy,
    Disabled,
}

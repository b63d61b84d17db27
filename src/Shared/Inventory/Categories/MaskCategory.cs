/*
 * Has one real kind, Basic, at 0, and Disabled at 1.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum MaskCategory
{
    Basic,
    Disabled,
}

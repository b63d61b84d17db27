/*
 * Puts Disabled first, so here an unset value reads as Disabled.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum TimedBoostCategory
{
    Disabled,
    None,
    FreeCash,
}

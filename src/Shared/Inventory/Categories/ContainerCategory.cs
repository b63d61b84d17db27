/*
 * Has one real kind, Normal, which is also the default, before Disabled.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum ContainerCategory
{
    Normal,
    Disabled,
}

/*
 * Lets a config expose its category, with the enum type left to the implementer.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public interface IHaveCategory<out TCategory>
    where TCategory : Enum
{
    TCategory Category { get; }
}

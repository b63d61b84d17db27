/*
 * Numbers the character classes 0 to 3, then Disabled 4 and All 5.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum CharacterCategory
{
    Enforcer,
    Ghost,
    Mastermind,
    Technician,
    Disabled,
    All,
}

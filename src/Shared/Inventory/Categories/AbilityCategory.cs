/*
 * Numbers the ability kinds by order, from Class 0 to Disabled 4.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum AbilityCategory
{
    Class,
    LethalThrowable,
    TacticalThrowable,
    SupportThrowable,
    Disabled,
}

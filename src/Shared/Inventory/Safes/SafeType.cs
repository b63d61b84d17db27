namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The grade of a safe.</summary>
public enum SafeType
{
    Easy,
    Normal,
    Hard,
    VeryHard,
    Vexholm,
    Pvp,
    Bronze,
    Silver,
    Gold,
}

namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>What a reward of a track gives.</summary>
public enum UnlockType
{
    None,
    Item,
    Difficulty,
    District,
}

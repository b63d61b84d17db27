namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class LootInventory
{
    public Payload GetLootInventoryPayload() =>
        new(CurrentCashValueInThousands, CurrentEncumbrance, LootSecuredInThousands);

    /// <summary>What analytics records of carried loot.</summary>
    public readonly record struct Payload(float CashValueInThousands, float Encumbrance, float LootSecuredInThousands);
}

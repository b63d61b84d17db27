namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Something that lies about for the crew to carry off.</summary>
public interface ILoot
{
    Interactable Interactable { get; }

    /// <summary>Whether some of it has room there.</summary>
    bool FitsInto(LootInventory inventory);
}

using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>One unit of a kind of loot.</summary>
[Serializable]
public sealed class LootItemInfo
{
    /// <summary>The key of its name.</summary>
    public string Name { get; init; } = "";
    public int CashValueInThousands { get; init; }

    /// <summary>Its weight; a heister usually carries 100.</summary>
    public int Encumbrance { get; init; }
    public Sprite? Sprite { get; init; }
}

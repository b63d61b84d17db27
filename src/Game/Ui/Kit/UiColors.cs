using Engine.Mathematics;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>The colours of the interface, each with one meaning.</summary>
public static class UiColors
{
    /// <summary>What the player may press or has chosen. One button on a screen is filled with it.</summary>
    public static Color Accent => Color.Hex(0x2EE6C5);

    /// <summary>Stands for gold, loot and warnings.</summary>
    public static Color Gold => Color.Hex(0xFFC45C);

    /// <summary>Stands for alarm, danger and loss.</summary>
    public static Color Danger => Color.Hex(0xFF5A52);

    /// <summary>Stands for cash, gain and readiness.</summary>
    public static Color Good => Color.Hex(0x7EE08F);

    /// <summary>Stands for the law, armour and plain news.</summary>
    public static Color Info => Color.Hex(0x62AEFF);

    public static Color Text => Color.Hex(0xF3F6FA);
    public static Color Muted => Color.Hex(0xB4BFCD);
    public static Color Faint => Color.Hex(0x8391A3);

    /// <summary>The darkest: behind everything, and for letters on the accent.</summary>
    public static Color Night => Color.Hex(0x070C14);

    public static Color Slate => Color.Hex(0x162131);
    public static Color Line => Color.White.WithAlpha(0.11f);

    public static Color Common => Color.Hex(0xAEB9C7);
    public static Color Rare => Color.Hex(0x55A4FF);
    public static Color Epic => Color.Hex(0xBB86FF);
    public static Color Legendary => Color.Hex(0xFFB142);
    public static Color Mythic => Color.Hex(0xFF6B8B);

    public static Color Of(InventoryRarity rarity) =>
        rarity switch
        {
            InventoryRarity.Rare => Rare,
            InventoryRarity.Epic => Epic,
            InventoryRarity.Legendary => Legendary,
            InventoryRarity.Mythic => Mythic,
            _ => Common,
        };
}

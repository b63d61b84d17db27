using Engine.Content;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class InventoryConstants : DataAsset
{
    /// <summary>The highest level that an item can be upgraded to.</summary>
    [Serialized]
    internal int MaxLevel;

    /// <summary>From this tier of the season pass on, it is the paid one.</summary>
    [Serialized]
    internal int TesselPassTier;

    /// <summary>From this tier on, it is the premium one.</summary>
    [Serialized]
    internal int PremiumTier;
}

using Engine.Content;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>What may lie in the safes beside the menu.</summary>
public sealed class SafePrizes : DataAssetSingleton<SafePrizes>
{
    /// <summary>The keys of their texts.</summary>
    [Serialized]
    public string[] m_Names = [];
}

using Engine.Content;
using Engine.Scenes;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

/// <summary>Names an asset that its object wants.</summary>
public abstract class AssetloaderBase : Component
{
    [Serialized]
    internal EngineAssetType m_EngineAssetType;

    [Serialized]
    internal AssetType m_AssetType;

    [Serialized]
    internal string m_AssetName = "";

    /// <summary>Whose quality it goes by.</summary>
    public enum ObjectCategory
    {
        Visual,
        Effect,
    }
}

using Engine.Content;

namespace Legacy.Streaming;

/// <summary>The catalogue of what can be streamed: by category and name, a file for each quality.</summary>
public sealed class AssetManagerData : DataAsset
{
    /// <summary>By <see cref="AssetType"/>; null where a category has none.</summary>
    [Serialized]
    public List<AssetBundleList?> m_AllAssetBundlesList = [];

    /// <inheritdoc cref="m_AllAssetBundlesList"/>
    [Serialized]
    public List<ResourceList?> m_AllResourcesList = [];

    public enum EngineAssetType
    {
        AssetBundle,
        Resource,
    }

    /// <summary>Their names are folders.</summary>
    public enum AssetType
    {
        Characters,
        Weapons,
        Abilities,
        SceneObjects,
        LightMaps,
        NormalMaps,
    }

    /// <summary>The lowest loads first.</summary>
    public enum Priority
    {
        Urgent = 0,
        High = 1,
        Abilities = 4,
        Weapons = 5,
        Low = 10,
    }

    public abstract class AssetHolderList<T>
        where T : AssetHolder
    {
        [Serialized]
        public AssetType m_AssetType;

        [Serialized]
        public List<T> m_AssetHolderList = [];
    }

    public sealed class AssetBundleList : AssetHolderList<AssetBundleHolder>;

    public sealed class ResourceList : AssetHolderList<ResourceHolder>;

    public abstract class AssetHolder
    {
        [Serialized]
        public string m_AssetName = "";

        /// <summary>For low, medium, high and ultra.</summary>
        [Serialized]
        public AssetFileHolder[] m_AssetFiles = [new(), new(), new(), new()];
    }

    public sealed class AssetBundleHolder : AssetHolder;

    public sealed class ResourceHolder : AssetHolder;

    public sealed class AssetFileHolder
    {
        /// <summary>Empty if this quality has none of its own; it then takes that of the next lower one.</summary>
        [Serialized]
        public string? m_AssetFile = "";

        /// <summary>The files that have to be open while this one loads.</summary>
        [Serialized]
        public List<Dependency> m_Dependencies = [];
    }

    public sealed class Dependency
    {
        [Serialized]
        public AssetType m_AssetType;

        /// <summary>Of the file itself, whatever the quality.</summary>
        [Serialized]
        public string m_AssetName = "";
    }
}

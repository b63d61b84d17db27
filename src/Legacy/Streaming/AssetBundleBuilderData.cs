/*
 * Holds serialized data only: for each asset type a list of assets, each with its main object,
 * what it depends on and the platforms it is made for. Dependencies come in two forms, a type with
 * an object reference, or a full ObjectHolder with name, size and checksums.
 */
using Engine.Content;
using Engine.Scenes;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

/// <summary>What the tool that makes bundles goes by.</summary>
public sealed class AssetBundleBuilderData : DataAsset
{
    [Serialized]
    public List<AssetHolderList> m_AllAssetBundles = [];

    [Flags]
    public enum Platform
    {
        None = 0,
        Android = 1,
        IPhonePlayer = 2,
        WindowsPlayer = 4,
        /// <summary>
        /// Comes to 1 + 2 + 4 = 7, so a test for OSXPlayer, 8, fails against it.
        /// </summary>
        AllPlatforms = Android | IPhonePlayer | WindowsPlayer,

        /// <summary>Only by itself.</summary>
        OSXPlayer = 8,
    }

    public sealed class AssetHolderList
    {
        [Serialized]
        public AssetType m_AssetType;

        [Serialized]
        public List<AssetHolder> m_AssetHolderList = [];
    }

    public sealed class AssetHolder
    {
        [Serialized]
        public ObjectHolder m_MainObject = new();

        [Serialized]
        public List<DependencyHolder> m_AssetHolderDependencies = [];

        [Serialized]
        public List<ObjectHolder> m_ObjectDependencies = [];

        [Serialized]
        public Platform m_CreatedForPlatform;
    }

    public sealed class ObjectHolder
    {
        [Serialized]
        public EngineObject? m_Object;

        [Serialized]
        public string m_Name = "";

        [Serialized]
        public int m_AssetSize;

        /// <summary>
        /// Two places from the start, both null until they are filled.
        /// </summary>
        [Serialized]
        public string[] m_CRC = new string[2];
    }

    public sealed class DependencyHolder
    {
        [Serialized]
        public AssetType m_AssetType;

        [Serialized]
        public EngineObject? m_Object;
    }
}

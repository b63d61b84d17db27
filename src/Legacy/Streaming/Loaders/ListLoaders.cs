/*
 * Puts loaded materials, textures and music clips where they belong. ResourceLoaderBase does the
 * loading: it takes the records from GetResourcesToLoad, fetches their assets one by one and calls
 * ProcessLoadedResource after each. That method is where the classes differ, as one fills the
 * slots of a renderer, one sets textures on materials and one adds clips to a MusicManager. Each
 * kind of record therefore carries its target beside the bundle name.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Rendering;
using Legacy.Data;
using Legacy.Sound;

namespace Legacy.Streaming;

/// <summary>For the slots of a renderer.</summary>
public sealed class ResourceLoader_Material : ResourceLoaderBase<Material>
{
    [Serialized]
    internal MeshRenderer m_MeshRenderer = null!;

    [Serialized]
    internal List<ResourcesToLoad> m_ResourcesToLoad = [];

    /// <summary>
    /// A list of the derived type can't pass as a list of the base type, so a new one is built. The
    /// records in it are the same objects, which is how the base class finds the holders again when
    /// it is destroyed.
    /// </summary>
    protected override List<ResourcesToLoadBase> GetResourcesToLoad() => [.. m_ResourcesToLoad];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        // If no material came, the slot is left as it is.
        if (inResource is not ResourcesToLoad resource || resource.ResourceHolder?.asset is not { } material)
        {
            return;
        }

        var materials = m_MeshRenderer.SharedMaterials.ToList();
        // With 2 slots and an index of 4 the list grows to 5, and slots 2 and 3 stay empty unless
        // other records fill them.
        if (resource.m_MaterialIndex >= materials.Count)
        {
            materials.Resize(resource.m_MaterialIndex + 1, null!);
        }

        materials[resource.m_MaterialIndex] = material;
        m_MeshRenderer.SharedMaterials = [.. materials];
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase
    {
        [Serialized]
        public int m_MaterialIndex;
    }
}

/// <summary>For the textures of materials.</summary>
public sealed class ResourceLoader_Texture : ResourceLoaderBase<Texture>
{
    [Serialized]
    internal List<ResourcesToLoad> m_ResourcesToLoad = [];

    private int m_LoadedCount;

    /// <summary>
    /// Failed records are counted too, so this tells that the loading is over, not that it
    /// succeeded. Without records it is true from the start.
    /// </summary>
    public bool IsAllLoaded => m_LoadedCount == m_ResourcesToLoad.Count;

    public Material? GetFirstMaterial() => m_ResourcesToLoad.FirstOrDefault()?.m_Material;

    /// <summary>
    /// Has to be called before the loading starts: the base class walks a copy of the list taken at
    /// that moment, so a later record is not fetched and IsAllLoaded stays false.
    /// </summary>
    public void AddResource(
        Material inMaterial,
        string inPropertyName,
        string inAssetBundle,
        AssetBundlePriority inPriority
    ) =>
        m_ResourcesToLoad.Add(
            new()
            {
                m_Material = inMaterial,
                m_PropertyName = inPropertyName,
                m_AssetBundle = inAssetBundle,
                m_AssetBundlePriority = inPriority,
            }
        );

    protected override List<ResourcesToLoadBase> GetResourcesToLoad() => [.. m_ResourcesToLoad];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        if (inResource is ResourcesToLoad resource)
        {
            // A texture that didn't come is set as null, in place of the one the material had.
            resource.m_Material.Properties.SetTexture(resource.m_PropertyName, resource.ResourceHolder?.asset);
            m_LoadedCount++;
        }
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase
    {
        [Serialized]
        public Material m_Material = null!;

        [Serialized]
        public string m_PropertyName = "";
    }
}

/// <summary>For the music on the same object, which doesn't wait for it.</summary>
public sealed class ResourceLoader_MusicManager : ResourceLoaderBase<AudioClip>, IMusicLoader
{
    [Serialized]
    internal List<ResourcesToLoad> m_ResourcesToLoad = [];

    private MusicManager m_MusicManager = null!;
    private int m_LoadedCount;

    public bool IsAllLoaded => true;

    /// <summary>
    /// Looked up in Awake, so that it is there when ProcessLoadedResource adds the first clip.
    /// </summary>
    protected override void Awake() => m_MusicManager = SceneObject.Require<MusicManager>();

    protected override List<ResourcesToLoadBase> GetResourcesToLoad() => [.. m_ResourcesToLoad];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        if (inResource is not ResourcesToLoad resource)
        {
            return;
        }

        // A type without a case here has no list: its clip is loaded and held, but added nowhere.
        var pieces = resource.m_MusicType switch
        {
            MusicManager.MusicType.Ambient => m_MusicManager.m_Ambient,
            MusicManager.MusicType.BattleLow => m_MusicManager.m_BattleLow,
            MusicManager.MusicType.BattleHigh => m_MusicManager.m_BattleHigh,
            _ => null,
        };
        pieces?.Add(resource.ResourceHolder?.asset);
        m_LoadedCount++;
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase
    {
        [Serialized]
        public MusicManager.MusicType m_MusicType;
    }
}

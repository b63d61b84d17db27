using Engine.Content;
using Engine.Rendering;
using Engine.Ui;

namespace Legacy.Streaming;

/// <summary>For an image of the interface.</summary>
public sealed class ResourceLoader_ImageSprite : ResourceLoaderBase<Sprite>
{
    [Serialized]
    internal Image m_Image = null!;

    [Serialized]
    internal ResourcesToLoad? m_ResourcesToLoad;

    public bool IsAllLoaded { get; set; }

    public void AddResource(Image inImage, string inAssetBundle, AssetBundlePriority inPriority) =>
        (m_Image, m_ResourcesToLoad) = (
            inImage,
            new() { m_AssetBundle = inAssetBundle, m_AssetBundlePriority = inPriority }
        );

    protected override List<ResourcesToLoadBase> GetResourcesToLoad() =>
        m_ResourcesToLoad is { } resource ? [resource] : [];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        if (inResource is ResourcesToLoad)
        {
            m_Image.Sprite = inResource.ResourceHolder?.asset;
            IsAllLoaded = true;
        }
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase;
}

/// <summary>For a picture in the world: an image on a canvas that stands there.</summary>
public sealed class ResourceLoader_SpriteRenderer : ResourceLoaderBase<Sprite>
{
    [Serialized]
    internal Image m_SpriteRenderer = null!;

    [Serialized]
    internal ResourcesToLoad? m_ResourcesToLoad;

    public bool IsAllLoaded { get; set; }

    public void AddResource(Image inSpriteRenderer, string inAssetBundle, AssetBundlePriority inPriority) =>
        (m_SpriteRenderer, m_ResourcesToLoad) = (
            inSpriteRenderer,
            new() { m_AssetBundle = inAssetBundle, m_AssetBundlePriority = inPriority }
        );

    protected override List<ResourcesToLoadBase> GetResourcesToLoad() =>
        m_ResourcesToLoad is { } resource ? [resource] : [];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        if (inResource is ResourcesToLoad)
        {
            m_SpriteRenderer.Sprite = inResource.ResourceHolder?.asset;
            IsAllLoaded = true;
        }
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase;
}

/// <summary>For a raw image of the interface.</summary>
public sealed class ResourceLoader_RawImageTexture : ResourceLoaderBase<Texture>
{
    [Serialized]
    internal RawImage m_RawImage = null!;

    [Serialized]
    internal ResourcesToLoad? m_ResourcesToLoad;

    protected override List<ResourcesToLoadBase> GetResourcesToLoad() =>
        m_ResourcesToLoad is { } resource ? [resource] : [];

    protected override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        if (inResource is ResourcesToLoad)
        {
            m_RawImage.Texture = inResource.ResourceHolder?.asset;
        }
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase;
}

/// <summary>Names that the older scenes still use, and a request that gives way to the next.</summary>
public static class SpriteLoader
{
    public enum ItemType
    {
        Character = 0,
        PrimaryWeapon = 1,
        SecondaryWeapon = 2,
        Mask = 3,
        Armor = 4,
        Throwable = 5,
        Ability = 6,
        Class = 7,
        Pose = 8,
    }

    public enum SideFilter
    {
        NotSpecified = -1,
        Heister = 0,
        Enforcer = 1,
    }

    public sealed class RequestHolder
    {
        public ResourceHolderBase? m_Request;
        public int m_CallID;

        public void CleanUpAndAssign(ResourceHolderBase? inRequest)
        {
            m_Request?.Dispose();
            m_Request = inRequest;
        }
    }
}

/*
 * Narrows ResourceLoaderBase to a single asset and shows it in an image. SingleResourceLoader
 * seals both hooks of the base class, so that a derived class supplies just Show. The AddResource
 * methods set a loader up from code where the scene hasn't done so. SpriteLoader stands apart from
 * these, with two enums and RequestHolder, which owns one request at a time.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Streaming;

/// <summary>Brings one asset.</summary>
public abstract class SingleResourceLoader<T> : ResourceLoaderBase<T>
    where T : EngineObject
{
    [Serialized]
    internal ResourcesToLoad? m_ResourcesToLoad;

    /// <summary>
    /// Set after Show, even when the asset was null. With no record there is nothing to process,
    /// and the loader itself doesn't set it.
    /// </summary>
    public bool IsAllLoaded { get; set; }

    /// <summary>
    /// Replaces the record as a whole. It has to come before the loading starts, which reads the
    /// record once and isn't repeated.
    /// </summary>
    protected void AddResource(string inAssetBundle, AssetBundlePriority inPriority) =>
        m_ResourcesToLoad = new() { m_AssetBundle = inAssetBundle, m_AssetBundlePriority = inPriority };

    protected abstract void Show(T? asset);

    /// <summary>
    /// No record gives an empty list, so the loading ends at once without a request.
    /// </summary>
    protected sealed override List<ResourcesToLoadBase> GetResourcesToLoad() =>
        m_ResourcesToLoad is { } resource ? [resource] : [];

    protected sealed override void ProcessLoadedResource(ResourcesToLoadBase inResource)
    {
        Show(inResource.ResourceHolder?.asset);
        IsAllLoaded = true;
    }

    public sealed class ResourcesToLoad : ResourcesToLoadBase;
}

/// <summary>For an image of the interface.</summary>
public sealed class ResourceLoader_ImageSprite : SingleResourceLoader<Sprite>
{
    [Serialized]
    internal Image m_Image = null!;

    public void AddResource(Image inImage, string inAssetBundle, AssetBundlePriority inPriority)
    {
        // The image must be known before the asset arrives, as Show writes straight to it.
        m_Image = inImage;
        AddResource(inAssetBundle, inPriority);
    }

    /// <summary>
    /// A failed load passes null, which takes away the sprite that the image had.
    /// </summary>
    protected override void Show(Sprite? asset) => m_Image.Sprite = asset;
}

/// <summary>For a picture in the world: an image on a canvas that stands there.</summary>
public sealed class ResourceLoader_SpriteRenderer : SingleResourceLoader<Sprite>
{
    [Serialized]
    internal Image m_SpriteRenderer = null!;

    public void AddResource(Image inSpriteRenderer, string inAssetBundle, AssetBundlePriority inPriority)
    {
        m_SpriteRenderer = inSpriteRenderer;
        AddResource(inAssetBundle, inPriority);
    }

    protected override void Show(Sprite? asset) => m_SpriteRenderer.Sprite = asset;
}

/// <summary>For a raw image of the interface.</summary>
public sealed class ResourceLoader_RawImageTexture : SingleResourceLoader<Texture>
{
    [Serialized]
    internal RawImage m_RawImage = null!;

    protected override void Show(Texture? asset) => m_RawImage.Texture = asset;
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

        /// <summary>
        /// Takes over the new request and disposes of the one before it; null just lets go of the
        /// old one. The argument must not be the request already held, since that would be disposed
        /// of and then kept.
        /// </summary>
        public void CleanUpAndAssign(ResourceHolderBase? inRequest)
        {
            m_Request?.Dispose();
            m_Request = inRequest;
        }
    }
}

/*
 * Gathers the templates and pictures with which the store shows an item. Callers can work through
 * IHaveStoreAssets, while StoreAssets holds the serialised references behind it. Each of them may
 * be null, so callers must cope with an item that lacks one.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public interface IHaveStoreAssets : IHaveIconSprite
{
    Sprite? ImageSprite { get; }
    SceneObject? SpecialOfferTemplate { get; }
    SceneObject? BundleTemplate { get; }
}

/// <summary>How the store shows an item, named by the item's short id.</summary>
public sealed class StoreAssets : IconAsset, IHaveStoreAssets
{
    [Serialized]
    internal SceneObject? _specialOfferDisplayTemplate;

    [Serialized]
    internal SceneObject? _storeDetailTemplate;

    [Serialized]
    internal SceneObject? _progressionTrackTemplate;

    [Serialized]
    internal Sprite? _marketingImage;

    public Sprite? ImageSprite => _marketingImage;
    public SceneObject? SpecialOfferTemplate => _specialOfferDisplayTemplate;
    public SceneObject? BundleTemplate => _storeDetailTemplate;
    /// <summary>
    /// Not part of the interface, so a caller needs StoreAssets itself to reach it.
    /// </summary>
    public SceneObject? ProgressionTrackTemplate => _progressionTrackTemplate;
}

using Engine.Content;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>A file of assets, found by their names.</summary>
public sealed class AssetBundle : DataAsset
{
    [Serialized]
    public EngineObject[] m_Assets = [];

    public EngineObject? Find(string inName) => Array.Find(m_Assets, asset => asset.Name == inName);

    /// <summary>One that a scene has among its <see cref="Resources"/>, else one of the packages.</summary>
    internal static async Task<ContentHandle<AssetBundle>> OpenAsync(string inPath) =>
        Resources.Current.Load<AssetBundle>(inPath) is { } own
            ? new ContentHandle<AssetBundle>(own, () => { })
            : await Engine.Application.Current.Content.LoadAsync<AssetBundle>(inPath);
}

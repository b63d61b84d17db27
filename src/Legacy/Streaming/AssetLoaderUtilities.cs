using Engine.Content;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

public static class AssetLoaderUtilities
{
    /// <summary>Where a file of a category is found, among the resources or the packages.</summary>
    public static string GetFullAssetPath(
        EngineAssetType inLoadRequestType,
        string inSubType,
        string inAssetFileName
    ) =>
        inLoadRequestType switch
        {
            EngineAssetType.Resource => $"{inSubType}/{inAssetFileName}",
            EngineAssetType.AssetBundle => $"{inSubType}/{inAssetFileName}{PackageInfo.Extension}",
            _ => "ERROR",
        };
}

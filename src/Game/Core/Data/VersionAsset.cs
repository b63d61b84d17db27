using Backend;
using Engine.Content;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>What build this is. Only equal builds play together.</summary>
public sealed class VersionAsset : DataAsset
{
    [Serialized]
    public string CommitHash = "";

    [Serialized]
    public string BuildVariantName = "";

    [Serialized]
    public string AssetLookupHash = "";

    [Serialized]
    public string AlphaNumericVersion = "";

    /// <summary>The build's identity with the backend title that is set now.</summary>
    public string FullVersionString =>
        GameVersion.Format(AlphaNumericVersion, CommitHash, PlayFabSettings.TitleId, BuildVariantName, AssetLookupHash);
}

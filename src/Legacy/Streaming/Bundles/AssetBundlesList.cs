/*
 * Holds a build's list of bundles and turns it into JSON and back. AssetBundlesList goes through
 * the private Stored, which carries just the four values to be written, so nothing of the
 * DataAsset base reaches the text. AssetBundlesListPlatform can be made from such a list and takes
 * over three of its values, but its own JSON is the version alone.
 */
using System.Text.Json;
using Engine.Content;

namespace Legacy.Streaming;

/// <summary>Which bundles a build has, and in which versions.</summary>
public sealed class AssetBundlesList : DataAsset
{
    public const string AssetbundleslistFile = "AssetBundlesList.txt";

    [Serialized]
    public string m_BuildType = "";

    [Serialized]
    public string m_PlayFabTitleID = "";

    [Serialized]
    public int m_Version;

    [Serialized]
    public List<AssetBundleHolder> m_AssetBundleHolders = [];

    /// <summary>
    /// The stored values are fields, which System.Text.Json passes over by default; without
    /// IncludeFields nothing would be written and reading would give only defaults.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    /// <summary>Members that are missing keep their defaults; those that it doesn't know are passed over.</summary>
    public static AssetBundlesList FromJson(string inJson)
    {
        // The text "null" deserializes to null and ends as an empty list, while malformed text
        // throws a JsonException that is left to the caller.
        var stored = JsonSerializer.Deserialize<Stored>(inJson, Options) ?? new Stored();
        return new()
        {
            m_BuildType = stored.m_BuildType,
            m_PlayFabTitleID = stored.m_PlayFabTitleID,
            m_Version = stored.m_Version,
            m_AssetBundleHolders = stored.m_AssetBundleHolders ?? [],
        };
    }

    public string ToJson() =>
        JsonSerializer.Serialize(
            new Stored
            {
                m_BuildType = m_BuildType,
                m_PlayFabTitleID = m_PlayFabTitleID,
                m_Version = m_Version,
                m_AssetBundleHolders = m_AssetBundleHolders,
            },
            Options
        );

    public sealed class AssetBundleHolder
    {
        [Serialized]
        public string m_Name = "";

        [Serialized]
        public float m_Size;

        [Serialized]
        public int m_Version;
    }

    private sealed class Stored
    {
        public string m_BuildType = "";
        public string m_PlayFabTitleID = "";
        public int m_Version;
        /// <summary>
        /// Nullable because the JSON may say null outright, which overrides the initializer;
        /// FromJson turns that into an empty list.
        /// </summary>
        public List<AssetBundleHolder>? m_AssetBundleHolders = [];
    }
}

/// <summary>The version of a platform's list. It is stored as the bare number.</summary>
public sealed class AssetBundlesListPlatform
{
    public string m_BuildType = "";
    public string m_PlayFabTitleID = "";
    public int m_Version;

    public AssetBundlesListPlatform() { }

    public AssetBundlesListPlatform(AssetBundlesList inList) =>
        (m_BuildType, m_PlayFabTitleID, m_Version) = (inList.m_BuildType, inList.m_PlayFabTitleID, inList.m_Version);

    /// <summary>
    /// Reads a bare number such as 12; the build type and the title keep their defaults.
    /// </summary>
    public static AssetBundlesListPlatform FromJson(string inJson) =>
        new() { m_Version = JsonSerializer.Deserialize<int>(inJson) };

    /// <summary>
    /// A slash would open a subfolder, so "a/b" gives "../AssetBundlesLists/a_b.txt".
    /// </summary>
    public static string GetFilePath(string inBuildType) => $"../AssetBundlesLists/{inBuildType.Replace('/', '_')}.txt";

    public string ToJson() => JsonSerializer.Serialize(m_Version);

    public string GetFilePath() => GetFilePath(m_BuildType);
}

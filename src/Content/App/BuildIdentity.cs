/*
 * Holds the lookup table of all content entries and a copy of the version fields of GameVersion.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.App;

/// <summary>What changes with nearly every edit, in a package of its own.</summary>
[Package("Build")]
internal static class BuildIdentity
{
    /// <summary>
    /// Rows are numbered in the order of their addresses, so a new entry can shift the numbers of
    /// those after it.
    /// </summary>
    public static Entry<AssetLookup> Lookup { get; } = new(() => AssetTable.Of(Entries.All));

    public static Entry<VersionAsset> Version { get; } =
        new(() =>
            new()
            {
                AlphaNumericVersion = GameVersion.AlphaNumericVersion,
                BuildVariantName = GameVersion.BuildVariantName,
                CommitHash = GameVersion.CommitHash,
                AssetLookupHash = GameVersion.AssetLookupHash,
            }
        );
}

/*
 * Rewrites content addresses by the runtime configuration that the rest of this class fetches into
 * Config. FetchConfig installs InternalIdTransformFunc as the content system's address hook. Where
 * nothing can be looked up, the id comes back unchanged and the log tells why.
 */
using System.Text.RegularExpressions;
using Engine.Content;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial class RuntimeConfigManager
{
    [GeneratedRegex(@"^(https?://.*/catalog_).*(\.(hash|json))$")]
    private static partial Regex CatalogueAddress { get; }

    /// <summary>Makes a web address name the current catalogue, or the current build of a package. It never fails.</summary>
    internal string InternalIdTransformFunc(string id)
    {
        if (Config is not { } config)
        {
            logger.LogError("{0} called before runtime config has loaded", nameof(InternalIdTransformFunc));
            return id;
        }

        // Whatever is not a package on the web is tried as a catalogue: with content version 9, a
        // web address ending in /catalog_7.json ends in /catalog_9.json instead. Other ids do not
        // match and pass through as they are.
        if (
            !id.StartsWith("http", StringComparison.Ordinal)
            || !id.EndsWith(PackageInfo.Extension, StringComparison.Ordinal)
        )
        {
            return CatalogueAddress.Replace(
                id,
                match => $"{match.Groups[1]}{config.CurrentContentVersion}{match.Groups[2]}"
            );
        }

        if (config.BundleMD5Lookup is null)
        {
            logger.LogError("Failed to remap bundle - null BundleMD5Lookup");
            return id;
        }

        // For a stem that ends in /guns the name is guns; with the hash ab12, the address ends in
        // guns_ab12 and the extension.
        var stem = id[..^PackageInfo.Extension.Length];
        var name = stem[(stem.LastIndexOfAny(['/', '\\']) + 1)..];
        if (!config.BundleMD5Lookup.TryGetValue(name, out var hash))
        {
            logger.LogError("Unknown bundleName: {0}, InternalId: {1}", name, id);
            return id;
        }

        return $"{stem}_{hash}{PackageInfo.Extension}";
    }
}

using Engine;

namespace Legacy.Online;

/// <summary>The hash of the network's schema, by which peers tell whether they understand each other.</summary>
public static class LegacyNetHashLoader
{
    private const string Resource = "NetworkSchemaHash";

    /// <summary>Empty while the resource is missing; the next call looks again.</summary>
    public static string LoadHashFromResource()
    {
        var (log, cache) = (Application.Current.Log, Application.Current.Facility<Cache>());
        if (cache.Hash.Length > 0)
        {
            return cache.Hash;
        }

        if (Resources.Current.LoadText(Resource) is not { } text)
        {
            log.Warning($"The resource '{Resource}' with the hash of the network's schema is missing.");
            return "";
        }

        cache.Hash = text.Trim();
        return cache.Hash;
    }

    private sealed class Cache
    {
        public string Hash = "";
    }
}

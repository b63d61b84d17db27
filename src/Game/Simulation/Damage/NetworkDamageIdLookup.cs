using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The numbers under which the damage ids of abilities travel. All peers list them in one order.</summary>
public sealed class NetworkDamageIdLookup(IEnumerable<ShortId> damageIds)
{
    private readonly List<ShortId> _networkDamageShortIds = [.. damageIds];

    public bool TryGetShortId(int lookup, out ShortId shortId)
    {
        var isKnown = lookup >= 0 && lookup < _networkDamageShortIds.Count;
        shortId = isKnown ? _networkDamageShortIds[lookup] : ShortId.Null;
        return isKnown;
    }

    /// <summary>An id that is no ability's gets -1, which may be sent and arrives as none.</summary>
    public bool TryGetLookupId(ShortId shortId, out int lookup) =>
        (lookup = _networkDamageShortIds.LastIndexOf(shortId)) >= 0;
}

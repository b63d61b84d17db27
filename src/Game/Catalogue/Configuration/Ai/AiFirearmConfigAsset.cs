/*
 * Lists how opponents fire each firearm, and finds an entry by the firearm's short id.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class AiFirearmConfigAsset : DataAsset, IValidated
{
    [field: Serialized]
    public FirearmConfig[] FirearmConfigs { get; init; } = [];

    public bool TryGetFirearmConfigFromShortId(ShortId shortId, out FirearmConfig config)
    {
        foreach (var candidate in FirearmConfigs)
        {
            if (candidate.FirearmStatsAsset.ShortId == shortId)
            {
                config = candidate;
                return true;
            }
        }

        // The default has no firearm asset, so its burst values cannot be read; check the result
        // first.
        config = default;
        return false;
    }

    /// <summary>
    /// Stops at the first entry that throws.
    /// </summary>
    public void OnValidate() => Array.ForEach(FirearmConfigs, config => config.Validate());
}

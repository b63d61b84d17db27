/*
 * Carries the three clips of an ability and hands them out under their field names. An unset clip
 * keeps its key with a null value, so callers of GetAssetClips must expect nulls.
 */
using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How an ability is readied, held and used, in one view.</summary>
public sealed class AbilityAnimationAsset : DataAsset, IAnimationAsset
{
    [Serialized]
    internal Motion? ChargingAbility;

    [Serialized]
    internal Motion? ChargedAbility;

    [Serialized]
    internal Motion? CastingAbility;

    public Dictionary<string, object?> GetAssetClips() =>
        new()
        {
            ["ChargingAbility"] = ChargingAbility,
            ["ChargedAbility"] = ChargedAbility,
            ["CastingAbility"] = CastingAbility,
        };
}

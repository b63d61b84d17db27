/*
 * Turns an authored blueprint into runtime constraints, replacing each asset reference by its
 * network id so that everything is compared as integers.
 */
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class MetaDataConstraintsFactory(AssetLookup assetLookup)
{
    public MetaDataConstraints BuildMetaDataConstraints(MetaDataConstraintsBlueprint blueprint)
    {
        // Both kinds are merged before being split into three arrays, so each index keeps its
        // type, comparison and value together: two integer constraints and one asset give indices
        // 0, 1 and 2.
        MetaDataIntConstraintBlueprint[] all =
        [
            .. blueprint.IntConstraintBlueprints ?? [],
            .. (blueprint.AssetReferenceConstraintBlueprints ?? []).Select(LookUp),
        ];
        return new(
            [.. all.Select(each => each.MetaDataType)],
            [.. all.Select(each => each.Comparison)],
            [.. all.Select(each => each.ComparisonValue)]
        );
    }

    private MetaDataIntConstraintBlueprint LookUp(MetaDataAssetReferenceConstraintBlueprint asset) =>
        new(asset.MetaDataType, asset.Comparison, assetLookup.GetNetworkAssetId(asset.ComparisonValue).Value);
}

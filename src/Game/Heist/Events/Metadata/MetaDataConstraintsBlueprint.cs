/*
 * Holds the authored form of constraints, split into plain integers and asset references, which
 * MetaDataConstraintsFactory merges into one runtime set. Either array may be null, which counts
 * as empty, so a default blueprint constrains nothing.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Constraints as they are authored.</summary>
[Serializable]
public readonly record struct MetaDataConstraintsBlueprint(
    MetaDataIntConstraintBlueprint[]? IntConstraintBlueprints,
    MetaDataAssetReferenceConstraintBlueprint[]? AssetReferenceConstraintBlueprints = null
);

[Serializable]
public readonly record struct MetaDataIntConstraintBlueprint(
    MetaDataType MetaDataType,
    MetaDataComparison Comparison,
    int ComparisonValue
);

/// <summary>Compares with the asset's network id.</summary>
[Serializable]
public readonly record struct MetaDataAssetReferenceConstraintBlueprint(
    MetaDataType MetaDataType,
    MetaDataComparison Comparison,
    AssetReference ComparisonValue
);

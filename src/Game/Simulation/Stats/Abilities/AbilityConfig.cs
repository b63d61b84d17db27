using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A class ability or a throwable: how often it can be used, and how long using it takes.</summary>
public sealed partial class AbilityConfig : NamedAsset, IValidated
{
    [field: Serialized]
    public AbilityCategory Category { get; init; }

    [field: Serialized]
    public ClassAbilityStats ClassAbilityStats { get; init; }

    [field: Serialized]
    public LevelStats<ClassAbilityStats>[] ClassAbilityLevelStats { get; init; } = [];

    [field: Serialized]
    public ThrowableStats ThrowableStats { get; init; }

    [field: Serialized]
    public LevelStats<ThrowableStats>[] ThrowableLevelStats { get; init; } = [];

    [field: Serialized]
    public float ChargeDuration { get; init; }

    [field: Serialized]
    public float ActiveDuration { get; init; }

    [field: Serialized]
    public float ResetDuration { get; init; }

    [field: Serialized]
    public bool IsDeployable { get; init; }

    [field: Serialized]
    public InventoryRarity InventoryRarity { get; init; }

    [field: Serialized]
    public District MinimumDistrict { get; init; }

    public void OnValidate()
    {
        LevelStatsUtil.Validate(ClassAbilityLevelStats);
        LevelStatsUtil.Validate(ThrowableLevelStats);
    }
}

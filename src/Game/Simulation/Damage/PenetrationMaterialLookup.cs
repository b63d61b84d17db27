using Engine.Content;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>What bullets pass through.</summary>
public sealed class PenetrationMaterialLookup : DataAsset
{
    /// <summary>The share of its damage that a bullet loses in a material. One that is not listed stops it.</summary>
    [field: Serialized]
    public Dictionary<PhysicsMaterial, float> ReductionConfigs { get; init; } = [];
}

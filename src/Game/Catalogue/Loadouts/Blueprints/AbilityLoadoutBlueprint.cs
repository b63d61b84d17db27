using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Content;

public readonly record struct AbilityLoadoutBlueprint(AssetReference<AbilityConfig> AbilityConfig, int Level)
{
    public override string ToString() => $"AbilityConfig: {AbilityConfig}, Level: {Level}";
}

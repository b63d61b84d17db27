using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public readonly record struct NetworkAbilityBlueprint(NetworkAssetId AbilityId, int Level)
{
    public bool IsValid => AbilityId.IsValid;

    public static NetworkAbilityBlueprint FromAbilityLoadoutBlueprint(
        AbilityLoadoutBlueprint blueprint,
        AssetLookup lookup
    ) => lookup.IdOrNone(blueprint.AbilityConfig) is { IsValid: true } id ? new(id, blueprint.Level) : default;

    public AbilityLoadoutBlueprint ToAbilityLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<AbilityConfig>(AbilityId), Level);

    public override int GetHashCode() => AbilityId.Value;
}

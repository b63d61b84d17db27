using Engine;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Loads the numbers of all items once, so that neither a tick nor a menu ever waits for them.</summary>
public sealed class LoadItemStats(
    AssetCache<AbilityConfig> abilities,
    AssetCache<BodyArmourStatsAsset> bodyArmours,
    AssetCache<CharacterStatsAsset> characters,
    AssetCache<SkillTreeAsset> skillTrees,
    AssetCache<FirearmStatsAsset> firearms,
    AssetCache<AttachmentStatsAsset> attachments,
    FirearmSimplifiedStatsFactory firearmRows,
    AbilitySimplifiedStatsFactory abilityRows
)
{
    /// <inheritdoc cref="ContentStore.ReadAhead"/>
    public IDisposable ReadAhead() =>
        Application.Current.Content.ReadAhead([
            .. abilities.AllReferences,
            .. bodyArmours.AllReferences,
            .. characters.AllReferences,
            .. skillTrees.AllReferences,
            .. firearms.AllReferences,
            .. attachments.AllReferences,
        ]);

    public async Task InitialiseStatsSystems(TaskProgress progress)
    {
        await Task.WhenAll(
            progress.AddDependency("LOAD_ABILITIES", abilities.PreloadEveryAsset),
            progress.AddDependency("LOAD_BODY_ARMOUR", bodyArmours.PreloadEveryAsset),
            progress.AddDependency("LOAD_CHARACTERS", characters.PreloadEveryAsset),
            progress.AddDependency("LOAD_CHARACTERS", skillTrees.PreloadEveryAsset),
            progress.AddDependency("LOAD_FIREARMS", firearms.PreloadEveryAsset)
        );
        await progress.AddDependency("LOAD_ATTACHMENTS", attachments.PreloadEveryAsset);
        await progress.AddDependency("INIT_FIREARM_STATS", firearmRows.Init);
        await progress.AddDependency("INIT_ABILITY_STATS", abilityRows.Init);
        progress.ReportComplete();
    }
}

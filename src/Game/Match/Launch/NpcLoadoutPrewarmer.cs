/*
 * Preloads the looks of loadouts through the character, firearm and body armour factories, so that
 * they are at hand when the characters appear. The NPC path waits for the match configuration and
 * the match's instance data, gathers presets from the level's formation roster and from the random
 * pool, and sends their loadouts through the same part-by-part loader as the player's own equipped
 * loadout. It can be started before the level is in, because it waits on the locators itself.
 */
using Engine;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Loads the looks of a loadout behind the loading screen, so that nobody appears in pieces.</summary>
public sealed class NpcLoadoutPrewarmer(
    GlobalModel globalModel,
    AssetLookup assetLookup,
    CharacterLoadoutAssetsFactory characters,
    FirearmLoadoutAssetsFactory firearms,
    BodyArmourLoadoutAssetsFactory bodyArmours,
    AIRandomLoadoutPresetsAsset randomPresets,
    Locator<MatchConfig> matchConfigLocator,
    Locator<MatchInstanceData> matchInstanceLocator,
    SimpleAnalyticsFacade analytics
)
{
    /// <summary>Of everybody who may come in this match's assaults, and of all whose loadout is drawn.</summary>
    public async Task PrewarmNpcLoadouts(CancellationToken cancellation)
    {
        analytics.WriteBreadcrumbEvent("LAUNCH_MATCH_NPC_LOADOUTS");
        // NetworkSceneManager publishes the configuration as the last step of loading the level,
        // so this wait covers the level as well.
        var config = await matchConfigLocator.ToTask(cancellation);
        var match = await matchInstanceLocator.ToTask(cancellation);
        var formations = config.GetLevelConfig(match.Difficulty).FormationRoster;
        // A level without a roster ends the work here, before the random presets are looked at.
        if (!formations.IsSet)
        {
            return;
        }

        using var roster = await Application.Current.Content.LoadAsync(formations, cancellation);
        // A set, so that a preset found both in the roster and in the random pool is loaded once.
        var presets = new HashSet<NPCLoadoutPreset>();
        roster.Value.AddAllUniqueNpcLoadoutPresets(presets);
        randomPresets.AddAllUniqueNpcLoadoutPresets(presets);
        foreach (var preset in presets)
        {
            await PrewarmLoadoutModel(preset.LoadoutModel, cancellation);
        }
    }

    /// <summary>
    /// With nothing equipped the task is already complete, so callers can await it without checking
    /// first.
    /// </summary>
    public Task PrewarmMyLoadout(CancellationToken cancellation) =>
        globalModel.LoadoutPresetsModel.EquippedLoadoutModel.Value is { } equipped
            ? PrewarmLoadoutModel(equipped, cancellation)
            : Task.CompletedTask;

    /// <summary>One part after another, so that the rest of the launch gets its share of the disk.</summary>
    public async Task PrewarmLoadoutModel(LoadoutModel loadout, CancellationToken cancellation)
    {
        var blueprint = loadout.ToLoadoutBlueprint(assetLookup);
        await characters.PreloadCharacterRenderAssets(blueprint.CharacterLoadoutBlueprint, cancellation);
        await firearms.PreloadFirearmLoadoutAssets(blueprint.PrimaryFirearmLoadoutBlueprint, cancellation);
        await firearms.PreloadFirearmLoadoutAssets(blueprint.SecondaryFirearmLoadoutBlueprint, cancellation);
        await bodyArmours.PreloadBodyArmourLoadoutAssets(blueprint.BodyArmourLoadoutBlueprint, cancellation);
    }
}

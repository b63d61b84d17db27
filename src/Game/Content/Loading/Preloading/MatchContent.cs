/*
 * Collects references to the assets a match needs, without keeping the assets loaded. A loadout
 * gives its skins, its throwable and the render assets that its items point to. A queue gives its
 * match configurations and, by way of the loadout method, the gear of the NPC presets.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Finds what has to be on the machine for a loadout or a queue. Their packages bring along what they depend on.</summary>
public sealed class MatchContent(
    MatchmakingQueueCatalogue queues,
    AIRandomLoadoutPresetsAsset npcPresets,
    AssetLookup assetLookup,
    LoadingFacade loadingFacade
)
{
    /// <summary>The skins, the looks of character, firearms, mask and armour, and the throwable.</summary>
    public async Task<List<AssetReference>> GetAssetReferences(LoadoutBlueprint loadout)
    {
        var (primary, secondary) = (loadout.PrimaryFirearmLoadoutBlueprint, loadout.SecondaryFirearmLoadoutBlueprint);
        // The loads run side by side, and if one fails the whole call fails.
        var looks = await Task.WhenAll(
            LooksOf(loadout.CharacterLoadoutBlueprint.CharacterAssets, item => item.RenderAssets),
            LooksOf(primary.FirearmAssets, item => item.RenderAssets),
            LooksOf(secondary.FirearmAssets, item => item.RenderAssets),
            LooksOf(loadout.MaskLoadoutBlueprint.MaskAssets, item => item.RenderAssets),
            LooksOf(loadout.BodyArmourLoadoutBlueprint.BodyArmourAssets, item => item.RenderAssets)
        );
        List<AssetReference> all =
        [
            loadout.CharacterLoadoutBlueprint.Skin,
            primary.Skin,
            secondary.Skin,
            .. looks,
            loadout.ThrowableAbilityLoadoutBlueprint.AbilityConfig,
        ];
        // Ids unknown to the lookup leave references that are not set; they pass through the steps
        // above untouched and are dropped here.
        return all.FindAll(reference => reference.IsSet);
    }

    /// <summary>The queue's match configurations, and what the NPCs carry. An unknown queue needs nothing.</summary>
    public async Task<List<AssetReference>> GetAssetReferences(string queueName)
    {
        if (!queues.TryGetMatchmakingQueue(queueName, out var queue))
        {
            return [];
        }

        var presets = new HashSet<NPCLoadoutPreset>();
        npcPresets.AddAllUniqueNpcLoadoutPresets(presets);
        // Presets that carry the same item each add its references, so the result can hold
        // duplicates.
        var carried = await Task.WhenAll(
            presets.Select(preset => GetAssetReferences(preset.LoadoutModel.ToLoadoutBlueprint(assetLookup)))
        );
        return
        [
            .. queue
                .PossibleMatchConfigIds.Select(assetLookup.GetAssetReference<MatchConfigAsset>)
                .Where(config => config.IsSet),
            .. carried.SelectMany(references => references),
        ];
    }

    private async Task<AssetReference> LooksOf<T>(AssetReference<T> item, Func<T, AssetReference> looks)
        where T : EngineObject
    {
        if (!item.IsSet)
        {
            return item;
        }

        // The item has to be loaded to learn which looks it points to. The handle is released on
        // return, so the caller gets a mere reference and has to load the looks himself.
        using var handle = loadingFacade.GetLoadHandle(item);
        return looks(await handle.LoadAssetAsync<T>());
    }
}

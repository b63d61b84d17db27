using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Finds what has to be on the machine for a loadout or a queue. Their packages bring along what they depend on.</summary>
public sealed class MatchContent(
    MatchmakingQueueCatalogue queues,
    AIRandomLoadoutPresetsAsset npcPresets,
    AssetLookup assetLookup,
    LoadingFacade loadingFacade,
    ILogger logger
) : IDisposable
{
    internal readonly Dictionary<ShortId, MatchConfig> _matchConfigCache = [];
    private readonly CompositeDisposable _configHandles = [];

    /// <summary>Loads it at the first call and keeps it until the scope ends. Fails if the content has no such id.</summary>
    public async Task<MatchConfig> GetMatchConfig(ShortId id)
    {
        if (_matchConfigCache.TryGetValue(id, out var config))
        {
            return config;
        }

        var reference = assetLookup.GetAssetReference<MatchConfigAsset>(
            assetLookup.GetNetworkAssetId<MatchConfigAsset>(id)
        );
        var handle = loadingFacade.GetLoadHandle(reference);
        _configHandles.Add(handle);
        config = (await handle.LoadAssetAsync<MatchConfigAsset>()).MatchConfig;
        if (!_matchConfigCache.TryAdd(id, config))
        {
            logger.LogDebug("GetMatchConfig race condition setting matchConfig for {Id}", id);
        }

        return config;
    }

    /// <summary>Whether this build has the matches of a queue; the map names some that are still to come.</summary>
    public bool HasMatchmakingQueue(string? queueName) =>
        queues.TryGetMatchmakingQueue(queueName, out var queue)
        && queue.PossibleMatchConfigIds.All(id => assetLookup.TryGetNetworkAssetId<MatchConfigAsset>(id, out _));

    /// <summary>Brings the packages of a queue's matches onto the machine as a step of a load, and keeps none of them loaded.</summary>
    public async Task PreloadMatchmakingQueue(BaseTaskProgress taskProgress, string queueName) =>
        await loadingFacade.Download(await GetAssetReferences(queueName), taskProgress);

    /// <summary>The skins, the looks of character, firearms, mask and armour, and the throwable.</summary>
    public async Task<List<AssetReference>> GetAssetReferences(LoadoutBlueprint loadout)
    {
        var (primary, secondary) = (loadout.PrimaryFirearmLoadoutBlueprint, loadout.SecondaryFirearmLoadoutBlueprint);
        var looks = await Task.WhenAll(
            LooksOf(loadout.CharacterLoadoutBlueprint.CharacterAssets, item => item.RenderAssets),
            LooksOf(primary.FirearmAssets, item => item.RenderAssets),
            LooksOf(secondary.FirearmAssets, item => item.RenderAssets),
            LooksOf(loadout.MaskLoadoutBlueprint.Assets, item => item.RenderAssets),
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
        return all.FindAll(reference => reference.IsSet);
    }

    /// <summary>The levels of the queue's matches, their set pieces, and what the NPCs carry. An unknown queue needs nothing.</summary>
    public async Task<List<AssetReference>> GetAssetReferences(string queueName)
    {
        if (!queues.TryGetMatchmakingQueue(queueName, out var queue))
        {
            return [];
        }

        List<AssetReference> levels = [];
        var presets = new HashSet<NPCLoadoutPreset>();
        using var rosters = new CompositeDisposable();
        foreach (var id in queue.PossibleMatchConfigIds)
        {
            var config = await GetMatchConfig(id);
            var setPieces = SetPieceConfigData.FromJson(config.SetPieceConfigJson.Text).SetPieceConfigs;
            levels.Add(config.Scene);
            levels.AddRange(
                setPieces.SelectMany(piece => piece.TemplatePlacements, (_, placed) => placed.AssetReference)
            );
            foreach (var level in config.LevelConfigAsset.LevelConfigs)
            {
                await AddPolice(level, id, presets, rosters);
            }
        }

        npcPresets.AddAllUniqueNpcLoadoutPresets(presets);
        var carried = await Task.WhenAll(
            presets.Select(preset => GetAssetReferences(preset.LoadoutModel.ToLoadoutBlueprint(assetLookup)))
        );
        return [.. levels.Where(reference => reference.IsSet), .. carried.SelectMany(references => references)];
    }

    private async Task AddPolice(
        LevelConfig level,
        ShortId matchConfig,
        HashSet<NPCLoadoutPreset> presets,
        CompositeDisposable rosters
    )
    {
        if (level.FormationRoster.IsSet)
        {
            var handle = loadingFacade.GetLoadHandle(level.FormationRoster);
            rosters.Add(handle);
            var roster = await handle.LoadAssetAsync<FormationRosterAsset>();
            roster.AddAllUniqueNpcLoadoutPresets(presets);
        }
        else if (!level.IsPvp)
        {
            logger.LogWarning(
                "Level config missing FormationRoster: {Match}-{Difficulty}",
                matchConfig,
                level.Difficulty
            );
        }
    }

    public void Dispose()
    {
        _matchConfigCache.Clear();
        _configHandles.Dispose();
    }

    private async Task<AssetReference> LooksOf<T>(AssetReference<T> item, Func<T, AssetReference> looks)
        where T : EngineObject
    {
        if (!item.IsSet)
        {
            return item;
        }

        using var handle = loadingFacade.GetLoadHandle(item);
        return looks(await handle.LoadAssetAsync<T>());
    }
}

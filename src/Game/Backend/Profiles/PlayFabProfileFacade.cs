/*
 * Finds players' models by title entity key or by master account id, and asks the backend only for
 * those that are missing or expired. Answers pass through GetOrCreatePlayerProfileModel, which
 * updates a known model in place, so whoever holds it sees the change. A lookup by master ids
 * first has them translated into entity keys and then uses the lookup by entity keys. Models stay
 * in both dictionaries for the life of the facade; an expired one is refreshed, not replaced.
 */
using System.Diagnostics.CodeAnalysis;
using Backend;
using Backend.ProfilesModels;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Loads players' profiles, and keeps one model for each of them. One that is fresh costs no call.</summary>
public sealed class PlayFabProfileFacade(
    PlayFabAsync playFabAsync,
    ILogger logger,
    JsonSerializer jsonSerializer,
    GlobalModel globalModel,
    ICensorText? profanityFilter = null
)
{
    /// <summary>The most that the hosted backend takes in one call.</summary>
    private const int BatchSize = 25;

    /// <summary>
    /// Both dictionaries are filled in one statement and hold the same model objects, so a player
    /// found in one is in the other too.
    /// </summary>
    private readonly Dictionary<CommonEntityKey, PlayerProfileModel> _titleIdModelCache = [];
    private readonly Dictionary<MasterPlayerAccountId, PlayerProfileModel> _masterIdCache = [];

    public async Task<PlayerProfileModel?> GetPlayFabProfileModel(EntityKey? entityKey)
    {
        if (entityKey is null)
        {
            logger.LogError("PlayFabProfileFacade GetPlayFabProfileModel null entityKey");
            return null;
        }

        // An expired model is not used as a fallback: if the call below fails, the caller gets the
        // exception.
        if (TryGetProfileModel(KeyOf(entityKey), out var cached, out var isFresh) && isFresh)
        {
            return cached;
        }

        // With DataAsObject false the objects come as JSON text, which PlayerProfileModel.Update
        // reads from EscapedDataObject.
        var response = await playFabAsync.WrapAsync<GetEntityProfileRequest, GetEntityProfileResponse>(
            PlayFabProfilesAPI.GetProfile,
            new() { Entity = entityKey, DataAsObject = false }
        );
        return GetOrCreatePlayerProfileModel(
            response.Profile ?? throw new InvalidDataException($"The backend sent no profile for {entityKey.Id}.")
        );
    }

    /// <summary>In the order asked for, without those whom the backend does not know.</summary>
    public async Task<IReadOnlyList<PlayerProfileModel>> GetPlayFabProfileModels(IEnumerable<EntityKey?> entityKeys)
    {
        // Null keys are dropped here. Duplicates stay, so a key given twice is fetched once but
        // appears twice in the result.
        var keys = entityKeys.OfType<EntityKey>().Select(KeyOf).ToList();
        foreach (var batch in StaleBatches(keys, _titleIdModelCache))
        {
            var response = await playFabAsync.WrapAsync<GetEntityProfilesRequest, GetEntityProfilesResponse>(
                PlayFabProfilesAPI.GetProfiles,
                new() { Entities = [.. batch], DataAsObject = false }
            );
            response.Profiles.ForEach(profile => GetOrCreatePlayerProfileModel(profile));
        }

        // A key that the backend left out still yields its expired model if one was cached
        // earlier.
        return Known(keys, _titleIdModelCache);
    }

    /// <summary>In the order asked for, without those who have never played this game.</summary>
    public async Task<IReadOnlyList<PlayerProfileModel>> GetPlayFabProfileModels(
        IReadOnlyList<MasterPlayerAccountId> ids
    )
    {
        foreach (var batch in StaleBatches(ids, _masterIdCache))
        {
            var response = await playFabAsync.WrapAsync<
                GetTitlePlayersFromMasterPlayerAccountIdsRequest,
                GetTitlePlayersFromMasterPlayerAccountIdsResponse
            >(
                PlayFabProfilesAPI.GetTitlePlayersFromMasterPlayerAccountIds,
                new() { MasterPlayerAccountIds = [.. batch.Select(id => id.Value!)], TitleId = PlayFabSettings.TitleId }
            );
            // The returned list is not needed: the call matters because it fills _masterIdCache,
            // from which the result is read. Each batch of ids thus costs up to two calls.
            await GetPlayFabProfileModels(response.TitlePlayerAccounts?.Values.ToList() ?? []);
        }

        return Known(ids, _masterIdCache);
    }

    public bool TryGetProfileModel(
        TitlePlayerAccountId id,
        [NotNullWhen(true)] out PlayerProfileModel? model,
        out bool isCacheValid
    ) => TryGetProfileModel(id.ToEntityKey(), out model, out isCacheValid);

    /// <summary>
    /// True also for an expired model, so a caller who needs fresh data has to look at isCacheValid
    /// as well.
    /// </summary>
    public bool TryGetProfileModel(
        CommonEntityKey key,
        [NotNullWhen(true)] out PlayerProfileModel? model,
        out bool isCacheValid
    )
    {
        isCacheValid = _titleIdModelCache.TryGetValue(key, out model) && model.IsCacheValid();
        return model is not null;
    }

    public bool TryGetProfileModel(
        MasterPlayerAccountId id,
        [NotNullWhen(true)] out PlayerProfileModel? model,
        out bool isCacheValid
    )
    {
        isCacheValid = _masterIdCache.TryGetValue(id, out model) && model.IsCacheValid();
        return model is not null;
    }

    public PlayerProfileModel GetOrCreatePlayerProfileModel(EntityProfileBody profile)
    {
        // Has to equal what KeyOf makes of the same player's entity key, or lookups would miss the
        // model and fetch it again.
        var key = profile.GetTitlePlayerAccountId().ToEntityKey();
        if (!_titleIdModelCache.TryGetValue(key, out var model))
        {
            logger.LogTrace("Creating new ProfileModel: {0}", profile.Entity?.Id);
            model = new PlayerProfileModel(logger, jsonSerializer, profanityFilter, profile, globalModel.SettingsModel);
            _titleIdModelCache[key] = _masterIdCache[model.MasterPlayerAccountId] = model;
        }

        // Needed for a new model too, since its constructor takes only the ids from the profile
        // and leaves the name and looks to Update.
        model.Update(profile);
        return model;
    }

    private static CommonEntityKey KeyOf(EntityKey key) => new(key.Id, key.Type);

    /// <summary>
    /// The comparison with true catches both a missing model, which gives null, and an expired one,
    /// which gives false. The list is complete before the first call, so answers do not alter it.
    /// With 60 stale keys the batches hold 25, 25 and 10.
    /// </summary>
    private static List<TKey[]> StaleBatches<TKey>(IEnumerable<TKey> keys, Dictionary<TKey, PlayerProfileModel> cache)
        where TKey : notnull =>
        [.. keys.Distinct().Where(key => cache.GetValueOrDefault(key)?.IsCacheValid() != true).Chunk(BatchSize)];

    /// <summary>
    /// Keeps the order and the duplicates of the keys, and does not ask whether a model has
    /// expired.
    /// </summary>
    private static List<PlayerProfileModel> Known<TKey>(
        IEnumerable<TKey> keys,
        Dictionary<TKey, PlayerProfileModel> cache
    )
        where TKey : notnull => [.. keys.Where(cache.ContainsKey).Select(key => cache[key])];
}

using System.Reactive.Subjects;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The player's save data: reads it into the live models at the start, and writes those that are marked as changed.</summary>
public sealed partial class PlayFabEntityObjectsFacade : IPushGlobalEntityObjectModels, IDisposable
{
    /// <summary>Ends the name of the file in which the last unreadable text of a model is kept.</summary>
    public const string DamagedSuffix = ".damaged";

    private readonly AuthFacade _authFacade;
    private readonly JsonSerializer _jsonSerializer;
    private readonly ILogger _logger;
    private readonly IConnectionPopups? _popups;
    private readonly SaveModelReader _reader;
    private readonly EntityModelConfig[] _playFabModelConfigs;
    private readonly Subject<IReadOnlyCollection<string>> _damageFound = new();

    public PlayFabEntityObjectsFacade(
        GlobalModel globalModel,
        DefaultPlayerData defaults,
        AsyncPollFactory asyncPollFactory,
        AuthFacade authFacade,
        JsonSerializer jsonSerializer,
        ILogger logger,
        IConnectionPopups? popups = null
    )
    {
        (_authFacade, _jsonSerializer, _logger, _popups) = (authFacade, jsonSerializer, logger, popups);
        _reader = new SaveModelReader(jsonSerializer, logger);
        _pushDirtyObjectsAsyncPoll = asyncPollFactory.Create(_ => PushDirtyObjectsAsync(), PushInterval);
        _playFabModelConfigs =
        [
            new(typeof(ProfileData), null, null),
            new(
                typeof(LoadoutPresetsModel),
                globalModel.LoadoutPresetsModel,
                defaults.DefaultLoadoutPresetsModel,
                Compress: true
            ),
            new(
                typeof(SettingsModel),
                globalModel.SettingsModel,
                defaults.DefaultSettingsModel,
                Compress: true,
                IsFile: true
            ),
            File(globalModel.ViewedItemsState),
            File(globalModel.TutorialMilestoneState),
            File(globalModel.ControllerMapModel),
        ];

        static EntityModelConfig File<T>(T model)
            where T : new() => new(typeof(T), model, new T(), IsFile: true);
    }

    /// <summary>The names of the player's models that could not be read; their texts have been kept aside.</summary>
    public IObservable<IReadOnlyCollection<string>> DamageFound => _damageFound;

    private IEnumerable<EntityModelConfig> LiveConfigs =>
        _playFabModelConfigs.Where(config => config.TargetModel is not null);

    public static string GetModelKey(object model) => model.GetType().Name;

    public EntityModelConfig GetModelConfig<T>() => _playFabModelConfigs.First(config => config.Type == typeof(T));

    public bool TryGetModelConfig(string name, out EntityModelConfig config) =>
        (config = Array.Find(_playFabModelConfigs, row => row.Name == name)).Type is not null;

    /// <summary>Fills the live models in place. Nothing is pushed meanwhile, nor after a failure.</summary>
    public async Task PopulateGlobalEntityObjectModels(CommonEntityKey entity)
    {
        _pushDirtyObjectsAsyncPoll.StopPolling();
        var data = await GetEntityData(entity);

        Dictionary<EntityModelConfig, SaveState> states = [];
        Dictionary<string, string> damaged = [];
        foreach (var config in LiveConfigs)
        {
            var stored = data.GetValueOrDefault(config.Name);
            var json = _reader.PopulateModel(stored, config);
            var unsent = (states[config] = new SaveState(entity, config.Name)).OnLoaded(stored, json);
            if (json is null)
            {
                damaged[config.Name] = stored!;
            }

            if (unsent is not null && _reader.PopulateModel(unsent, config with { Compress = false }) is null)
            {
                _reader.PopulateModel(stored, config);
            }

            if (json is null || unsent is not null)
            {
                _dirtyObjects.Add(config);
            }
        }

        await KeepAside(entity, damaged);
        StartSaving(entity, states);
    }

    /// <summary>A new model with what any player has stored, or else with the defaults. Writes nothing.</summary>
    public async Task<T> DeserializeEntityObjectModel<T>(CommonEntityKey entity)
        where T : class, new()
    {
        var config = GetModelConfig<T>() with { TargetModel = new T() };
        var data = await (config.IsFile ? GetEntityFiles(entity, [config.Name]) : GetEntityObjects(entity));
        _reader.PopulateModel(data.GetValueOrDefault(config.Name), config);
        return (T)config.TargetModel!;
    }

    /// <summary>Every stored text by its name, after each has been moved to the kind of storage where it belongs.</summary>
    public async Task<Dictionary<string, string>> GetEntityData(CommonEntityKey entity)
    {
        var objects = await GetEntityObjects(entity);
        var files = await GetEntityFiles(entity);
        var (toFiles, fromObjects) = Migrate(objects, files, fromFiles: false);
        var (toObjects, fromFiles) = Migrate(files, objects, fromFiles: true);

        // All is written before anything is deleted, so an interruption leaves a model twice and never nowhere.
        await SetEntityObjects(entity, toObjects);
        await SetEntityFiles(entity, toFiles);
        await SetEntityObjects(entity, fromObjects);
        await SetEntityFiles(entity, fromFiles);
        return files.UnionBy(objects, entry => entry.Key).ToDictionary();
    }

    /// <summary>Saves unreadable texts from being overwritten by the defaults, so that support can still mend them.</summary>
    internal async Task KeepAside(CommonEntityKey entity, Dictionary<string, string> damaged)
    {
        if (damaged.Count > 0)
        {
            await SetEntityFiles(
                entity,
                [.. damaged.Select(entry => new SetDataCommand(entry.Key + DamagedSuffix, entry.Value))]
            );
            _damageFound.OnNext(damaged.Keys);
        }
    }

    private (List<SetDataCommand> Writes, List<SetDataCommand> Deletions) Migrate(
        Dictionary<string, string> source,
        Dictionary<string, string> target,
        bool fromFiles
    )
    {
        var (from, to) = fromFiles ? ("EntityFile", "EntityObject") : ("EntityObject", "EntityFile");
        List<SetDataCommand> writes = [],
            deletions = [];
        foreach (var (name, text) in source.ToArray())
        {
            if (!TryGetModelConfig(name, out var config))
            {
                _logger.LogWarning($"Found an {from} with an unknown key: {{0}}", name);
            }
            else if (config.IsFile != fromFiles)
            {
                if (target.TryAdd(name, text))
                {
                    _logger.LogWarning($"Migrating {{0}} to {to}s", name);
                    writes.Add(new(name, text));
                }

                _logger.LogWarning($"Removing {{0}} from {from}s", name);
                deletions.Add(SetDataCommand.Delete(name));
                source.Remove(name);
            }
        }

        return (writes, deletions);
    }
}

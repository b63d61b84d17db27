using System.Text;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class PlayFabEntityObjectsFacade
{
    private static readonly TimeSpan PushInterval = TimeSpan.FromSeconds(3);

    private readonly AsyncPoll _pushDirtyObjectsAsyncPoll;
    private readonly HashSet<EntityModelConfig> _dirtyObjects = [];

    /// <summary>Empty while there is nobody whose data the live models hold.</summary>
    private Dictionary<EntityModelConfig, SaveState> _states = [];
    private CommonEntityKey _loadedEntity;
    private bool _isDisposed;

    /// <summary>Whether all saves have reached the backend: nothing is marked and no push is under way.</summary>
    public bool IsIdle => _dirtyObjects.Count == 0 && _pushDirtyObjectsAsyncPoll.OngoingTask is null;

    public void PushGlobalEntityObjectModels(params object[] models)
    {
        var configs = LiveConfigs.Where(config => models.Contains(config.TargetModel)).ToList();
        if (configs.Count != models.Distinct().Count())
        {
            throw new InvalidOperationException("Not allowed to push objects that are not part of the config");
        }

        _dirtyObjects.UnionWith(configs);
    }

    public void PushAllGlobalEntityObjectModels() => _dirtyObjects.UnionWith(LiveConfigs);

    /// <summary>Writes what is marked without waiting for its turn. What fails here is tried again as ever.</summary>
    public async Task PushNow()
    {
        await (_pushDirtyObjectsAsyncPoll.OngoingTask ?? Task.CompletedTask).ConfigureAwait(Regardless);
        if (_dirtyObjects.Count > 0 && _states.Count > 0)
        {
            _pushDirtyObjectsAsyncPoll.StopPolling();
            _pushDirtyObjectsAsyncPoll.StartPolling();
            await (_pushDirtyObjectsAsyncPoll.OngoingTask ?? Task.CompletedTask);
        }
    }

    /// <summary>Saves nothing more, here or on the backend, until the next load: for an account that is being wiped.</summary>
    public void StopSaving()
    {
        _pushDirtyObjectsAsyncPoll.StopPolling();
        foreach (var state in _states.Values)
        {
            state.DropUnsent();
        }

        _states = [];
    }

    public void Dispose()
    {
        _isDisposed = true;
        _pushDirtyObjectsAsyncPoll.Dispose();

        // Not only the marked ones: most changes are marked after some quiet seconds, which may not have passed.
        KeepUnsent();
        _states = [];
    }

    private void StartSaving(CommonEntityKey entity, Dictionary<EntityModelConfig, SaveState> states)
    {
        if (!_isDisposed)
        {
            (_loadedEntity, _states) = (entity, states);
            _pushDirtyObjectsAsyncPoll.StartPolling();
        }
    }

    private async Task PushDirtyObjectsAsync()
    {
        if (_dirtyObjects.Count == 0)
        {
            return;
        }

        var marked = LiveConfigs.Where(_dirtyObjects.Remove).ToList();
        try
        {
            var changes = marked.Select(Serialize).Where(change => !change.State.IsSaved(change.Json)).ToList();
            changes.ForEach(change => change.State.OnSending(change.Text));

            // Always to the entity that was loaded: should another account be signed in by now, the backend refuses.
            await SetEntityObjects(_loadedEntity, CommandsOf(changes, files: false));
            await SetEntityFiles(_loadedEntity, CommandsOf(changes, files: true));
            changes.ForEach(change => change.State.OnSent(change.Text, change.Json));
            KeepUnsent(marked);
        }
        catch
        {
            _dirtyObjects.UnionWith(marked);
            KeepUnsent(marked);
            throw;
        }

        static List<SetDataCommand> CommandsOf(List<Change> changes, bool files) =>
            [
                .. changes
                    .Where(change => change.Config.IsFile == files)
                    .Select(change => new SetDataCommand(change.Config.Name, change.Text)),
            ];
    }

    private Change Serialize(EntityModelConfig config)
    {
        var json = _jsonSerializer.SerializeToString(config.TargetModel);
        var text = config.Compress ? GzipUtils.ZipToBase64JsonString(json) : json;
        _logger.LogDebug("Serialized {0}. Size: {1} bytes", config.Name, Encoding.UTF8.GetByteCount(text));
        return new Change(config, _states[config], json, text);
    }

    private void KeepUnsent(IEnumerable<EntityModelConfig>? configs = null)
    {
        foreach (var config in configs ?? LiveConfigs)
        {
            _states.GetValueOrDefault(config)?.KeepIfUnsent(_jsonSerializer.SerializeToString(config.TargetModel));
        }
    }

    private readonly record struct Change(EntityModelConfig Config, SaveState State, string Json, string Text);
}

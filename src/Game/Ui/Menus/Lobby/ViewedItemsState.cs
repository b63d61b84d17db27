using System.Reactive;
using System.Reactive.Subjects;
using Engine.Injection;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>What the player has already looked at, and for some things when. The ids are the callers' own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ViewedItemsState : IDisposable
{
    [JsonProperty("Ids")]
    private readonly ReactiveCollection<string> _ids = [];

    [JsonProperty("LastViewed")]
    private readonly ReactiveDictionary<string, DateTime> _lastViewed = [];

    [JsonProperty("FirstViewed")]
    private readonly ReactiveDictionary<string, DateTime> _firstViewed = [];

    private readonly HashSet<string> _syncedHashSet = [];
    private readonly Subject<Unit> _onViewedItemsDirty = new();
    private readonly IDisposable _mirror;

    [Inject]
    private ILogger? _logger;

    public ViewedItemsState() => _mirror = _ids.SyncHashSet(_syncedHashSet);

    public IEnumerable<string> ViewedItems => _syncedHashSet;
    public IObservable<Unit> OnViewedItemsDirty => _onViewedItemsDirty;

    public bool IsViewed(string id) => _syncedHashSet.Contains(id);

    public IObservable<bool> GetIsViewedObservable(string id) => _ids.ObserveAny(held => held == id);

    public DateTime? FirstViewed(string id) => _firstViewed.TryGetValue(id, out var time) ? time : null;

    /// <summary>The earliest of all dates for what was never viewed with a time.</summary>
    public DateTime LastViewed(string id) => _lastViewed.TryGetValue(id, out var time) ? time : DateTime.MinValue;

    /// <summary>Notes that the player has seen the item. Nothing changes if he had before.</summary>
    public void SetViewed(string id)
    {
        if (!IsViewed(id))
        {
            _ids.Add(id);
            MarkDirty();
        }
    }

    public void SetFirstViewed(string id, DateTime time)
    {
        SetViewed(id);
        if (_firstViewed.TryAdd(id, time))
        {
            _logger?.LogDebug("SetFirstViewed {0} to {1}", id, time);
        }

        MarkDirty();
    }

    public void SetLastViewed(string id, DateTime time)
    {
        SetFirstViewed(id, time);
        if (!_lastViewed.TryAdd(id, time))
        {
            _lastViewed[id] = time;
            return;
        }

        _logger?.LogDebug("SetLastViewed {0} to {1}", id, time);
        MarkDirty();
    }

    public void ClearAllFirstLastViewed()
    {
        _lastViewed.Clear();
        _firstViewed.Clear();
        MarkDirty();
    }

    /// <summary>Forgets the matching ids. When they were first viewed is kept, since offers are timed from it.</summary>
    public void Prune(Func<string, bool> predicate)
    {
        _ids.RemoveAll(predicate);
        _lastViewed.RemoveAll(predicate);
        MarkDirty();
    }

    public void Dispose() => _mirror.Dispose();

    private void MarkDirty() => _onViewedItemsDirty.OnNext(Unit.Default);
}

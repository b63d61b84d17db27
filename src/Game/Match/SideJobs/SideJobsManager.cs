/*
 * On the server, ProcessAuthenticatedPlayer turns a player and his inventory into a queue item,
 * and Render takes one item off per call once the match data has arrived. A player not seen before
 * has a networked job spawned for each inventory instance with a SideJobComponent; one who is
 * known gets his existing jobs tracking again. The two look-ups lead from player to account to
 * jobs and keep their entries when he leaves, which is what makes that possible.
 * GrantAllSideJobsProgress stands apart from this: it searches the session for the local player's
 * jobs, since the look-ups are filled on the server alone.
 */
using System.Reactive.Disposables;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Has every player's side jobs counted on the authority, and every peer report its own player's in the end.</summary>
public sealed class SideJobsManager : SimulationBehaviour
{
    private static readonly TimeSpan PatienceWithHost = TimeSpan.FromSeconds(4);

    /// <summary>
    /// Items may arrive before InitialiseAsync is through; they wait here until Render may handle
    /// them.
    /// </summary>
    private readonly Queue<SideJobQueueItem> _sideJobEntryQueue = [];
    /// <summary>
    /// Whether a player is a key here decides between spawning his jobs and resuming them.
    /// </summary>
    private readonly Dictionary<PlayerRef, MasterPlayerAccountId> _masterPlayerAccountIdLookUp = [];
    private readonly Dictionary<MasterPlayerAccountId, List<SideJobBehaviour>> _sideJobBehaviourLookUp = [];
    /// <summary>
    /// Holds the load handles of the job prefabs until this component is destroyed.
    /// </summary>
    private readonly CompositeDisposable _compositeDisposable = [];

    [Inject]
    private NetworkRunner _session = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private Locator<MatchAuthenticator> _matchAuthenticatorLocator = null!;

    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private SideJobConfigCatalogue _sideJobConfigCatalogue = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    [Inject]
    private InventoryInstanceFactory _inventoryInstanceFactory = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    [Inject]
    private OwedPay _owedPay = null!;

    [Inject]
    private ILogger _logger = null!;

    private MatchConfig _matchConfig = null!;
    private MatchMode _matchMode = null!;
    private MatchInstanceData _matchInstanceData;
    /// <summary>
    /// Set after the three awaited values, so that no job is spawned with a null MatchConfig or
    /// MatchMode.
    /// </summary>
    private bool _initialized;

    /// <summary>Called on the authority for a player who has a character now, for the first time or again.</summary>
    public async Task ProcessAuthenticatedPlayer(
        PlayerRef player,
        MasterPlayerAccountId account,
        CommonEntityKey entityKey,
        NetworkObject? playerNetworkObject
    )
    {
        if (!_session.IsServer)
        {
            return;
        }

        if (playerNetworkObject is null)
        {
            _logger.LogError("Got null playerNetworkObject for player: {0}", account);
            return;
        }

        var authenticator = await _matchAuthenticatorLocator.ToTask(DestroyToken);
        // Without an inventory result nothing is queued, and the player gets no jobs from this
        // call.
        if (authenticator.TryGetUserInventoryResult(new() { Id = entityKey.Id, Type = entityKey.Type }, out var owned))
        {
            // Render pauses itself when the queue is empty, so without this the new item would lie
            // there unhandled.
            ResumeRendering();
            _sideJobEntryQueue.Enqueue(
                new(
                    player,
                    account,
                    entityKey,
                    playerNetworkObject,
                    [.. owned.Inventory.GetInventoryInstances(_inventoryInstanceFactory, _logger)]
                )
            );
        }
    }

    /// <summary>His side jobs keep their counts, and wait for him.</summary>
    public void OnPlayerLeft(PlayerRef player)
    {
        // A player who was never taken from the queue has no account here, and there is nothing to
        // stop.
        if (_masterPlayerAccountIdLookUp.TryGetValue(player, out var account))
        {
            JobsOf(account).ForEach(job => job.StopTracking());
        }
    }

    /// <summary>Reports what the local player's side jobs have counted. The backend pays those that this completes.</summary>
    public async Task GrantAllSideJobsProgress()
    {
        var login = await _authFacade.EnsureAuthenticated(passive: true);
        var own = _session.GetAllBehaviours(new List<SideJobBehaviour>());
        // Leaves the jobs whose OwnerEntityId, set at the spawn, is the entity id of this login.
        own.RemoveAll(job => job.OwnerEntityId != login.Entity.Id);
        // Progress is read after this wait; read earlier, the last counts from the authority could
        // be missing from the request.
        await AwaitLastCounts(own);
        var entries = own.Where(job => job.GetProgress() > 0)
            .Select(job => new GrantSideJobsProgressRequestEntry(job.InventoryInstanceId, job.GetProgress()))
            .ToArray();
        // Jobs without progress were dropped above, and if none is left no demand is made at all.
        if (entries is not [])
        {
            await _owedPay.Demand(
                CloudFunctionNames.GrantSideJobsProgress,
                new GrantSideJobsProgressRequest { Entries = entries }
            );
        }
    }

    protected override void Start() => InitialiseAsync().Forget();

    protected override void Render()
    {
        // With items waiting but _initialized still false, neither branch runs: rendering stays on
        // and the next call tries again.
        if (!_session.IsServer || _sideJobEntryQueue.Count == 0)
        {
            PauseRendering();
        }
        else if (_initialized)
        {
            ProcessSideJobQueue(_sideJobEntryQueue.Dequeue());
        }
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private async Task InitialiseAsync()
    {
        _matchConfig = await _matchConfigLocator.ToTask(DestroyToken);
        _matchMode = await _matchModeLocator.ToTask(DestroyToken);
        _matchInstanceData = await _matchInstanceDataLocator.ToTask(DestroyToken);
        _initialized = true;
    }

    /// <summary>That a match was finished is counted by the authority when it has its results, and a guest may be ahead of it.</summary>
    private async Task AwaitLastCounts(List<SideJobBehaviour> jobs)
    {
        // Linked to DestroyToken, so the delay ends with this component as well as by the cancel
        // below.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        var limit = Frame.DelayUnscaled(PatienceWithHost, patience.Token);
        // Three things end the wait: four seconds have passed, the session has stopped, or the
        // jobs are all final. TrueForAll holds for an empty list, so a player without jobs does
        // not wait. Running out of time is no error; the caller goes on with the counts it has.
        await Frame.Until(
            () => limit.IsCompleted || !_session.IsRunning || jobs.TrueForAll(job => job.IsFinal),
            DestroyToken
        );
        // If the jobs were final after one second, say, the delay would otherwise run on for the
        // other three.
        await patience.CancelAsync();
    }

    private void ProcessSideJobQueue(SideJobQueueItem item)
    {
        if (_masterPlayerAccountIdLookUp.ContainsKey(item.PlayerRef))
        {
            ReconnectRejoinedPlayerToSideJobs(item);
        }
        else
        {
            SpawnSideJobsForNewlyJoinedPlayer(item).Forget();
        }
    }

    /// <summary>
    /// The item brings the character he has now, so the model and the network id are both handed
    /// over again; the jobs themselves, with their counts, are the old ones.
    /// </summary>
    private void ReconnectRejoinedPlayerToSideJobs(SideJobQueueItem item) =>
        JobsOf(item.MasterPlayerAccountId)
            .ForEach(job =>
            {
                job.CharacterModel = item.CharacterModel;
                job.StartTracking(item.PlayerNetworkObject.Id);
            });

    private async Task SpawnSideJobsForNewlyJoinedPlayer(SideJobQueueItem item)
    {
        // Entered before the first await, so a second item for this player, even while prefabs
        // still load, is treated as a return and does not spawn his jobs twice.
        _masterPlayerAccountIdLookUp.Add(item.PlayerRef, item.MasterPlayerAccountId);
        // The list is in the look-up before it is filled, so OnPlayerLeft finds the jobs spawned
        // so far.
        var jobs = _sideJobBehaviourLookUp[item.MasterPlayerAccountId] = [];
        foreach (var instance in item.InventoryInstances)
        {
            // The inventory holds other things too; an instance without this component is passed
            // over.
            if (instance.TryGetComponent<SideJobComponent>(out var terms))
            {
                var config = GetSideJobConfig(terms.SideJobConfigId.Value);
                var template = await GetSideJobPrefab(config);
                jobs.Add(SpawnSideJobNetworkObject(item, instance, template, config));
            }
        }
    }

    /// <summary>
    /// An unknown id throws, which ends the spawning loop for this player; jobs already spawned
    /// stay in his list.
    /// </summary>
    private SideJobConfig GetSideJobConfig(string? id) =>
        _sideJobConfigCatalogue.TryGetSideJob(id, out var config)
            ? config
            : throw new InvalidOperationException(
                $"SideJobsManager was unable to find SideJobConfig associated with ID {id}"
            );

    private async Task<SideJobBehaviour> GetSideJobPrefab(SideJobConfig config)
    {
        if (!_assetLookup.TryGetAssetReference<SideJobBehaviour>(config.SideJobBehaviourId, out var reference))
        {
            throw new InvalidOperationException(
                $"SideJobsManager was unable to find asset reference for ShortId {config.SideJobBehaviourId}"
            );
        }

        var handle = _loadingFacade.GetLoadHandle(reference);
        // Kept before the load is awaited, so the handle is disposed with this component even if
        // loading fails or is cancelled.
        _compositeDisposable.Add(handle);
        return await handle.LoadAssetAsync<SideJobBehaviour>(DestroyToken);
    }

    private SideJobBehaviour SpawnSideJobNetworkObject(
        SideJobQueueItem item,
        InventoryInstance instance,
        SideJobBehaviour template,
        SideJobConfig config
    )
    {
        // The callback fills the job in before it is spawned, so it does not enter the session
        // without its owner, config and match data.
        var spawned = _session.Spawn(
            template,
            beforeSpawned: job =>
            {
                job.SideJobConfig = config;
                job.OwnerEntityId = item.EntityKey.Id ?? "";
                job.PlayerNetworkId = item.PlayerNetworkObject.Id;
                job.CharacterModel = item.CharacterModel;
                (job.MatchConfig, job.MatchMode) = (_matchConfig, _matchMode);
                (job.MatchInstanceData, job.MatchInput) = (_matchInstanceData, _matchInput);
                job.InventoryInstance = instance;
            }
        );
        return spawned ?? throw new InvalidOperationException($"The side job {config.Id} could not be spawned.");
    }

    /// <summary>
    /// For an unknown account this gives a fresh list that is not stored, fit for reading but not
    /// for adding jobs.
    /// </summary>
    private List<SideJobBehaviour> JobsOf(MasterPlayerAccountId account) =>
        _sideJobBehaviourLookUp.GetValueOrDefault(account) ?? [];

    private sealed record SideJobQueueItem(
        PlayerRef PlayerRef,
        MasterPlayerAccountId MasterPlayerAccountId,
        CommonEntityKey EntityKey,
        NetworkObject PlayerNetworkObject,
        List<InventoryInstance> InventoryInstances
    )
    {
        /// <summary>
        /// Looked up at each read, not when the item is queued; null if the character has no
        /// CharacterModelRoot.
        /// </summary>
        public CharacterModel? CharacterModel =>
            PlayerNetworkObject.SceneObject.Get<CharacterModelRoot>()?.CharacterModel;
    }
}

/*
 * Keeps the buffs of one bearer in _active and mirrors them to other peers through
 * ActiveBuffNetworkIds. On the authority, UpdateOrAddBuff derives an id and either refreshes the
 * entry that has it or spawns, lists, applies and announces a new buff. Expiry in Tick, death and
 * despawning all end in RemoveBuffById, which undoes those steps. Peers without authority rebuild
 * _active from the array whenever it changes. Through IDamageBuffs, damage is first offered to the
 * blockers among the buffs and then reported to them as events.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// Bears buffs: applies and refreshes them, ends them when their time has come or their bearer's, and lets every peer know
/// which there are.
/// </summary>
public sealed partial class BuffReceiver : NetworkBehaviour, IDamageBuffs, IDeathCallback
{
    /// <summary>
    /// Only the networked array is bound by this; the list merely starts at that size. With 32
    /// slots taken, the next Announce throws.
    /// </summary>
    private const int ActiveCapacity = 32;

    /// <summary>
    /// In order of application on the authority, in slot order on the other peers.
    /// </summary>
    private readonly List<ActiveBuff> _active = new(ActiveCapacity);

    [AutoGet]
    internal StatRegistry? _statRegistry;

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal CharacterStateMachine? _characterStateMachine;

    [AutoGet]
    internal FirearmSimulator? _firearmSimulator;

    [Serialized]
    internal BuffReceiverType _receiverType;

    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private AssetCache<Buff> _buffTemplateCache = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>Its changes tell the other peers which buff objects are in force here.</summary>
    [Networked(nameof(OnActiveBuffsChanged), Capacity = ActiveCapacity)]
    public partial NetworkArray<ActiveBuffData> ActiveBuffNetworkIds { get; }

    public StatRegistry? StatRegistry => _statRegistry;
    public Loadout? Loadout => _loadout;
    public CharacterStateMachine? CharacterStateMachine => _characterStateMachine;
    public FirearmSimulator? FirearmSimulator => _firearmSimulator;
    public BuffReceiverType ReceiverType => _receiverType;

    /// <summary>Those in force, the oldest first.</summary>
    public IEnumerable<Buff> GetBuffs() => _active.Select(static entry => entry.Buff).Where(IsSpawned);

    /// <summary>On the authority. A buff that this source has applied before is refreshed, whatever the level now is.</summary>
    /// <exception cref="KeyNotFoundException">The template is not among the match's buffs.</exception>
    public Buff UpdateOrAddBuff(
        Buff template,
        int buffLevel,
        IBuffSource? buffSource,
        BuffReceiver? trackedBuffReceiver
    )
    {
        if (!_assetLookup.TryGetNetworkAssetId<Buff>(template.ShortId, out var assetId))
        {
            throw new KeyNotFoundException("Could not find buff template in asset cache");
        }

        // A missing source or tracked receiver counts as the default id, so two applications of
        // one template without either share an id, and the second is a refresh.
        var buffId = BuffUtils.GenerateBuffID(
            assetId.Value,
            buffSource?.GetSourceId() ?? default,
            trackedBuffReceiver?.Object.Id ?? default
        );
        if (IndexOf(buffId) is >= 0 and var index)
        {
            _active[index].Buff.OnBuffRefreshed();
            return _active[index].Buff;
        }

        var buff = Runner.Spawn(template)!;
        buff.InitializeCachedData(assetId, buffSource, buffLevel, trackedBuffReceiver);
        // Listed before OnBuffApplied, so that whatever the buff sets off on being applied already
        // finds it in the list.
        _active.Add(new(buff.BuffId, buff));
        buff.OnBuffApplied(this);
        Announce(new(buff.BuffId, buff.Object.Id));
        return buff;
    }

    public void RemoveBuffById(uint buffId)
    {
        var index = IndexOf(buffId);
        if (index < 0)
        {
            _logger.LogError("Attempted to remove buff using invalid BuffId");
            return;
        }

        var buff = _active[index].Buff;
        // Taken out before OnBuffRemoved runs: should that callback kill the bearer,
        // RemoveAllBuffs does not meet this buff a second time.
        _active.RemoveAt(index);
        // Without authority only the local entry goes, and a buff whose object has gone can no
        // longer be called.
        if (!HasStateAuthority || !IsSpawned(buff))
        {
            return;
        }

        buff.OnBuffRemoved();
        // Slots are searched by object id, which has to be read before Despawn. A buff that ends
        // while still being applied has no slot yet.
        if (FindSlot(buff.Object.Id) is >= 0 and var slot)
        {
            var slots = ActiveBuffNetworkIds;
            slots[slot] = default;
        }

        Runner.Despawn(buff.Object);
    }

    public void RemoveAllBuffs()
    {
        // Starts from the front each time instead of iterating, because ending one buff may end or
        // add others. Each call shortens the list by at least its own entry.
        while (_active.Count > 0)
        {
            RemoveBuffById(_active[0].BuffId);
        }
    }

    public void OnDeath() => RemoveAllBuffs();

    int IDamageBuffs.BlockDamage(int amount, NetworkId attacker)
    {
        var blocked = 0;
        // Each blocker is offered only what the earlier ones let through: of 100 damage, two
        // blockers with a share of 0.5 take 50 and then 25, so 75 is blocked.
        for (var index = 0; index < _active.Count && blocked < amount; index++)
        {
            if (IsSpawned(_active[index].Buff))
            {
                blocked +=
                    _active[index].Buff.GetFirst<DamageBlockerBuffComponent>()?.BlockDamage(amount - blocked, attacker)
                    ?? 0;
            }
        }

        return blocked;
    }

    void IDamageBuffs.OnDamageReceived(int amount, NetworkId attacker) =>
        TellBuffs(amount, attacker, InternalBuffEventType.DamageReceived);

    void IDamageBuffs.OnDamageDealt(int amount, NetworkId victim) =>
        TellBuffs(amount, victim, InternalBuffEventType.DamageDealt);

    protected override void Spawned()
    {
        _active.Clear();
        ForgetVisibleBuffs();
    }

    /// <summary>Their objects would stay behind.</summary>
    protected override void Despawned() => RemoveAllBuffs();

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        // Backwards, so that a removal does not shift those still to be looked at. The index is
        // checked again because one removal may end several: if the last of five kills the bearer,
        // 3 to 0 find the list empty.
        for (var index = _active.Count - 1; index >= 0; index--)
        {
            if (index < _active.Count && _active[index].Buff.ShouldBeRemoved())
            {
                RemoveBuffById(_active[index].BuffId);
            }
        }
    }

    private static bool IsSpawned(Buff buff) => buff.HasValidObject();

    private int IndexOf(uint buffId)
    {
        for (var index = 0; index < _active.Count; index++)
        {
            if (_active[index].BuffId == buffId)
            {
                return index;
            }
        }

        return -1;
    }

    /// <summary>
    /// Given the default id it finds the first free slot, as removal writes default back.
    /// </summary>
    private int FindSlot(NetworkId networkId)
    {
        var slots = ActiveBuffNetworkIds;
        for (var slot = 0; slot < slots.Length; slot++)
        {
            if (slots[slot].NetworkId == networkId)
            {
                return slot;
            }
        }

        return -1;
    }

    private void Announce(ActiveBuffData buff)
    {
        var slot = FindSlot(default);
        if (slot < 0)
        {
            throw new InvalidOperationException(
                "Number of active Buffs exceeds capacity of network array. Updates need to be made to handle additional Buffs active on the BuffReceiver."
            );
        }

        var slots = ActiveBuffNetworkIds;
        slots[slot] = buff;
        // The lowest free slot is taken, so slot 25 is reached only when the 25 before it are
        // full; 32 * 3 / 4 is 24.
        if (slot > ActiveCapacity * 3 / 4)
        {
            _logger.LogWarning(
                "Active Buff capacity has reached greater than 75 percent of networked capacity. The networked capacity should be reviewed."
            );
        }
    }

    /// <summary>Those that come meanwhile are not told, and one may end them all.</summary>
    private void TellBuffs(int amount, NetworkId other, InternalBuffEventType eventType)
    {
        var count = _active.Count;
        for (var index = 0; index < Math.Min(count, _active.Count); index++)
        {
            _active[index].Buff.TriggerInternalEvent(amount, other, eventType);
        }
    }

    private void OnActiveBuffsChanged()
    {
        // The authority's own list is the one the array is written from.
        if (HasStateAuthority)
        {
            return;
        }

        // All anew: one that ended and was given again between two snapshots has its id, but another object.
        _active.Clear();
        // An id for which no Buff is found here is passed over, so the list may be shorter than
        // the array's used part.
        foreach (var (buffId, networkId) in ActiveBuffNetworkIds)
        {
            if (Runner.FindBehaviour<Buff>(networkId) is { } buff)
            {
                _active.Add(new(buffId, buff));
            }
        }
    }

    /// <summary>An entry without an object is free.</summary>
    public readonly record struct ActiveBuffData(uint BuffId, NetworkId NetworkId);

    /// <summary>The id is kept beside the buff, whose own cannot be read once its object has gone.</summary>
    private readonly record struct ActiveBuff(uint BuffId, Buff Buff);
}

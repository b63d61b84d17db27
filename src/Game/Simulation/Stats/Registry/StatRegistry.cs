using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>An object's numbers with all their modifiers: a holder for each kind of stat record.</summary>
public sealed partial class StatRegistry : SimulationBehaviour
{
    [Serialized]
    internal bool _clearOnDespawn = true;

    private readonly Dictionary<Type, IHolder> _holders = [];
    private Holder<CharacterStats>? _characterStatsHolder;
    private Holder<FirearmStats>? _firearmStatsHolder;
    private Holder<HitPointStats>? _hitPointStatsHolder;
    private bool _hasFoundSources;

    private interface IHolder
    {
        void Clear();
    }

    /// <summary>Works at any time, also before the spawn, and always gives the same one.</summary>
    public Holder<T> GetHolder<T>()
        where T : unmanaged
    {
        if (!_holders.TryGetValue(typeof(T), out var holder))
        {
            _holders[typeof(T)] = holder = new Holder<T>(this);
        }

        return (Holder<T>)holder;
    }

    public bool TryGetCharacterStats(out CharacterStats characterStats)
    {
        var holder = _characterStatsHolder ??= GetHolder<CharacterStats>();
        if (!holder.TryGetStats(out characterStats))
        {
            return false;
        }

        characterStats.KeepMoving(holder.StaticStats);
        return true;
    }

    public bool TryGetFirearmStats(out FirearmStats firearmStats) =>
        (_firearmStatsHolder ??= GetHolder<FirearmStats>()).TryGetStats(out firearmStats);

    public bool TryGetHitPointStats(out HitPointStats hitPointStats) =>
        (_hitPointStatsHolder ??= GetHolder<HitPointStats>()).TryGetStats(out hitPointStats);

    protected override void Spawned()
    {
        if (_hasFoundSources)
        {
            return;
        }

        _hasFoundSources = true;
        AddSources<FirearmStats>();
        AddSources<CharacterStats>();
        AddSources<HitPointStats>();
    }

    protected override void Despawned()
    {
        if (!_clearOnDespawn)
        {
            return;
        }

        foreach (var holder in _holders.Values)
        {
            holder.Clear();
        }
    }

    private void AddSources<T>()
        where T : unmanaged
    {
        foreach (var source in SceneObject.GetAll<IApplyStatModifiers<T>>())
        {
            GetHolder<T>().AddDynamicStatModifiers(source);
        }
    }
}

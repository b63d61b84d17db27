using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Deals damage in a character's name, and keeps what came of it.</summary>
public sealed partial class DamageDealer : NetworkBehaviour, IProvideModelOutput<DamageDealer.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal Spectatable? _spectatable;

    [AutoGet]
    internal TeamOwner? _teamOwner;

    [AutoGet]
    internal IDamageBuffs? _buffReceiver;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [Inject]
    private NetworkDamageIdLookup _damageIdLookup = null!;

    private DoubleBuffer<List<DealDamageResult>> _dealDamageResultsThisFrame = new(new(3), new(3));
    private int _damageCache;

    [Networked(nameof(FollowKills))]
    public partial int NumKills { get; private set; }

    [Networked(nameof(FollowCivilianKills))]
    public partial int NumCivilianKills { get; private set; }

    [Networked]
    public partial float LastDealtDamageTime { get; private set; }

    [Networked]
    public partial float LastDealtCriticalDamageTime { get; private set; }

    public Spectatable? Spectatable => _spectatable;
    public NetworkTeamId NetworkTeamId => _teamOwner?.Team ?? NetworkTeamId.Invalid;

    internal NetworkId BuffReceiverId => _buffReceiver is null ? default : Object.Id;

    public bool IsAi() => !Object.InputAuthority.IsValid;

    public Model GetModel() => _model;

    /// <summary>Its list is good until the next frame.</summary>
    public SimulationOutput GetSimulationOutput() =>
        this.HasValidObject()
            ? new(Since(LastDealtDamageTime), Since(LastDealtCriticalDamageTime), _dealDamageResultsThisFrame.Next)
            : new(float.PositiveInfinity, float.PositiveInfinity, []);

    public DealDamageResult DealDamage(in DealDamageRequest dealDamageRequest)
    {
        if (dealDamageRequest.DamageReceiver is not { } receiver || !receiver.HasValidObject())
        {
            return default;
        }

        // A grenade may outlive the one who threw it.
        if (!this.HasValidObject())
        {
            return receiver.TakeDamage(null, dealDamageRequest, NetworkTeamId.Invalid);
        }

        var result = receiver.TakeDamage(this, dealDamageRequest, NetworkTeamId);
        _dealDamageResultsThisFrame.Current.Add(result);
        if (result.IsKill)
        {
            CreditKill(receiver, dealDamageRequest.DamageId);
        }

        if (result.DamageDealt > 0)
        {
            if (HasStateAuthority)
            {
                _buffReceiver?.OnDamageDealt(result.DamageDealt, receiver.BuffReceiverId);
            }

            LastDealtDamageTime = dealDamageRequest.SimulationTime;
            LastDealtCriticalDamageTime = result.IsCriticalHit ? LastDealtDamageTime : LastDealtCriticalDamageTime;
            _damageCache += result.DamageDealt;
        }

        return result;
    }

    /// <summary>On the authority: deals damage that no other peer works out, such as an explosion's, and tells them of it.</summary>
    /// <param name="originator">The object that does the harm.</param>
    /// <param name="sparesTeam">If not, nobody is credited either.</param>
    public DealDamageResult DealToldDamage(
        in DealDamageRequest dealDamageRequest,
        NetworkId originator,
        bool sparesTeam = true
    )
    {
        var receiver = dealDamageRequest.DamageReceiver!;
        if (!this.HasValidObject())
        {
            return receiver.TakeToldDamage(dealDamageRequest, originator);
        }

        var result = sparesTeam
            ? DealDamage(dealDamageRequest)
            : receiver.TakeDamage(this, dealDamageRequest, NetworkTeamId.Invalid);
        if (result.DamageDealt < 1)
        {
            return result;
        }

        receiver.TellOthers(originator, dealDamageRequest, result);
        if (this.HasValidObject() && !HasInputAuthority)
        {
            _damageIdLookup.TryGetLookupId(dealDamageRequest.DamageId, out var index);
            AddDamageDealtRPC(
                receiver,
                result.DamageDealt,
                result.DamageType,
                dealDamageRequest.SimulationTime,
                index,
                showDamageNumbers: true
            );
        }

        return result;
    }

    /// <summary>Tells all peers of damage that they do not work out themselves, such as an explosion's.</summary>
    [Rpc]
    public partial void AddDamageDealtRPC(
        DamageReceiver? receiver,
        int damage,
        DamageType type,
        float time,
        int damageIdIndex,
        bool showDamageNumbers
    );

    protected override void Spawned()
    {
        (_damageCache, _model.NumKills.Value, _model.CivKills.Value) = (0, NumKills, NumCivilianKills);
        _dealDamageResultsThisFrame.Current.Clear();
    }

    protected override void Tick()
    {
        if (_damageCache > 0 && Runner.IsForward && Runner.Tick % TickLoop.Rate == 0)
        {
            _characterEventPublisher?.PublishEvent(new DealDamageEvent(_damageCache));
            _damageCache = 0;
        }
    }

    protected override void PublishOutputs()
    {
        _dealDamageResultsThisFrame.Swap();
        _dealDamageResultsThisFrame.Current.Clear();
    }

    private float Since(float time) => time > 0 ? Runner.SimulationRenderTime - time : float.PositiveInfinity;

    private void OnAddDamageDealtRPC(
        DamageReceiver? receiver,
        int damage,
        DamageType type,
        float time,
        int damageIdIndex,
        bool showDamageNumbers
    )
    {
        if (receiver is null)
        {
            return;
        }

        _damageIdLookup.TryGetShortId(damageIdIndex, out var damageId);
        receiver.DamageDealtById = damageId;
        _dealDamageResultsThisFrame.Current.Add(
            new()
            {
                DamagePosition = receiver.Transform.Position,
                DamageDealt = damage,
                DamageType = type,
                SimulationTime = time,
                ShowDamageNumbers = showDamageNumbers && HasInputAuthority,
            }
        );
    }

    /// <summary>The times are infinite until there has been such a hit.</summary>
    public readonly record struct SimulationOutput(
        float TimeSinceDealtDamage,
        float TimeSinceDealtCriticalDamage,
        IReadOnlyList<DealDamageResult> DealDamageResults
    );

    /// <summary>The tally of what it has done.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> NumKills { get; } = new();
        public ReactiveProperty<int> CivKills { get; } = new();
    }
}

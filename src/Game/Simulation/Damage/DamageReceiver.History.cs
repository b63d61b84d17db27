using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// Where the last hits came from, for the HUD's indicators and for the memory of the AI.
public sealed partial class DamageReceiver : IProvideModelOutput<DamageReceiver.Model>
{
    private const double RecentShareOfRechargeDelay = 0.8;

    private readonly Model _model = new();
    private readonly List<ReceivedDamageEvent> _receivedDamages = new(5);
    private readonly List<AiDamageEvent> _damageHistoryForAi = new(5);
    private readonly List<ReceivedDamageEventRenderOutput> _renderOutputs = new(5);

    [AutoGet]
    internal StatRegistry? _statRegistry;

    /// <summary>Metres within which two sources count as one.</summary>
    [Serialized]
    internal float _receivedDamageSourcePositionQuantizationFactor = 0.5f;

    [Serialized]
    internal float _pruneReceivedDamageDuration = 5;

    private DoubleBuffer<List<DealDamageResult>> _dealDamageResultsThisFrame = new(new(3), new(3));

    [Inject(Optional = true)]
    private CameraManager? _cameraManager;

    private int _recentHealthDamage;

    public Model GetModel() => _model;

    /// <summary>Its lists are good until the next frame.</summary>
    public SimulationOutput GetSimulationOutput() =>
        new(_recentHealthDamage, _renderOutputs, _dealDamageResultsThisFrame.Next);

    public ReadOnlySpan<AiDamageEvent> GetDamageHistoryForAi() => CollectionsMarshal.AsSpan(_damageHistoryForAi);

    /// <summary>Tells clients of damage that they do not work out themselves, such as an explosion's.</summary>
    [Rpc]
    public partial void AddReceivedDamageEventRPC(
        NetworkId originator,
        Vector3 source,
        int amount,
        DamageType type,
        float time,
        int damageIdIndex
    );

    /// <summary>The player himself is told like of any other hit.</summary>
    internal void TellOthers(NetworkId originator, in DealDamageRequest request, in DealDamageResult result)
    {
        if (!HasInputAuthority)
        {
            _networkDamageIdLookup.TryGetLookupId(request.DamageId, out var index);
            AddReceivedDamageEventRPC(
                originator,
                request.SourcePosition,
                result.DamageDealt,
                result.DamageType,
                request.SimulationTime,
                index
            );
        }
    }

    protected override void Tick()
    {
        if (Runner.IsResimulation)
        {
            return;
        }

        var now = Runner.SimulationTime;
        if (
            _recentHealthDamage > 0
            && _statRegistry?.TryGetHitPointStats(out var stats) == true
            && stats.HealthRechargeDelay > 0
            && stats.HealthRechargeDelay * RecentShareOfRechargeDelay < now - _hitPoints?.LastTookDamageTime
        )
        {
            _recentHealthDamage = 0;
        }

        for (var index = _receivedDamages.Count - 1; index >= 0; index--)
        {
            if (_receivedDamages[index].Time < now - _pruneReceivedDamageDuration)
            {
                _receivedDamages.RemoveAt(index);
            }
        }

        _damageHistoryForAi.Clear();
        foreach (var hit in _receivedDamages)
        {
            _damageHistoryForAi.Add(new(hit.OriginatorId, hit.Source, hit.Amount, AgeOf(hit, now)));
        }

        SourcePosition = Vector3.Zero;
    }

    protected override void PublishOutputs()
    {
        _renderOutputs.Clear();
        if (_cameraManager is not null)
        {
            foreach (var hit in _receivedDamages)
            {
                var seen = _cameraManager.MainCamera.Transform.InverseTransformPoint(hit.Source);
                _renderOutputs.Add(
                    new(
                        Scalars.Clamp01(AgeOf(hit, Runner.SimulationRenderTime)),
                        float.RadiansToDegrees(MathF.Atan2(seen.Z, seen.X))
                    )
                );
            }
        }

        _dealDamageResultsThisFrame.Swap();
        _dealDamageResultsThisFrame.Current.Clear();
    }

    private float AgeOf(in ReceivedDamageEvent hit, float now) => (now - hit.Time) / _pruneReceivedDamageDuration;

    private void ForgetHistory()
    {
        _receivedDamages.Clear();
        _damageHistoryForAi.Clear();
        _dealDamageResultsThisFrame.Current.Clear();
        (_recentHealthDamage, _model.NumDeaths.Value) = (0, NumDeaths);
    }

    private void OnAddReceivedDamageEventRPC(
        NetworkId originator,
        Vector3 source,
        int amount,
        DamageType type,
        float time,
        int damageIdIndex
    )
    {
        _networkDamageIdLookup.TryGetShortId(damageIdIndex, out var damageId);
        DamageDealtById = damageId;
        if (IsProxy)
        {
            AddReceivedDamageEvent(originator, source, amount, type, time);
        }
    }

    /// <summary>Equal hits from one spot refresh one indicator instead of stacking.</summary>
    private void AddReceivedDamageEvent(NetworkId originator, Vector3 source, int amount, DamageType type, float time)
    {
        var grid = _receivedDamageSourcePositionQuantizationFactor;
        var hit = new ReceivedDamageEvent(originator, time, amount, Vector3.Round(source / grid) * grid);
        for (var index = 0; index < _receivedDamages.Count; index++)
        {
            if (_receivedDamages[index] with { Time = time } == hit)
            {
                _receivedDamages[index] = hit;
                return;
            }
        }

        _recentHealthDamage += type == DamageType.Health ? amount : 0;
        _receivedDamages.Add(hit);
    }

    public readonly record struct SimulationOutput(
        int RecentlyReceivedHealthDamageAmount,
        IReadOnlyList<ReceivedDamageEventRenderOutput> ReceivedDamageRenderOutputs,
        IReadOnlyList<DealDamageResult> DealDamageResultsThisFrame
    );

    /// <summary>The angle is 90 straight ahead of the camera, 0 to its right and -90 behind it.</summary>
    public readonly record struct ReceivedDamageEventRenderOutput(
        float NormalizedTimeSinceReceived,
        float IndicatorAngle
    );

    public readonly record struct AiDamageEvent(
        NetworkId OriginatorId,
        Vector3 SourcePosition,
        int Amount,
        float NormalizedTimeSinceReceived
    );

    private readonly record struct ReceivedDamageEvent(NetworkId OriginatorId, float Time, int Amount, Vector3 Source);

    /// <summary>The tally of what it has suffered.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> NumDeaths { get; } = new();
    }
}

using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>How hard the police push back. It only ever rises: with each civilian killed and each officer sent home.</summary>
public sealed partial class HeatManager : NetworkBehaviour, IProvideModelOutput<HeatManager.Model>
{
    public const int MAX_HEAT_MILESTONES = 3;

    [Serialized]
    internal int _heatPerMilestone = 350_000;

    [Serialized]
    internal int _heatPerTicketRefund = 14_000;

    [Serialized]
    internal int _civilianKillHeatSpikeAmount = 140_000;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceData = null!;

    [Inject(Optional = true)]
    private Locator<IHeatBanner>? _bannerLocator;

    private readonly Model _model = new();

    [Networked(nameof(OnCurrentHeatChanged))]
    public partial int CurrentHeat { get; private set; }

    /// <summary>0 to 3.</summary>
    [Networked(nameof(OnCurrentMilestoneChanged))]
    public partial int CurrentMilestone { get; private set; }

    /// <summary>0 to 1, in thirds.</summary>
    public float HeatMilestoneRatio => CurrentMilestone < 1 ? 0 : (float)CurrentMilestone / MAX_HEAT_MILESTONES;

    public bool LastMilestoneReached => CurrentMilestone >= MAX_HEAT_MILESTONES;

    public Model GetModel() => _model;

    /// <summary>One raise reaches one milestone at most, and after the last there is nothing to raise.</summary>
    public void RaiseHeatLevel(int amount)
    {
        if (!HasStateAuthority || LastMilestoneReached)
        {
            return;
        }

        var heat = CurrentHeat + amount;
        if (heat > _heatPerMilestone * (CurrentMilestone + 1))
        {
            CurrentMilestone++;
        }

        CurrentHeat = heat;
    }

    public void RaiseHeatOnCivKill() => RaiseHeatLevel(_civilianKillHeatSpikeAmount);

    public void RaiseHeatOnTicketRefund(int ticketAmount) => RaiseHeatLevel(ticketAmount * _heatPerTicketRefund);

    protected override void OnEnable() => DamageDealer.OnCivilianKilled += RaiseHeatOnCivKill;

    protected override void OnDisable() => DamageDealer.OnCivilianKilled -= RaiseHeatOnCivKill;

    protected override void Start() => InitializeAsync().Forget();

    protected override void Spawned() => _model.MilestoneOnArrival = HasStateAuthority ? 0 : CurrentMilestone;

    private async Task InitializeAsync()
    {
        var match = await _matchInstanceData.ToTask(DestroyToken);
        if (HasStateAuthority)
        {
            CurrentMilestone = match.InitialHeatMilestone;
        }
    }

    private void OnCurrentHeatChanged() =>
        _model.HeatSliderFraction.Value =
            CurrentHeat > MAX_HEAT_MILESTONES * _heatPerMilestone
                ? 1
                : (float)(CurrentHeat - _heatPerMilestone * CurrentMilestone) / _heatPerMilestone;

    private void OnCurrentMilestoneChanged()
    {
        _model.CurrentMilestone.Value = CurrentMilestone;
        if (CurrentMilestone != _model.MilestoneOnArrival && _bannerLocator?.TryGetInstance(out var banner) == true)
        {
            banner.ShowHeatMilestoneReached(isLast: LastMilestoneReached);
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<int> CurrentMilestone { get; } = new();
        public ReactiveProperty<int> MaxMilestone { get; } = new(MAX_HEAT_MILESTONES);

        /// <summary>What a peer who comes late finds, and is not told of.</summary>
        public int MilestoneOnArrival { get; internal set; }

        /// <summary>How far it is to the next milestone. Above 1 if the last raise was worth more than one.</summary>
        public ReactiveProperty<float> HeatSliderFraction { get; } = new();
    }
}

/// <summary>Whoever announces that the police bring in heavier officers.</summary>
public interface IHeatBanner
{
    void ShowHeatMilestoneReached(bool isLast);
}

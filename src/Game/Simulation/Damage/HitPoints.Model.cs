/*
 * Reports health, armour, invulnerability and death to the HUD, presentation and analytics,
 * without changing the stored pools. Tick calls PublishModel on forward ticks once the stats are
 * there, after setting the evaluated maxima that the values here are measured against. It fills
 * the one reactive Model that GetModel hands out, whereas Payload and RenderOutput are worked out
 * when asked for. AnnounceDeath is the change callback of the networked TimeOfDeath.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// What the HUD, presentation and analytics are told.
public sealed partial class HitPoints : IProvideModelOutput<HitPoints.Model>, IOutlineSource
{
    private const float LowHealth = 0.3f;

    private readonly Model _model = new();
    private readonly DeathEvent _deathEvent = new();

    [AutoGet]
    internal ILowHealthVoice? _voicePlayer;

    [AutoGet]
    internal CharacterModelRoot? _characterModelRoot;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [Serialized]
    internal float _lowHealthShoutDelay = 15;

    [Inject]
    private SimulationModel _simulationModel = null!;

    [Inject]
    private Locator<ICasualtyAlerts> _alertsLocator = null!;

    public float NormalizedHealth => ShareOf(GetCurrentHealth(_evaluatedMaxHealth), _evaluatedMaxHealth);
    public float NormalizedArmor => ShareOf(GetCurrentArmour(_evaluatedMaxArmour), _evaluatedMaxArmour);

    OutlineFacts IOutlineSource.OutlineFacts =>
        GetRenderOutput().IsInvulnerable ? OutlineFacts.IsInvulnerable : OutlineFacts.None;

    public Model GetModel() => _model;

    /// <summary>
    /// The object is checked first because IsInvulnerable reads networked state and the runner's
    /// time, and this may be asked of an object that is not valid.
    /// </summary>
    public RenderOutput GetRenderOutput() => new(this.HasValidObject() && IsInvulnerable);

    /// <summary>
    /// While he is down, the health figures are those of the bleed-out health, and the present
    /// armour reads 0 beside the last maximum he had on his feet.
    /// </summary>
    public Payload GetPayload() =>
        new(
            GetCurrentHealth(_evaluatedMaxHealth),
            _evaluatedMaxHealth,
            GetCurrentArmour(_evaluatedMaxArmour),
            _evaluatedMaxArmour,
            IsBleedingOut,
            IsAlive
        );

    /// <summary>
    /// The maxima are 0 from Spawned until stats arrive, and the share is then 0 rather than the
    /// result of a division by zero.
    /// </summary>
    private static float ShareOf(int points, int most) => most > 0 ? (float)points / most : 0;

    private void PublishModel(in HitPointStats stats)
    {
        // Who gets up sees what his helper has given him: what he had left to bleed would look like good health.
        var isGettingUp = State == CharacterState.Reviving;
        // If he was given 50 of 100 health and has 80 of 100 left to bleed, this shows 50 while he
        // is being revived, where GetCurrentHealth would still answer 80.
        var (present, most) = isGettingUp
            ? (HealthOffset, stats.MaxHealth)
            : (GetCurrentHealth(_evaluatedMaxHealth), _evaluatedMaxHealth);

        // The dead may have bleed-out health that they never got to use.
        var health = TimeOfDeath > Living ? 0 : present;
        _model.MaxArmour.Value = _evaluatedMaxArmour;
        _model.MaxHealth.Value = most;
        _model.CurrentHealth.Value = health;
        _model.CurrentArmour.Value = GetCurrentArmour(_evaluatedMaxArmour);
        _model.NormalizedHealth.Value = ShareOf(health, most);
        // Holds on every forward tick while health is above 0 and below 30 percent, so the delay
        // is handed over with each call. The downed are left out, because their share is one of
        // bleed-out health.
        if (_voicePlayer is not null && _model.NormalizedHealth.Value is > 0 and < LowHealth && !IsDownedState)
        {
            _voicePlayer.PlayHealthDropByChance(_lowHealthShoutDelay);
        }
    }

    private void AnnounceDeath()
    {
        // The callback also runs when a respawn sets the time back to -1, which is no death.
        if (TimeOfDeath <= 0)
        {
            return;
        }

        _characterEventPublisher?.PublishEvent(_deathEvent);
        // The custody alert is for a fallen teammate only: not for deployables, not for the local
        // player himself, and only during a running match that is not player versus player.
        if (
            _characterModelRoot?.CharacterModel is { IsDeployable: false } fallen
            && _simulationModel.LocalPlayer.Value is { } local
            && local != fallen
            && FriendlyTeamCheck(_simulationModel.LocalPlayerTeam.Value)
            && Match is { PlayerVersusPlayer: false, IsInProgress: true }
            && _alertsLocator.TryGetInstance(out var alerts)
        )
        {
            alerts.ShowEnteredCustody(fallen);
        }
    }

    public readonly record struct RenderOutput(bool IsInvulnerable);

    /// <summary>What analytics records of a character's health.</summary>
    public readonly record struct Payload(
        float CurrentHealth,
        float MaxHealth,
        float CurrentArmour,
        float MaxArmour,
        bool IsBleedingOut,
        bool IsAlive
    );

    /// <summary>A character's health and armour, for the HUD.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> CurrentHealth { get; } = new();
        public ReactiveProperty<int> CurrentArmour { get; } = new();
        public ReactiveProperty<int> MaxHealth { get; } = new();
        public ReactiveProperty<int> MaxArmour { get; } = new();
        public ReactiveProperty<int> NumDowns { get; } = new();
        public ReactiveProperty<float> NormalizedHealth { get; } = new();
    }
}

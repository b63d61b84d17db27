using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// How much the house knows of the heist. Once it is alerted, the news reaches everybody in it, the farthest last, and a
/// moment later the heist is loud for good.
/// </summary>
public sealed partial class GlobalHeistAlertness : NetworkBehaviour, IProvideModelOutput<GlobalHeistAlertness.Model>
{
    /// <summary>Seconds from when the last of them knows.</summary>
    public const float DelayBetweenAlertAndLoudMode = 1;

    public const string TouchGuardAlertMessage = "ALERT_GUARD_TOUCH";
    public const string SightGuardAlertMessage = "ALERT_GUARD_SIGHT";
    public const string AudioGuardAlertMessage = "ALERT_GUARD_AUDIO";

    private readonly Model _model = new();
    private readonly List<AlertRequest> _alertSchedule = new(16);

    [Serialized]
    internal float _delayAlertSecondsPerMeter = 1;

    [Serialized]
    internal SoundBankAsset? _alarmSoundBankAsset;

    [Serialized, SoundOf(nameof(_alarmSoundBankAsset))]
    internal string _alarmSoundName = "LoudModeAlarm";

    [Serialized]
    internal int _alarmLoopCount = 3;

    // Both are missing where characters play in a scope that has no game around it.
    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    [Inject(Optional = true)]
    private Locator<IAlarmBanner>? _alarmBannerLocator;

    private HeistAlertnessIndicator? _alerter;
    private Throttler _loudModeTimer = new(DelayBetweenAlertAndLoudMode);

    /// <summary>The police are on their way.</summary>
    [Networked(nameof(OnLoudModeChanged))]
    public partial bool LoudMode { get; private set; }

    /// <summary>Somebody has raised the alarm: there is no way back to a quiet heist.</summary>
    [Networked(nameof(OnAlertedChanged))]
    public partial bool Alerted { get; private set; }

    public Model GetModel() => _model;

    /// <summary>Called on the authority for a guard or a witness. The banner comes when the heist is loud.</summary>
    public void AlertEveryone(HeistAlertnessIndicator alerter)
    {
        if (!Alerted)
        {
            (_alerter, Alerted) = (alerter, true);
            CreateNpcAlertSchedule(alerter.Transform.Position);
        }
    }

    /// <summary>Called on the authority for an alarm device, which is heard at once.</summary>
    public void AlertEveryone(AlertMessage alertMessage, Vector3 positionOfAlert)
    {
        if (!Alerted)
        {
            Alerted = true;
            CreateAlertedNotificationRPC(alertMessage);
            CreateNpcAlertSchedule(positionOfAlert);
        }
    }

    /// <summary>At once, for trying out what comes then.</summary>
    internal void GoLoud() => (Alerted, LoudMode) = (true, true);

    protected override void Spawned()
    {
        _alertSchedule.Clear();
        (_alerter, _model.Alerted.Value, _model.LoudMode.Value) = (null, false, false);
        _loudModeTimer.Reset();
    }

    protected override void Tick()
    {
        if (!HasStateAuthority || LoudMode || !Alerted)
        {
            return;
        }

        if (_alertSchedule.Count > 0)
        {
            AlertThoseWhoseTimeHasCome();
        }
        else if (_loudModeTimer.TryTick(Runner.DeltaTime))
        {
            LoudMode = true;
            AnnounceAlerter();
        }
    }

    private void CreateNpcAlertSchedule(Vector3 alertPosition)
    {
        foreach (var witness in Runner.GetAllBehaviours(new List<HeistAlertnessIndicator>()))
        {
            if (!witness.Alerted)
            {
                var distance = Vector3.Distance(witness.Transform.Position, alertPosition);
                _alertSchedule.Add(new(Runner.SimulationTime + distance * _delayAlertSecondsPerMeter, witness));
            }
        }
    }

    private void AlertThoseWhoseTimeHasCome()
    {
        for (var index = _alertSchedule.Count - 1; index >= 0; index--)
        {
            var (time, witness) = _alertSchedule[index];
            if (time > Runner.SimulationTime)
            {
                continue;
            }

            _alertSchedule.RemoveAt(index);
            if (witness.HasValidObject())
            {
                witness.AlertMe();
            }
        }
    }

    private void AnnounceAlerter()
    {
        if (_alerter?.GetAlertMessage is { } message && message.GetAlertMessage().IsValid)
        {
            CreateAlertedNotificationRPC(message);
        }
        else if (_alerter is not null)
        {
            CreateGuardAlertedNotificationRPC(_alerter.AlertType);
        }
    }

    [Rpc(nameof(ShowAlert))]
    private partial void CreateAlertedNotificationRPC(AlertMessage? alertMessage);

    [Rpc(nameof(ShowGuardAlert))]
    private partial void CreateGuardAlertedNotificationRPC(HeistAlertnessIndicator.AlertStimulusType stimulusType);

    private void ShowAlert(AlertMessage? alertMessage) =>
        Announce(alertMessage?.GetAlertMessage() ?? AlertMessage.DefaultAlertMessage);

    private void ShowGuardAlert(HeistAlertnessIndicator.AlertStimulusType stimulusType) =>
        Announce(
            stimulusType switch
            {
                HeistAlertnessIndicator.AlertStimulusType.Touch => TouchGuardAlertMessage,
                HeistAlertnessIndicator.AlertStimulusType.Sight => SightGuardAlertMessage,
                HeistAlertnessIndicator.AlertStimulusType.Audio => AudioGuardAlertMessage,
                _ => AlertMessage.DefaultAlertMessage,
            }
        );

    private void Announce(LocalisationKey message)
    {
        if (_alarmBannerLocator?.TryGetInstance(out var banner) == true)
        {
            banner.ShowPoliceAlerted(message);
        }

        PlayAlarmSound();
    }

    private void PlayAlarmSound()
    {
        if (
            _alarmSoundBankAsset is not null
            && _alarmSoundName is not (null or "")
            && _soundManager?.TryGetSoundPlayer(_alarmSoundBankAsset, _alarmSoundName, out var alarm) == true
        )
        {
            alarm.Play3D(Transform.Position, loopCount: _alarmLoopCount);
        }
    }

    private void OnAlertedChanged() => _model.Alerted.Value = Alerted;

    private void OnLoudModeChanged() => _model.LoudMode.Value = LoudMode;

    public sealed class Model
    {
        public ReactiveProperty<bool> Alerted { get; } = new();
        public ReactiveProperty<bool> LoudMode { get; } = new();
    }

    /// <param name="AlertTime">In simulation time.</param>
    private readonly record struct AlertRequest(float AlertTime, HeistAlertnessIndicator HeistAlertnessIndicator);
}

using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class DamageDealer
{
    private const int MostKillsInATick = 8;

    [AutoGet]
    internal IKillsEventInvoker? _killsEventInvoker;

    [AutoGet]
    internal IAnalyticsPayloadSource? _analyticsPayloadSource;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private Locator<ICasualtyAlerts> _alertsLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    [Inject(Optional = true)]
    private AnalyticsFacade? _analyticsFacade;

    /// <summary>Raised on the authority for each killed civilian, whoever did it.</summary>
    public static event Action OnCivilianKilled
    {
        add => Application.Current.Facility<CivilianKills>().Listeners += value;
        remove => Application.Current.Facility<CivilianKills>().Listeners -= value;
    }

    private void CreditKill(DamageReceiver receiver, ShortId damageId)
    {
        if (!HasStateAuthority || receiver.KillType is not (KillType.Civilian or KillType.Normal))
        {
            return;
        }

        _analyticsFacade?.WriteTitleEventAsync(
            "Kill",
            "DamageDealer",
            _analyticsPayloadSource?.GetPayload(),
            "DamageReceiver",
            receiver._analyticsPayloadSource?.GetPayload()
        );
        var isCivilian = receiver.KillType == KillType.Civilian;
        if (isCivilian)
        {
            NumCivilianKills++;
            _characterEventPublisher?.PublishEvent(new CivilianKillEvent());
        }
        else
        {
            NumKills++;
            _characterEventPublisher?.PublishEvent(new KillEvent(receiver.HeadShotted));
        }

        OnKillRPC(receiver.Object.Id, isCivilian, damageId.Value);
    }

    /// <summary>Two kills in a tick are one change. More than a handful no host means honestly.</summary>
    private void FollowKills(int previous)
    {
        _model.NumKills.Value = NumKills;
        for (var news = Math.Min(NumKills - previous, MostKillsInATick); news > 0; news--)
        {
            _killsEventInvoker?.InvokeKill();
        }
    }

    private void FollowCivilianKills() => _model.CivKills.Value = NumCivilianKills;

    [Rpc(nameof(AnnounceKill))]
    private partial void OnKillRPC(NetworkId receiverId, bool isCivilian, string? damageId);

    private void AnnounceKill(NetworkId receiverId, bool isCivilian, string? damageId)
    {
        if (isCivilian && _alertsLocator.TryGetInstance(out var alerts))
        {
            alerts.ShowCivilianKilled();
        }

        if (isCivilian && HasStateAuthority)
        {
            Application.Facility<CivilianKills>().Listeners?.Invoke();
        }

        var receiver = Runner.FindBehaviour<DamageReceiver>(receiverId);
        if (!_matchLocator.TryGetInstance(out var match))
        {
            _logger.LogError("A kill was announced before the match was there, and counts for nobody.");
        }
        else if (receiver is null && receiverId != default)
        {
            _logger.LogError("DamageDealer.OnKillRPC: Failed to find DamageReceiver for NetworkId: {0}", receiverId);
        }
        else
        {
            match.OnKill(this, receiver, damageId);
        }
    }

    private sealed class CivilianKills
    {
        public Action? Listeners { get; set; }
    }
}

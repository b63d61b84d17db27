/*
 * Decides when an entry is open and how many purchases are left. Initialize sorts the bundle's
 * windows and calls UpdateTiming, which picks the current or next window, works out the limit and
 * starts a timer that calls UpdateTiming again at the next opening or closing. The results go out
 * through enabled, startTime, endTime and purchasesAvailable. Initialize has to run before
 * UpdateTiming, because it sets the services that the methods read.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>The windows in which an offer is open, by the server's clock, and how often it can be bought in each.</summary>
public sealed partial class StoreInventoryInstance
{
    private const int Unlimited = -1;
    private static readonly TimeSpan AllowedServerTimeVariance = TimeSpan.FromMinutes(30);

    /// <summary>
    /// Holds either the wait for the server's clock or the timer of the window. Assigning a new one
    /// disposes the old, so the two never run side by side.
    /// </summary>
    private readonly SerialDisposable _windowTimer = new();
    /// <summary>
    /// Null until UpdateTiming has found a window; until then CalculateMaxPurchases reports no
    /// limit.
    /// </summary>
    private BundleInventoryConfigTiming? currentTiming;
    private List<BundleInventoryConfigTiming> sortedTiming = [];
    private DateTime _lastServerTime = DateTime.MinValue;
    private GlobalModel _globalModel = null!;
    private PlayFabTimeFacade _time = null!;
    private AuthFacade _auth = null!;
    private PlayFabStatisticsFacade _statistics = null!;
    private ILogger _logger = null!;

    public bool IsPurchaseAvailable => purchasesAvailable.Value != 0;

    private DateTime Now => _time.CurrentTime.Value;

    /// <param name="refreshCounts">Whether purchases of an earlier window may be forgotten.</param>
    public void Initialize(
        bool refreshCounts,
        GlobalModel globalModel,
        PlayFabTimeFacade time,
        AuthFacade auth,
        PlayFabStatisticsFacade statistics,
        ILogger logger
    )
    {
        (_globalModel, _time, _auth, _statistics, _logger) = (globalModel, time, auth, statistics, logger);
        // UpdateTiming takes the first window that is not over, and the one before it as its
        // predecessor, so it relies on this order. What is no bundle gets an empty list.
        sortedTiming = [.. ((item.Config as BundleInventoryConfig)?.Timing ?? []).Order()];
        UpdateTiming(refreshCounts);
        if (sortedTiming.Count == 0)
        {
            return;
        }

        SetupServerTimeSubscription();
        // Notes the first viewing once, and only when the entry is open and the clock is known.
        // GetDurationFromFirstViewed counts the player's own time from there.
        _lifetime.Add(
            enabled
                .CombineLatest(time.CurrentTime, (isOpen, now) => (isOpen, now))
                .Where(state => state.isOpen && state.now != DateTime.MinValue)
                .Take(1)
                .Subscribe(state => globalModel.ViewedItemsState.SetFirstViewed(ItemName, state.now))
        );
        _lifetime.Add(
            purchasesAvailable
                .Where(left => left == 0)
                .Subscribe(_ =>
                {
                    logger.LogDebug("{Item} disabled because at max num purchases", item.ItemInstance.ItemInstanceId);
                    enabled.Value = false;
                })
        );
    }

    /// <summary>Finds the window that is open or comes next. It is called again when that opens or closes.</summary>
    public void UpdateTiming(bool refreshCounts)
    {
        // DateTime.MinValue means that the server's time is not known yet. The call is then
        // repeated, with the same refreshCounts, at the first real time.
        if (Now == DateTime.MinValue)
        {
            _windowTimer.Disposable = _time
                .CurrentTime.Where(now => now != DateTime.MinValue)
                .Take(1)
                .Subscribe(_ => UpdateTiming(refreshCounts));
            return;
        }

        _windowTimer.Disposable = null;
        // Windows count in the special offers store alone; elsewhere the entry stays open and
        // without a limit.
        if (StoreName != PlayFabStoreConfig.StoreName_SpecialOffers || sortedTiming.Count == 0)
        {
            return;
        }

        // The limit is the window's, so the window has to be known before anybody asks whether a purchase is left.
        var index = sortedTiming.FindIndex(window => window.EndDateTime > Now);
        if (index < 0)
        {
            enabled.Value = false;
            return;
        }

        currentTiming = sortedTiming[index];
        if (refreshCounts)
        {
            ResetNumPurchasesIfNewTiming(ItemName, currentTiming, index > 0 ? sortedTiming[index - 1] : null);
        }

        CalculateMaxPurchases(currentNumPurchases.Value);
        SetupTimingSubscription(ItemName, currentTiming);
    }

    /// <summary>False if the window is over.</summary>
    private bool SetupTimingSubscription(string itemId, BundleInventoryConfigTiming window)
    {
        var now = Now;
        if (window.EndDateTime <= now)
        {
            return false;
        }

        startTime.Value = window.StartDateTime;
        var hasStarted = window.StartDateTime <= now;
        var left = window.EndDateTime - now;
        // Duration gives each player a span of his own within the window, and the shorter of the
        // two decides. With 19 hours of his own and 5 hours of the window left, the offer closes
        // in 5.
        if (hasStarted && window.Duration > 0)
        {
            var personal = GetDurationFromFirstViewed(itemId, window.Duration);
            if (personal <= TimeSpan.Zero)
            {
                enabled.Value = false;
                return true;
            }

            left = personal < left ? personal : left;
        }

        endTime.Value = hasStarted ? now + left : window.EndDateTime;
        enabled.Value = hasStarted && IsPurchaseAvailable;
        // Wakes at the closing of an open window or the opening of a coming one. The counts are
        // not reset on this path.
        _windowTimer.Disposable = Streams
            .Timer(hasStarted ? left : window.StartDateTime - now)
            .Subscribe(_ => UpdateTiming(refreshCounts: false));
        return true;
    }

    /// <summary>
    /// Never negative. Seen 5 hours ago with 24 hours granted leaves 19; an offer not seen yet
    /// still has all 24.
    /// </summary>
    private TimeSpan GetDurationFromFirstViewed(string itemId, int hours)
    {
        var left =
            (_globalModel.ViewedItemsState.FirstViewed(itemId) is { } seen ? seen - Now : TimeSpan.Zero)
            + TimeSpan.FromHours(hours);
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    /// <summary>
    /// Runs whenever the count changes and when a window is chosen. A limit of 3 with 2 bought
    /// leaves 1, and with 5 bought leaves 0; a limit of 0 means none.
    /// </summary>
    private void CalculateMaxPurchases(int count) =>
        purchasesAvailable.Value = currentTiming is { MaxNumPurchases: > 0 } window
            ? Math.Max(0, window.MaxNumPurchases - count)
            : Unlimited;

    /// <summary>Forgets the purchases if the window before this one ended between the player's last two logins.</summary>
    private void ResetNumPurchasesIfNewTiming(
        string itemId,
        BundleInventoryConfigTiming window,
        BundleInventoryConfigTiming? previous
    )
    {
        // Without an earlier window or a limit there is nothing to forget. A window with no start
        // date that runs by the player's own time is left out too.
        if (
            previous is null
            || window.MaxNumPurchases < 1
            || (window.StartDateTime == DateTime.MinValue && window.Duration > 0)
        )
        {
            return;
        }

        var previousEnd = previous.EndDateTime;
        // If the offer has been seen, the earlier window may have ended sooner for the player:
        // from day 1 to day 10 with a Duration of 48 hours, it counts as over on day 3.
        if (previous.Duration > 0 && _globalModel.ViewedItemsState.FirstViewed(itemId) is not null)
        {
            var personalEnd = previous.StartDateTime.AddHours(previous.Duration);
            previousEnd = personalEnd < previousEnd ? personalEnd : previousEnd;
        }

        // It is over by the server's clock; the device's may be wrong.
        if (previousEnd > _auth.GetLastLoginTime())
        {
            _statistics.ResetNumPurchases(itemId);
            // Also raises purchasesAvailable again, through the subscription made in the
            // constructor.
            currentNumPurchases.Value = 0;
        }
    }

    private void SetupServerTimeSubscription() => _lifetime.Add(_time.CurrentTime.Subscribe(ServerTimeChanged));

    /// <summary>
    /// The timer runs for a fixed span, so it is wrong once the clock is set back. From 12:00 to
    /// 11:20 is 40 minutes and has the window worked out anew; back to 11:45 is within the variance
    /// and changes nothing, as does a step forward.
    /// </summary>
    private void ServerTimeChanged(DateTime now)
    {
        if (_lastServerTime - now > AllowedServerTimeVariance)
        {
            UpdateTiming(refreshCounts: false);
        }

        _lastServerTime = now;
    }
}

/*
 * Watches the PlayFab time while the window is out of focus and notifications are enabled, and
 * sets a window notice for each drill that has ended since the last look. OnFocusChanged resets
 * the start of the span and starts or stops the subscription; Look checks the span and moves it
 * on. The constructor attaches the focus handler, so an instance works until it is disposed.
 */
using System.Reactive.Disposables;
using Engine;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Calls a player who has left the window back when a safe of his is drilled.</summary>
public sealed class LocalNotificationManager : IDisposable
{
    private readonly AppWindow _window = Application.Current.Window;
    private readonly SerialDisposable _watch = new();
    private readonly GlobalModel _globalModel;
    private readonly SafeCatalogue _safes;
    private readonly PlayFabTimeFacade _time;
    private readonly LocalisationFacade _localisation;
    private DateTime _seenUntil;

    public LocalNotificationManager(
        GlobalModel globalModel,
        SafeCatalogue safes,
        PlayFabTimeFacade time,
        LocalisationFacade localisation
    )
    {
        (_globalModel, _safes, _time, _localisation) = (globalModel, safes, time, localisation);
        _window.FocusChanged += OnFocusChanged;
    }

    public void Dispose()
    {
        _window.FocusChanged -= OnFocusChanged;
        _watch.Dispose();
    }

    private void OnFocusChanged(bool hasFocus)
    {
        // Set before subscribing, so that a drill which ended while the player was still looking
        // is passed over.
        _seenUntil = _time.CurrentTime.Value;
        // SerialDisposable disposes the earlier subscription on assignment, so at most one runs.
        // The setting is read here, at the change of focus, and not on later ticks.
        _watch.Disposable =
            !hasFocus && _globalModel.SettingsModel.GeneralSettings.NotificationsEnabled.Value.Value
                ? _time.CurrentTime.Subscribe(Look)
                : null;
    }

    private void Look(DateTime now)
    {
        foreach (var safe in _safes.AllInstances)
        {
            // The span excludes its start and includes its end: a drill ending at 12:00:10 is
            // reported by the look at 12:00:10, and not by the next, which starts from there.
            if (
                safe.TryGetComponent<DrillableComponent>(out var drill)
                && drill.DrillEndTime.Value > _seenUntil
                && drill.DrillEndTime.Value <= now
            )
            {
                _window.Notice = _localisation.Localise(
                    "LOCAL_NOTIFICATION_SAFE_UNLOCKED_TITLE".LocaliseFormat((LocalisationKey)safe.Config.Id.Value!)
                );
            }
        }

        _seenUntil = now;
    }
}

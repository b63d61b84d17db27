using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Saves the settings once the player has stopped changing them, and reports each change.</summary>
public sealed class PushSettingsOnChanged(
    GlobalModel globalModel,
    IPushGlobalEntityObjectModels saves,
    AnalyticsFacade analytics
) : IDisposable
{
    private static readonly TimeSpan QuietPeriod = TimeSpan.FromSeconds(5);

    private readonly CompositeDisposable _subscriptions = [];

    /// <summary>To be called once the save data has been read, so that reading it does not count as changing it.</summary>
    public void StartTracking()
    {
        var settings = globalModel.SettingsModel;
        _subscriptions.Add(
            settings
                .AnySettingChanged.Debounce(QuietPeriod)
                .Subscribe(_ => saves.PushGlobalEntityObjectModels(settings))
        );
        _subscriptions.Add(
            settings
                .AnySettingChanged.Where(item => !Equals(item.Change.OldValue, item.Change.NewValue))
                .Subscribe(item =>
                    analytics.WriteLocalPlayerEventAsync("SettingsChanged", "Setting", item.Name, "Change", item.Change)
                )
        );
    }

    public void Dispose() => _subscriptions.Dispose();
}

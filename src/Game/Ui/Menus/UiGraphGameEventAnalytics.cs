/*
 * Subscribes to the messages of the views as soon as it is constructed and forwards each one to
 * analytics as a GameEventMessage event, with the text "null" where a message has no source, until
 * Dispose ends the subscription.
 */
using Engine;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Tells analytics of every game event that a screen sends.</summary>
public sealed class UiGraphGameEventAnalytics(AnalyticsFacade analytics) : IDisposable
{
    private readonly IDisposable _listening = Application.Current.Views.Messages.Subscribe(message =>
        analytics.WriteLocalPlayerEventAsync(
            "GameEventMessage",
            "GameEventName",
            message.EventName,
            "SourceName",
            message.Source?.CleanName() ?? "null"
        )
    );

    public void Dispose() => _listening.Dispose();
}

using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Sends the events that this run is sampled for to the backend.</summary>
public sealed class PlayFabAnalyticsEndpoint(
    AuthFacade authFacade,
    AnalyticsConfigTitleData config,
    GlobalPayloads globalPayloads
) : IAnalyticsEndpoint
{
    public Task WriteLocalPlayerEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
        !authFacade.HasLoggedOut && config.CanFireEvent(eventName, globalPayloads.CustomTags)
            ? authFacade.WrapAPICall<WriteClientPlayerEventRequest, WriteEventResponse>(
                PlayFabClientAPI.WritePlayerEvent,
                new()
                {
                    EventName = eventName,
                    Timestamp = timestamp,
                    Body = body.Count > 0 ? body : null,
                }
            )
            : Task.CompletedTask;

    /// <summary>A client may not speak for the title, so it goes as an event of the match's authority.</summary>
    public Task WriteTitleEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
        WriteLocalPlayerEvent(eventName, timestamp, body);
}

using Backend;
using Backend.ClientModels;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The title's news, fetched once for each start of the game.</summary>
public sealed class PlayFabNewsFacade(
    AuthFacade authFacade,
    GlobalModel globalModel,
    NotificationPipsFacade notificationPips,
    JsonSerializer jsonSerializer,
    ILogger logger
)
{
    /// <summary>In the order of the backend.</summary>
    public ReactiveCollection<INewsUpdateItem> NewsItemModels { get; } = [];

    /// <summary>What the screen opens with, if any of the news asks for that.</summary>
    public PlayFabNewsItemModel? ShowOnLaunch { get; private set; }

    /// <summary>To be called once the player's saves are there, which tell what has been read.</summary>
    public async Task UpdateNewsModelAsync()
    {
        var result = await authFacade.WrapAPICall<GetTitleNewsRequest, GetTitleNewsResult>(
            PlayFabClientAPI.GetTitleNews,
            new()
        );
        NewsItemModels.Clear();
        foreach (var news in result.News)
        {
            if (TryRead(news) is { } body)
            {
                var model = new PlayFabNewsItemModel(news, body);
                NewsItemModels.Add(model);
                notificationPips.GetNotificationPip(model);
            }
        }

        ShowOnLaunch = NewsItemModels
            .OfType<PlayFabNewsItemModel>()
            .Where(GetAvailableItems)
            .MaxBy(news => news.TitleNewsItem.Timestamp);
        globalModel.ViewedItemsState.ForgetAllBut(NewsItemModels, PlayFabNewsItemModel.PipPrefix);
    }

    private bool GetAvailableItems(PlayFabNewsItemModel news) =>
        news.Body.AlwaysShowOnLaunch
        || (news.Body.ShowOnLaunchIfUnread && !globalModel.ViewedItemsState.IsViewed(news.NotificationPipPath));

    private PlayFabNewsItemBody? TryRead(TitleNewsItem news)
    {
        try
        {
            return jsonSerializer.DeserializeFromString<PlayFabNewsItemBody>(news.Body ?? "");
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "Caught exception deserializing news");
            return null;
        }
    }
}

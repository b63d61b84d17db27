using Backend.ClientModels;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>What the body of a title's news holds, as JSON.</summary>
public sealed class PlayFabNewsItemBody
{
    /// <summary>A key of the game's texts, or the words themselves.</summary>
    public string? Message { get; set; }

    /// <summary>Whether the screen may open with it, read or not.</summary>
    public bool AlwaysShowOnLaunch { get; set; }
    public bool ShowOnLaunchIfUnread { get; set; }
}

/// <summary>One of the title's news. Its title too is a key or words.</summary>
public sealed class PlayFabNewsItemModel(TitleNewsItem titleNewsItem, PlayFabNewsItemBody body) : INewsUpdateItem
{
    public const string PipPrefix = "News";

    public TitleNewsItem TitleNewsItem => titleNewsItem;
    public PlayFabNewsItemBody Body => body;
    public string Id => titleNewsItem.NewsId!;
    public string NotificationPipPath { get; } = $"{PipPrefix}.{titleNewsItem.NewsId}";
    public ILocaliser NewsUpdateButtonText => "POST_DATE".LocaliseFormat(titleNewsItem.Timestamp);
    public ILocaliser NewsUpdateTitleText => (titleNewsItem.Title ?? "").Localise();
    public ILocaliser NewsUpdateDescriptionText => (body.Message ?? "").Localise();
    public ReactiveProperty<bool> IsSelected { get; } = new();
}

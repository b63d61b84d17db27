using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Backend.Chat;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>One channel of the chat as this game sees it. <see cref="ChatFacade"/> makes one for each id.</summary>
public sealed class ChatChannelModel(string channelId, ILogger logger)
{
    /// <summary>The id of the model that stands for no channel.</summary>
    public const string NullChannelId = "";

    /// <summary>Older messages are forgotten, so that nobody fills this machine's memory by talking.</summary>
    public const int MostMessages = 200;

    private readonly ReactiveCollection<IPolymorphicModel> _chatMessages = [];
    private readonly ReactiveCollection<PlayerProfileModel> _channelMembers = [];
    private readonly Subject<Exception> _subscriptionFailureSubject = new();

    public string ChannelId => channelId;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyReactiveCollection<IPolymorphicModel> ChatMessages => _chatMessages;

    public IReadOnlyReactiveCollection<PlayerProfileModel> ChannelMembers => _channelMembers;

    public IObservable<Exception> SubscriptionFailure => _subscriptionFailureSubject;

    /// <summary>Whether the player is to be in it; the chat sees to that.</summary>
    public bool DesiresSubscription { get; set; }

    /// <summary>How to open the channel if nobody is in it yet; null for the service's own way.</summary>
    public ChannelOptions? ChannelCreationOptions { get; set; }

    /// <summary>Disposing any result ends the wish, however many there are.</summary>
    public IDisposable Subscribe()
    {
        DesiresSubscription = true;
        logger.LogTrace("Subscribe to {0}", ChannelId);
        return Disposable.Create(() =>
        {
            DesiresSubscription = false;
            logger.LogTrace("Unsubscribe from {0}", ChannelId);
        });
    }

    public void AddChatMessage(ChatMessageModelBase message)
    {
        if (_chatMessages.Count == MostMessages)
        {
            _chatMessages.RemoveAt(0);
        }

        _chatMessages.Add(message);

        // A channel that tells who is in it needs no guessing, and its history has words of players who have left.
        if (ChannelCreationOptions?.PublishSubscribers != true)
        {
            AddChannelMember(message.Sender);
        }
    }

    public void AddChannelMember(PlayerProfileModel player)
    {
        if (!_channelMembers.Contains(player))
        {
            _channelMembers.Add(player);
        }
    }

    public void RemoveChannelMember(PlayerProfileModel player) => _channelMembers.Remove(player);

    public void ClearMembers() => _channelMembers.Clear();

    public void HandleSubscriptionFailed(Exception failure) => _subscriptionFailureSubject.OnNext(failure);
}

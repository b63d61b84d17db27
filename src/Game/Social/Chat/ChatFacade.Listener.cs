using System.Reactive;
using System.Reactive.Subjects;
using Backend.Chat;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

public sealed partial class ChatFacade
{
    /// <summary>
    /// Who is in which channel, by what the service says and in its order, the local player too. The profile is missing while
    /// it is being fetched.
    /// </summary>
    private readonly OrderedDictionary<(string Channel, string User), PlayerProfileModel?> _present = [];

    /// <summary>What each friend was last said to be doing.</summary>
    private readonly Dictionary<string, int> _statuses = [];

    private readonly Subject<PlayerProfileModel> _wentOffline = new();
    private readonly Subject<Unit> _disconnected = new();

    /// <summary>Tells of a friend whose game has ended, in whatever way.</summary>
    public IObservable<PlayerProfileModel> WentOffline => _wentOffline;

    /// <summary>Tells that the connection has ended, and with it all that the chat knew.</summary>
    public IObservable<Unit> Disconnected => _disconnected;

    /// <summary>Whether the service has said that the player is in the channel, which his profile may be late to show.</summary>
    public bool IsPresent(string channelId, PlayerProfileModel player) =>
        _present.ContainsKey((channelId, GetChatUserId(player.Entity)));

    /// <summary>The users in the channel; who has been there for longest comes first, on every machine alike.</summary>
    public List<string> GetPresent(string channelId) =>
        [.. _present.Keys.Where(place => place.Channel == channelId).Select(place => place.User)];

    private void OnDisconnected()
    {
        _logger.LogDebug("{0} = {1}", nameof(OnDisconnected), _chatClient.DisconnectedCause);
        _actualFriends.Clear();
        _actualSubscriptions.Clear();
        _actualOnlineStatus = OnlineStatus.Offline;
        foreach (var player in _present.Values)
        {
            player?.DecrementSubscriptionOnlineStatus();
        }

        _present.Clear();
        var lost = _channels.Values.ToList();
        _channels.Clear();
        lost.ForEach(channel => channel.ClearMembers());
        _disconnected.OnNext(Unit.Default);
    }

    private void OnSubscribed(string channelId, bool isAccepted)
    {
        _logger.LogDebug("{0} - channels: {1}, results: {2}", nameof(OnSubscribed), channelId, isAccepted);
        if (isAccepted)
        {
            _actualSubscriptions.Add(channelId);
        }
        else
        {
            GetChannelModel(channelId).HandleSubscriptionFailed(new("Failed to connect to channel"));
        }
    }

    private void OnUnsubscribed(string channelId)
    {
        _logger.LogDebug("{0} - channels: {1}", nameof(OnUnsubscribed), channelId);
        _actualSubscriptions.Remove(channelId);
        foreach (var (place, player) in _present.Where(entry => entry.Key.Channel == channelId).ToList())
        {
            _present.Remove(place);
            player?.DecrementSubscriptionOnlineStatus();
        }

        GetChannelModel(channelId).ClearMembers();
    }

    private async Task OnUserSubscribed(string channelId, string userId)
    {
        var place = (channelId, userId);
        _present.TryAdd(place, null);
        var player = await FindPlayer(userId);

        // He may have left while his profile was fetched, or come and gone and come again.
        if (player is null || !_present.TryGetValue(place, out var known) || known is not null)
        {
            return;
        }

        _present[place] = player;
        _logger.LogDebug(
            "{0} - channel: {1}, user: {2}",
            nameof(OnUserSubscribed),
            channelId,
            player.ProfileData.Name.Value
        );
        player.IncrementSubscriptionOnlineStatus();
        GetChannelModel(channelId).AddChannelMember(player);
    }

    private void OnUserUnsubscribed(string channelId, string userId)
    {
        _logger.LogDebug("{0} - channel: {1}, user: {2}", nameof(OnUserUnsubscribed), channelId, userId);
        if (_present.Remove((channelId, userId), out var player))
        {
            player?.DecrementSubscriptionOnlineStatus();
        }

        // What he said may have shown him there before his profile came for the list.
        if (_playFabProfileFacade.TryGetProfileModel(new TitlePlayerAccountId(userId), out var gone, out _))
        {
            GetChannelModel(channelId).RemoveChannelMember(gone);
        }
    }

    private async Task OnStatusUpdate(string userId, int status)
    {
        _logger.LogDebug("{0} - userId: {1}, status: {2}", nameof(OnStatusUpdate), userId, status);
        _statuses[userId] = status;

        // Profiles need not come in the order in which they were asked for.
        if (await FindPlayer(userId) is not { } player || _statuses[userId] != status)
        {
            return;
        }

        player.UpdateChatOnlineStatus((OnlineStatus)status);
        if ((OnlineStatus)status == OnlineStatus.Offline)
        {
            _wentOffline.OnNext(player);
        }
    }

    private Task<PlayerProfileModel?> FindPlayer(string userId) =>
        _playFabProfileFacade.GetPlayFabProfileModel(new TitlePlayerAccountId(userId).ToEntityKey());

    /// <summary>Brings what the service thread hears to the main thread, where it is taken in the same order.</summary>
    private sealed class Listener(ChatFacade chat) : IChatListener
    {
        public void OnChatStateChange(ChatState state) =>
            OnMainThread(() => chat._logger.LogDebug("{0} - state: {1}", nameof(OnChatStateChange), state));

        public void OnConnected() => OnMainThread(() => chat._logger.LogDebug("{0}", nameof(OnConnected)));

        public void OnDisconnected() => OnMainThread(chat.OnDisconnected);

        public void OnSubscribed(string[] channels, bool[] results) =>
            OnMainThread(() =>
            {
                foreach (var (channel, isAccepted) in channels.Zip(results))
                {
                    chat.OnSubscribed(channel, isAccepted);
                }
            });

        public void OnUnsubscribed(string[] channels) =>
            OnMainThread(() => Array.ForEach(channels, chat.OnUnsubscribed));

        public void OnUserSubscribed(string channel, string user) =>
            OnMainThread(() => chat.OnUserSubscribed(channel, user).Forget());

        public void OnUserUnsubscribed(string channel, string user) =>
            OnMainThread(() => chat.OnUserUnsubscribed(channel, user));

        public void OnStatusUpdate(string user, int status) =>
            OnMainThread(() => chat.OnStatusUpdate(user, status).Forget());

        public void OnGetMessages(string channel, string[] senders, byte[][] payloads) =>
            chat._receivedMessageBatchesQueue.Enqueue(new(channel, senders, payloads));

        public void OnPrivateMessage(string sender, byte[] payload, string channel) =>
            chat._receivedMessagesQueue.Enqueue(new(channel, [sender], [payload]));

        private void OnMainThread(Action work) =>
            chat._mainThread.Post(() =>
            {
                if (!chat._cancellationTokenSource.IsCancellationRequested)
                {
                    work();
                }
            });
    }
}

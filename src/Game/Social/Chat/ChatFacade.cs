using Backend;
using Backend.Chat;
using Backend.ClientModels;
using Engine;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// The game's one line to the chat service. Callers only say what they want of it: a connection, channels, friends to
/// follow, a status. What they want is brought about within a second or so, and again after a lost connection.
/// </summary>
public sealed partial class ChatFacade : IDisposable
{
    /// <summary>More names than this do not fit into one request.</summary>
    private const int FriendsAtOnce = 500;

    private static readonly TimeSpan PollPeriod = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan ServicePeriod = TimeSpan.FromSeconds(0.25);
    private static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(30);

    private readonly AuthFacade _authFacade;
    private readonly GlobalModel _globalModel;
    private readonly PlayFabProfileFacade _playFabProfileFacade;
    private readonly PlayFabTimeFacade _playFabTimeFacade;
    private readonly ILogger _logger;
    private readonly BackendConnection _backend = Application.Current.Backend;
    private readonly MainThread _mainThread = Application.Current.MainThread;
    private readonly ChatClient _chatClient;
    private readonly AsyncPoll _connectionPoll;
    private readonly AsyncPoll _syncPoll;
    private readonly CancellationTokenSource _cancellationTokenSource = new();
    private readonly Dictionary<string, ChatChannelModel> _channels = [];
    private readonly HashSet<string> _actualSubscriptions = [];
    private readonly HashSet<string> _desiredFriends = [];
    private readonly HashSet<string> _actualFriends = [];
    private bool _desireConnected;
    private OnlineStatus _desiredOnlineStatus;
    private OnlineStatus _actualOnlineStatus;

    public ChatFacade(
        AuthFacade authFacade,
        GlobalModel globalModel,
        PlayFabProfileFacade playFabProfileFacade,
        PlayFabTimeFacade playFabTimeFacade,
        AsyncPollFactory asyncPollFactory,
        ILogger logger
    )
    {
        (_authFacade, _globalModel, _logger) = (authFacade, globalModel, logger);
        (_playFabProfileFacade, _playFabTimeFacade) = (playFabProfileFacade, playFabTimeFacade);
        _chatClient = new ChatClient(_backend, new Listener(this));
        _connectionPoll = asyncPollFactory.Create(PollConnection, PollPeriod);
        _connectionPoll.StartPolling();
        _syncPoll = asyncPollFactory.Create(_ => PollSync(), PollPeriod);
        _syncPoll.StartPolling();
        StartServiceThread(_cancellationTokenSource.Token);
        ReadChannelMessages(_cancellationTokenSource.Token).Forget();
        ReadPrivateMessages(_cancellationTokenSource.Token).Forget();
    }

    /// <summary>Whether messages can be sent right now.</summary>
    public bool IsReady => _chatClient.CanChat;

    public static string GetChatUserId(CommonEntityKey player) => player.Id ?? "";

    public void Connect() => _desireConnected = true;

    public void Disconnect() => _desireConnected = false;

    public void SetLocalPlayerOnlineStatus(OnlineStatus status) => _desiredOnlineStatus = status;

    /// <summary>From now on that player's profile shows what he is doing.</summary>
    public void AddFriend(CommonEntityKey player) => _desiredFriends.Add(GetChatUserId(player));

    public void RemoveFriends(CommonEntityKey player) => _desiredFriends.Remove(GetChatUserId(player));

    public void ClearFriends() => _desiredFriends.Clear();

    /// <summary>The one model of a channel, until the connection is lost: then all are forgotten, and who still wants his has to ask again.</summary>
    public ChatChannelModel GetChannelModel(string channelId)
    {
        if (_channels.TryGetValue(channelId, out var known))
        {
            return known;
        }

        _logger.LogDebug("GetChannelModel({0})", channelId);
        var model = _channels[channelId] = new ChatChannelModel(channelId, _logger);
        if (_globalModel.LocalPlayerProfileModel.Value is { } localPlayer)
        {
            model.AddChannelMember(localPlayer);
        }

        return model;
    }

    /// <summary>Lets a player into a channel of the local player's that has guests.</summary>
    public void Admit(string channelId, CommonEntityKey player) => _chatClient.Admit(channelId, GetChatUserId(player));

    /// <summary>He has to be admitted anew, unless he has come already.</summary>
    public void Dismiss(string channelId, CommonEntityKey player) =>
        _chatClient.Dismiss(channelId, GetChatUserId(player));

    public bool IsSubscribed(string channelId) => _actualSubscriptions.Contains(channelId);

    /// <summary>Sends and takes what is waiting. It happens four times a second by itself; any thread may call it.</summary>
    public void ServiceClient() => _chatClient.Service();

    public void Dispose()
    {
        _chatClient.Disconnect();
        _chatClient.Service();
        _connectionPoll.Dispose();
        _syncPoll.Dispose();
        _cancellationTokenSource.Cancel();
    }

    private async Task PollConnection(CancellationToken cancellation)
    {
        var isIdle = _chatClient.State is ChatState.Uninitialized or ChatState.Disconnected;
        if (_desireConnected && isIdle)
        {
            await AttemptConnection(cancellation);
        }
        else if (!_desireConnected && !isIdle)
        {
            _chatClient.Disconnect();
        }
    }

    private async Task AttemptConnection(CancellationToken cancellation)
    {
        try
        {
            var result = await _authFacade.WrapAPICall<
                GetChatAuthenticationTokenRequest,
                GetChatAuthenticationTokenResult
            >(
                PlayFabClientAPI.GetChatAuthenticationToken,
                new() { ChatApplicationId = _backend.ChatApplicationId },
                LogLevel.Warning
            );
            cancellation.ThrowIfCancellationRequested();
            if (!_chatClient.Connect(result.ChatAuthenticationToken ?? ""))
            {
                _logger.LogWarning("Connecting to Relay Chat failed");
            }
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            _logger.LogWarning(failure, "There is no way to the chat; the next try is in {0}", PauseAfterFailure);
            await Frame.DelayUnscaled(PauseAfterFailure, cancellation);
        }
    }

    private Task PollSync()
    {
        if (!_chatClient.CanChat)
        {
            return Task.CompletedTask;
        }

        if (_desiredOnlineStatus != _actualOnlineStatus && _chatClient.SetOnlineStatus((int)_desiredOnlineStatus))
        {
            _actualOnlineStatus = _desiredOnlineStatus;
        }

        foreach (var channel in _channels.Values)
        {
            SyncSubscription(channel);
        }

        if (!_desiredFriends.SetEquals(_actualFriends))
        {
            SyncFriends();
        }

        return Task.CompletedTask;
    }

    /// <summary>Asks again each time until the service has confirmed it.</summary>
    private void SyncSubscription(ChatChannelModel channel)
    {
        var isSubscribed = IsSubscribed(channel.ChannelId);
        if (isSubscribed == channel.DesiresSubscription || channel.ChannelId == ChatChannelModel.NullChannelId)
        {
            return;
        }

        _logger.LogDebug(isSubscribed ? "Unsubscribing from: {0}" : "Subscribing to: {0}", channel.ChannelId);
        if (isSubscribed)
        {
            _chatClient.Unsubscribe(channel.ChannelId);
        }
        else
        {
            _chatClient.Subscribe(channel.ChannelId, HistoryLength, channel.ChannelCreationOptions);
        }
    }

    private void SyncFriends()
    {
        foreach (var added in _desiredFriends.Except(_actualFriends).Chunk(FriendsAtOnce))
        {
            _logger.LogDebug("Added friends: {0}", string.Join(", ", added));
            if (_chatClient.AddFriends(added))
            {
                _actualFriends.UnionWith(added);
            }
        }

        foreach (var removed in _actualFriends.Except(_desiredFriends).Chunk(FriendsAtOnce))
        {
            _logger.LogDebug("Removing friends: {0}", string.Join(", ", removed));
            if (_chatClient.RemoveFriends(removed))
            {
                _actualFriends.ExceptWith(removed);
            }
        }
    }

    private void StartServiceThread(CancellationToken cancellation) =>
        new Thread(() =>
        {
            while (!cancellation.WaitHandle.WaitOne(ServicePeriod))
            {
                _chatClient.Service();
            }
        })
        {
            Name = "Chat",
            IsBackground = true,
        }.Start();
}

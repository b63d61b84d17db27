using System.Text.Json.Serialization;

namespace Backend.Chat;

/// <summary>What a client asks of the chat service.</summary>
[JsonDerivedType(typeof(Subscribe), nameof(Subscribe))]
[JsonDerivedType(typeof(Unsubscribe), nameof(Unsubscribe))]
[JsonDerivedType(typeof(Admit), nameof(Admit))]
[JsonDerivedType(typeof(Dismiss), nameof(Dismiss))]
[JsonDerivedType(typeof(Publish), nameof(Publish))]
[JsonDerivedType(typeof(SendPrivate), nameof(SendPrivate))]
[JsonDerivedType(typeof(AddFriends), nameof(AddFriends))]
[JsonDerivedType(typeof(RemoveFriends), nameof(RemoveFriends))]
[JsonDerivedType(typeof(SetStatus), nameof(SetStatus))]
public abstract record ChatCommand
{
    /// <summary>Twice the longest text, and no more, since thousands of messages may wait for a slow reader.</summary>
    public const int LargestPayload = 4 << 10;

    /// <summary>Whether it is within the service's bounds.</summary>
    public bool IsValid() =>
        this switch
        {
            Subscribe(var channel, _, { Guests: var guests }) => IsName(channel) && AreNames(guests ?? []),
            Unsubscribe(var channels) => AreNames(channels),
            Admit(var channel, var user) => IsName(channel) && IsName(user),
            Dismiss(var channel, var user) => IsName(channel) && IsName(user),
            Publish(var channel, { Length: <= LargestPayload }) => IsName(channel),
            SendPrivate(var user, { Length: <= LargestPayload }) => IsName(user),
            AddFriends(var users) => AreNames(users),
            RemoveFriends(var users) => AreNames(users),
            SetStatus => true,
            _ => false,
        };

    private static bool IsName(string? name) => name is { Length: > 0 and <= 100 };

    private static bool AreNames(string[]? names) => names is { Length: <= 512 } && names.All(IsName);
}

/// <summary>The options of a channel, which count if the subscription is what opens it.</summary>
/// <param name="MaxSubscribers">0 for any number.</param>
/// <param name="PublishSubscribers">Whether subscribers are told of each other.</param>
/// <param name="Guests">
/// Who may come in, besides who opens it and those whom its subscribers admit; null for everybody. Whoever has been in it
/// may come back, unless he has unsubscribed.
/// </param>
public sealed record ChannelOptions(int MaxSubscribers = 0, bool PublishSubscribers = false, string[]? Guests = null);

public sealed record Subscribe(string Channel, int HistoryLength, ChannelOptions Options) : ChatCommand;

public sealed record Unsubscribe(string[] Channels) : ChatCommand;

public sealed record Admit(string Channel, string User) : ChatCommand;

/// <summary>Takes an admission back. Nobody is put out by it.</summary>
public sealed record Dismiss(string Channel, string User) : ChatCommand;

public sealed record Publish(string Channel, byte[] Payload) : ChatCommand;

public sealed record SendPrivate(string User, byte[] Payload) : ChatCommand;

public sealed record AddFriends(string[] Users) : ChatCommand;

public sealed record RemoveFriends(string[] Users) : ChatCommand;

public sealed record SetStatus(int Status) : ChatCommand;

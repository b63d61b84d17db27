/*
 * Defines the events that ChatLine reads from the hub's stream and queues, until
 * ChatClient.Service takes them out, updates its state and tells the listener. The attributes name
 * each kind in the JSON, so that the right record is built. A new kind also needs a case in
 * ChatClient.Tell, or the listener never hears of it.
 */
using System.Text.Json.Serialization;

namespace Backend.Chat;

/// <summary>What the chat service tells a client.</summary>
[JsonDerivedType(typeof(Subscribed), nameof(Subscribed))]
[JsonDerivedType(typeof(Unsubscribed), nameof(Unsubscribed))]
[JsonDerivedType(typeof(UserSubscribed), nameof(UserSubscribed))]
[JsonDerivedType(typeof(UserUnsubscribed), nameof(UserUnsubscribed))]
[JsonDerivedType(typeof(MessagesPublished), nameof(MessagesPublished))]
[JsonDerivedType(typeof(PrivateMessageSent), nameof(PrivateMessageSent))]
[JsonDerivedType(typeof(StatusChanged), nameof(StatusChanged))]
public abstract record ChatEvent;

/// <summary>The sender is whom the service knows by their token, never whom they claim to be.</summary>
public sealed record ChatMessage(string Sender, byte[] Payload);

/// <summary>
/// A refusal reaches the listener too, with false, but only an accepted channel joins
/// ChatClient.PublicChannels.
/// </summary>
public sealed record Subscribed(string Channel, bool IsAccepted) : ChatEvent;

public sealed record Unsubscribed(string[] Channels) : ChatEvent;

public sealed record UserSubscribed(string Channel, string User) : ChatEvent;

public sealed record UserUnsubscribed(string Channel, string User) : ChatEvent;

public sealed record MessagesPublished(string Channel, ChatMessage[] Messages) : ChatEvent;

public sealed record PrivateMessageSent(string Channel, ChatMessage Message) : ChatEvent;

public sealed record StatusChanged(string User, int Status) : ChatEvent;

using Backend.Chat;

namespace Services.Chat;

/// <summary>A public channel. It has the options of whoever came first, and lives while somebody is in it.</summary>
internal sealed class ChatChannel(string name, ChannelOptions options, string founder)
{
    private const int MostGuests = 512;
    private const int LongestHistory = 100;

    /// <summary>Enough for as many texts of usual length.</summary>
    private const int LargestHistory = 64 << 10;

    private readonly List<Chatter> _subscribers = [];

    /// <summary>Each once, however many connections he has, in the order in which they came.</summary>
    private readonly List<string> _users = [];

    /// <summary>Who has been here and has not left, though his connection may have broken. Null where anybody may come.</summary>
    private readonly HashSet<string>? _members = options.Guests is null ? null : [];
    private readonly HashSet<(string Guest, string By)> _invitations =
    [
        .. (options.Guests ?? []).Select(guest => (guest, founder)),
    ];
    private readonly Queue<ChatMessage> _history = [];
    private int _historyBytes;

    public bool IsEmpty => _subscribers.Count == 0;

    public bool HasRoomFor(Chatter chatter) =>
        _users.Count == 0
        || _users.Contains(chatter.User)
        || ((options.MaxSubscribers <= 0 || _users.Count < options.MaxSubscribers) && IsGuest(chatter.User));

    public bool HasMember(string user) => _users.Contains(user) || _members?.Contains(user) == true;

    public void Admit(string user, string by)
    {
        if (_members is not null && _invitations.Count < MostGuests)
        {
            _invitations.Add((user, by));
        }
    }

    /// <summary>Takes back one's own invitation. Whoever has come by it meanwhile stays.</summary>
    public void Dismiss(string user, string by) => _invitations.Remove((user, by));

    /// <summary>For whoever has left of his own accord, and needs a new invitation to come back.</summary>
    public void Forget(string user)
    {
        if (!_users.Contains(user))
        {
            _members?.Remove(user);
            _invitations.RemoveWhere(invitation => invitation.Guest == user);
        }
    }

    private bool IsGuest(string user) =>
        _members is null || _members.Contains(user) || _invitations.Any(invitation => invitation.Guest == user);

    /// <summary>Everybody hears of all users in their order, also of himself, so that all agree on who came first.</summary>
    public void Add(Chatter chatter, int historyLength)
    {
        if (!_users.Contains(chatter.User))
        {
            _users.Add(chatter.User);
            _members?.Add(chatter.User);
            TellOfUser(new UserSubscribed(name, chatter.User));
        }

        _subscribers.Add(chatter);
        if (options.PublishSubscribers)
        {
            _users.ForEach(user => chatter.Tell(new UserSubscribed(name, user)));
        }

        if (_history.TakeLast(historyLength).ToArray() is [_, ..] history)
        {
            chatter.Tell(new MessagesPublished(name, history));
        }
    }

    public void Remove(Chatter chatter)
    {
        _subscribers.Remove(chatter);
        if (!_subscribers.Exists(other => other.User == chatter.User))
        {
            _users.Remove(chatter.User);
            TellOfUser(new UserUnsubscribed(name, chatter.User));
        }
    }

    public void Publish(ChatMessage message)
    {
        _history.Enqueue(message);
        _historyBytes += message.Payload.Length;
        while (_history.Count > LongestHistory || _historyBytes > LargestHistory)
        {
            _historyBytes -= _history.Dequeue().Payload.Length;
        }

        TellAll(new MessagesPublished(name, [message]));
    }

    private void TellOfUser(ChatEvent news)
    {
        if (options.PublishSubscribers)
        {
            TellAll(news);
        }
    }

    private void TellAll(ChatEvent news) => _subscribers.ForEach(subscriber => subscriber.Tell(news));
}

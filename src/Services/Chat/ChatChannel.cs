using Backend.Chat;

namespace Services.Chat;

/// <summary>A public channel. It has the options of whoever came first, and lives while somebody is in it.</summary>
internal sealed class ChatChannel(string name, ChannelOptions options)
{
    private const int LongestHistory = 100;

    private readonly List<Chatter> _subscribers = [];
    private readonly Queue<ChatMessage> _history = [];

    public bool IsEmpty => _subscribers.Count == 0;

    private IEnumerable<string> Users => _subscribers.Select(subscriber => subscriber.User).Distinct();

    public bool HasRoomFor(Chatter chatter) =>
        options.MaxSubscribers <= 0 || Users.Count(user => user != chatter.User) < options.MaxSubscribers;

    public void Add(Chatter chatter, int historyLength)
    {
        if (options.PublishSubscribers)
        {
            foreach (var user in Users.Where(user => user != chatter.User))
            {
                chatter.Tell(new UserSubscribed(name, user));
            }
        }

        TellIfOnlyConnection(chatter, new UserSubscribed(name, chatter.User));
        _subscribers.Add(chatter);
        if (_history.TakeLast(historyLength).ToArray() is [_, ..] history)
        {
            chatter.Tell(new MessagesPublished(name, history));
        }
    }

    public void Remove(Chatter chatter)
    {
        _subscribers.Remove(chatter);
        TellIfOnlyConnection(chatter, new UserUnsubscribed(name, chatter.User));
    }

    public void Publish(ChatMessage message)
    {
        _history.Enqueue(message);
        if (_history.Count > LongestHistory)
        {
            _history.Dequeue();
        }

        TellAll(new MessagesPublished(name, [message]));
    }

    private void TellIfOnlyConnection(Chatter chatter, ChatEvent news)
    {
        if (options.PublishSubscribers && !Users.Contains(chatter.User))
        {
            TellAll(news);
        }
    }

    private void TellAll(ChatEvent news) => _subscribers.ForEach(subscriber => subscriber.Tell(news));
}

using System.Net;
using Backend.Chat;
using Services.Http;

namespace Services.Chat;

/// <summary>Who is in the chat, in which channels and with what status. Nothing of it is stored.</summary>
internal sealed class ChatRooms(ServicesOptions options)
{
    // The numbers are the game's.
    private const int Offline = 0;
    private const int InMatch = 4;

    /// <summary>He is in one crew, and in two while he changes.</summary>
    private const int MostChannels = 8;
    private const int MostFriends = 1024;
    private const int MostConnections = 4;

    /// <summary>Each may fill some megabytes of memory, and a household needs a dozen at most.</summary>
    private const int MostConnectionsOfAnAddress = 64;

    private readonly Lock _lock = new();
    private readonly List<Chatter> _chatters = [];
    private readonly Dictionary<string, ChatChannel> _channels = [];
    private readonly Dictionary<string, int> _statuses = [];
    private readonly HashSet<string> _expelled = [];

    public Chatter Enter(string user, IPAddress address, Action drop)
    {
        lock (_lock)
        {
            DropOldest(ConnectionsOf(user), MostConnections - 1);
            if (options.LimitsRates)
            {
                DropOldest(_chatters.FindAll(other => other.Address.Equals(address)), MostConnectionsOfAnAddress - 1);
            }

            var chatter = new Chatter(user, address, drop);
            _chatters.Add(chatter);
            if (_expelled.Contains(user))
            {
                chatter.Drop();
            }

            return chatter;
        }
    }

    /// <summary>Ends the connections of a user who is no more, also one whose token has only just been checked.</summary>
    public void Expel(string user)
    {
        lock (_lock)
        {
            _expelled.Add(user);
            ConnectionsOf(user).ForEach(chatter => chatter.Drop());
        }
    }

    /// <summary>Whether the user is here, over any connection.</summary>
    public bool Has(string user)
    {
        lock (_lock)
        {
            return _chatters.Exists(chatter => chatter.User == user);
        }
    }

    /// <summary>Whether others are here who could join a match.</summary>
    public bool HasAnybodyFree(IReadOnlyCollection<string> besides)
    {
        lock (_lock)
        {
            return _chatters.Exists(other =>
                !besides.Contains(other.User) && _statuses.GetValueOrDefault(other.User, Offline) != InMatch
            );
        }
    }

    /// <summary>Whether the user may call the channel his. Anybody may while there is none of this name.</summary>
    public bool IsMember(string user, string channel)
    {
        lock (_lock)
        {
            return _channels.GetValueOrDefault(channel)?.HasMember(user) != false;
        }
    }

    public void Leave(Chatter chatter)
    {
        lock (_lock)
        {
            _chatters.Remove(chatter);
            chatter.Channels.Keys.ToList().ForEach(name => Unsubscribe(chatter, name));
            if (ConnectionsOf(chatter.User).Count == 0)
            {
                SetStatus(chatter.User, Offline);
                _statuses.Remove(chatter.User);
            }
        }
    }

    /// <summary>Whoever sends what no client would, or far too much, is dropped.</summary>
    public void Do(Chatter chatter, ChatCommand?[] commands)
    {
        lock (_lock)
        {
            // To be asked for nothing costs time too.
            if (
                !Array.TrueForAll(commands, command => command?.IsValid() == true)
                || !IsAllowed(chatter.Commands, Math.Max(1, commands.Length))
            )
            {
                chatter.Drop();
            }
            else if (_chatters.Contains(chatter))
            {
                Array.ForEach(commands, command => Carry(chatter, command!));
            }
        }
    }

    private static void DropOldest(List<Chatter> chatters, int most)
    {
        foreach (var old in chatters.SkipLast(most))
        {
            old.Drop();
        }
    }

    private bool IsAllowed(Allowance allowance, int uses = 1) =>
        !options.LimitsRates || allowance.TryTake(options.Time.GetUtcNow(), uses);

    private void Carry(Chatter chatter, ChatCommand command)
    {
        switch (command)
        {
            case Subscribe subscribe:
                Subscribe(chatter, subscribe);
                break;
            case Unsubscribe(var names):
                foreach (var name in names)
                {
                    Unsubscribe(chatter, name)?.Forget(chatter.User);
                }

                chatter.Tell(new Unsubscribed(names));
                break;
            case Admit(var channel, var user):
                chatter.Channels.GetValueOrDefault(channel)?.Admit(user, by: chatter.User);
                break;
            case Dismiss(var channel, var user):
                chatter.Channels.GetValueOrDefault(channel)?.Dismiss(user, by: chatter.User);
                break;
            case Publish(var channel, var payload):
                chatter.Channels.GetValueOrDefault(channel)?.Publish(new ChatMessage(chatter.User, payload));
                break;
            case SendPrivate(var target, var payload):
                foreach (var reader in _chatters.Where(reader => reader.User == target || reader.User == chatter.User))
                {
                    if (!reader.Knows(chatter.User) && !IsAllowed(reader.StrangersMessages))
                    {
                        continue;
                    }

                    var other = reader.User == target ? chatter.User : target;
                    reader.Tell(
                        new PrivateMessageSent($"{reader.User}:{other}", new ChatMessage(chatter.User, payload))
                    );
                }

                break;
            case AddFriends(var users):
                foreach (
                    var user in users.Where(user => chatter.Friends.Count < MostFriends && chatter.Friends.Add(user))
                )
                {
                    chatter.Tell(new StatusChanged(user, _statuses.GetValueOrDefault(user, Offline)));
                }

                break;
            case RemoveFriends(var users):
                chatter.Friends.ExceptWith(users);
                break;
            case SetStatus(var status):
                SetStatus(chatter.User, status);
                break;
        }
    }

    private void Subscribe(Chatter chatter, Subscribe wish)
    {
        if (chatter.Channels.ContainsKey(wish.Channel))
        {
            chatter.Tell(new Subscribed(wish.Channel, true));
            return;
        }

        var channel =
            _channels.GetValueOrDefault(wish.Channel)
            ?? new ChatChannel(wish.Channel, wish.Options, founder: chatter.User);
        var isAccepted = chatter.Channels.Count < MostChannels && channel.HasRoomFor(chatter);
        chatter.Tell(new Subscribed(wish.Channel, isAccepted));
        if (isAccepted)
        {
            _channels[wish.Channel] = chatter.Channels[wish.Channel] = channel;
            channel.Add(chatter, wish.HistoryLength);
        }
    }

    /// <summary>The channel that he was in, if any.</summary>
    private ChatChannel? Unsubscribe(Chatter chatter, string name)
    {
        if (chatter.Channels.Remove(name, out var channel))
        {
            channel.Remove(chatter);
            if (channel.IsEmpty)
            {
                _channels.Remove(name);
            }
        }

        return channel;
    }

    private void SetStatus(string user, int status)
    {
        if (_statuses.GetValueOrDefault(user, Offline) != status)
        {
            _statuses[user] = status;
            _chatters
                .FindAll(watcher => watcher.Friends.Contains(user))
                .ForEach(watcher => watcher.Tell(new StatusChanged(user, status)));
        }
    }

    private List<Chatter> ConnectionsOf(string user) => _chatters.FindAll(chatter => chatter.User == user);
}

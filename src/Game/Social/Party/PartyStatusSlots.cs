using System.Buffers;
using MessagePack;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// What the local player tells the others in his party of himself, as values in numbered slots. Each of them hears only what
/// has changed since he was last told.
/// </summary>
public sealed class PartyStatusSlots
{
    private readonly ChatFacade _chatFacade;
    private readonly ILogger _logger;

    /// <summary>The place in this list is the number of a slot on the wire.</summary>
    private readonly Slot[] _slots;
    private readonly Dictionary<PlayerProfileModel, WriteStreamState> _listeners = [];

    public PartyStatusSlots(ChatFacade chatFacade, NetworkLoadoutBlueprintConverter converter, ILogger logger)
    {
        (_chatFacade, _logger) = (chatFacade, logger);
        LoadoutBlueprint = new(default, (status, loadout) => converter.Populate(status.LoadoutModel, loadout));
        _slots =
        [
            IsReady,
            HasEnoughCash,
            IsDownloaded,
            JoinTime,
            MatchmakingTicketId,
            MatchmakingQueue,
            Difficulty,
            LoadoutBlueprint,
            IsAway,
        ];
    }

    public State<bool> IsReady { get; } = new(false, (status, value) => status.IsReady.Value = value);
    public State<bool> HasEnoughCash { get; } = new(false, (status, value) => status.HasEnoughCash.Value = value);
    public State<bool> IsDownloaded { get; } = new(false, (status, value) => status.IsDownloaded.Value = value);
    public State<DateTime> JoinTime { get; } = new(DateTime.MaxValue, (status, value) => status.JoinTime.Value = value);
    public State<string?> MatchmakingTicketId { get; } =
        new(null, (status, value) => status.MatchmakingTicketId.Value = value);
    public State<string?> MatchmakingQueue { get; } =
        new(null, (status, value) => status.MatchmakingQueue.Value = value);
    public State<int> Difficulty { get; } = new(0, (status, value) => status.DifficultyRaw.Value = value);
    public State<NetworkLoadoutBlueprint> LoadoutBlueprint { get; }
    public State<bool> IsAway { get; } = new(false, (status, value) => status.IsAway.Value = value);

    /// <summary>From now on he is told, first of everything. False if he was there already.</summary>
    public bool TryAddListener(PlayerProfileModel player) =>
        _listeners.TryAdd(player, new WriteStreamState(_slots.Length));

    public void RemoveListener(PlayerProfileModel player) => _listeners.Remove(player);

    public void RemoveListeners() => _listeners.Clear();

    /// <summary>For a listener who has forgotten what he was told.</summary>
    public void TellAnew(PlayerProfileModel player) => _listeners.GetValueOrDefault(player)?.ForgetSent();

    /// <summary>Sends what is new to each of them. What could not be sent stays new.</summary>
    public void Tell(string partyId)
    {
        if (!_chatFacade.IsReady)
        {
            return;
        }

        foreach (var (player, stream) in _listeners)
        {
            if (!stream.Write(_slots))
            {
                continue;
            }

            try
            {
                _chatFacade.SendPartyDataMessage(player.Entity, partyId, stream.Data);
                stream.MarkSent(_slots);
            }
            catch (SendMessageException refusal)
            {
                _logger.LogWarning(refusal, "Caught exception while sending party data");
            }
        }
    }

    /// <summary>Takes what another player has told. Of nonsense it takes what can be read.</summary>
    public void Read(byte[] news, PartyStatusModel status)
    {
        var data = new ReadOnlySequence<byte>(news);
        while (data.Length > 0 && TakeObject(ref data, out var index) && TakeObject(ref data, out var value))
        {
            Read(index, value, status);
        }
    }

    private bool TakeObject(ref ReadOnlySequence<byte> data, out ReadOnlySequence<byte> taken)
    {
        var reader = new MessagePackReader(data);
        try
        {
            reader.Skip();
        }
        catch (Exception end) when (end is EndOfStreamException or MessagePackSerializationException)
        {
            _logger.LogWarning(end, "Caught exception while attempting to deserialize message");
            taken = default;
            return false;
        }

        taken = data.Slice(0, reader.Position);
        data = data.Slice(reader.Position);
        return true;
    }

    private void Read(ReadOnlySequence<byte> index, ReadOnlySequence<byte> value, PartyStatusModel status)
    {
        var number = -1;
        try
        {
            number = MessagePackSerializer.Deserialize<int>(index, ChatFacade.ReadingOptions);
            _slots.ElementAtOrDefault(number)?.Read(value, status);
        }
        catch (MessagePackSerializationException nonsense)
        {
            _logger.LogWarning(nonsense, "Caught exception while reading state with index: {0}", number);
        }
    }

    /// <summary>One value of the local player's state, as it is sent and as it is read from others.</summary>
    public abstract class Slot
    {
        /// <summary>Goes up with each change.</summary>
        internal int Version { get; private protected set; }

        internal abstract void Write(IBufferWriter<byte> stream);

        internal abstract void Read(ReadOnlySequence<byte> value, PartyStatusModel status);
    }

    public sealed class State<TValue>(TValue value, Action<PartyStatusModel, TValue> apply) : Slot
    {
        public TValue Value { get; private set; } = value;

        /// <summary>Also shows it in the local player's own status, if there is one yet.</summary>
        public void SetData(TValue data, PartyStatusModel? own)
        {
            if (!EqualityComparer<TValue>.Default.Equals(Value, data))
            {
                Value = data;
                Version++;
            }

            if (own is not null)
            {
                apply(own, data);
            }
        }

        internal override void Write(IBufferWriter<byte> stream) =>
            MessagePackSerializer.Serialize(stream, Value, MessagePackOptions.SafeOptions);

        internal override void Read(ReadOnlySequence<byte> value, PartyStatusModel status) =>
            apply(status, MessagePackSerializer.Deserialize<TValue>(value, ChatFacade.ReadingOptions));
    }

    /// <summary>What one of the others has been told, and the news that he is to be told next.</summary>
    private sealed class WriteStreamState(int slotCount)
    {
        private const int WriteBufferSize = 512;
        private const int Never = -1;

        private readonly ArrayBufferWriter<byte> _stream = new(WriteBufferSize);
        private readonly int[] _sentStateVersions = [.. Enumerable.Repeat(Never, slotCount)];

        public byte[] Data => _stream.WrittenSpan.ToArray();

        public void ForgetSent() => Array.Fill(_sentStateVersions, Never);

        /// <summary>False if there is no news.</summary>
        public bool Write(Slot[] slots)
        {
            _stream.ResetWrittenCount();
            for (var index = 0; index < slots.Length; index++)
            {
                if (_sentStateVersions[index] != slots[index].Version)
                {
                    MessagePackSerializer.Serialize(_stream, index, MessagePackOptions.SafeOptions);
                    slots[index].Write(_stream);
                }
            }

            return _stream.WrittenCount > 0;
        }

        /// <summary>Only now, so that nothing is lost with a message that was not taken.</summary>
        public void MarkSent(Slot[] slots)
        {
            for (var index = 0; index < slots.Length; index++)
            {
                _sentStateVersions[index] = slots[index].Version;
            }
        }
    }
}

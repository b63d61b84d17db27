using System.Reactive.Linq;
using System.Runtime.InteropServices;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>A player who has been let into a match, and then sends what no unchanged game would.</summary>
public sealed class Villain
{
    // Packed messages of a few bytes that claim to unpack to 60 MB, in one block and in a list of blocks.
    private static readonly byte[][] Bombs =
    [
        [0xC7, 6, 99, 0xD2, 0x03, 0x93, 0x87, 0x00, 0],
        [0x92, 0xC7, 5, 98, 0xD2, 0x03, 0x93, 0x87, 0x00, 0xC4, 1, 0],
    ];

    private readonly Random _random = new(1);
    private readonly MatchPlayer _player;
    private NetworkCharacterInput? _wildInput;
    private byte[] _lastSent = [];

    public Villain(MatchPlayer player)
    {
        _player = player;
        player.Line.Carrying += (direction, packet) =>
            _lastSent = direction == Direction.ToHost ? [.. packet] : _lastSent;
        player
            .Scope.Resolve<NetSessionCallbackDispatcher>()
            .Input.Where(_ => _wildInput is not null)
            .Subscribe(poll =>
            {
                poll.Input.Set(_wildInput!.Value);
                _wildInput = null;
            });
    }

    /// <summary>For the next tick: any bits at all, with states and interactions near enough to the real ones.</summary>
    public void SendWildInput()
    {
        NetworkCharacterInput input = default;
        _random.NextBytes(MemoryMarshal.AsBytes(new Span<NetworkCharacterInput>(ref input)));

        // Giving up his life is within his rights, and would leave him with nothing to steer.
        var state = (CharacterState)_random.Next(-2, 40);
        _wildInput = input with
        {
            InteractionIndex = _random.Next(-2, 6),
            DesiredCharacterState = state == CharacterState.Dead ? CharacterState.Ready : state,
        };
    }

    /// <summary>In the channel for joining, as often in a tick as the host will bear without cutting him off.</summary>
    public void SendNonsense()
    {
        var noise = new byte[_random.Next(1, 100)];
        _random.NextBytes(noise);
        byte[][] messages = [.. Bombs, [0xC1, .. noise]];
        Array.ForEach(messages, message => _player.Runner.SendReliableDataToServer(message));
    }

    /// <summary>Sends his last packet again.</summary>
    public void Replay(int times)
    {
        for (var sent = 0; sent < times; sent++)
        {
            _player.Line.Forge(Direction.ToHost, _lastSent);
        }
    }
}

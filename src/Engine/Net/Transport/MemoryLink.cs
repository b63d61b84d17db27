namespace Engine.Net;

/// <summary>A connection inside the process: decides when each packet arrives, if at all.</summary>
internal sealed class MemoryLink(MemoryLine line, MemoryTransport client, MemoryTransport host)
{
    private const int MostRetries = 10;

    private readonly MemoryNetwork _network = line.Network;
    private readonly int _number = line.Network.NextNumber();
    private readonly double[] _lastReliableArrival = new double[2];
    private bool _isOpen = true;

    public void Open(bool isAnswered)
    {
        if (!isAnswered)
        {
            Close(MemoryLine.Timeout);
            return;
        }

        client.Links[_number] = host.Links[_number] = this;
        Post(Direction.ToHost, TransportEventKind.Connected, _network.Time + line.Conditions.Delay);
        Post(Direction.ToClient, TransportEventKind.Connected, _network.Time + 2 * line.Conditions.Delay);
    }

    public void Send(MemoryTransport from, ReadOnlySpan<byte> packet, bool isReliable)
    {
        var direction = from == client ? Direction.ToHost : Direction.ToClient;
        var (delay, jitter, loss) = line.Conditions;
        line.Count(direction, packet);
        var arrival = _network.Time + delay + jitter * _network.Luck.Value();
        for (var tries = 0; tries < MostRetries && loss > 0 && _network.Luck.Value() <= loss; tries++)
        {
            if (!isReliable)
            {
                return;
            }

            arrival += 2 * delay + jitter;
        }

        if (isReliable)
        {
            arrival = _lastReliableArrival[(int)direction] = Math.Max(arrival, _lastReliableArrival[(int)direction]);
        }

        Post(direction, TransportEventKind.Received, arrival, packet);
    }

    /// <summary>Carries nothing more. As on a real line, packets that are slower than the news are not waited for.</summary>
    public void Close(double? noticedAfter = null)
    {
        if (!_isOpen)
        {
            return;
        }

        _isOpen = false;
        client.Links.Remove(_number);
        host.Links.Remove(_number);
        var arrival = _network.Time + (noticedAfter ?? line.Conditions.Delay);
        Post(Direction.ToHost, TransportEventKind.Disconnected, arrival);
        Post(Direction.ToClient, TransportEventKind.Disconnected, arrival);
    }

    public void Post(Direction direction, TransportEventKind kind, double arrival, ReadOnlySpan<byte> packet = default)
    {
        var (from, to) = direction == Direction.ToHost ? (client, host) : (host, client);
        to.Expect(new TransportEvent(kind, _number, from.LocalAddress), packet, arrival);
    }
}

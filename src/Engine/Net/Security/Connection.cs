using System.Net;

namespace Engine.Net;

/// <summary>The encrypted way to one other peer.</summary>
internal sealed class Connection(Gateway gateway, int number, IPEndPoint address, Allowance allowance)
{
    /// <summary>Bytes in a message that may be lost.</summary>
    public const int MostUnreliableBytes = ITransport.MostUnreliableBytes - PacketCipher.Overhead;

    // Apart, because after a long frame an honest peer's unreliable packets have piled up too.
    private Allowance _unreliable = allowance;
    private Allowance _reliable = allowance;

    // Finding out that a packet is forged costs far more than opening a true one.
    private Allowance _forgeries = new(burst: 32, perSecond: 32);

    // Networks double packets now and then, and nobody is to blame for that.
    private Allowance _doubles = new(burst: 32, perSecond: 32);
    private bool _hasOffended;

    public int Number => number;

    public IPEndPoint Address => address;

    public double OpenedAt { get; } = gateway.Now;

    /// <summary>Null until the handshake is done, and after the end.</summary>
    public PacketCipher? Cipher { get; set; }

    /// <summary>Whether the other side has been let into the session; until then it has little time.</summary>
    public bool IsAdmitted { get; set; }

    /// <summary>When it is closed unless the other side does it first.</summary>
    public double? ClosesAt { get; set; }

    public void Send(ReadOnlySpan<byte> message, bool isReliable) => gateway.Send(this, message, isReliable);

    public bool TryAfford(int bytes, bool isReliable) =>
        (isReliable ? ref _reliable : ref _unreliable).TrySpend(1 + bytes / 256, gateway.Now);

    /// <summary>False once there are more forgeries than can be worth checking.</summary>
    public bool TryAffordForgery() => _forgeries.TrySpend(1, gateway.Now);

    /// <summary>Logs the first offence; one who is out to do harm must not fill the log.</summary>
    public void Report(Offence offence)
    {
        var isUsual = offence == Offence.Replayed && _doubles.TrySpend(1, gateway.Now);
        if (!_hasOffended && !isUsual)
        {
            _hasOffended = true;
            gateway.Log.Warning(
                $"A packet from {address} is ignored: {offence}. Further faults of that peer are not logged."
            );
        }
    }
}

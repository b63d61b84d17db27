using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Engine.Net;

/// <summary>
/// Seals and opens a connection's packets with AES-GCM. Each begins with its stream, reliable or not, and its number
/// there; that is its nonce, and no number is opened twice.
/// </summary>
internal sealed class PacketCipher(ReadOnlySpan<byte> sendingKey, ReadOnlySpan<byte> receivingKey) : IDisposable
{
    public const int Overhead = HeaderBytes + TagBytes;

    private const int HeaderBytes = 4;
    private const int TagBytes = 16;
    private const int NonceBytes = 12;
    private const uint ReliableBit = 1u << 31;

    private readonly AesGcm _sealer = new(sendingKey, TagBytes);
    private readonly AesGcm _opener = new(receivingKey, TagBytes);
    private uint _sentReliable;
    private uint _sentUnreliable;
    private uint _openedReliable;
    private uint _newestUnreliable;

    // Bit n: the unreliable packet n before the newest has been opened.
    private UInt128 _opened = 1;

    public static bool ClaimsToBeReliable(ReadOnlySpan<byte> packet) =>
        BinaryPrimitives.TryReadUInt32LittleEndian(packet, out var header) && header >= ReliableBit;

    public ReadOnlySpan<byte> Seal(ReadOnlySpan<byte> message, bool isReliable, Span<byte> buffer)
    {
        var number = isReliable ? ++_sentReliable : ++_sentUnreliable;
        if (number >= ReliableBit)
        {
            throw new InvalidOperationException("The connection has used up its packet numbers.");
        }

        var packet = buffer[..(message.Length + Overhead)];
        Span<byte> nonce = stackalloc byte[NonceBytes];
        BinaryPrimitives.WriteUInt32LittleEndian(nonce, isReliable ? number | ReliableBit : number);
        nonce[..HeaderBytes].CopyTo(packet);
        _sealer.Encrypt(nonce, message, packet[HeaderBytes..^TagBytes], packet[^TagBytes..]);
        return packet;
    }

    /// <summary>Opens a packet into the start of <paramref name="buffer"/>; what is wrong with it, if anything.</summary>
    public Offence? Open(ReadOnlySpan<byte> packet, Span<byte> buffer)
    {
        if (packet.Length <= Overhead)
        {
            return Offence.Truncated;
        }

        var header = BinaryPrimitives.ReadUInt32LittleEndian(packet);
        var number = header & ~ReliableBit;
        var isReliable = header >= ReliableBit;
        if (packet.Length > (isReliable ? ITransport.MostReliableBytes : ITransport.MostUnreliableBytes))
        {
            return Offence.Oversized;
        }

        if (isReliable ? number != _openedReliable + 1 : !IsFresh(number))
        {
            return Offence.Replayed;
        }

        if (!TryDecrypt(packet, buffer[..(packet.Length - Overhead)]))
        {
            return Offence.Forged;
        }

        NoteOpened(number, isReliable);
        return null;
    }

    public void Dispose()
    {
        _sealer.Dispose();
        _opener.Dispose();
    }

    private bool IsFresh(uint number) =>
        number > _newestUnreliable
        || (_newestUnreliable - number is < 128 and var age && (_opened >> (int)age & 1) == 0);

    private void NoteOpened(uint number, bool isReliable)
    {
        if (isReliable)
        {
            _openedReliable = number;
            return;
        }

        if (number > _newestUnreliable)
        {
            _opened = number - _newestUnreliable is < 128 and var step ? _opened << (int)step : 0;
            _newestUnreliable = number;
        }

        _opened |= UInt128.One << (int)(_newestUnreliable - number);
    }

    private bool TryDecrypt(ReadOnlySpan<byte> packet, Span<byte> message)
    {
        Span<byte> nonce = stackalloc byte[NonceBytes];
        packet[..HeaderBytes].CopyTo(nonce);
        try
        {
            _opener.Decrypt(nonce, packet[HeaderBytes..^TagBytes], packet[^TagBytes..], message);
            return true;
        }
        catch (AuthenticationTagMismatchException)
        {
            return false;
        }
    }
}

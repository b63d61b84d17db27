namespace Engine.Net;

/// <summary>What a client sends after each tick: its last inputs, and what it has of the world.</summary>
internal readonly record struct InputMessage(int NewestTick, int AcknowledgedTick, bool IsReady)
{
    /// <summary>Each input travels in so many messages, which is as many as can arrive before its tick.</summary>
    public const int Redundancy = 4;

    /// <summary>After a gap in the line those travel again that may have been lost in it.</summary>
    public const int MostInputs = 32;

    public const int Words = MostInputs * NetworkInput.WordCount;

    public const int MostBytes = Connection.MostUnreliableBytes;

    private const int MostBytesOfInput = 5 * (NetworkInput.WordCount + 1);

    /// <summary>Reads a message, and its inputs into <paramref name="inputs"/>, the newest first.</summary>
    public static bool TryRead(ref BitReader bits, scoped Span<int> inputs, out InputMessage message, out int count)
    {
        var newest = (int)bits.Read(31);
        message = new InputMessage(newest, newest - bits.ReadSigned(), bits.ReadBool());
        scoped var expected = WordDelta.Zeros(NetworkInput.WordCount);
        for (count = 0; bits.ReadBool(); count++)
        {
            if (count == MostInputs)
            {
                return false;
            }

            var words = inputs.Slice(count * NetworkInput.WordCount, NetworkInput.WordCount);
            expected.CopyTo(words);
            WordDelta.Read(ref bits, words);
            expected = words;
        }

        return bits.IsFinished;
    }

    /// <summary>Writes it with the inputs since <paramref name="oldestTick"/>, or with as many of them as there is room for.</summary>
    public void Write(ref BitWriter bits, InputTimeline inputs, int oldestTick)
    {
        bits.Write((uint)NewestTick, 31);
        bits.WriteSigned(NewestTick - AcknowledgedTick);
        bits.Write(IsReady);
        var expected = WordDelta.Zeros(NetworkInput.WordCount);
        for (
            var tick = NewestTick;
            tick >= oldestTick
                && tick > NewestTick - MostInputs
                && bits.Length < MostBytes - MostBytesOfInput
                && inputs.Find(tick) is { Words: var words };
            tick--
        )
        {
            bits.Write(true);
            WordDelta.Write(ref bits, words, expected);
            expected = words;
        }

        bits.Write(false);
    }
}

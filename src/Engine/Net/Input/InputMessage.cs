namespace Engine.Net;

/// <summary>What a client sends after each tick: its last inputs, and what it has of the world.</summary>
internal readonly record struct InputMessage(int NewestTick, int AcknowledgedTick, bool IsReady)
{
    /// <summary>Each input travels in so many messages, which is as many as can arrive before its tick.</summary>
    public const int Redundancy = 4;

    public const int Words = Redundancy * NetworkInput.WordCount;

    /// <summary>More than the largest message needs.</summary>
    public const int MostBytes = 512;

    /// <summary>Reads a message, and its inputs into <paramref name="inputs"/>, the newest first.</summary>
    public static bool TryRead(ref BitReader bits, scoped Span<int> inputs, out InputMessage message, out int count)
    {
        var newest = (int)bits.Read(31);
        message = new InputMessage(newest, newest - bits.ReadSigned(), bits.ReadBool());
        count = bits.ReadCount(Redundancy);
        scoped var expected = WordDelta.Zeros(NetworkInput.WordCount);
        for (var age = 0; age < count; age++)
        {
            var words = inputs.Slice(age * NetworkInput.WordCount, NetworkInput.WordCount);
            expected.CopyTo(words);
            WordDelta.Read(ref bits, words);
            expected = words;
        }

        return bits.IsFinished;
    }

    public void Write(ref BitWriter bits, InputTimeline inputs)
    {
        var count = 0;
        while (count < Redundancy && inputs.Find(NewestTick - count) is not null)
        {
            count++;
        }

        bits.Write((uint)NewestTick, 31);
        bits.WriteSigned(NewestTick - AcknowledgedTick);
        bits.Write(IsReady);
        bits.WriteCount((uint)count);
        var expected = WordDelta.Zeros(NetworkInput.WordCount);
        for (var age = 0; age < count; age++)
        {
            var words = inputs.Find(NewestTick - age)!.Words;
            WordDelta.Write(ref bits, words, expected);
            expected = words;
        }
    }
}

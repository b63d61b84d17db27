/*
 * Checks that TrendDelta brings words across unchanged and that it spends few bits on those that
 * follow their trend. A Trend holds three earlier states, from which, with the gaps in ticks
 * between them, the present one is foreseen. Both tests go through Send, which writes the same
 * words for several objects, reads them back and returns the size in bytes.
 */
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class TrendDeltaTests
{
    [Theory]
    [InlineData(1, 2, 9)]
    [InlineData(65, 1, 118)]
    [InlineData(WordDelta.MostWords, 59, 1)]
    public void Any_words_arrive_whatever_went_before(int size, int gap, int ahead)
    {
        // Seeded with the size, so a failure can be repeated.
        var random = new Random(size);
        int[] extremes = [int.MinValue, int.MaxValue, -1];
        // One change in eight is an extreme. The others are shifted by 0 to 31 bits, so that small
        // and large changes both occur.
        int Change() => random.Next(8) == 0 ? extremes[random.Next(3)] : (int)random.NextInt64() >> random.Next(32);
        int[] After(int[] words) => [.. words.Select(word => random.Next(3) == 0 ? word : word + Change())];

        for (var round = 0; round < 1 + 5000 / size; round++)
        {
            var earliest = After(new int[size]);
            var earlier = After(earliest);
            var known = After(earlier);
            Send(After(known), new Trend(earliest, earlier, known, new Extrapolation(gap, gap, ahead)));
        }
    }

    /// <summary>
    /// "runs" gains 1000 a tick: 2000 after 2, 5000 after 5, 14000 after 14. "speeds up" follows
    /// 1000t + 10t², which gives 15960 at tick 14. "has leapt" must not take a single jump for a
    /// speed.
    /// </summary>
    [Theory]
    [InlineData("rests", 7, 7, 7, 7)]
    [InlineData("has leapt", 0, 0, 90_000, 90_000)]
    [InlineData("runs", 0, 2000, 5000, 14_000)]
    [InlineData("speeds up", 0, 2040, 5250, 15_960)]
    public void A_word_that_goes_on_as_it_went_costs_hardly_two_bits(
        string way,
        int first,
        int second,
        int third,
        int now
    )
    {
        // At ticks 0, 2, 5 and 14, in one snapshot of a hundred objects.
        var trend = new Trend([first], [second], [third], new Extrapolation(2, 3, 9));

        // Fewer than 30 bytes for a hundred words is at most 232 bits, or 2.32 for a word.
        Send([now], trend, objects: 100).ShouldBeLessThan(30, way);
    }

    /// <summary>Checks that the words arrive, and says how many bytes that took.</summary>
    private static int Send(int[] words, Trend trend, int objects = 2)
    {
        var (delta, arrived) = (new TrendDelta(), new int[words.Length]);
        var writer = new BitWriter(new byte[objects * words.Length * 12 + 16]);
        delta.Reset();
        for (var sent = 0; sent < objects; sent++)
        {
            delta.Write(ref writer, words, trend);
        }

        var reader = new BitReader(writer.Finish());
        // One TrendDelta writes and then reads, so it has to go back to the state in which the
        // writing began.
        delta.Reset();
        for (var read = 0; read < objects; read++)
        {
            delta.Read(ref reader, arrived, trend);
            arrived.ShouldBe(words);
        }

        // Reading must use up just what was written; a remainder would mean that the two sides
        // disagree about the length.
        reader.IsFinished.ShouldBeTrue();
        return writer.Finish().Length;
    }
}

/*
 * Up to three values are queued one after another into a single running hash; four or more are
 * spread over lanes that are merged at the end. Both ways finish in the same final mix. The order
 * of the arguments matters, and a change to any constant, rotation or step changes the results, so
 * peers would no longer agree. The arithmetic relies on unsigned overflow wrapping around.
 */
using static System.Numerics.BitOperations;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Combines hash codes by the steps of XXH32 with a fixed seed, so that every peer gets the same result.</summary>
public static class HashCodeUtils
{
    private const uint Prime1 = 2654435761;
    private const uint Prime2 = 2246822519;
    private const uint Prime3 = 3266489917;
    private const uint Prime4 = 668265263;
    private const uint Prime5 = 374761393;
    private const uint Seed = 0x512D4710;

    public static int Combine(int hashCode1) => CombineFew(hashCode1);

    public static int Combine(int hashCode1, int hashCode2) => CombineFew(hashCode1, hashCode2);

    public static int Combine(int hashCode1, int hashCode2, int hashCode3) =>
        CombineFew(hashCode1, hashCode2, hashCode3);

    public static int Combine(int hashCode1, int hashCode2, int hashCode3, int hashCode4) =>
        CombineInLanes(lanes: 4, length: 16, hashCode1, hashCode2, hashCode3, hashCode4);

    // The length is that of four values, not five; peers compare these hashes, so it stays.
    public static int Combine(int hashCode1, int hashCode2, int hashCode3, int hashCode4, int hashCode5) =>
        CombineInLanes(lanes: 5, length: 16, hashCode1, hashCode2, hashCode3, hashCode4, hashCode5);

    public static int Combine(
        int hashCode1,
        int hashCode2,
        int hashCode3,
        int hashCode4,
        int hashCode5,
        int hashCode6,
        int hashCode7,
        int hashCode8
    ) =>
        CombineInLanes(
            lanes: 4,
            length: 32,
            hashCode1,
            hashCode2,
            hashCode3,
            hashCode4,
            hashCode5,
            hashCode6,
            hashCode7,
            hashCode8
        );

    private static int CombineFew(params ReadOnlySpan<int> values)
    {
        // Four bytes for each value, so three values add 12 and the number of values affects the
        // hash.
        var hash = Seed + Prime5 + 4 * (uint)values.Length;
        foreach (var value in values)
        {
            hash = QueueRound(hash, (uint)value);
        }

        return MixFinal(hash);
    }

    private static int CombineInLanes(int lanes, uint length, params ReadOnlySpan<int> values)
    {
        // Start values by lane; a call with four lanes leaves the fifth out of the result. The
        // compiler rejects constants that overflow, hence unchecked on two of them.
        Span<uint> state =
        [
            unchecked(Seed + Prime1 + Prime2),
            Seed + Prime2,
            Seed,
            unchecked(Seed - Prime1),
            Seed + Prime5,
        ];
        for (var i = 0; i < values.Length; i++)
        {
            // Values are dealt out in turn: with four lanes and eight values, lane 0 takes the
            // first and then the fifth.
            state[i % lanes] = Round(state[i % lanes], (uint)values[i]);
        }

        return MixFinal(MixState(state[..lanes]) + length);
    }

    private static uint Round(uint hash, uint input) => RotateLeft(hash + input * Prime2, 13) * Prime1;

    private static uint QueueRound(uint hash, uint value) => RotateLeft(hash + value * Prime3, 17) * Prime4;

    private static uint MixState(ReadOnlySpan<uint> state)
    {
        // Each lane has its own rotation, so that equal states in different lanes contribute
        // differently to the sum.
        ReadOnlySpan<int> turns = [1, 7, 12, 18, 23];
        var hash = 0u;
        for (var i = 0; i < state.Length; i++)
        {
            hash += RotateLeft(state[i], turns[i]);
        }

        return hash;
    }

    private static int MixFinal(uint hash)
    {
        // Folds high bits into low ones between the multiplications, so that every input bit can
        // reach the whole result.
        hash = (hash ^ (hash >> 15)) * Prime2;
        hash = (hash ^ (hash >> 13)) * Prime3;
        return (int)(hash ^ (hash >> 16));
    }
}

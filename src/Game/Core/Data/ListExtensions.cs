using Engine;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ListExtensions
{
    /// <summary>Any one element. A list of one draws nothing from the application's generator.</summary>
    public static T Random<T>(this IReadOnlyList<T> list) =>
        list.Count switch
        {
            0 => throw new IndexOutOfRangeException("List needs at least one entry to call Random()"),
            1 => list[0],
            _ => Application.Current.Random.Pick(list),
        };

    /// <summary>
    /// Shuffles, always alike for the same seed. It re-seeds the application's generator, for everybody.
    /// </summary>
    public static void Shuffle<T>(this IList<T> ts, int seed) => ts.Shuffle(Application.Current.Random, seed);

    /// <summary>Shuffles, always alike for the same seed, with a generator of the caller's.</summary>
    public static void Shuffle<T>(this IList<T> ts, SeededRandom random, int seed)
    {
        random.Seed(seed);
        for (var i = 0; i < ts.Count - 1; i++)
        {
            var j = random.Range(i, ts.Count);
            (ts[i], ts[j]) = (ts[j], ts[i]);
        }
    }
}

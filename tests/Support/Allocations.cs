namespace Support;

public static class Allocations
{
    /// <summary>
    /// Bytes that <paramref name="work"/> allocates on this thread once it is warm: the least of three rounds, since
    /// the runtime allocates a little itself when it recompiles a hot method.
    /// </summary>
    public static long Of(Action work, int repeats = 100)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 3; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < repeats; i++)
            {
                work();
            }

            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return (least + repeats - 1) / repeats;
    }
}

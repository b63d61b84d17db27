namespace Support;

public static class Allocations
{
    /// <summary>
    /// Bytes that <paramref name="work"/> allocates on this thread once it is warm: the least of several rounds, since the
    /// runtime allocates a little itself when it recompiles a hot method, and empties its pools when memory is short.
    /// </summary>
    public static long Of(Action work, int repeats = 100)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 3 || (round < 12 && least > 0); round++)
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

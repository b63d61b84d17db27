/*
 * Tests when the bake cache runs a step and when it reuses a stored result, also with several
 * threads or a blocked lock. The tests go through Bake, which asks a new BakeCache on the same
 * folder each time, so that only the files carry results from one call to the next. _runs counts
 * how often the step really ran, and the tests compare it after each change.
 */
using Content.Baking;
using Engine.Tests.Content;

namespace Content.Tests.Baking;

public sealed class BakeCacheTests : IDisposable
{
    private readonly TemporaryFolder _cache = new();
    private readonly TemporaryFolder _source = new();
    private int _runs;

    public void Dispose()
    {
        _cache.Dispose();
        _source.Dispose();
    }

    [Fact]
    public void A_step_runs_again_only_for_new_inputs_new_source_or_a_damaged_result()
    {
        // Four threads ask for the same result at once, and one run must serve them all.
        Parallel.For(0, 4, _ => Bake(1));
        _runs.ShouldBe(1);

        Bake(2);
        _runs.ShouldBe(2);

        File.WriteAllText(_source["Step.cs"], "changed");
        Bake(2);
        _runs.ShouldBe(3);

        // Damages each stored file, whichever of them belongs to the current inputs.
        Array.ForEach(Directory.GetFiles(_cache.Path), path => File.AppendAllText(path, "x"));
        Bake(2);
        _runs.ShouldBe(4);
    }

    [Fact]
    public void Pruning_keeps_what_was_used_last()
    {
        Bake(1);
        Bake(2);
        var files = new DirectoryInfo(_cache.Path).GetFiles();
        // Makes both results equally old, so that the next Bake(1), which is a hit, has to mark
        // its own as used for pruning to tell them apart.
        Array.ForEach(files, file => file.LastWriteTimeUtc = DateTime.UnixEpoch);
        Bake(1);

        // The limit is the size of the larger file, which leaves room for one result.
        new BakeCache(_cache.Path).Prune(files.Max(file => file.Length));

        Bake(1);
        (_runs, Directory.GetFiles(_cache.Path).Length).ShouldBe((2, 1));
    }

    [Fact]
    public void A_lock_that_cannot_even_be_asked_for_is_waited_for()
    {
        Bake(1);
        var result = Directory.GetFiles(_cache.Path).Single();
        File.Delete(result);
        // A folder at the lock's path keeps the lock file from being opened until the other thread
        // deletes it.
        var inTheWay = Directory.CreateDirectory($"{result}.lock");
        var holder = new Thread(() =>
        {
            Thread.Sleep(50);
            inTheWay.Delete();
        });
        holder.Start();

        Bake(1);

        holder.Join();
        _runs.ShouldBe(2);
    }

    [Fact]
    public void Several_bakers_may_prune_at_once()
    {
        Parallel.For(0, 1000, i => File.WriteAllText(_cache[$"Step-{i}"], "result"));

        Parallel.For(0, 4, _ => new BakeCache(_cache.Path).Prune(0));

        Directory.GetFiles(_cache.Path).ShouldBeEmpty();
    }

    private void Bake(float value)
    {
        var input = new Tuning { _values = [value] };

        var result = new BakeCache(_cache.Path).Get(
            "Step",
            [_source.Path],
            (input, "draft"),
            () =>
            {
                // Several threads may bake at once, so the count has to be atomic.
                Interlocked.Increment(ref _runs);
                return new Tuning { _values = [2 * value], _next = input };
            }
        );

        (result._values[0], result._next).ShouldBe((2 * value, input));
    }
}

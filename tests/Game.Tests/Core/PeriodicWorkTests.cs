/*
 * Checks the helpers for work spread over time: polls, a throttler, a queue that can be awaited
 * and waits that come to an end. Polls and delays follow the clock of a TestApplication, so Pass
 * moves them on by game seconds.
 */
using Engine.Async;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class PeriodicWorkTests : IDisposable
{
    private readonly TestApplication _test = new();

    [Fact]
    public void A_poll_pauses_after_each_run_and_outlives_a_failure()
    {
        var starts = new List<int>();
        using var factory = new AsyncPollFactory();
        var poll = factory.Create(
            async cancellation =>
            {
                starts.Add((int)_test.Application.Clock.Time);
                await Frame.Delay(TimeSpan.FromSeconds(2), cancellation);
                _ = starts.Count > 1 ? 0 : throw new IOException("Offline");
            },
            TimeSpan.FromSeconds(3)
        );
        var firstSuccess = poll.AwaitNextPollCompletion();

        poll.StartPolling();
        poll.StartPolling();
        // At 6 the second run is still going: the first took 2 seconds, the pause 3, so it began
        // at 5. The first run failed, which does not count as a completed poll.
        _test.Pass(6);
        firstSuccess.IsCompleted.ShouldBeFalse();
        // A restart during a run lets that run finish at 7 and drops the pause after it, so the
        // third start is at 7 and not at 10.
        poll.RestartPolling();
        _test.Pass(2);
        poll.RestartPolling();
        factory.Dispose();
        _test.Pass(20);

        starts.ShouldBe([0, 5, 7]);
        firstSuccess.IsCompletedSuccessfully.ShouldBeTrue();
        _test.TakeErrors().ShouldHaveSingleItem().ShouldContain("Offline");
    }

    [Theory]
    [InlineData(new[] { 0.5f, 0.5f, 0.5f, 0.5f, 0.1f }, "..x.x")]
    [InlineData(new[] { 3.5f, 0.01f, 0.01f, 0.01f }, "xxx.")]
    public void A_throttler_passes_after_more_than_a_period_and_works_off_a_backlog(float[] steps, string passes)
    {
        // Two steps of 0.5 make exactly 1, which is not enough; the third passes at 1.5 and leaves
        // 0.5 over. In the second row 3.5 pays for three passes, one for each call.
        var throttler = new Throttler(period: 1);

        string.Concat(steps.Select(dt => throttler.TryTick(dt) ? 'x' : '.')).ShouldBe(passes);
    }

    [Fact]
    public void A_queue_loses_nothing_to_a_cancelled_wait_and_takes_items_from_another_thread()
    {
        var queue = new AwaitableQueue<int>();
        // Leaving this block cancels the first wait. It must give up its place, or it would
        // swallow the 1 meant for the next one.
        using (TaskUtils.CancelOnDispose(out var cancellation))
        {
            queue.WhenDequeue(cancellation).Forget();
        }

        var next = queue.WhenDequeue();
        _test.Await(Task.Run(() => Array.ForEach([1, 2, 3], queue.Enqueue)));

        _test.Await(next).ShouldBe(1);
        // Enumerating the queue takes its items out, which is why it is empty afterwards.
        queue.ToList().ShouldBe([2, 3]);
        queue.ShouldBeEmpty();
    }

    [Fact]
    public void Waits_end_without_the_task_that_never_does()
    {
        var never = new TaskCompletionSource<int>().Task;

        _test.Await(TaskUtils.WhenAllWithTimeout([never, Task.FromResult(4)], TimeSpan.FromSeconds(0.5))).ShouldBe([4]);
        Should.Throw<OperationCanceledException>(() =>
            _test.Await(never.SynchronizeWithCancellationToken(10, new(canceled: true)))
        );
    }

    public void Dispose() => _test.Dispose();
}

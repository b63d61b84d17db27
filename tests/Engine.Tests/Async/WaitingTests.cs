/*
 * Checks how tasks and routines wait on an application's frames and clock: where they resume, what
 * pauses them and what ends them. Each test makes its own application and starts a wait, then
 * moves time by stepping, so minutes of waiting take no real time.
 */
using Engine.Async;

namespace Engine.Tests.Async;

public sealed class WaitingTests
{
    [Fact]
    public void An_awaiter_resumes_at_once_on_the_main_thread_and_comes_back_to_it_from_others()
    {
        using var test = new TestApplication();
        var source = new TaskCompletionSource();
        var resumed = false;
        // Runs as far as its first await and returns, so SetResult below finds a continuation
        // waiting.
        var errand = Errand();

        source.SetResult();

        // No frame is stepped before this, so the continuation must have run inside SetResult.
        resumed.ShouldBeTrue();
        test.Await(errand).ShouldBe(test.Application);

        async Task<Application> Errand()
        {
            await source.Task;
            resumed = true;
            // Pool threads have no current application; the await must bring the method back to
            // the thread that has one.
            await Task.Run(() => Application.CurrentOrNull.ShouldBeNull());
            return Application.Current;
        }
    }

    [Fact]
    public void A_pause_holds_game_time_but_not_time_outs()
    {
        using var test = new TestApplication();
        using var timeOut = new CancellationTokenSource(TimeSpan.FromMinutes(5), test.Application.Clock);
        var delay = Frame.Delay(TimeSpan.FromSeconds(1), timeOut.Token);
        test.Application.Clock.TimeScale = 0;

        // The time-out runs on unscaled time: 299 seconds leave it pending, and 300.1 pass its
        // five minutes. With a time scale of 0, the one-second delay cannot finish by itself.
        test.Pass(299);
        delay.IsCompleted.ShouldBeFalse();
        test.Pass(1.1f);

        delay.IsCanceled.ShouldBeTrue();
    }

    [Fact]
    public void A_forgotten_task_logs_its_failure_but_not_its_cancellation()
    {
        using var test = new TestApplication();
        Frame.Until(() => throw new IOException("The drill jammed")).Forget();
        Frame.Next(new CancellationToken(canceled: true)).Forget();

        test.Step();

        test.TakeErrors().ShouldHaveSingleItem().ShouldContain("The drill jammed");
    }

    [Fact]
    public void A_routine_outlives_its_disabled_component_but_not_its_deactivated_object()
    {
        using var test = new TestApplication();
        var owner = test.Create().Add(new Witness([]));
        var (steps, hasCleanedUp) = (0, false);

        owner.StartRoutine(Count());
        // The routine runs to its first yield inside StartRoutine, before any frame.
        steps.ShouldBe(1);
        owner.Enabled = false;
        // Four frames hold two waits of two, which brings steps from 1 to 3.
        test.Step(4);
        // Deactivating ends the iterator, which runs its finally block; the four frames after it
        // must add no steps.
        owner.SceneObject.IsActive = false;
        test.Step(4);

        (steps, hasCleanedUp).ShouldBe((3, true));

        IEnumerable<Wait> Count()
        {
            try
            {
                while (true)
                {
                    steps++;
                    yield return Wait.Frames(2);
                }
            }
            finally
            {
                hasCleanedUp = true;
            }
        }
    }
}

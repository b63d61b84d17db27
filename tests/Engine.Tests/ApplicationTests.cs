/*
 * Checks the frame loop of an Application: the order of its phases, its fixed ticks, its
 * separation from other applications and its allocations. The tests put work into several systems,
 * step the application by hand, and then look at what ran or how much was allocated. Witness
 * writes its callbacks into a list that the test shares with it.
 */
using Engine.Async;
using Engine.Scenes;
using Engine.Time;
using Engine.Tweening;

namespace Engine.Tests;

public sealed class ApplicationTests
{
    [Fact]
    public void A_frame_runs_in_its_order()
    {
        using var test = new TestApplication();
        var (application, story) = (test.Application, new List<string>());
        var doomed = test.Create();
        doomed.Add(new Witness(story));
        // Destruction waits for the end of the frame, so the object still gets its start, update
        // and late calls in the step below.
        doomed.Destroy();
        // Drops whatever was recorded during setup, so the story holds one frame only.
        story.Clear();

        // The work is queued in a different order from the one expected, so the result can only
        // come from the frame's phases.
        After(Frame.End(), "end of frame");
        Tween.Call(0, () => story.Add("tween"));
        After(Frame.Next(), "wait");
        application.Ticks.PhysicsStep += _ => story.Add("physics");
        application.Clock.CreateTimer(_ => story.Add("timer"), null, TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        application.MainThread.Post(() => story.Add("posted"));
        test.Step();

        string.Join(", ", story)
            .ShouldBe("posted, timer, start, physics, update, wait, late, tween, end of frame, disable, destroy");

        // The word lands between update and late only if the code after the await runs as soon as
        // the task completes, not in a later phase.
        async void After(Task wait, string word)
        {
            await wait;
            story.Add(word);
        }
    }

    /// <summary>
    /// At 30 frames a second each frame owes two ticks; at 144 many frames owe none and the
    /// remainder must carry over. The time scale slows ticks but not unscaled time.
    /// </summary>
    [Theory]
    [InlineData(30, 1f, 60)]
    [InlineData(144, 1f, 60)]
    [InlineData(60, 0.5f, 30)]
    [InlineData(60, 0f, 0)]
    public void A_second_has_its_ticks_at_any_frame_rate(int frameRate, float timeScale, int expected)
    {
        using var application = new Application();
        var ticks = 0;
        application.Ticks.PhysicsStep += _ => ticks++;
        application.Clock.TimeScale = timeScale;

        for (var frame = 0; frame < frameRate; frame++)
        {
            application.Step(1f / frameRate);
        }

        // The count is exact, so rounding in the summed frame times must not lose the last tick.
        ticks.ShouldBe(expected);
        application.Clock.UnscaledTime.ShouldBe(1, tolerance: 1e-4);
    }

    [Fact]
    public void Two_applications_on_one_thread_do_not_see_each_other()
    {
        using var first = new TestApplication();
        // This wait has to be made before the second application exists, since it belongs to the
        // one that is current now.
        var waited = Frame.Next();
        first.Create().Add(new Witness([]));
        first.Application.Preferences.SetInt("accepted", 1);
        first.Application.Facility<List<int>>().Add(7);

        using var second = new TestApplication();
        second.Pass(1);

        waited.IsCompleted.ShouldBeFalse();
        first.Application.Clock.Time.ShouldBe(0);
        Application.Current.Scenes.FindAll<Witness>().ShouldBeEmpty();
        Application.Current.Preferences.Has("accepted").ShouldBeFalse();
        Application.Current.Facility<List<int>>().ShouldBeEmpty();
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var test = new TestApplication();
        var spinner = test.Create().Add<Spinner>();
        spinner.Transform.TweenScale(new Vector3(2), 0.3f).SetLoops(Tween.Endless, yoyo: true);
        // Parent leads back from the bulb to the lamp, so the routine toggles an object that has a
        // child.
        spinner.StartRoutine(Blink(spinner.SceneObject.AddChild("Lamp").AddChild("Bulb").Parent!));
        // The condition never holds, so it remains pending through the measured frames.
        Frame.Until(() => false).Forget();

        Allocations.Of(() => test.Application.Step(TickLoop.Seconds)).ShouldBe(0);

        static IEnumerable<Wait> Blink(SceneObject lamp)
        {
            while (true)
            {
                lamp.IsActive = !lamp.IsActive;
                yield return Wait.Seconds(0.05f);
            }
        }
    }

    private sealed class Spinner : Component
    {
        protected override void Update() => Transform.Position += Transform.Forward;
    }
}

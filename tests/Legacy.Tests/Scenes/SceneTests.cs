/*
 * Drives screen fades, level warps and profiles through a TestApplication, moving it on with Pass,
 * which takes seconds, or Step, which takes frames, and then reading the state that is left. The
 * application is made in a field initialiser, because the tests go straight to static members such
 * as those of ScreenFader and LevelLoader. xUnit builds a new instance of the class for each test
 * and disposes it afterwards, so the tests do not share an application.
 */
using Engine.Async;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Scenes;
using Legacy.Scenes.Profiles;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Tests.Scenes;

public sealed class SceneTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_screen_goes_black_and_comes_back()
    {
        ScreenFader.FadeToBlack(1);
        // No time has passed yet, so the colour is already black but fully transparent. Only alpha
        // has to rise, which puts it near 0.5 after half of the one-second fade.
        ScreenFader.GetActualColor.ShouldBe(Color.Black with { A = 0 });
        _test.Pass(0.5f);
        ScreenFader.GetActualColor.A.ShouldBe(0.5f, 0.05);
        // This fade begins while the one to black is half done. Red is near 0.5 after half a
        // second, so the colour blends towards white from where it was instead of jumping.
        ScreenFader.FadeToWhite(1);
        _test.Pass(0.5f);
        ScreenFader.GetActualColor.R.ShouldBe(0.5f, 0.05);
        // Together with the half second before, 1.1 seconds have passed, more than the fade lasts,
        // so the end colour can be compared exactly.
        _test.Pass(0.6f);
        ScreenFader.GetActualColor.ShouldBe(Color.White);
        ScreenFader.FadeIn(0.5f);
        _test.Pass(0.6f);
        ScreenFader.GetActualColor.A.ShouldBe(0);
        // A fader that has become clear switches itself off, but FindFirst has to find it all the
        // same.
        _test.Application.Scenes.FindFirst<ScreenFader>()!.Enabled.ShouldBeFalse();
    }

    [Fact]
    public void A_scene_can_begin_covered()
    {
        var fader = _test
            .Create()
            .Add(
                new ScreenFader
                {
                    m_AutoStart = true,
                    m_StartingColor = Color.Black,
                    m_TargetColor = Color.Black with { A = 0 },
                    m_FadeDuration = 1,
                }
            );
        // After five steps the colour must still be exactly black, so the fade may not have moved
        // by then. The 1.2 seconds that follow have to cover this delay and the one-second fade.
        _test.Step(5);
        ScreenFader.GetActualColor.ShouldBe(Color.Black);
        _test.Pass(1.2f);
        (ScreenFader.GetActualColor.A, fader.Enabled).ShouldBe((0, false));
    }

    [Fact]
    public void Of_several_wishes_for_a_level_the_last_follows_the_first()
    {
        // Scenes are found by folder and level name, so they are registered before the first warp.
        // Credits gets none, which does no harm only because that wish is replaced before its
        // turn.
        foreach (var level in (Levels[])[Levels.LevelLoader, Levels.Lobby3, Levels.Hints])
        {
            var scene = new SceneObject($"{level}");
            scene.AddChild("Piece");
            Resources.Current.Add($"{OlderScenes.Folder}{level}", scene);
        }

        var events = new List<string>();
        LevelLoader.Events.OnLevelLoadingStarted += level => events.Add($"start {level}");
        LevelLoader.Events.OnBeforeStartEngineLevelLoad += level => events.Add("before");
        LevelLoader.Events.OnLevelLoadingProgresChanged += (_, progress) => events.Add($"{progress}");
        LevelLoader.Events.OnAfterFinishedEngineLevelLoad += level => events.Add("after");
        // The name of the active scene is noted here instead of the level, which proves that the
        // new scene is active before the event is raised.
        LevelLoader.Events.OnLevelLoadingFinished += level => events.Add(_test.Application.Scenes.Active.Name);

        // Lobby3 starts at once and the other two have to wait. There is room for one waiting
        // wish, so Hints replaces Credits, and the events tell of Lobby3 and Hints only.
        LevelLoader.Warp2(Levels.Lobby3);
        LevelLoader.Warp2(Levels.Credits);
        LevelLoader.WarpInstant2(Levels.Hints, inClearResources: false);
        LevelLoader.IsLoadingOrWarping.ShouldBeTrue();
        _test.Pass(3);

        LevelLoader.IsLoadingOrWarping.ShouldBeFalse();
        string.Join(' ', events).ShouldBe("start Lobby3 before 0 1 after Lobby3 start Hints before 0 1 after Hints");
    }

    [Fact]
    public void A_level_without_a_scene_keeps_nobody_waiting()
    {
        // No scene is registered for Gallery, so loading fails. The loader still has to clear its
        // busy flag and uncover the screen, and the failure shows only in the errors.
        LevelLoader.WarpInstant2(Levels.Gallery, inClearResources: true);
        _test.Pass(2);
        LevelLoader.IsLoadingOrWarping.ShouldBeFalse();
        ScreenFader.GetActualColor.A.ShouldBe(0);
        _test.TakeErrors().ShouldNotBeEmpty();
    }

    [Fact]
    public void A_profile_that_is_cancelled_while_it_starts_tells_nobody()
    {
        var owner = _test.Create().Add<Camera>();
        static IEnumerable<Wait> Work()
        {
            // The wait keeps the start unfinished: after the two steps below it still has frames
            // to go, so the cancel arrives in the middle of it.
            yield return Wait.Frames(5);
        }

        var (events, cancelled) = (new List<IProfile.State>(), 0);
        var profile = new ActionProfile<Camera>(owner, Work, Work, Work, null, () => cancelled++, 3, "Work");
        profile.OnStarted += started => events.Add(started.ActualState);
        owner.StartRoutine(profile.Start());
        _test.Step(2);
        profile.Cancel();
        // Nine steps are more than the five frames of work, so a start that had outlived the
        // cancel would have raised OnStarted by now.
        _test.Step(9);
        (profile.ActualState, profile.IsSuspendable, events.Count, cancelled).ShouldBe(
            (IProfile.State.Disabled, false, 0, 1)
        );
        // A cancelled profile can be started again. The single entry in the list comes from this
        // second start, as the first one left none.
        owner.StartRoutine(profile.Start());
        _test.Step(9);
        events.ShouldBe([IProfile.State.Enabled]);
    }

    [Fact]
    public void A_profile_has_some_things_on_and_others_off()
    {
        var (day, night) = (_test.Create(), _test.Create());
        var profile = new SceneObjectProfile([day], [night], 1, "Day");
        var runner = _test.Create().Add<Camera>();
        // No step is taken before the check, so the routine has to run through to Enabled within
        // StartRoutine itself. The same holds for Suspend below, which swaps what is on and what
        // is off.
        runner.StartRoutine(profile.Start());
        (day.IsActive, night.IsActive, profile.ActualState).ShouldBe((true, false, IProfile.State.Enabled));
        runner.StartRoutine(profile.Suspend());
        (day.IsActive, night.IsActive, profile.ActualState).ShouldBe((false, true, IProfile.State.Suspended));
        (profile > new SceneObjectProfile([], [], 1, "")).ShouldBeFalse();
    }
}

using Legacy.Arcade.Match;
using Legacy.Online;

namespace Legacy.Tests.Online;

public sealed class LoadingScreenTests
{
    [Fact]
    public void The_picture_covers_a_load_and_fades_and_one_that_comes_too_late_stays_away()
    {
        using var test = new TestApplication();
        var picture = new TaskCompletionSource();
        var root = test.Application.Scenes.Active.Add(ArcadeLoading.Build());
        var (screen, cover, camera) = (root.Require<LoadingScreen>(), root.Find("Cover")!, root.Find("LoadingCamera")!);
        test.Pass(1);
        (bool, bool) Shown() => (cover.IsActive, camera.IsActive);

        screen.SceneLoadLocalBegin("Lobby3");
        test.Step(2);
        Shown().ShouldBe((false, false));
        screen.SceneLoadLocalBegin("Playground4");
        test.Step(2);
        Shown().ShouldBe((true, true));
        screen.SceneLoadLocalDone("Playground4");
        test.Pass(0.6f);
        Shown().ShouldBe((false, false));

        Resources.Current.Delay = _ => picture.Task;
        screen.SceneLoadLocalBegin("Playground2");
        screen.SceneLoadLocalDone("Playground2");
        picture.SetResult();
        test.Pass(1);
        Shown().ShouldBe((false, false));

        // A popup comes before the picture.
        picture = new();
        screen.SceneLoadLocalBegin("Playground4");
        LoadingScreen.ActivateCamera();
        Shown().ShouldBe((false, true));
        picture.SetResult();
        test.Pass(0.1f);
        Shown().ShouldBe((true, true));
    }
}

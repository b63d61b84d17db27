/*
 * Checks how content is fetched and held: the download screen with its questions, single assets
 * with their counted references, and the poster wall, which gives its textures back when it goes.
 * Two tests wrap PackagedContent.Current.Read to count or fail reads, which works only after the
 * application has been made and before the first request. TestCanvas stands in for the player,
 * reading the shown texts and clicking on them, while Pass and StepUntil let the work go on.
 */
using System.Runtime.CompilerServices;
using Engine.Ui;
using Legacy.Arcade;
using Legacy.Streaming;

namespace Legacy.Tests.Streaming;

public sealed class DownloadTests
{
    /// <summary>Each file fails once, the list too, and still the player is asked only once.</summary>
    [Fact]
    public void All_bundles_arrive_over_a_line_that_fails_once_at_every_file()
    {
        using var test = new TestApplication();
        var hands = new TestCanvas(test);
        var screen = test.Application.Scenes.Active.Add(DownloadScreen.Build());
        var (content, asked, completed) = (PackagedContent.Current, new Dictionary<string, int>(), 0);
        // Kept in a local because the function below replaces content.Read and would call itself
        // if it asked there.
        var read = content.Read;
        content.Read = path =>
        {
            asked[path] = asked.GetValueOrDefault(path) + 1;
            return asked[path] == 1 ? throw new IOException("The line is dead.") : read(path);
        };
        var downloader = screen.Require<AssetBundlesDownloader>();
        downloader.SetupStart(() => completed++);
        // SetupStart itself already calls back once, so the first finished download makes it 2 and
        // the next one 3.
        completed.ShouldBe(1);

        downloader.StartDownloadAndCache();
        test.Pass(1);
        // The failure of the list is the one the player sees. The bundles fail only after his OK;
        // they are queued and tried again without a second question.
        hands.ShownTexts.ShouldContain("WWW download had an error: The line is dead.");
        hands.Click("OK");
        test.StepUntil(() => completed == 2, 30);

        hands.ShownTexts.ShouldContain("100 %");
        hands.ShownTexts.ShouldNotContain("OK");
        asked.Values.ShouldAllBe(times => times == 2);
        // The 1 is the list, the rest are the bundles. The error below counts one less, as the
        // list failed before there was a queue.
        asked.Count.ShouldBe(1 + 22 + ArcadeBundles.Count);
        test.TakeErrors().ShouldContain($"m_ErrorQueue.Count: {22 + ArcadeBundles.Count}");

        // Next time all is there.
        downloader.StartDownloadAndCache();
        test.Pass(0.5f);
        completed.ShouldBe(3);
        // Two reads for each file come from the first round. The second adds a single one, so the
        // bundles are not read again.
        asked.Values.Sum().ShouldBe(2 * asked.Count + 1);
    }

    [Fact]
    public void The_player_is_asked_before_anything_is_fetched_and_only_once()
    {
        using var test = new TestApplication();
        var hands = new TestCanvas(test);
        var downloader = test.Application.Scenes.Active.Add(DownloadScreen.Build()).Require<AssetBundlesDownloader>();
        var completed = 0;
        downloader.SetupStart(() => completed++);
        downloader.AskAndDownload();
        const string Question = "There is more to fetch. Go on?";
        test.Pass(1);
        // A refusal sends the question away for a while only: it is gone after two seconds and
        // back after four. It does not count as completion either, so completed stays at 1.
        hands.Click("No");
        test.Pass(2);
        hands.ShownTexts.ShouldNotContain(Question);
        test.Pass(2);
        hands.ShownTexts.ShouldContain(Question);
        completed.ShouldBe(1);

        hands.Click("Yes");
        test.StepUntil(() => completed == 2, 10);
        // With everything fetched there is nothing to ask, and the callback comes without a click.
        downloader.AskAndDownload();
        test.Pass(1);
        completed.ShouldBe(3);
    }

    [Fact]
    public void An_asset_is_loaded_once_for_all_in_order_of_urgency_and_goes_with_the_last()
    {
        using var test = new TestApplication();
        ArcadeBundles.Install();
        var (content, order) = (PackagedContent.Current, new List<string>());
        var read = content.Read;
        content.Read = path =>
        {
            order.Add(Path.GetFileName(path));
            return read(path);
        };
        // The path is asked for in capitals, though the files are read under small letters, so
        // case must not matter. The result can be null, as the request for a Sprite below shows,
        // but not for these textures.
        ResourceHolder<Engine.Rendering.Texture> Ask(AssetBundlePriority priority, int poster) =>
            AssetBundlesManager.Instance.RequestLoadAssetBundle<Engine.Rendering.Texture>(
                priority,
                ArcadeBundles.PosterAt(poster).ToUpperInvariant(),
                inUseResources: false
            )!;

        // All four requests are made before the first step, so urgency decides and not the order
        // here. Poster 2 is asked for twice and read once, and its second request lifts it above
        // poster 0. As poster 0 comes last, waiting for it is enough for all.
        var late = Ask(AssetBundlePriority.SceneTexture, 0);
        var first = Ask(AssetBundlePriority.SceneLightmap, 1);
        var raised = Ask(AssetBundlePriority.HUDStatsTexture, 2);
        var same = Ask(AssetBundlePriority.PlayerFPV, 2);
        test.StepUntil(() => late.isDone);

        order.ShouldBe(["poster_1.asset", "poster_2.asset", "poster_0.asset"]);
        var texture = raised.asset.ShouldNotBeNull();
        same.asset.ShouldBeSameAs(texture);
        // Poster 0 is already there as a Texture, so a Sprite is refused at once with null. The
        // refused request must not hold a reference, or the count for poster 0 further down would
        // be 2.
        AssetBundlesManager
            .Instance.RequestLoadAssetBundle<Sprite>(AssetBundlePriority.AI, "poster_0.asset", false)
            .ShouldBeNull();
        test.Pass(0.1f);
        test.TakeErrors().ShouldBe(["Incompatible asset! poster_0.asset"]);

        raised.Dispose();
        // The second Dispose of the same holder must do nothing. If it took away another
        // reference, the texture would go while "same" still needs it.
        raised.Dispose();
        test.Pass(0.7f);
        texture.IsDestroyed.ShouldBeFalse();
        same.Dispose();
        test.Pass(0.7f);
        (texture.IsDestroyed, first.asset!.IsDestroyed).ShouldBe((true, false));
        ResourceManager.Instance.Known.Select(known => known.m_References).ShouldBe([1, 1]);

        // What its owner has forgotten comes back, too.
        Forget();
        test.Pass(0.7f);
        ResourceManager.Instance.Known.Select(known => known.m_References).ShouldBe([2, 1]);
        // The collector finds the forgotten holder, its finaliser gives the reference back, and
        // the time after that lets the count fall from 2 to 1.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        test.Pass(0.7f);
        ResourceManager.Instance.Known.Select(known => known.m_References).ShouldBe([1, 1]);
        // Without these two calls the collector could take "late" and "first" as well, since
        // nothing else uses them after this point, and the counts would be wrong.
        GC.KeepAlive(late);
        GC.KeepAlive(first);

        // Must not be inlined: the holder could otherwise live on in a slot of the test's own
        // frame, and the collector would not take it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Forget() => Ask(AssetBundlePriority.AI, 0);
    }

    [Fact]
    public void The_posters_and_their_light_come_to_the_wall_and_go_with_it()
    {
        using var test = new TestApplication();
        // The level brings one empty lightmap of its own, which has to keep its place. The wall's
        // map is added behind it, with colour and direction.
        var level = test.Create().Add(new Engine.Rendering.LevelLighting { Lightmaps = [new()] });
        var corner = test.Application.Scenes.Active.Add(Corner.Of(PosterWall.Posters).Build());
        test.StepUntil(() => AssetBundlesSceneDataManager.Instance!.m_IsLoaded, 5);
        // Taken as a list while the wall still stands, so that the textures can be examined after
        // it has been destroyed.
        var posters = corner
            .GetAllInChildren<Engine.Rendering.MeshRenderer>()
            .Select(renderer => renderer.SharedMaterials[0].Albedo)
            .OfType<Engine.Rendering.Texture>()
            .ToList();
        posters.Distinct().Count().ShouldBe(ArcadeBundles.Posters);
        level
            .Lightmaps.Select(map => (map.Color is null, map.Direction is null))
            .ShouldBe([(true, true), (false, false)]);

        corner.Destroy();
        // The textures are not released at the moment the wall goes, but a little later.
        test.Pass(1);
        posters.ShouldAllBe(poster => poster.IsDestroyed);
    }
}

using Engine.Content;
using Engine.Device;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;

namespace Game.Tests.Loading;

public sealed class DownloadTests : IDisposable
{
    private readonly ServedContent _content = new();

    private TestApplication Game => _content.Game;

    public void Dispose() => _content.Dispose();

    [Fact]
    public void A_download_that_breaks_off_shows_how_far_it_came_and_resumes_there()
    {
        _content.Tamper = bytes => bytes[..(_content.PackageRequests.Count == 1 ? 1_000_000 : 0)];
        var handle = _content.Facade.GetLoadHandle(_content.Large.Reference);
        var step = _content
            .Scope.Resolve<TaskProgressFactory>()
            .CreateTaskProgress<TextAsset>("LOAD", handle.LoadAssetAsync, LogLevel.Trace);
        var model = Game.Await(handle.DownloadModelTask);

        // The pause is the game's time and the transfer the machine's, so the second attempt is held off from the start.
        _content.Until(() => model.NumRetries.Value == 1);
        model.CooldownTime = DateTime.MaxValue;
        _content.Until(() => model.Bytes.Value >= 999_999);
        Game.Pass(0.6f);

        step.Result.Status.TotalBytes.ShouldBe(model.Key!.Size);
        step.Result.Status.Bytes.ShouldBeInRange(999_999, 1_000_001);
        step.Result.Status.Progress.ShouldBe(0.4f, 0.01f);

        (_content.Tamper, model.CooldownTime) = (bytes => bytes, DateTime.MinValue);
        Game.Await(step.OutputTask).Bytes.ToArray().SequenceEqual(_content.Large.Value.Bytes.ToArray()).ShouldBeTrue();
        _content.PackageRequests[^1].Headers["Range"].ShouldBe("bytes=1000000-");
        Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Loading Large failed with error");
    }

    [Fact]
    public void A_package_with_the_wrong_hash_is_refused_and_fetched_anew_after_a_pause()
    {
        _content.Tamper = bytes => _content.PackageRequests.Count == 1 ? [.. bytes[..^1], (byte)~bytes[^1]] : bytes;
        var start = Game.Application.Clock.Time;

        var asset = Game.Await(_content.Facade.GetLoadHandle(_content.Small.Reference).LoadAssetAsync<TextAsset>());

        asset.Bytes.ToArray().ShouldBe(_content.Small.Value.Bytes.ToArray());
        _content.PackageRequests.Count(request => !request.Headers.ContainsKey("Range")).ShouldBe(2);
        (Game.Application.Clock.Time - start).ShouldBeGreaterThan(1.5f);
        Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("not what the catalogue lists");
    }

    [Theory]
    [InlineData(1, NetworkReachability.LocalNetwork, false, "Disk 3.5")]
    [InlineData(9000, NetworkReachability.Carrier, false, "Connection LocalNetwork")]
    [InlineData(9000, NetworkReachability.Carrier, true, null)]
    [InlineData(2, NetworkReachability.LocalNetwork, false, null)]
    public void The_player_is_asked_once_before_a_download_fills_the_disk_or_costs_money(
        long freeMegabytes,
        NetworkReachability reachability,
        bool allowsCellular,
        string? question
    )
    {
        Game.Application.Device.PretendedFreeDiskMegabytes = freeMegabytes;
        Game.Application.Device.Reachability = reachability;
        _content.Facade.DownloadOverCellularEnabled = () => allowsCellular;
        var handle = _content.Facade.GetLoadHandle(new[] { _content.Large.Reference, _content.Small.Reference });
        var model = Game.Await(handle.DownloadModelTask);

        Game.Pass(3);
        model.Dependencies.ShouldAllBe(package => package.NumRetries.Value == (question == null ? 1 : 0));
        _content.Answer.SetResult(reachability);
        _content.Until(() => model.IsComplete);

        _content.Questions.ShouldBe(question is null ? [] : [question]);
        (model.Progress.Value, model.Bytes.Value).ShouldBe((1, model.Dependencies.Sum(package => package.Key!.Size)));
    }

    [Fact]
    public void A_download_goes_on_while_one_handle_wants_it_and_is_given_up_with_the_last()
    {
        Game.Application.Device.PretendedFreeDiskMegabytes = 0;
        var facade = _content.Facade;
        var (first, second, other) = (
            facade.GetLoadHandle(_content.Large.Reference),
            facade.GetLoadHandle(_content.Large.Reference),
            facade.GetLoadHandle(_content.Small.Reference)
        );
        var (abandoned, wanted) = (first.LoadAssetAsync<TextAsset>(), second.LoadAssetAsync<TextAsset>());
        var unwanted = Game.Await(other.DownloadModelTask).DownloadDependencies();

        first.Dispose();
        other.Dispose();
        _content.Answer.SetResult(default);
        Game.Await(wanted);

        (abandoned.IsCanceled, unwanted.IsCanceled).ShouldBe((true, true));
        _content.PackageRequests.ShouldHaveSingleItem().Path.ShouldStartWith("/Large_");
        facade.Dispose();
        Game.Application.Content.ReferenceCount("Large").ShouldBe(0);
    }
}

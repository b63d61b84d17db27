/*
 * Tests downloads of packages over HTTP: resuming, repeating after wrong bytes, and updating the
 * catalogue. The constructor bakes a workshop into the served folder and starts a FileServer on
 * it, and Store connects an application's content store to that server and to local folders. Tests
 * queue mishaps to spoil answers, then read the server's list of requests to see what was really
 * fetched and from which byte.
 */
using Engine.Content;
using Engine.Tests.Content;

namespace Content.Tests.Baking;

/// <summary>Run alone: the bakes of other tests fill the thread pool, where a transfer would wait behind them.</summary>
[CollectionDefinition(nameof(DownloadTests), DisableParallelization = true)]
[Collection(nameof(DownloadTests))]
public sealed class DownloadTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly FileServer _server;

    public DownloadTests()
    {
        // The noise makes the package of Fast larger than the 40,000 bytes after which a test cuts
        // it off.
        new Workshop(noise: 50_000).BakeInto(_folder["served"]);
        _server = new FileServer(_folder["served"]);
    }

    public void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_broken_download_goes_on_where_it_stopped_and_is_not_fetched_again()
    {
        using var app = new TestApplication();
        // With a single attempt the broken transfer surfaces as a failure instead of being resumed
        // out of sight.
        var store = Store(app, attempts: 1);
        app.Await(store.InitialiseAsync());
        var package = store.Catalogue.PackagesOf("Tunings/Fast").Single();
        _server.Mishaps.Enqueue(body => body[..40_000]);

        using var broken = store.Download(package);
        Should.Throw<ContentException>(() => app.Await(broken.Completion));
        (broken.Status, broken.Fraction).ShouldBe((DownloadStatus.Failed, 40_000f / package.Size));
        // The size to download stays that of the whole package, although 40,000 bytes have
        // arrived.
        store.DownloadSize(package).ShouldBe(package.Size);

        app.Await(store.LoadAsync<Tuning>("Tunings/Fast")).Value._values.Length.ShouldBe(50_000);
        (store.DownloadSize(package), store.Download(package).Status).ShouldBe((0, DownloadStatus.Succeeded));
        // The first request, made by initialising, is skipped. The next two start at 0 and at
        // 40,000, and there is no third, so the last Download was met from the cache.
        _server.Requests.Skip(1).Select(request => request.From).ShouldBe([0, 40_000]);
    }

    [Fact]
    public void Wrong_bytes_are_thrown_away_and_fetched_anew_once_for_all_who_wait()
    {
        using var app = new TestApplication();
        var store = Store(app, attempts: 2);
        app.Await(store.InitialiseAsync());
        // Zeros of the right length arrive without a broken connection, so only a check of the
        // content can reject them.
        _server.Mishaps.Enqueue(body => new byte[body.Length]);

        var both = app.Await(
            Task.WhenAll(store.LoadAsync<Tuning>("Tunings/Fast"), store.LoadAsync<Tuning>("Tunings/Fast"))
        );

        both[0].Value.ShouldBeSameAs(both[1].Value);
        // Two requests for two loads mean that both shared one transfer and its repeat. The second
        // starts at 0 again, since wrong bytes are no base to resume from.
        _server.Requests.Skip(1).Select(request => request.From).ShouldBe([0, 0]);
    }

    [Fact]
    public void A_newer_catalogue_brings_only_what_has_changed_from_the_rewritten_addresses()
    {
        // Only the speed differs from the served bake, so the packages that do not depend on it
        // are already installed.
        new Workshop(speed: 5, noise: 50_000).BakeInto(_folder["installed"]);
        using var app = new TestApplication();
        var store = Store(app, attempts: 1);
        store.RewriteAddress = address => address.Replace("/catalog_", "/v2/catalog_");

        app.Await(store.HasCatalogueUpdateAsync()).ShouldBeTrue();
        app.Await(store.UpdateCatalogueAsync());

        ((Tuning)app.Await(store.LoadAsync<Tuning>("Tools/First")).Value._next!)._values.ShouldBe([1]);
        // Cuts each path at the first hyphen, which drops the changing part of a package's name.
        // Only the catalogue's paths contain v2, because the rewrite matches nothing else.
        _server
            .Requests.Select(request => request.Path.Split('-')[0])
            .ShouldBe(["/content/v2/catalog_1.hash", "/content/v2/catalog_1.json", "/content/Shared"]);
        app.Await(store.HasCatalogueUpdateAsync()).ShouldBeFalse();
    }

    private ContentStore Store(TestApplication app, int attempts)
    {
        var store = app.Application.Content;
        store.Local = new FolderSource(_folder["installed"]);
        // Without a pause, repeated attempts do not slow down the tests.
        store.Remote = new HttpSource(_server.Address, _folder["cache"]) { Attempts = attempts, Pause = TimeSpan.Zero };
        return store;
    }
}

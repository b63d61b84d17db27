using Engine.Reactive;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Content;

namespace Game.Tests.Loading;

public sealed class MatchAssetsPreloaderTests
{
    [Fact]
    public void The_leaders_newest_choice_is_fetched_before_the_player_counts_as_ready_and_the_other_queues_after()
    {
        using var queues = new ServedQueues();
        var served = queues.Served;
        var party = new Party(() => served.PackageRequests.Count);
        using var preloader = new MatchAssetsPreloader(
            queues.Queues,
            queues.Content,
            queues.Lookup,
            served.Facade,
            globalModel: null!,
            NullLogger.Instance,
            party
        );

        preloader.BeginPreloading();
        party.Told.ShouldBeEmpty();
        party.Queue.Value = "Shop";
        served.Until(() => served.PackageRequests.Count == 3);

        party.Told.ShouldBe(["waiting after 0", "ready after 2"]);
        served.PackageRequests[1].Path.ShouldContain("Small", Case.Insensitive);

        party.Told.Clear();
        party.Queue.Value = "Bank";
        party.Queue.Value = "Shop";
        served.Until(() => party.Told.Count == 3);
        served.Game.Await(served.Facade.GetLoadHandle(served.Large.Reference).DownloadDependencies());
        served.Game.Step(5);
        party.Told.ShouldBe(["waiting after 3", "waiting after 3", "ready after 3"]);

        // The queue that nobody has authored spoils nothing for the others, and nobody can be ready for it.
        party.Told.Clear();
        party.Queue.Value = "Docks";
        served.Game.Step(5);
        party.Told.ShouldBe(["waiting after 3"]);
    }

    private sealed class Party(Func<int> downloads) : IPartyDownloads
    {
        public ReactiveProperty<string?> Queue { get; } = new();
        public List<string> Told { get; } = [];
        public IObservable<string?> LeaderMatchmakingQueue => Queue;
        public BundleDownloadModel? DownloadModel { get; set; }

        public void SetLocalPlayerIsDownloaded(bool isDownloaded) =>
            Told.Add($"{(isDownloaded ? "ready" : "waiting")} after {downloads()}");
    }
}

using Engine.Reactive;
using Microsoft.Extensions.Logging.Abstractions;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace Game.Tests.Loading;

public sealed class MatchAssetsPreloaderTests
{
    [Fact]
    public void The_leaders_newest_choice_is_fetched_before_the_player_counts_as_ready_and_the_other_queues_after()
    {
        using var served = new ServedContent();
        var queues = JsonConvert.DeserializeObject<MatchmakingQueueCatalogue>(
            """
            {"Entries": [{"MatchmakingQueueName": "Bank", "PossibleMatchConfigIds": ["Large"]},
                         {"MatchmakingQueueName": "Shop", "PossibleMatchConfigIds": ["Small"]}]}
            """
        )!;
        var config = typeof(MatchConfigAsset).FullName!;
        var lookup = new AssetLookup
        {
            _entries =
            [
                new("Large", config, new(1), served.Large.Reference),
                new("Small", config, new(2), served.Small.Reference),
            ],
        };
        lookup.Initialize();
        var party = new Party(() => served.PackageRequests.Count);
        using var preloader = new MatchAssetsPreloader(
            queues,
            new(queues, new(), lookup, served.Facade),
            lookup,
            served.Facade,
            globalModel: null!,
            NullLogger.Instance,
            party
        );

        preloader.BeginPreloading();
        party.Told.ShouldBeEmpty();
        party.Queue.Value = "Shop";
        served.Until(() => served.PackageRequests.Count == 2);

        party.Told.ShouldBe(["waiting after 0", "ready after 1"]);
        served.PackageRequests[0].Path.ShouldContain("Small", Case.Insensitive);

        party.Told.Clear();
        party.Queue.Value = "Bank";
        party.Queue.Value = "Shop";
        served.Until(() => party.Told.Count == 3);
        served.Game.Await(served.Facade.GetLoadHandle(served.Large.Reference).DownloadDependencies());
        served.Game.Step(5);
        party.Told.ShouldBe(["waiting after 2", "waiting after 2", "ready after 2"]);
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

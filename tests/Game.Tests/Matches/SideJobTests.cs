using Backend.ClientModels;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.SideJobs;

namespace Game.Tests.Matches;

public sealed class SideJobTests
{
    [Fact]
    public void Each_player_s_jobs_count_what_he_did_himself_and_a_guest_whose_host_vanishes_is_paid_once()
    {
        using var match = TestMatch.Gather(
            "OrionDeathMatch",
            players: 2,
            new() { Line = new(Delay: 0.05, Loss: 0.05) }
        );
        var (host, guest) = (match.Host, match.Player(2));
        match.Give(host, ("Crew_Officers", 60), ("Crew_Finish", 2));
        match.Give(guest, ("Crew_Officers", 3), ("Crew_Sidearm", 12), ("Till_Hard", 2), ("Crew_Finish", 2));
        match.Launch();
        match.Rule<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = 3;
        var gold = match.BalanceOf(guest, "GO");

        match.Kill(host, guest);
        match.Kill(guest, host);
        match.Kill(guest, host);
        match.Kill(guest, host);
        match.Until(() => guest.All<SideJobBehaviour>().TrueForAll(job => job.IsFinal), seconds: 10);
        host.PullThePlug();
        match.AwaitEnd(guest);

        match.CountsOf(guest).ShouldBe([3, 0, 0, 1]);
        match.BalanceOf(guest, "GO").ShouldBe(gold + Jobs.Reward);
    }
}

file static class Jobs
{
    public const int Reward = 350;

    extension(TestMatch match)
    {
        /// <summary>Side jobs as their slots would have drawn them, but for what they require.</summary>
        public void Give(MatchPlayer player, params (string Id, int Required)[] jobs) =>
            match.Services.Inside(
                player.Login.PlayFabId,
                call =>
                {
                    foreach (var (id, required) in jobs)
                    {
                        call.Player.Items.Put(
                            new()
                            {
                                ItemId = InventoryConfigConstants.DefaultSideJobId.Value!,
                                ItemInstanceId = "",
                                CustomData = new()
                                {
                                    ["SideJob"] = $$"""{"Config":"{{id}}","Reward":"GO","RewardCount":{{Reward}}}""",
                                    ["Tracker"] = $$"""{"Required":{{required}}}""",
                                    ["Expirable"] = """{"Expiry":"2100-01-01T00:00:00Z"}""",
                                },
                            }
                        );
                    }

                    return 0;
                }
            );

        public int BalanceOf(MatchPlayer player, string currency) =>
            match.InventoryOf(player).VirtualCurrency.GetValueOrDefault(currency);

        /// <summary>In the order in which they were given.</summary>
        public IEnumerable<int> CountsOf(MatchPlayer player) =>
            from item in match.InventoryOf(player).Inventory
            where item.ItemId == InventoryConfigConstants.DefaultSideJobId.Value
            select (int?)JObject.Parse(item.CustomData!["Tracker"])["Count"] ?? 0;
    }
}

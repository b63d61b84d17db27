using System.Text.Json.Nodes;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.Inventory;

namespace Game.Tests.Matches;

/// <summary>Gives players side jobs, and asks the services how far they have come.</summary>
internal static class Jobs
{
    public const int Reward = 350;

    extension(TestMatch match)
    {
        /// <summary>Side jobs as their slots would have drawn them, but for what they require.</summary>
        /// <summary>All districts and difficulties, as to one who has played for months.</summary>
        public void OpenContracts(MatchPlayer player) =>
            match.Services.Inside(
                player.Login.PlayFabId,
                call =>
                {
                    var track = call
                        .Player.Items.All()
                        .Single(item => item.ItemId == InventoryConfigConstants.PrimaryProgressionTrackId.Value);
                    track.CustomData ??= [];
                    var state = JsonNode.Parse(track.CustomData.GetValueOrDefault("ProgressionTrack") ?? "{}")!;
                    state["Claims"] = new JsonObject { ["Blocks"] = new JsonArray(int.MaxValue, int.MaxValue) };
                    track.CustomData["ProgressionTrack"] = state.ToJsonString();
                    call.Player.Items.Put(track);
                    return true;
                }
            );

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

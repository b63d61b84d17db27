/*
 * Writes side jobs straight into a player's inventory at the services and reads back how far they
 * have come. Give adds one item for each job, with its details as JSON text in the custom data;
 * CountsOf finds the items again by the same item ID and reads their trackers. Give writes no
 * count, so a job without progress reads as 0.
 */
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.Inventory;

namespace Game.Tests.Matches;

/// <summary>Gives players side jobs, and asks the services how far they have come.</summary>
internal static class Jobs
{
    /// <summary>
    /// Every job given here pays this amount in the currency GO, so a test can compare it with
    /// BalanceOf.
    /// </summary>
    public const int Reward = 350;

    extension(TestMatch match)
    {
        /// <summary>Side jobs as their slots would have drawn them, but for what they require.</summary>
        public void Give(MatchPlayer player, params (string Id, int Required)[] jobs) =>
            match.Services.Inside(
                player.Login.PlayFabId,
                call =>
                {
                    // In the strings below, doubled braces insert a value and single ones are part
                    // of the JSON. The expiry is far off, so that no job runs out during a test.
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

                    // The call has to return something; the value is not used.
                    return 0;
                }
            );

        // A currency the player has never held is missing from the inventory and counts as 0.
        public int BalanceOf(MatchPlayer player, string currency) =>
            match.InventoryOf(player).VirtualCurrency.GetValueOrDefault(currency);

        /// <summary>In the order in which they were given.</summary>
        public IEnumerable<int> CountsOf(MatchPlayer player) =>
            from item in match.InventoryOf(player).Inventory
            where item.ItemId == InventoryConfigConstants.DefaultSideJobId.Value
            select (int?)JObject.Parse(item.CustomData!["Tracker"])["Count"] ?? 0;
    }
}

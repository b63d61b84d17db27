/*
 * Buys safes from a separately started services process, kills it partway, then checks the data
 * folder it leaves behind. In-process services first sign in twenty buyers and fund them, and
 * close before the separate process opens the same folder. Each buyer then sends fifty purchases
 * at once, and the answer numbered fatalAnswer triggers the kill. New in-process services on that
 * folder finally show whether goods and money still agree.
 */
using System.Diagnostics;
using Backend.ClientModels;
using Backend.CloudScriptModels;

namespace Services.Tests;

public sealed class CrashTests
{
    private const int Purchases = 1000;
    private const string Safe = "BronzeSafe";

    [Fact]
    public async Task Killing_the_services_amid_a_thousand_purchases_loses_no_confirmed_one_and_invents_none()
    {
        using var folder = new TemporaryFolder();
        TestServices Open() => new(options => options with { DatabaseFile = VornakServices.DatabaseIn(folder.Path) });
        List<(TestPlayer Player, int Cash)> buyers;
        int price;
        using (var before = Open())
        {
            // Add's result is kept as the buyer's cash, the starting point from which the last
            // check subtracts what was spent.
            buyers =
            [
                .. Enumerable
                    .Range(0, 20)
                    .Select(_ => before.SignIn())
                    .Select(player => (player, player.Inside(call => call.Player.Balances.Add("CA", 100_000_000)))),
            ];
            price = (int)
                buyers[0]
                    .Player.Call(new GetStoreItemsRequest { StoreId = "SafeStore" })
                    .Store.Single(offer => offer.ItemId == Safe)
                    .VirtualCurrencyPrices!["CA"];
        }

        var purchase = new ExecuteFunctionRequest
        {
            FunctionName = "PurchaseVirtualItem",
            FunctionParameter = new
            {
                ItemId = Safe,
                StoreId = "SafeStore",
                VirtualCurrency = "CA",
                Price = price,
            },
        };
        // Next excludes its upper bound, so the kill falls on answer 1 to 499 of the 1000
        // purchases.
        var fatalAnswer = Random.Shared.Next(1, Purchases / 2);
        var answers = 0;
        using var alone = StartAlone(folder.Path);
        int[] confirmed;
        try
        {
            // Port 0 lets the system pick a free port, so the address is known only from the last
            // word of the first output line.
            var address = new Uri(alone.StandardOutput.ReadLine().ShouldNotBeNull().Split(' ')[^1]);
            buyers.ForEach(buyer => buyer.Player.Connection.Address = address);
            confirmed = await Task.WhenAll(
                buyers.Select(async buyer =>
                    (
                        await Task.WhenAll(
                            Enumerable.Range(0, Purchases / buyers.Count).Select(_ => BuyAsync(buyer.Player))
                        )
                    ).Sum()
                )
            );
        }
        finally
        {
            // Kill does not wait for the end, so WaitForExit must follow before the folder is
            // opened again.
            alone.Kill();
            alone.WaitForExit();
        }

        confirmed.Sum().ShouldBeGreaterThanOrEqualTo(fatalAnswer);
        using var after = Open();
        foreach (var ((player, cash), sure) in buyers.Zip(confirmed))
        {
            player.Connection.Address = after.Address;
            var inventory = player.Call(new GetUserInventoryRequest());
            var owned = inventory.Inventory.Where(item => item.ItemId == Safe).Sum(item => item.RemainingUses ?? 1);
            // Up to 50 safes may be there, as a purchase can be stored although its answer was
            // lost; fewer than the confirmed ones means a loss.
            owned.ShouldBeInRange(sure, Purchases / buyers.Count, $"Killed at answer {fatalAnswer}.");
            inventory.VirtualCurrency["CA"].ShouldBe(cash - owned * price, $"Killed at answer {fatalAnswer}.");
        }

        async Task<int> BuyAsync(TestPlayer player)
        {
            try
            {
                await player.Connection.CallAsync(purchase);
            }
            catch (CallFailedException unanswered) when (unanswered.Error.Error == PlayFabErrorCode.ConnectionError)
            {
                return 0;
            }

            // The atomic increment gives each number to one task, so exactly one of them makes
            // this kill.
            if (Interlocked.Increment(ref answers) == fatalAnswer)
            {
                alone.Kill();
            }

            return 1;
        }
    }

    private static Process StartAlone(string dataFolder) =>
        Process.Start(
            new ProcessStartInfo(
                Path.Combine(AppContext.BaseDirectory, "Services"),
                ["--listen", "127.0.0.1:0", "--data", dataFolder]
            )
            {
                RedirectStandardOutput = true,
            }
        )!;
}

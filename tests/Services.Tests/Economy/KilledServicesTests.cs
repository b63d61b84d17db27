/*
 * Lets a thousand concurrent buyers purchase from a separate services process until it is killed,
 * then compares the stored accounts with what was sent and confirmed. Enrol creates the accounts
 * in process and closes the database before that process opens it. BuyUntilCutOff keeps two counts
 * per player, which bound what he may own after the restart. Accounts are found again by device
 * name, so Enrol and the final loop must use the same names.
 */
using System.Diagnostics;
using Backend.CloudScriptModels;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace Services.Tests.Economy;

public sealed class KilledServicesTests
{
    // Nobody is sold more copies than he can use.
    private const int Players = 100;
    private const int Buyers = 1000;
    private const int Price = 1500;
    /// <summary>
    /// This makes 1,500,000,000, which still fits an int and pays for a million purchases, so no
    /// buyer runs out of money.
    /// </summary>
    private const int Cash = 1_000_000 * Price;

    [Fact]
    public async Task Killing_the_services_amid_a_thousand_purchases_loses_no_confirmed_one_and_invents_none()
    {
        using var folder = new TemporaryFolder();
        var connections = Enrol(folder.Path);
        var (sent, confirmed) = (new int[Players], new int[Players]);
        // The kill comes at a random confirmed purchase from 200 to 799, since the upper bound is
        // excluded.
        var (total, lastStraw) = (0, Random.Shared.Next(200, 800));
        using var process = Process.Start(
            new ProcessStartInfo(
                "dotnet",
                [
                    typeof(ServicesHost).Assembly.Location,
                    "--listen",
                    "127.0.0.1:0",
                    "--data",
                    folder.Path,
                    "--limit-rates",
                    "no",
                ]
            )
            {
                RedirectStandardOutput = true,
            }
        )!;
        try
        {
            var announcement = await process.StandardOutput.ReadLineAsync().WaitAsync(Machine.Patience);
            var address = new Uri(announcement!.Split(' ')[^1]);
            connections.ForEach(connection => connection.Address = address);

            // Ten buyers share each player: buyers 7, 107 and so on up to 907 all act for player
            // 7, so purchases also compete within one account.
            await Task.WhenAll(
                    Enumerable.Range(0, Buyers).Select(buyer => Task.Run(() => BuyUntilCutOff(buyer % Players)))
                )
                .WaitAsync(Machine.Patience);
        }
        finally
        {
            process.Kill();
            await process.WaitForExitAsync().WaitAsync(Machine.Patience);
        }

        // Fewer confirmations would mean that the process ended by itself before the planned kill.
        total.ShouldBeGreaterThanOrEqualTo(lastStraw);
        using var restarted = Open(folder.Path);
        for (var player = 0; player < Players; player++)
        {
            var has = new Customer(restarted, $"buyer {player}").Has;
            // One Drover comes with the starter items and was not bought.
            var bought = has.Copies("Drover") - 1;
            bought.ShouldBeInRange(confirmed[player], sent[player]);
            has.Cash.ShouldBe(Cash - bought * Price);
        }

        async Task BuyUntilCutOff(int player)
        {
            while (total < lastStraw && !process.HasExited)
            {
                // Counted before the call, so that a purchase stored without an answer still lies
                // within the upper bound.
                Interlocked.Increment(ref sent[player]);
                try
                {
                    await connections[player]
                        .CallAsync(
                            new ExecuteFunctionRequest
                            {
                                FunctionName = CloudFunctionNames.PurchaseVirtualItem,
                                FunctionParameter = Customer.Offer("DailyDealStore", "Drover", Price),
                            }
                        );
                }
                catch (CallFailedException failure)
                    when (failure.Error.Error is PlayFabErrorCode.ConnectionError or PlayFabErrorCode.ServiceUnavailable
                    )
                {
                    // A busy machine refuses some connections; this purchase may or may not have been made.
                    continue;
                }

                Interlocked.Increment(ref confirmed[player]);
                // Exactly one buyer sees this number, and the loops of the others end on the total
                // or on the exited process.
                if (Interlocked.Increment(ref total) == lastStraw)
                {
                    process.Kill();
                }
            }
        }
    }

    private static TestServices Open(string folder) =>
        new(options => options with { DatabaseFile = VornakServices.DatabaseIn(folder) });

    private static List<BackendConnection> Enrol(string folder)
    {
        using var services = Open(folder);
        var players = Enumerable.Range(0, Players).Select(player => services.SignIn($"buyer {player}")).ToList();
        players.ForEach(player => player.Inside(call => call.Player.Balances.Add("CA", Cash)));
        // The order is kept, so a connection's index is its player's number.
        return players.ConvertAll(player => player.Connection);
    }
}

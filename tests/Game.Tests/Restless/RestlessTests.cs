using Backend;
using Game.Tests.App;
using Game.Tests.Purchases;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Restless;

/// <summary>
/// Faults between two things that each work by themselves. For an hour's search: VORNAK_TEST_SEED=100 …/Game.Tests
/// -method '*for_an_hour*' -explicit only
/// </summary>
public sealed class RestlessTests
{
    private static readonly (string, int)[] Riches =
    [
        ("CA", 500_000),
        ("GO", 5000),
        ("XP", 9000),
        ("CP", 900),
        ("PvE_WestEnd_Easy", 2),
        ("GoldSafe", 1),
        ("Drover", 30),
        ("Clerk", 12),
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_pressed_in_whatever_order_the_menus_hold_together(int seed) => Play(seed, presses: 120);

    [Fact(Explicit = true)]
    public void The_same_for_an_hour()
    {
        var first = int.Parse(Environment.GetEnvironmentVariable("VORNAK_TEST_SEED") ?? "10");
        for (var (seed, end) = (first, DateTime.UtcNow.AddHours(1)); DateTime.UtcNow < end; seed++)
        {
            Play(seed, presses: 250);
        }
    }

    /// <summary>Newcomers have odd seeds. Every third player's line is slow, and loses answers.</summary>
    private static void Play(int seed, int presses)
    {
        using var services = new TestServices(usual => usual with { PingPort = RegionPing.StandardPort });
        using var folder = new TemporaryFolder();
        var isInMenus = false;
        using var line = new LossyLine(services.Address, call => isInMenus && seed % 3 == 0 && IsLost(call));
        var device = new TestGameOptions
        {
            Services = services,
            DataFolder = folder.Path,
            Prepare = application => application.Backend.Address = line.Address,
        };
        for (var visit = 0; presses > 0; visit++)
        {
            using var game = new TestGame(device);
            var menus = game.AwaitMainMenu();
            if (visit == 0 && seed % 2 == 0)
            {
                var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
                services.Grant(account, Riches);
                services.Send(account, "A gift", "For you", [("GO", 100)]);
                game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
            }

            var player = new RestlessPlayer(game, seed + 1000 * visit, () => game.Frames.Step());
            isInMenus = true;
            presses -= player.Play(presses);
            isInMenus = false;
            player.Faults.ShouldBeEmpty($"with seed {seed}");
        }
    }

    private static bool IsLost(string call)
    {
        if (!call.StartsWith("POST", StringComparison.Ordinal))
        {
            return false;
        }

        Thread.Sleep(Random.Shared.Next(4) == 0 ? 500 : 0);
        return Random.Shared.Next(15) == 0;
    }
}

using Engine.Injection;
using Engine.Input;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace Support;

/// <summary>
/// A player's evening in the menus, through their screens. Each step knows beforehand what the account will amount to, so
/// that an evening that was cut off can be judged as well.
/// </summary>
public sealed class Evening(TestGame game, Scope menus)
{
    private const string Firearm = "Drover";

    /// <summary>In their order; after the last comes the first again.</summary>
    public static IReadOnlyList<Step> Steps { get; } =
    [
        // What the median match of the simulator's regular player pays: a heist on Easy, won.
        new(
            "match",
            evening => evening.PlayMatch(),
            evening => evening.Estate.With(cash: 6900, reputation: 450, season: 110, safes: 1)
        ),
        new("claim", evening => evening.Claim(), evening => evening.Estate),
        new("drill", evening => evening.Drill(), evening => evening.Estate),
        new("open", evening => evening.OpenSafe(), evening => evening.Estate.With(safes: -1, things: 4)),
        new("copy", evening => evening.BuyCopy(), evening => evening.Estate.With(cash: -1500, things: 1)),
        new("upgrade", evening => evening.Upgrade(), evening => evening.AfterUpgrade()),
        new("gold", evening => evening.BuyGold(), evening => evening.Estate.With(gold: 100)),
        new("level", evening => evening.BuyLevel(), evening => evening.AfterLevel()),
    ];

    public Estate Estate => Estate.Of(menus);

    private ProgressionTrackComponent Season =>
        menus
            .Resolve<ProgressionTrackFacade>()
            .GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId);

    /// <summary>Answers what is said to somebody who comes home: an offer, or that a purchase has arrived.</summary>
    public void SettleIn()
    {
        game.Frames.Pass(4);
        foreach (var answer in new[] { "OK", "Not now" })
        {
            if (game.Screen.ShownTexts.Contains(answer))
            {
                Press(answer);
                game.Frames.Pass(1);
            }
        }
    }

    private void PlayMatch()
    {
        var inventory = menus.Resolve<PlayFabInventoryFacade>();
        game.Await(inventory.BeginContract(new() { MatchId = $"{Guid.NewGuid()}", QueueName = "MarketrowHeist" }));
        game.Services.Pass(TimeSpan.FromMinutes(9));
        game.Await(
            menus
                .Resolve<AuthFacade>()
                .WrapCloudScript<GrantItemsRequest, GrantItemsResult>(
                    CloudFunctionNames.GrantInventoryItems,
                    new() { Entries = [new("CA", 6900), new("XP", 450), new("CP", 110), new("PvE_WestEnd_Easy", 1)] }
                )
        );
        game.Await(inventory.RefreshInventory());
    }

    /// <summary>Coming home turns what was earned into levels, and their rewards wait above the crew.</summary>
    private void Claim()
    {
        Open(Key.Alpha2, "Four sets");
        Open(Key.Alpha1, "Other contract");
        var reputation = menus.Resolve<ProgressionTrackFacade>().Primary;
        while (reputation.GetUnclaimedRewards().Any())
        {
            Press("Claim");
            game.AwaitText("Earned");
            game.Frames.Pass(0.6f);
            game.Screen.Press(Key.Escape);
            game.AwaitCalm("Other contract");
        }
    }

    /// <summary>An evening that was cut off may have left a safe with its drill on.</summary>
    private void Drill()
    {
        if (
            menus
                .Resolve<SafeCatalogue>()
                .AllInstances.Any(safe =>
                    safe.TryGetComponent<DrillableComponent>(out var drill) && drill.DrillEndTime.Value is not null
                )
        )
        {
            return;
        }

        Open(Key.Alpha3, "Drill");
        Press("Drill");
        game.AwaitCalm("Other contract");
    }

    private void OpenSafe()
    {
        game.Services.Pass(TimeSpan.FromMinutes(5));
        menus.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        Open(Key.Alpha3, "Open");
        Press("Open");
        game.Until(() =>
        {
            game.Screen.Press(Key.Return);
            return game.Screen.ShownTexts.Contains("Done");
        });
        Press("Done");
    }

    private void BuyCopy()
    {
        Open(Key.Alpha4, "Counter");
        Press("Counter");
        Press(Firearm);
        Press("Buy");
        game.AwaitCalm("Buy this?");
        Press("Buy");
        Press("OK");
    }

    private void Upgrade()
    {
        var upgraded = AfterUpgrade();
        if (upgraded == Estate)
        {
            return;
        }

        Open(Key.Alpha2, "Four sets");
        game.Screen.Press(Key.Return);
        Press(Firearm);
        Press("Upgrade");
        game.AwaitCalm("What the next level changes");
        Press("Upgrade");
        game.Until(() => Estate == upgraded);
        game.Screen.Press(Key.Escape);
    }

    private void BuyGold()
    {
        Open(Key.Alpha4, "Gold");
        Press("Gold");
        Press("100 gold");
        Press("Take it");
        Press("OK");
    }

    private void BuyLevel()
    {
        var price = Estate.Gold - AfterLevel().Gold;
        if (price == 0)
        {
            return;
        }

        Open(Key.Alpha5, "Next level");
        Press("Next level");
        game.AwaitCalm("Buy this?");
        game.AwaitText($"{price}");
        Press("Buy");
        game.Until(() => !game.Screen.ShownTexts.Contains("Buy this?"));
    }

    private Estate AfterUpgrade()
    {
        var item = menus.Resolve<PlayFabInventoryFacade>().FindOwned(Firearm)!;
        item.TryGetComponent<UpgradableInventoryComponent>(out var upgradable);
        return
            menus.Resolve<InventoryUpgradeTable>().TryGetUpgradeData(item.Config, upgradable!.Level.Value, out var next)
            && item.RemainingUses.Value > next.DuplicatesRequired
            && Estate.Cash >= next.CashRequired
            ? Estate.With(
                cash: -next.CashRequired,
                reputation: next.XpGranted,
                things: -next.DuplicatesRequired,
                upgrades: 1
            )
            : Estate;
    }

    /// <summary>What the player has earned counts first, and he pays for the rest.</summary>
    private Estate AfterLevel()
    {
        var (track, earned) = (Season.Config, Estate.Season);
        var missing = track.Levels.FirstOrDefault(level => level.CumulativeXP > earned)?.CumulativeXP - earned ?? 0;
        return Estate.With(gold: -track.GetCostInGoldToSkip(missing), season: missing);
    }

    /// <summary>A key that comes while a popup still leaves is lost, so a player presses it again.</summary>
    private void Open(Key tab, string text)
    {
        game.Until(() =>
        {
            game.Screen.Press(tab);
            game.Frames.Pass(0.5f);
            return game.Screen.ShownTexts.Contains(text);
        });
        game.AwaitCalm(text);
    }

    private void Press(string label)
    {
        game.AwaitCalm(label);
        game.Screen.Click(label);
    }

    /// <param name="Expect">What the account will amount to, asked before.</param>
    public sealed record Step(string Name, Action<Evening> Do, Func<Evening, Estate> Expect);
}

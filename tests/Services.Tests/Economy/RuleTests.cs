using BackendData;
using Careers;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Utils;
using Services.Functions;
using static Services.Tests.Economy.Customer;

namespace Services.Tests.Economy;

/// <summary>Rules that take long, or a veteran, to meet.</summary>
public sealed class RuleTests
{
    private readonly MemoryPlayer _me = new(Rules);
    private int _matches;

    [Fact]
    public void Simulated_careers_meet_every_target() =>
        CareerTargets.Measure(Rules, accountsPerHabit: 3).Where(target => !target.IsMet).ShouldBeEmpty();

    [Fact]
    public void A_career_in_the_services_database_goes_as_the_simulated_one()
    {
        using var services = new TestServices();

        var stored = services.SignIn().Inside(call => Play(new AccountRecords(call.Player)));

        stored.ShouldBe(Play(new MemoryRecords()));

        static List<Standing> Play(IPlayerRecords records)
        {
            var career = new Career(Rules, Habit.Paying, seed: 1, records);
            return [.. Enumerable.Range(0, 100).Select(_ => career.PlayOn())];
        }
    }

    [Fact]
    public void With_all_slots_taken_the_safe_is_lost_and_the_rest_is_paid()
    {
        for (var match = 0; match < Safes.Slots + 1; match++)
        {
            Win(("PvE_WestEnd_Easy", 1), ("CA", 100));
        }

        (_me.Has.All<DrillableComponent>().Count, _me.Has.Cash).ShouldBe((Safes.Slots, 500));
    }

    [Fact]
    public void A_gift_waits_until_there_is_room_for_it()
    {
        const string safe = "PvE_WestEnd_Easy";
        _me.Call(player => player.GrantAsOperator(Items((safe, Safes.Slots), ("GO", 100))));
        _me.Call(player => player.GrantMessageInboxReward(new() { GrantItemsRequest = Items((safe, 1)) }));
        var gift = new ConsumeAnnotationItemRequest
        {
            ItemInstanceId = _me.Has.InstanceOf(PlayFabStoreConfig.MessageInboxAsset),
        };
        Should.Throw<Refusal>(() => _me.Open().ConsumeAnnotationItem(gift));

        _me.Call(player => player.SkipDrillAndOpenSafe(new() { InstanceId = _me.Has.InstanceOf(safe) }));
        _me.Call(player => player.ConsumeAnnotationItem(gift));

        _me.Has.All<DrillableComponent>().Count.ShouldBe(Safes.Slots);
    }

    [Fact]
    public void Matches_are_paid_no_faster_than_they_can_be_played()
    {
        for (var match = 0; match < ContractFunctions.QuickMatchesInARow; match++)
        {
            Lose();
        }

        Should.Throw<Refusal>(Lose);
        _me.Now += ContractFunctions.ShortestMatch;
        Lose();
        Should.Throw<Refusal>(Lose);

        void Lose()
        {
            Sign(Difficulty.Easy);
            _me.Call(player => player.GrantMatchRewards(Items(("XP", 300))));
        }
    }

    [Fact]
    public void What_a_clock_a_month_ahead_has_set_holds_nobody_up_once_it_is_right_again()
    {
        var ahead = TimeSpan.FromDays(30);
        _me.Now += ahead;
        Win(("PvE_WestEnd_Easy", 1));
        Drill();
        _me.Call(player => player.RefreshSideJobs(new() { ProgressionTrackId = Pass }));
        _me.Now -= ahead;

        Win(("PvE_WestEnd_Easy", 1));
        _me.Call(player => player.CheckInventoryRequirements());

        _me.Now += TimeSpan.FromDays(8);
        _me.Call(player => player.OpenSafe(new() { InstanceId = _me.Has.InstanceOf("PvE_WestEnd_Easy") }));
        Drill();
        _me.Has.All<ExpirableComponent>().ShouldAllBe(job => job.ExpireTime.Value < _me.Now);

        void Drill() =>
            _me.Call(player => player.DrillSafe(new() { InstanceId = _me.Has.InstanceOf("PvE_WestEnd_Easy") }));
    }

    [Fact]
    public void A_sign_in_puts_right_what_a_clock_ahead_has_set()
    {
        using var services = StartServices();
        SignIn().Receive(("PvE_WestEnd_Easy", 1));
        services.Now += TimeSpan.FromDays(349);
        var me = SignIn();
        me.Do(CloudFunctionNames.DrillSafe, new { InstanceId = me.Has.InstanceOf("PvE_WestEnd_Easy") });
        services.Now -= TimeSpan.FromDays(349);

        me = SignIn();

        me.Has.All<DrillableComponent>().Single().DrillEndTime.Value.ShouldBe(services.Now.AddMinutes(4));

        Customer SignIn() => new(services, device: "mine");
    }

    [Fact]
    public void A_veteran_takes_a_beginner_along_who_pays_the_contract_and_gets_a_beginner_s_safe()
    {
        var veteran = new MemoryPlayer(Rules);
        ReachTheTop(veteran);
        var request = new BeginContractRequest
        {
            MatchId = "m",
            QueueName = "ApronNineHeist",
            Difficulty = Difficulty.Vexholm,
        };
        Should
            .Throw<Refusal>(() => _me.Open().BeginContract(request, [veteran.Open()]))
            .Code.ShouldBe(PlayFabErrorCode.InsufficientFunds);
        _me.Call(player => player.GrantAsOperator(Items(("CA", 10900))));

        _me.Call(player => player.BeginContract(request, [veteran.Open()]));

        _me.Now += ContractFunctions.ShortestMatch;
        Should.Throw<Refusal>(() => _me.Open().GrantMatchRewards(Items(("PvE_WestEnd_Vexholm", 1))));
        _me.Call(player => player.GrantMatchRewards(Items(("PvE_WestEnd_Easy", 1), ("CA", 48600))));
        _me.Has.Cash.ShouldBe(48600);
    }

    [Fact]
    public void The_trophy_pile_opens_as_the_safe_of_the_furthest_district_and_stays()
    {
        ReachTheTop(_me);
        _me.Call(player => player.GrantAsOperator(Items((Safes.TrophyPile, 61))));

        var drops = Enumerable
            .Range(0, 20)
            .SelectMany(_ =>
                _me.Call(player =>
                    player.OpenSafe(new() { InstanceId = _me.Has.InstanceOf(Safes.TrophyPile) })
                ).SafeDropResults!.Keys
            )
            .ToList();

        drops.ShouldContain(id => Rules.Find(id)!.Rarity == InventoryRarity.Epic);
        (_me.Has.Copies(Safes.TrophyPile), _me.Has.Reputation.ProgressionState.Value).ShouldBe((2, new(100, 0)));
    }

    [Fact]
    public void Whoever_has_all_copies_is_sold_none_and_paid_for_those_in_his_safes()
    {
        _me.Call(player =>
            player.GrantAsOperator(Items([("CA", 100_000), .. Gear.All.Select(item => (item.Id.Value!, 60))]))
        );
        var copies = Gear.All.Sum(item => _me.Has.Copies(item.Id));
        Should.Throw<Refusal>(() => Buy("DailyDealStore", "Drover", 1500));
        Should.Throw<Refusal>(() => Buy("SafeStore", "GoldSafe", 52_000));
        Should.Throw<Refusal>(() => Buy("SpecialOfferStore", Offers.WelcomeKit, 1800));
        _me.Call(player => player.GrantAsOperator(Items(("GoldSafe", 1))));

        var result = _me.Call(player => player.OpenSafe(new() { InstanceId = _me.Has.InstanceOf("GoldSafe") }));

        result.InventoryUpdate.ItemInstances.Select(item => item.ItemId).ShouldBe(result.SafeDropResults!.Keys, true);
        Gear.All.Sum(item => _me.Has.Copies(item.Id)).ShouldBe(copies);
        _me.Has.Cash.ShouldBe(
            100_000 + result.SafeDropResults.Sum(drop => drop.Value * Stores.SparePrice(Rules.Find(drop.Key)!.Rarity))
        );

        void Buy(string store, string item, int price) =>
            _me.Call(player => player.PurchaseVirtualItem(Offer(store, item, price)));
    }

    [Fact]
    public void Past_the_last_level_side_jobs_pay_cash_also_those_that_had_begun()
    {
        var refresh = new RefreshSideJobsRequest { ProgressionTrackId = Reputation };
        _me.Call(player => player.RefreshSideJobs(refresh));
        _me.Has.All<SideJobComponent>().ShouldAllBe(job => job.RewardId.Value == "XP" && job.RewardCount.Value == 350);

        ReachTheTop(_me);
        _me.Has.All<SideJobComponent>().ShouldAllBe(job => job.RewardId.Value == "CA" && job.RewardCount.Value == 7000);

        _me.Now += TimeSpan.FromDays(3);
        _me.Call(player => player.RefreshSideJobs(refresh));
        _me.Has.All<SideJobComponent>().ShouldAllBe(job => job.RewardId.Value == "CA" && job.RewardCount.Value == 7000);
    }

    [Fact]
    public void A_match_counts_once_for_a_job_of_matches_and_only_where_the_job_allows()
    {
        ReachTheTop(_me);
        var job = Enumerable
            .Range(0, 100)
            .Select(_ => NextWeek())
            .First(job => job.SideJobConfigId.Value == "Till_Hard");

        Should.Throw<Refusal>(() => Count(Difficulty.Easy, 1));
        Should.Throw<Refusal>(() => Count(Difficulty.Hard, 2));
        Count(Difficulty.Hard, 1);
        _me.Now += TimeSpan.FromDays(8);
        Count(Difficulty.Hard, 1);

        job.Instance.Get<TrackerComponent>().Count.Value.ShouldBe(1);

        SideJobComponent NextWeek()
        {
            _me.Now += TimeSpan.FromDays(8);
            _me.Call(player => player.RefreshSideJobs(new() { ProgressionTrackId = Pass }));
            return _me.Has.All<SideJobComponent>().Single(running => running.RewardId.Value == "CA");
        }

        void Count(Difficulty difficulty, int progress)
        {
            Sign(difficulty);
            _me.Call(player => player.GrantSideJobsProgress(new() { Entries = [new(job.InstanceId, progress)] }));
        }
    }

    [Fact]
    public void Adverts_pay_a_fixed_amount_a_few_times_a_day_and_a_boost_is_used_up()
    {
        var files = TitleFiles.Create("VORNAK");
        files["CatalogItems.json"] =
            files["CatalogItems.json"][..^1]
            + $$""",{"ItemId":"Boost","ItemClass":"{{typeof(TimedBoostInventoryConfig)}}","CustomData":"{Id:'Boost',Category:'FreeCash',Multiplier:2.5,ConsumedAfterUse:true}"}]""";
        var me = new MemoryPlayer(new(files));
        me.Call(player => player.GrantAsOperator(Items(("Boost", 1))));
        float? Watch() =>
            me.Call(player =>
                player.GrantAdReward(
                    new()
                    {
                        PlacementName = "FreeCashVideo",
                        RewardName = "FreeCashReward",
                        RewardAmount = 1_000_000,
                    }
                )
            ).BonusMultiplier;

        Enumerable
            .Range(0, StoreFunctions.AdvertsPerDay)
            .Select(_ => Watch())
            .ToList()
            .ShouldBe([2.5f, null, null, null, null]);
        Should.Throw<Refusal>(() => Watch());
        me.Now += TimeSpan.FromDays(1);
        Watch();

        me.Has.Cash.ShouldBe(7500);
    }

    [Fact]
    public void A_container_leaves_its_contents_as_often_as_it_is_given()
    {
        var files = TitleFiles.Create("VORNAK");
        files["CatalogItems.json"] =
            files["CatalogItems.json"][..^1]
            + $$$"""
                ,{"ItemId":"Crate","ItemClass":"{{{typeof(ContainerInventoryConfig)}}}","CustomData":"{Id:'Crate'}",
                "Container":{"ItemContents":["Weaver","Weaver","ChalkFace"],"VirtualCurrencyContents":{"CA":700} } }]
                """;
        var me = new MemoryPlayer(new(files));

        me.Call(player => player.GrantAsOperator(Items(("Crate", 3))));

        (me.Has.Copies("Weaver"), me.Has.Copies("ChalkFace"), me.Has.Copies("Crate"), me.Has.Cash).ShouldBe(
            (6, 1, 0, 2100)
        );
    }

    [Theory]
    [InlineData(null, 430)]
    [InlineData("Frostbite", 233)]
    [InlineData("FurCollar", 198)]
    public void A_set_costs_its_buyer_only_what_he_lacks_of_it(string? owned, int price)
    {
        var me = new MemoryPlayer(new(TitleFiles.Create("VORNAK")));
        me.Call(player => player.GrantAsOperator(Items(("GO", 430), (owned ?? "CA", 1))));
        object Buy(int offered) =>
            me.Call(player =>
                player.PurchaseVirtualItem(
                    new()
                    {
                        StoreId = "SpecialOfferStore",
                        ItemId = "FirstFrost",
                        VirtualCurrency = "GO",
                        Price = offered,
                    }
                )
            );

        Should.Throw<Refusal>(() => Buy(price - 1));
        Buy(price);

        (me.Has.Copies("Frostbite"), me.Has.Copies("FurCollar"), me.Has.Gold).ShouldBe((1, 1, 430 - price));
    }

    [Fact]
    public void Tiers_bought_together_add_up_the_levels_that_they_skip()
    {
        var rules = new EconomyRules(TitleFiles.Create("VORNAK"));
        var tiers = ((ProgressionTrackInventoryConfig)rules.Find(Pass)!).TierDefintion;
        (tiers[0].InitialLevelSkip, tiers[1].InitialLevelSkip, tiers[2].InitialLevelSkip) = (9, 2, 3);
        var me = new MemoryPlayer(rules);
        me.Call(player => player.GrantAsOperator(Items(("GO", 750), ("CP", 100))));

        me.Call(player => player.ProgressionTrackUnlockTier(new() { ProgressionTrackId = Pass, TargetTier = 2 }));

        me.Call(player => player.ConsumeProgressionTrackXp(new() { ProgressionTrackId = Pass }))
            .ProgressionStates![^1]
            .ShouldBe(new(5, 100));
    }

    private static void ReachTheTop(MemoryPlayer account)
    {
        account.Call(player => player.GrantAsOperator(Items(("XP", int.MaxValue))));
        account.Call(player => player.ConsumeProgressionTrackXp(new() { ProgressionTrackId = Reputation }));
        account.Call(player =>
            player.ClaimProgressionTrackRewards(
                new() { ProgressionTrackId = Reputation, RewardIndices = [.. Enumerable.Range(0, 100)] }
            )
        );
    }

    private void Sign(Difficulty difficulty) =>
        _me.Call(player =>
            player.BeginContract(
                new()
                {
                    MatchId = $"{_matches++}",
                    QueueName = "MarketrowHeist",
                    Difficulty = difficulty,
                },
                crew: []
            )
        );

    private void Win(params (string, int)[] rewards)
    {
        Sign(Difficulty.Easy);
        _me.Now += ContractFunctions.ShortestMatch;
        _me.Call(player => player.GrantMatchRewards(Items(rewards)));
    }
}

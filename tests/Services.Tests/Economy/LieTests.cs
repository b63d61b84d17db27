/*
 * Sends the services requests that a dishonest or mistaken client might make and checks how each
 * is answered. The constructor gives the customer a known amount of money, levels and safes, and
 * the expected errors depend on those amounts. Most economy tests set up their own situation and
 * pass a table of function, request and error to Expect, which compares the stored economy after
 * each row. The tests of the card and the wardrobe instead write profile objects and look at what
 * was stored.
 */
using Backend.ClientModels;
using Backend.DataModels;
using BackendData;
using Careers;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;
using static Backend.PlayFabErrorCode;
using static RadazUvodarIderezi.Shared.DataTransferObjects.CloudFunctionNames;
using static Services.Tests.Economy.Customer;

namespace Services.Tests.Economy;

/// <summary>Every lie gets its error, and leaves the account exactly as it was.</summary>
public sealed class LieTests : IDisposable
{
    private const string Counter = "DailyDealStore";

    private readonly TestServices _services = StartServices();
    private readonly Customer _me;

    public LieTests()
    {
        _me = new(_services);
        // The amounts are picked for the refusals below: 2 gold is less than the skips cost, and
        // 850 XP gives exactly reputation level 2, as two levels take 850.
        _me.Receive(("CA", 5000), ("GO", 2), ("XP", 850), ("CP", 400), ("PvE_WestEnd_Easy", 2), ("PvPSafe", 2));
        _me.OnTrack(ConsumeProgressionTrackXp, Reputation);
        _me.OnTrack(ConsumeProgressionTrackXp, Pass);
    }

    public void Dispose() => _services.Dispose();

    [Fact]
    public void About_prices_and_offers()
    {
        // The kit leaves 3200 cash, too little for the Weaver at 6000 but enough for another kit.
        // The second kit is therefore refused as a repeat and not for want of money.
        _me.Do(PurchaseVirtualItem, Offer("SpecialOfferStore", Offers.WelcomeKit, 1800));
        _me.Receive(("ChalkFace", 1));
        // This uses up transaction 1, so the row that names it again for Gold1000 fails even
        // though the product differs.
        _me.Do(RedeemStorePurchase, new { ProductId = "Gold100", TransactionId = "1" });

        // Several rows have more than one thing wrong and so fix which check wins. An owned
        // ChalkFace gives InvalidRequest although 30000 is also too dear. Rectifying FirstFrost,
        // which was never bought, succeeds but must change nothing.
        Expect(
            (PurchaseVirtualItem, Offer(Counter, "Drover", 1), WrongPrice),
            (PurchaseVirtualItem, Offer(Counter, "Drover", -1500), WrongPrice),
            (PurchaseVirtualItem, Offer(Counter, "Drover", 1500, "XP"), WrongVirtualCurrency),
            (PurchaseVirtualItem, Offer("GoldStore", "Gold100", 100, "RM"), WrongVirtualCurrency),
            (PurchaseVirtualItem, Offer(Counter, "Weaver", 6000), InsufficientFunds),
            (PurchaseVirtualItem, Offer(Counter, "Kintsugi", 0), ItemNotFound),
            (PurchaseVirtualItem, Offer("BackDoor", "Drover", 1500), StoreNotFound),
            (PurchaseVirtualItem, Offer("SpecialOfferStore", Offers.WelcomeKit, 1800), InvalidRequest),
            (PurchaseVirtualItem, Offer("SpecialOfferStore", "LongEvenings", 430, "GO"), InvalidRequest),
            (PurchaseVirtualItem, Offer("SpecialOfferStore", "FirstFrost", 430, "GO"), InsufficientFunds),
            (PurchaseVirtualItem, Offer("PromotionalStore", "ChalkFace", 30000), InvalidRequest),
            (PurchaseVirtualItem, new { Price = "much" }, InvalidParams),
            (RedeemStorePurchase, new { ProductId = "GoldSafe", TransactionId = "2" }, ItemNotFound),
            (RedeemStorePurchase, new { ProductId = "Gold1000", TransactionId = "1" }, ReceiptAlreadyUsed),
            (RectifyPurchase, new RectifyPurchaseRequest([], "Drover"), InvalidParams),
            (RectifyPurchase, new RectifyPurchaseRequest([], "FirstFrost"), Success),
            (GrantAdReward, new { PlacementName = "FreeCashVideo", RewardName = "DrillTime" }, InvalidParams)
        );
    }

    /// <summary>
    /// The first two cards repeat a key in another case, so that a reader who ignores case could
    /// pick the false value. The empty card leaves both out. In each case the name must be the
    /// display name and the level the 2 reached in the constructor.
    /// </summary>
    [Theory]
    [InlineData("""{"Name":"Vera","Level":2,"level":99}""")]
    [InlineData("""{"LEVEL":99,"Name":"Vera","name":"Old Friend"}""")]
    [InlineData("{}")]
    public void About_the_name_and_the_level_on_the_card(string card)
    {
        _me.Player.Call(new UpdateUserTitleDisplayNameRequest { DisplayName = "Vera" });
        Write(nameof(ProfileData), card);
        Read().ShouldBe(("Vera", 2));

        _me.Player.Call(new UpdateUserTitleDisplayNameRequest { DisplayName = "Ivo" });
        // No card is written after the renaming, so the stored card itself must have followed the
        // new name.
        Read().ShouldBe(("Ivo", 2));

        (string?, int) Read()
        {
            var profile = JsonSerializerFactory.Default.DeserializeFromString<ProfileData>(Stored(nameof(ProfileData)));
            return (profile.Name.Value, profile.Level.Value);
        }
    }

    /// <summary>
    /// The second argument is the gun expected in the stored preset. A gun the player lacks, an
    /// unknown one or one with attachments he has not earned is replaced by the Drover, while a
    /// permitted Tinker stays. The rows with skills claim 4095, in the first block or the second.
    /// </summary>
    [Theory]
    [InlineData("""{"Primary":{"Id":"Weaver","SkinId":"Weaver_Default"}}""", "Drover")]
    [InlineData("""{"primary":{"ID":"Weaver"}}""", "Drover")]
    [InlineData("""{"Primary":{"Id":"NightWatchGun"}}""", "Drover")]
    [InlineData(
        """{"Primary":{"Id":"Tinker","Attachments":{"Value":{"Attachments":1023},"HasValue":true}}}""",
        "Drover"
    )]
    [InlineData("""{"Primary":{"Id":"Tinker","SkinId":"Tinker_Default"}}""", "Tinker")]
    [InlineData("""{"Character":{"Id":"Tavrin","Skills":{"Blocks":[4095]}},"Primary":{"Id":"Tinker"}}""", "Tinker")]
    [InlineData("""{"Character":{"Id":"Tavrin","Skills":{"Blocks":[0,4095]}},"Primary":{"Id":"Tinker"}}""", "Tinker")]
    public void About_what_hangs_in_the_wardrobe(string preset, string firearm)
    {
        var presets = $$"""{"Presets":[{{preset}}],"CurrentPreset":0}""";
        Write("LoadoutPresetsModel", presets);
        Check(Stored("LoadoutPresetsModel"));

        // As the game writes them.
        Write("LoadoutPresetsModel", GzipUtils.ZipToBase64JsonString(presets));
        // A zipped object stays zipped in the store, so it is unzipped before the same checks.
        Check(GzipUtils.UnzipFromBase64JsonString(Stored("LoadoutPresetsModel")));

        void Check(string stored)
        {
            // The quotes make the gun match as a whole value, while the bare Weaver below also
            // catches Weaver_Default.
            stored.ShouldContain($"\"{firearm}\"");
            stored.ShouldNotContain("Weaver");
            stored.ShouldNotContain("4095");
        }
    }

    [Fact]
    public void About_having_so_much_there_that_everybody_waits_while_it_is_read()
    {
        // A thousand presets of 27 characters make about 28,000 characters, which zip to very
        // little because they repeat. The zeros make about 40,000 characters of plain text.
        var guns = string.Join(',', Enumerable.Repeat("""{"Primary":{"Id":"Drover"}}""", 1000));
        var zeros = string.Join(',', Enumerable.Repeat(0, 20_000));
        (string, string)[] floods =
        [
            ("LoadoutPresetsModel", GzipUtils.ZipToBase64JsonString($$"""{"Presets":[{{guns}}]}""")),
            ("LoadoutPresetsModel", $$"""{"Presets":[{{zeros}}]}"""),
            (nameof(ProfileData), $$"""{"Level":[{{zeros}}]}"""),
        ];

        foreach (var (name, text) in floods)
        {
            // Each flood must be refused as a whole with InvalidParams, whether its size shows at
            // once or only after unzipping.
            Should.Throw<CallFailedException>(() => Write(name, text)).Error.Error.ShouldBe(InvalidParams);
        }
    }

    [Fact]
    public void About_still_being_in_a_veteran_s_crew()
    {
        const string Queue = "MarketrowHeist";
        var veteran = new Customer(_services);
        veteran.Receive(("XP", 850));
        veteran.OnTrack(ConsumeProgressionTrackXp, Reputation);
        // The cast gives the collection expression a type, which an anonymous object cannot
        // supply. Claiming the rewards at index 1 is what sets the veteran apart, as both have
        // reached the same level.
        veteran.OnTrack(ClaimProgressionTrackRewards, Reputation, new { RewardIndices = (int[])[1] });
        // The match is started inside the services with both players in it, so the customer really
        // belongs to a crew whose veteran may play Normal.
        var match = _me.Player.Inside(call =>
            call.Matches.Start(
                Queue,
                nameof(Difficulty.Normal),
                [new(call.Player, 3, "{}"), new(call.Accounts.Get(veteran.Player.EntityId), 3, "{}")]
            ).Id
        );
        // The first contract is accepted on the strength of that crew. Signing for another match
        // leaves it, and an hour later the old match no longer opens Normal to him.
        _me.Sign(match, Difficulty.Normal);
        _me.Sign("another");

        _services.Pass(TimeSpan.FromHours(1));

        Expect(
            (
                BeginContract,
                new
                {
                    MatchId = match,
                    QueueName = Queue,
                    Difficulty = "Normal",
                },
                NotAuthorized
            )
        );
    }

    [Fact]
    public void About_the_match_and_its_terms()
    {
        // With TrustsMatches off, the match, its members and its terms must be known to the
        // services, where the other tests can make up match names.
        using var services = new TestServices(options => options with { TrustsMatches = false });
        var (me, other) = (new Customer(services), services.SignIn());
        // Each player gets a match of his own, so that the other's is real but not open to this
        // one.
        var (mine, others) = (Find(me.Player), Find(other));

        me.Player.TryExecute(BeginContract, Contract(others)).ShouldBe(InvalidRequest);
        me.Player.TryExecute(BeginContract, Contract("made up")).ShouldBe(InvalidRequest);
        // The match was started as an Easy MarketrowHeist, so a contract for it with another
        // difficulty or queue is refused. The tutorial needs no such match.
        me.Player.TryExecute(BeginContract, Contract(mine, Difficulty.Normal)).ShouldBe(InvalidRequest);
        me.Player.TryExecute(BeginContract, Contract(mine, queue: "OrionCashGrab")).ShouldBe(InvalidRequest);
        me.Player.TryExecute(BeginContract, Contract("alone", Difficulty.Tutorial, "Tutorial")).ShouldBe(Success);
        me.Player.TryExecute(BeginContract, Contract(mine)).ShouldBe(Success);

        // At 1.9 minutes the contract pays neither 301 XP nor a safe. Six seconds later two full
        // minutes have passed, and the same contract pays cash and 450 XP.
        services.Pass(TimeSpan.FromMinutes(1.9));
        me.Player.TryExecute(GrantInventoryItems, Items(("XP", 301))).ShouldBe(NotAuthorized);
        me.Player.TryExecute(GrantInventoryItems, Items(("PvE_WestEnd_Easy", 1))).ShouldBe(NotAuthorized);
        services.Pass(TimeSpan.FromMinutes(0.1));
        me.Player.TryExecute(GrantInventoryItems, Items(("CA", 1), ("XP", 450))).ShouldBe(Success);

        // A match that has paid is over, also for whoever has signed for another since.
        me.Player.TryExecute(BeginContract, Contract("alone again", Difficulty.Tutorial, "Tutorial"))
            .ShouldBe(Success);
        // The contract signed in between does not hide that this match was paid, so it cannot be
        // signed again.
        me.Player.TryExecute(BeginContract, Contract(mine)).ShouldBe(InvalidRequest);

        // Nor is a tutorial won twice, however often it is played.
        (Learn("lost", ("XP", 300)), Learn("won", ("CA", 3000), ("XP", 300))).ShouldBe((Success, Success));
        (Learn("again", ("CA", 3000)), Learn("lost again", ("XP", 300))).ShouldBe((NotAuthorized, Success));

        // Plays one tutorial: it signs the contract, waits the two minutes and returns the answer
        // to the claim. Tuple elements are evaluated from left to right, so the calls above play
        // in the order written. The 3000 cash is paid once, while 300 XP is granted again for a
        // later match.
        Backend.PlayFabErrorCode Learn(string match, params (string, int)[] rewards)
        {
            me.Player.TryExecute(BeginContract, Contract(match, Difficulty.Tutorial, "Tutorial")).ShouldBe(Success);
            services.Pass(TimeSpan.FromMinutes(2));
            return me.Player.TryExecute(GrantInventoryItems, Items(rewards));
        }

        static string Find(TestPlayer player) =>
            player.Inside(call =>
                call.Matches.Start("MarketrowHeist", nameof(Difficulty.Easy), [new(call.Player, 3, "{}")]).Id
            );
    }

    [Fact]
    public void About_gear_and_skills()
    {
        // Seven copies pay for four upgrades. These also drain the cash, so that the Chandler
        // later has its spare copy but not the price.
        _me.Receive(("Stoker", 7), ("CA", 2800), ("Chandler", 2));
        for (var level = 0; level < 4; level++)
        {
            _me.Do(UpgradeInventoryItem, Instance("Stoker"));
        }

        // A Drover without a spare copy cannot be upgraded, and its level 0 does not yet allow the
        // second attachment. An instance that belongs to another customer counts as not owned, as
        // does a missing one.
        Expect(
            (UpgradeInventoryItem, Instance("Drover"), NoRemainingUses),
            (UpgradeInventoryItem, Instance("Chandler"), InsufficientFunds),
            (UpgradeInventoryItem, Instance("Tavrin"), InvalidParams),
            (UpgradeInventoryItem, new { InstanceId = new Customer(_services).Has.InstanceOf("Drover") }, ItemNotOwned),
            (UpgradeInventoryItem, new { }, ItemNotOwned),
            (SaveAttachments, Fit("Drover", 0b10), NotAuthorized),
            (SaveAttachments, Fit("Stoker", 1 << 15), NotAuthorized),
            (SaveAttachments, Fit("Stoker", 0b1100), InvalidParams),
            (SaveAttachments, Fit("Suit", 1), InvalidParams),
            (SaveSkills, Learn(0b11), InsufficientFunds),
            (SaveSkills, Learn(0b1, aced: 0b1), InsufficientFunds),
            (SaveSkills, Learn(0b10), InvalidParams),
            (SaveSkills, Learn(0, aced: 0b1), InvalidParams),
            (SaveSkills, Learn(1ul << 63), InvalidParams),
            (ConsumeAnnotationItem, new { ItemInstanceId = _me.Has.InstanceOf("Drover") }, InvalidParams)
        );

        object Fit(string item, int flags) =>
            new { ItemInstanceId = _me.Has.InstanceOf(item), AttachmentEquipFlags = flags };
        // Skill bit 1 builds on bit 0: 0b10 alone is invalid, while 0b11 is well formed but costs
        // more points than there are. Likewise a skill can be aced if it is also learned.
        object Learn(ulong skills, ulong aced = 0) =>
            new SaveSkillsRequest
            {
                ItemInstanceId = _me.Has.InstanceOf("Tavrin"),
                SkillFlags = skills,
                AcedSkillFlags = aced,
            };
    }

    [Fact]
    public void About_safes()
    {
        // The constructor's two drillable safes take two roles here, one with a running drill and
        // one untouched.
        var (drilling, idle) = (
            _me.Has.All<DrillableComponent>()[0].InstanceId,
            _me.Has.All<DrillableComponent>()[1].InstanceId
        );
        _me.Do(DrillSafe, new { InstanceId = drilling });
        // Of the four minutes 121 seconds remain, which count as three started minutes and cost 3
        // gold. With one second more the 2 gold at hand would be enough, and the row for the
        // running drill would no longer fail.
        _services.Pass(TimeSpan.FromSeconds(119));

        // The simulated day in the first row must not shorten the drill. Skipping the idle safe is
        // refused because nothing is being drilled, while skipping and opening it in one go fails
        // on the price of the full four minutes.
        Expect(
            (OpenSafe, new { InstanceId = drilling, SimulatedTimeChange = "1.00:00:00" }, InvalidRequest),
            (OpenSafe, new { InstanceId = idle }, InvalidRequest),
            (OpenSafe, Instance("PvPSafe"), NoRemainingUses),
            (OpenSafe, Instance("Drover"), InvalidParams),
            (DrillSafe, new { InstanceId = drilling, ProgressionTrackId = Pass }, InvalidRequest),
            (DrillSafe, new { InstanceId = idle, ProgressionTrackId = Reputation }, NotAuthorized),
            (SkipDrillSafe, new { InstanceId = drilling }, InsufficientFunds),
            (SkipDrillSafe, new { InstanceId = idle }, InvalidRequest),
            (
                SkipDrillSafe,
                new
                {
                    InstanceId = drilling,
                    PlacementName = "FreeCashVideo",
                    RewardName = "FreeCashReward",
                },
                InvalidParams
            ),
            (SkipDrillAndOpenSafe, new { InstanceId = idle }, InsufficientFunds),
            (SkipDrillAndOpenSafe, Instance("PvPSafe"), InvalidParams)
        );
    }

    [Fact]
    public void About_tracks()
    {
        // Level 2 has earned the rewards at indices 0 and 1. Claiming 0 and 2 together is refused
        // as a whole, so the earned one is not paid either. The pass has reached level 1, hence
        // level 1 is invalid as a target while level 2 merely costs too much.
        Expect(
            (ClaimProgressionTrackRewards, Claim(Reputation, 0, 2), NotAuthorized),
            (ClaimProgressionTrackRewards, Claim(Pass, 1), NotAuthorized),
            (ClaimProgressionTrackRewards, Claim(Pass, int.MaxValue), InvalidParams),
            (ConsumeProgressionTrackXp, new { ProgressionTrackId = "Drover" }, InvalidParams),
            (ConsumeProgressionTrackXp, new { }, ItemNotOwned),
            (ProgressionTrackSkipLevel, Reach(Reputation, 3), NotAuthorized),
            (ProgressionTrackSkipLevel, Reach(Pass, 2), InsufficientFunds),
            (ProgressionTrackSkipLevel, Reach(Pass, 1), InvalidParams),
            (ProgressionTrackSkipLevel, Reach(Pass, 41), InvalidParams),
            (ProgressionTrackUnlockTier, Reach(Pass, 1), InsufficientFunds),
            (ProgressionTrackUnlockTier, Reach(Pass, 0), InvalidParams),
            (ProgressionTrackUnlockTier, Reach(Pass, 3), InvalidParams)
        );

        // One second before the season the pass cannot be bought forward. These calls failed for
        // lack of gold above, so InvalidRequest shows that the season is checked first. The
        // refresh succeeds but must store nothing.
        _services.Now = Season.Opens.AddSeconds(-1);
        Expect(
            (ProgressionTrackSkipLevel, Reach(Pass, 2), InvalidRequest),
            (ProgressionTrackUnlockTier, Reach(Pass, 1), InvalidRequest),
            (RefreshSideJobs, Reach(Pass, 0), Success)
        );

        static object Claim(string track, params int[] indices) =>
            new { ProgressionTrackId = track, RewardIndices = indices };
        // Each function reads the target it knows, so one request serves skipping, unlocking and
        // refreshing alike.
        static object Reach(string track, int target) =>
            new
            {
                ProgressionTrackId = track,
                TargetLevel = target,
                TargetTier = target,
            };
    }

    [Fact]
    public void About_matches_and_gifts()
    {
        var other = _services.SignIn().PlayFabId;
        // This happens before Expect records the account, so that a running job exists for the
        // rows that name one.
        _me.OnTrack(RefreshSideJobs, Pass);
        var job = _me.Has.All<SideJobComponent>()[0].InstanceId;
        // No contract is signed yet, so rewards and progress have nothing to stand on. The rows
        // for match m are all refused and leave none behind.
        Expect(
            (GrantInventoryItems, Items(("CA", 1)), NotAuthorized),
            (GrantSideJobsProgress, Count((job, 1)), NotAuthorized),
            (BeginContract, Contract("m", Difficulty.Vexholm), NotAuthorized),
            (BeginContract, Contract("m", queue: "ApronNineHeist"), NotAuthorized),
            (BeginContract, Contract("m", Difficulty.Dreadfall), InvalidParams),
            (BeginContract, Contract("m", queue: "TheMint"), MatchmakingQueueNotFound),
            (GrantInventoryItems, new { Items(("CA", 1)).Entries, DeveloperSecretKey = "a guess" }, NotAuthorized),
            (GrantMessageInboxReward, new { GrantItemsRequest = Items(("CA", 1)) }, NotAuthorized),
            (ExpireSideJobs, new { ItemInstanceIds = new[] { job } }, InvalidRequest),
            (DeleteTitlePlayer, new { PlayFabId = other }, NotAuthorized),
            (RequestSinglePlayerServer, new { FullVersionString = "v_0" }, InvalidParams)
        );

        _me.Sign("played");
        // Five minutes are enough for a reward, so the refusals that follow are about its contents
        // and not about haste.
        _services.Pass(TimeSpan.FromMinutes(5));
        // This heist pays at most 15000 cash, 450 XP and one safe of its own place and difficulty.
        // Entries for the same currency count together, so 15000 and 1 are too much. After five
        // minutes of play the contract can no longer be cancelled either.
        Expect(
            (GrantInventoryItems, Items(("CA", 15000), ("CA", 1)), NotAuthorized),
            (GrantInventoryItems, Items(("XP", 451)), NotAuthorized),
            (GrantInventoryItems, Items(("XP", 450), ("GO", 1)), NotAuthorized),
            (GrantInventoryItems, Items(("Chandler", 1)), NotAuthorized),
            (GrantInventoryItems, Items(("PvE_WestEnd_Easy", 2)), NotAuthorized),
            (GrantInventoryItems, Items(("PvE_WestEnd_Normal", 1)), NotAuthorized),
            (GrantInventoryItems, Items(("PvE_Airport_Easy", 1)), NotAuthorized),
            (GrantInventoryItems, Items(("CA", -1)), InvalidParams),
            (GrantInventoryItems, new { Entries = new object?[] { null } }, InvalidParams),
            (GrantSideJobsProgress, Count((job, 1), (job, 1)), InvalidParams),
            (GrantSideJobsProgress, Count((job, -1)), InvalidParams),
            (GrantSideJobsProgress, new { PlayFabId = other }, NotAuthorized),
            (CancelContract, new { MatchId = "played" }, InvalidRequest)
        );

        _me.Sign("paid");
        var cash = _me.Has.Cash;
        // A single entry far above the limit is cut to 15000 instead of refused, and adding it
        // must not overflow the balance.
        _me.Do(GrantInventoryItems, Items(("CA", 2_000_000_000)));
        _me.Has.Cash.ShouldBe(cash + 15000);
        // Even an empty report uses up the contract's one report of progress, so the later one
        // with a real job is refused.
        _me.Do(GrantSideJobsProgress, Count());
        // Signing the paid match again succeeds but opens no second claim.
        _me.Sign("paid");
        Expect(
            (GrantInventoryItems, Items(("XP", 1)), NotAuthorized),
            (GrantSideJobsProgress, Count((job, 1)), NotAuthorized),
            (CancelContract, new { MatchId = "paid" }, InvalidRequest)
        );

        static object Count(params (string Job, int Progress)[] entries) =>
            new { Entries = entries.Select(entry => new GrantSideJobsProgressRequestEntry(entry.Job, entry.Progress)) };
    }

    private static object Contract(
        string match,
        Difficulty difficulty = Difficulty.Easy,
        string queue = "MarketrowHeist"
    ) =>
        new BeginContractRequest
        {
            MatchId = match,
            QueueName = queue,
            Difficulty = difficulty,
        };

    /// <summary>
    /// Goes through the same call as a game client, so whatever the services do to incoming objects
    /// has been done before Stored looks.
    /// </summary>
    private void Write(string name, string text) =>
        _me.Player.Call(new SetObjectsRequest { Objects = [new() { ObjectName = name, EscapedDataObject = text }] });

    /// <summary>
    /// Reads the object inside the services, so the tests see what is kept and not what an answer
    /// might make of it.
    /// </summary>
    private string Stored(string name) => _me.Player.Inside(call => call.Player.Objects.Find(name))!;

    private object Instance(string item) => new { InstanceId = _me.Has.InstanceOf(item) };

    /// <summary>
    /// The account is recorded once, before the first row, so a change made by one row also shows
    /// in those after it. Rows that expect Success are held to the same state. TryExecute does not
    /// merge answers, so Has stays as it was.
    /// </summary>
    private void Expect(params (string Function, object Request, PlayFabErrorCode Error)[] lies)
    {
        var before = _me.Stored();
        foreach (var (index, (function, request, error)) in lies.Index())
        {
            _me.Player.TryExecute(function, request).ShouldBe(error, $"Row {index}, {function}");
            _me.Stored().ShouldBe(before, $"Row {index}, {function}");
        }
    }
}

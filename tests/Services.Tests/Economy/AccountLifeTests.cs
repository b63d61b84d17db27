/*
 * Plays one account through a whole career, from its starter items to its deletion, against
 * in-process services with a clock that the test moves. The steps run in a fixed order and share
 * _me, so the balances each one expects rest on what the earlier ones earned and spent. Has is
 * built up from the change sets in the answers, and at the end it is compared with a fresh reading
 * of the same account. Deleting the account must then end the session and leave the device with a
 * new starter account.
 */
using Backend.ClientModels;
using Backend.DataModels;
using BackendData;
using Careers;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;
using static RadazUvodarIderezi.Shared.DataTransferObjects.CloudFunctionNames;
using static Services.Tests.Economy.Customer;

namespace Services.Tests.Economy;

public sealed class AccountLifeTests : IDisposable
{
    private const string Device = "the one device";

    /// <summary>
    /// Field initializers run before the constructor, so the services are there when the customer
    /// signs in. xUnit makes a new instance for each test, which gives each its own services.
    /// </summary>
    private readonly TestServices _services = StartServices();
    private readonly Customer _me;

    public AccountLifeTests() => _me = new(_services, Device);

    private Belongings Has => _me.Has;

    public void Dispose() => _services.Dispose();

    [Fact]
    public void An_account_lives_from_its_first_heist_to_its_removal()
    {
        Has.Items.Select(item => item.Config.Id.Value).ShouldBe(Starters.Items);
        (Has.Cash, Has.Gold).ShouldBe((0, 0));
        _me.Player.Call(new UpdateUserTitleDisplayNameRequest { DisplayName = "Vera" });
        // The card claims the name Me, while ReadCard later expects Vera, the display name set
        // just before.
        WriteCard(level: 0);

        WinTwoHeists();
        ClimbAndClaim();
        BuyUpgradeAndFit();
        ReadTheInbox();
        DrillAndOpenSafes();
        BuyThePass();
        FinishSideJobs();

        // The change sets alone have told the game all that the services know.
        var again = new Customer(_services, Device).Has;
        // Tell turns cash, gold and the items, in their order, into strings, so a missing, stale
        // or reordered item fails the comparison.
        Tell(again).ShouldBe(Tell(Has));

        _me.Player.Execute(DeleteTitlePlayer)!["Error"].ShouldBeNull();
        _me.Player.Try(new GetUserInventoryRequest()).ShouldNotBe(PlayFabErrorCode.Success);
        // The same device signs in once more after the deletion and must get the starter items and
        // no cash, so nothing of the old account carries over.
        var successor = new Customer(_services, Device).Has;
        (successor.Cash, successor.Items.Count()).ShouldBe((0, Starters.Items.Count));

        static string[] Tell(Belongings has) =>
            [
                $"{has.Cash} {has.Gold}",
                .. has.Items.Select(item => JsonSerializerFactory.Default.SerializeToString(item.ItemInstance)),
            ];
    }

    private void WinTwoHeists()
    {
        foreach (var match in new[] { "first", "second" })
        {
            // Rewards are granted against a signed contract, so each heist signs its own match and
            // lets ten minutes pass before it claims.
            _me.Sign(match);
            _services.Pass(TimeSpan.FromMinutes(10));
            _me.Do(GrantInventoryItems, Items(("PvE_WestEnd_Easy", 1), ("CA", 7000), ("XP", 450), ("CP", 110)));
        }

        (Has.Cash, Has.All<DrillableComponent>().Count).ShouldBe((14000, 2));
    }

    private void ClimbAndClaim()
    {
        var states = _me.OnTrack(ConsumeProgressionTrackXp, Reputation)[
            "ProgressionStates"
        ]!.ToObject<ProgressionState[]>();
        // The two heists gave 900 XP. Two levels take 850 of it, so the track reports level 1,
        // level 2 and then the remaining 50.
        states.ShouldBe([new(1, 0), new(2, 0), new(2, 50)]);
        ReadCard().Level.Value.ShouldBe(2);
        // The level on the card follows the reputation track, so a written 99 still reads back as
        // 2.
        WriteCard(level: 99);
        (ReadCard().Name.Value, ReadCard().Level.Value).ShouldBe(("Vera", 2));

        // Index 0 is named three times over two calls but pays once: cash rises by 3000, from
        // 14000 to 17000. The rewards also unlock the Normal difficulty that the next contracts
        // need.
        _me.OnTrack(ClaimProgressionTrackRewards, Reputation, new { RewardIndices = new[] { 0, 1, 0 } });
        _me.OnTrack(ClaimProgressionTrackRewards, Reputation, new { RewardIndices = new[] { 0 } });
        (Has.Cash, Has.Reputation.GetHighestUnlockedDifficulty()).ShouldBe((17000, Difficulty.Normal));

        // Signing the same match twice costs its fee of 1000 once, and cancelling pays it back.
        _me.Sign("never started", Difficulty.Normal);
        _me.Sign("never started", Difficulty.Normal);
        Has.Cash.ShouldBe(16000);
        _me.Do(CancelContract, new CancelContractRequest { MatchId = "never started" });
        Has.Cash.ShouldBe(17000);
    }

    private void BuyUpgradeAndFit()
    {
        // The kit costs 1800, so 17000 becomes 15200. Rectifying the purchase afterwards must
        // neither charge nor deliver a second time.
        _me.Do(PurchaseVirtualItem, Offer("SpecialOfferStore", Offers.WelcomeKit, 1800));
        _me.Do(RectifyPurchase, new RectifyPurchaseRequest([], Offers.WelcomeKit));
        (Has.Cash, Has.Copies("Drover"), Has.Copies("ShrapnelTin")).ShouldBe((15200, 3, 2));

        // The upgrade takes 600 cash and one spare copy of the gun, which goes from 3 copies to 2
        // and reaches level 1.
        _me.Do(UpgradeInventoryItem, new UpgradeInventoryInstanceRequest { InstanceId = Has.InstanceOf("Drover") });
        (
            Has.Cash,
            Has.Copies("Drover"),
            Has.Balance("XP"),
            Has.Get<UpgradableInventoryComponent>("Drover").Level.Value
        ).ShouldBe((14600, 2, 50, 1));

        _me.Do(
            SaveAttachments,
            new SaveAttachmentsRequest { ItemInstanceId = Has.InstanceOf("Drover"), AttachmentEquipFlags = 0b11 }
        );
        // Bits 0 and 4 select two skills, which together use two skill points.
        _me.Do(SaveSkills, new SaveSkillsRequest { ItemInstanceId = Has.InstanceOf("Tavrin"), SkillFlags = 0b1_0001 });
        var skills = Has.Get<SkillFlagsComponent>("Tavrin");
        (
            Has.Get<AttachmentFlagsComponent>("Drover").Value.Value,
            skills.Skills.GetFirstBlock(),
            skills.SkillPointsUsed
        ).ShouldBe(((ushort)0b11, 0b1_0001ul, 2));
    }

    private void ReadTheInbox()
    {
        // Another player sends the gift, and the operator's key is what permits it. The key is in
        // both the message and the nested grant, so the stored annotation is checked for not
        // giving it away to the receiver.
        var gift = Items(("GO", 20), ("PaperFox", 2));
        gift.DeveloperSecretKey = OperatorKey;
        _services
            .SignIn()
            .Execute(
                GrantMessageInboxReward,
                new GrantMessageInboxRewardRequest
                {
                    PlayFabId = _me.Player.PlayFabId,
                    Title = "Sorry",
                    GrantItemsRequest = gift,
                    DeveloperSecretKey = OperatorKey,
                }
            );
        // The grant was answered to the sender, so this customer has to fetch his inventory to see
        // the message.
        Has.Merge(InventoryUpdate.Create().Upsert(_me.Player.Call(new GetUserInventoryRequest())));
        var message = Has.Items.Single(item => item.Config is MessageInboxInventoryConfig).ItemInstance;
        message.Annotation!.ShouldContain("Sorry");
        message.Annotation!.ShouldNotContain(OperatorKey);

        // Consuming the message pays out its 20 gold and removes it. Of the two PaperFox one copy
        // is kept.
        _me.Do(ConsumeAnnotationItem, new ConsumeAnnotationItemRequest { ItemInstanceId = message.ItemInstanceId });

        (Has.Gold, Has.Copies("PaperFox"), Has.Find(message.ItemId)).ShouldBe((20, 1, null));
    }

    private void DrillAndOpenSafes()
    {
        int Copies() => Gear.All.Sum(item => Has.Copies(item.Id));
        var before = Copies();
        var safes = Has.All<DrillableComponent>();
        _me.Do(DrillSafe, new DrillSafeRequest { InstanceId = safes[0].InstanceId });
        // The component was taken before the call, yet it shows the new end time, since Do has
        // merged the answer into the same belongings.
        safes[0].DrillEndTime.Value.ShouldBe(_services.Now.AddMinutes(4));

        // After 90 of 240 seconds 150 remain, and the skip costs 3 gold, from 20 to 17. The
        // untouched second safe costs 4 for its four minutes, from 17 to 13.
        _services.Pass(TimeSpan.FromSeconds(90));
        _me.Do(SkipDrillSafe, new SkipDrillSafeRequest { InstanceId = safes[0].InstanceId });
        var drops = _me.Do(OpenSafe, new OpenSafeRequest { InstanceId = safes[0].InstanceId })[
            "SafeDropResults"
        ]!.ToObject<Dictionary<string, int>>()!;
        (Has.Gold, drops.Values.Sum(), Copies() - before).ShouldBe((17, 4, 4));

        _me.Do(SkipDrillAndOpenSafe, new SkipDrillAndOpenSafeRequest { InstanceId = safes[1].InstanceId });
        (Has.Gold, Copies() - before, Has.All<DrillableComponent>().Count).ShouldBe((13, 8, 0));
    }

    private void BuyThePass()
    {
        var receipt = new RedeemStorePurchaseRequest { ProductId = "Gold500", TransactionId = "1" };
        _me.Do(RedeemStorePurchase, receipt);
        // The same receipt is sent twice but pays once: 13 and 500 make 513 gold. The pass holds
        // 220 points, 110 from each of the two heists.
        _me.Do(RedeemStorePurchase, receipt);
        _me.OnTrack(ConsumeProgressionTrackXp, Pass);
        (Has.Gold, Has.Pass.ProgressionState.Value).ShouldBe((513, new(0, 220)));

        _me.OnTrack(ProgressionTrackSkipLevel, Pass, new { TargetLevel = 1 });
        // Level 1 is already reached, so the repeated skip is free. The level and the tier
        // together cost 36 + 450 gold, which leaves 27.
        _me.OnTrack(ProgressionTrackSkipLevel, Pass, new { TargetLevel = 1 });
        _me.OnTrack(ConsumeProgressionTrackXp, Pass);
        _me.OnTrack(ProgressionTrackUnlockTier, Pass, new { TargetTier = 1 });
        _me.OnTrack(ClaimProgressionTrackRewards, Pass, new { RewardIndices = new[] { 0, 1 } });

        (Has.Gold, Has.Pass.ProgressionState.Value, Has.Copies("Portrait_Metronome")).ShouldBe(
            (513 - 36 - 450, new(1, 0), 1)
        );
        // The pass has its own level, so climbing it leaves the level on the card at 2.
        ReadCard().Level.Value.ShouldBe(2);
    }

    private void FinishSideJobs()
    {
        _me.OnTrack(RefreshSideJobs, Reputation);
        // A second refresh finds the three jobs still running and must answer with an empty change
        // set.
        _me.OnTrack(RefreshSideJobs, Reputation)[nameof(InventoryUpdate)]!
            .ToObject<InventoryUpdate>()
            .IsEmpty.ShouldBeTrue();
        var jobs = Has.All<SideJobComponent>();
        jobs.DistinctBy(job => job.SideJobConfigId.Value).Count().ShouldBe(3);
        var before = Has.Balance("XP");

        foreach (var match in new[] { "third", "fourth", "fifth" })
        {
            _me.Sign(match);
            // An unknown job is passed over without spoiling the rest of the report. Progress of
            // int.MaxValue stops at what the job requires, so the trackers end exactly full.
            _me.Do(
                GrantSideJobsProgress,
                new GrantSideJobsProgressRequest
                {
                    Entries =
                    [
                        new("replaced meanwhile", 1),
                        .. jobs.Select(job => new GrantSideJobsProgressRequestEntry(
                            job.InstanceId,
                            job.SideJobConfigId.Value is "Crew_Win" or "Crew_Finish" ? 1 : int.MaxValue
                        )),
                    ],
                }
            );
        }

        Has.All<TrackerComponent>().ShouldAllBe(tracker => tracker.Count.Value == tracker.Required.Value);
        // Each of the three jobs pays its 350 XP once, 1050 in all, although progress is reported
        // after three matches.
        Has.Balance("XP").ShouldBe(before + 3 * 350);

        // After 49 hours the jobs are due. One is expired by hand, and the refresh must still
        // leave three jobs, all starting from zero.
        _services.Pass(TimeSpan.FromHours(49));
        _me.Player = _services.SignIn(Device);
        _me.Do(ExpireSideJobs, new ExpireSideJobsRequest { ItemInstanceIds = [jobs[0].InstanceId] });
        _me.OnTrack(RefreshSideJobs, Reputation);
        Has.All<TrackerComponent>().Select(tracker => tracker.Count.Value).ShouldBe([0, 0, 0]);
    }

    private void WriteCard(int level) =>
        _me.Player.Call(
            new SetObjectsRequest
            {
                Objects =
                [
                    new()
                    {
                        ObjectName = nameof(ProfileData),
                        EscapedDataObject = JsonSerializerFactory.Default.SerializeToString(
                            new ProfileData("Me", level, "1")
                        ),
                    },
                ],
            }
        );

    private ProfileData ReadCard() =>
        JsonSerializerFactory.Default.DeserializeFromString<ProfileData>(
            _me
                .Player.Call(new GetObjectsRequest { EscapeObject = true })
                .Objects[nameof(ProfileData)]
                .EscapedDataObject!
        );
}

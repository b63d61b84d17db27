using static RadazUvodarIderezi.Shared.Inventory.ProgressionTrackInventoryConfig;

namespace BackendData;

/// <summary>
/// The player's own hundred levels, and the season pass. A reward is written as the name of a district or a difficulty, or
/// as an item or currency with its count after a colon.
/// </summary>
public static class Tracks
{
    /// <summary>
    /// Exactly one for each level, five to a row, because the map finds districts by that place. All that shoots, protects
    /// or opens a door stands in the first half.
    /// </summary>
    private const string ReputationRewards = """
        CA:3000            Normal              Oskel         Weaver        Downtown
        GO:50              CourierVest         Milliner      PaperFox      Hard
        Ludrik             FoggyBottom         CobbleKnife   Drayman       GO:50
        Hatter             LatticeVest         Brewer        NightPorter   VeryHard
        Shaw               Sarrow              ListeningPin  Verger        GO:75
        Chandler           Georgetown          MedicSatchel  BrassOwl      Auctioneer
        Quenby             Vexholm             FoundryPlate  Usher         PennQuarter
        GO:75              TripCharge          Mason         Lamplighter   SaltLion
        FederalTriangle    Piper               PlateSatchel  Bellman       VaultShell
        GO:100             Airport             CA:25000      SilverSafe    OperaTails
        Portrait_Keyhole   CA:20000            GO:60         SilverSafe    Frame_Rope
        Background_Harbour CA:20000            GO:60         SilverSafe    Portrait_Matchbox
        Portrait_Sparrow   CA:25000            GO:60         GoldSafe      Frame_Brass
        Background_Marble  CA:25000            GO:60         SilverSafe:2  Portrait_Teacup
        Portrait_Compass   CA:30000            GO:60         GoldSafe      Frame_Tramline
        Background_Rooftops CA:30000           GO:60         SilverSafe:2  Portrait_Umbrella
        Portrait_Violin    CA:35000            GO:60         GoldSafe      Frame_Filigree
        Background_Archive CA:35000            GO:60         SilverSafe:2  Portrait_Anchor
        Portrait_Candle    CA:40000            GO:80         GoldSafe:2    Frame_Laurel
        Background_Vault   CA:40000            GO:100        GoldSafe:2    Kintsugi
        """;

    /// <summary>By level: for all, with the pass, with its second part. Gold buys these levels, so none affects play.</summary>
    private static readonly Dictionary<int, string> PassRewards = new()
    {
        [1] = "Portrait_Kettle Portrait_Metronome",
        [3] = "GO:25",
        [5] = "Frame_Cord GO:35",
        [8] = "GO:25",
        [10] = "StreetLamp GlassMoth",
        [13] = "GO:25",
        [15] = "Portrait_Chessman Frame_Rivet Portrait_Thimble",
        [18] = "GO:25",
        [20] = "Background_Stairwell SilverLining Frame_Gold",
        [23] = "GO:25",
        [25] = "DockCoat Background_Rain GiltMoth",
        [27] = "Background_Runway",
        [28] = "GO:25",
        [30] = "Portrait_Ladder GO:35",
        [33] = "GO:25",
        [35] = "Frame_Slate GO:35",
        [37] = "GO:25",
        [38] = "Background_Kitchen GO:35",
        [40] = "Portrait_Pocketwatch OperaBox MidnightLining",
    };

    /// <summary>Its levels are not for sale: the services refuse to skip those of a track that sets the player's level.</summary>
    public static ProgressionTrackInventoryConfig Reputation { get; } =
        Climb(
            [.. Words(ReputationRewards).Select((reward, level) => (Rounding.To(50, 400 + 47 * level), reward))],
            new()
            {
                Id = InventoryConfigConstants.PrimaryProgressionTrackId,
                XpCurrencySymbol = nameof(CurrencyCode.XP),
                CostGoldPerXP = 0.25f,
                SetProfileData = true,
                XpRequiredLoc = "REPUTATION_REQUIRED",
                SeasonStartTime = Season.Opens,
                SeasonEndTime = Season.Closes,
                TierDefintion = [new() { HasRewards = true }],
                BestPossibleRewards = [.. Words("Kintsugi OperaTails GoldSafe:2").Select(Grant)],
                SideJobSlots = SideJobs.CrewSlots,
            }
        );

    public static ProgressionTrackInventoryConfig Pass { get; } =
        Climb(
            [.. Enumerable.Range(1, 40).Select(level => (400, PassRewards.GetValueOrDefault(level, "")))],
            new()
            {
                Id = InventoryConfigConstants.TesselPassProgressionTrackId,
                XpCurrencySymbol = nameof(CurrencyCode.CP),
                CostGoldPerXP = 0.2f,
                SeasonNumber = 1,
                XpRequiredLoc = "SKIP_XP_NEEDED",
                HidePopupUntilPlayerLevel = 5,
                SeasonStartTime = Season.Opens,
                SeasonEndTime = Season.Closes,
                TierDefintion = [PassTier(gold: 0), PassTier(gold: 450), PassTier(gold: 300)],
                BestPossibleRewards = [.. Words("OperaBox SilverLining GlassMoth MidnightLining").Select(Grant)],
                SideJobSlots = SideJobs.SeasonSlots,
                TesselPassReasons = [Reason("PASS_REASON_LOOKS"), Reason("PASS_REASON_TIME")],
                PremiumPlusReasons = [Reason("PASS_PLUS_REASON")],
            }
        );

    // Everybody drills as many safes as they have: waiting is not for sale.
    private static TierConfig PassTier(int gold) =>
        new()
        {
            HasRewards = true,
            CanDrillMultipleSafes = true,
            CostToUpgrade = gold,
        };

    private static ReasonForPurchase Reason(string key) => new() { Header = key, Reason = $"{key}_DESCRIPTION" };

    private static ProgressionTrackInventoryConfig Climb(
        (int Xp, string Rewards)[] levels,
        ProgressionTrackInventoryConfig track
    )
    {
        var next = 0;
        track.Levels =
        [
            .. levels.Select(level => new LevelEntry
            {
                XpThreshold = level.Xp,
                TierRewardIndices = [.. Words(level.Rewards).Select(_ => next++)],
            }),
        ];
        track.Rewards = [.. levels.SelectMany(level => Words(level.Rewards)).Select(Reward)];
        track.MinimumDistrict = District.None;
        track.DefaultComponents = Components.Of(new ProgressionTrackComponent());
        return track;
    }

    private static RewardEntry Reward(string word) =>
        Enum.IsDefined(typeof(District), word) ? new() { UnlockType = UnlockType.District, SerializedUnlock = word }
        : Enum.IsDefined(typeof(Difficulty), word)
            ? new() { UnlockType = UnlockType.Difficulty, SerializedUnlock = word }
        : new()
        {
            UnlockType = UnlockType.Item,
            SerializedUnlock = JsonSerializerFactory.Default.SerializeToString(Grant(word)),
        };

    private static GrantItemsRequestEntry Grant(string word) =>
        word.Split(':') is [var id, var count] ? new(id, int.Parse(count)) : new(word, 1);

    private static string[] Words(string text) => text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries);
}

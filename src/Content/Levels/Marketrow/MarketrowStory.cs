/*
 * Tells how a Marketrow heist runs and hangs the level's interactive things on it. Signals stand
 * for results, the standard chain and two contract lists put those results in order, and Wire
 * connects doors, drill, card and computers before it hands the same wiring to LayOutLoot and
 * Deliver. Doors open on signals, whatever step is current, while much of the outlining and
 * finding goes by positions that are looked up in Objectives by step name. A change to the chain's
 * names or order therefore reaches the things in the level too.
 */
using Content.Baking;
using Content.Characters;
using Content.Geometry;
using Content.Heist;
using Content.Ui;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using static Content.Levels.LevelWiring;

namespace Content.Levels;

/// <summary>From the first look at the vault to the van's last call. Every step names a result, so that both ways lead to it.</summary>
[Package("Match")]
internal static class MarketrowStory
{
    /// <summary>
    /// Static fields are set from top to bottom, and the objective lists below read these signals
    /// while they are being built, VaultOpened by way of OpenVault. A signal moved beneath those
    /// lists would still hold its default value when it is read.
    /// </summary>
    public static readonly Signal VaultOpened = Signal.DoorOpened(11);
    public static readonly Signal DayCardUsed = Signal.Interacted(12);
    public static readonly Signal ShutterThrown = Signal.Interacted(14);

    public static readonly Signal NecklaceTaken = Signal.Interacted(15);
    public static readonly Signal WireCut = Signal.Interacted(16);

    private const int LastCallSeconds = 25;

    /// <summary>
    /// Shared by three users that must agree: the cage lock has it as its result, the cage door
    /// opens on it, and the cage objective waits for it.
    /// </summary>
    private static readonly Signal CageOpened = Signal.DoorOpened(13);
    private static readonly Signal DriverTold = Signal.Interacted(19);

    /// <summary>
    /// Stands for a place in the order, not for a task. First is the vault in the standard chain,
    /// but the necklace or the files in a contract's list, where the vault comes under Second.
    /// </summary>
    private const string First = "First";
    private const string Second = "Second";

    /// <summary>The lady of Orrery House has her necklace here tonight, and it comes before the vault.</summary>
    public static readonly Objective[] OrreryHouse =
    [
        Objective.Masks("OrreryStart"),
        new(First, "OBJECTIVE_TAKE_NECKLACE", Icons.Crown, NecklaceTaken)
        {
            Briefing = "OrreryNecklace",
            Praise = "OrreryTaken",
        },
        OpenVault(Second),
    ];

    /// <summary>The quarter's files are being moved, and one bag of them is wanted before anything else.</summary>
    public static readonly Objective[] QuarterArchive =
    [
        Objective.Masks("ArchiveStart"),
        new(
            First,
            "OBJECTIVE_BRING_FILES",
            Icons.Bag,
            Signal.LootSecured.With(MetaDataType.LootItemType, (int)LootItemType.FileBox),
            Amount: 5
        )
        {
            Briefing = "ArchiveFiles",
            Praise = "ArchiveAboard",
        },
        OpenVault(Second),
    ];

    /// <summary>
    /// The placing is numbered 11, like the door in VaultOpened, so a new number has to go into
    /// both. The lambda leaves the building of the drill to the entry instead of doing it while the
    /// fields are set.
    /// </summary>
    public static Entry<Drill> VaultDrill { get; } =
        new(() => Drills.Build(Signal.Numbered(GenericGameEventVariant.DrillPlaced, 11), VaultOpened, seconds: 120));

    /// <summary>
    /// Positions are looked up here even when a contract brings its own steps, so a contract's list
    /// has to keep the order of masks, First, Second. "FillVan" and "TellDriver" are repeated as
    /// plain text in Filling and Deliver and must be renamed there as well.
    /// </summary>
    private static ObjectiveChain Objectives { get; } =
        new(
            nameof(Marketrow),
            Objective.Masks("MarketrowStart"),
            OpenVault(First),
            new(Second, "OBJECTIVE_OPEN_CAGE", Icons.Gold, CageOpened)
            {
                Briefing = "MarketrowCage",
                Praise = "MarketrowGold",
            },
            Objective.Fill("FillVan", "OBJECTIVE_FILL_VAN", Icons.Van, "TakeTheLoot"),
            Objective.TellDriver("TellDriver", "OBJECTIVE_TELL_DRIVER", DriverTold),
            Objective.LastCall("OBJECTIVE_LAST_CALL", LastCallSeconds, "LastCall")
        );

    /// <summary>So many objectives are complete while a necklace is wanted, if it is.</summary>
    public static int Taking => Objectives.IndexOf(First);

    /// <summary>So many objectives are complete while the van is filled.</summary>
    public static int Filling => Objectives.IndexOf("FillVan");

    /// <param name="thousands">What the contract wants to see delivered.</param>
    /// <param name="own">Its own steps.</param>
    public static List<LevelConfig.LevelObjectiveConfig> ObjectivesFor(int thousands, params Objective[] own) =>
        Objectives.Asking(1000 * thousands, own);

    /// <summary>
    /// Only the place in the order differs between the standard chain and the contracts; signal,
    /// briefing and praise stay the same wherever the vault comes.
    /// </summary>
    private static Objective OpenVault(string step) =>
        new(step, "OBJECTIVE_OPEN_VAULT", Icons.Safe, VaultOpened)
        {
            Briefing = "OpenTheVault",
            Praise = "MarketrowVault",
        };

    /// <summary>
    /// Needs "vault door", "bay shutter" and "cage door" as keys in doors. They are looked up
    /// during the wiring, not when a signal arrives, so a missing key throws at once.
    /// </summary>
    public static void Wire(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        wiring.KeepCustomersOut().LayAlarmPedals().LetPlayersClimb().HangSashes().HangRopes().LetPoliceLeave();
        var spot = wiring.DrillSpot("vault door", VaultDrill, VaultOpened, wiring.Plan.Thing("drillSpot").HoldSeconds);
        // The vault is First in the standard chain and Second in a contract, so the drill spot and
        // the manager's card have to answer to both positions.
        var opening = (int[])[Objectives.IndexOf(First), Objectives.IndexOf(Second)];
        spot.OutlinedDuring(opening);
        wiring.When(VaultOpened).Open(doors["vault door"]);
        wiring.When(ShutterThrown).Open(doors["bay shutter"]);

        var card = Lying(13.0f, 1.305f, 4.95f, 20);
        wiring
            .PutKeycard("manager's card", ObjectiveItemType.KeycardVip, card, wiring.Plan.Thing("vipKey").HoldSeconds)
            .FoundDuring(opening);
        wiring
            .PutComputer(
                "camera controls",
                Lying(-14.3f, 1.25f, 12.5f, 180),
                seconds: 15,
                new(GenericGameEventVariant.SecurityCamerasDisabled),
                guards: "CAMERAS"
            )
            .OfferedUntilAlarm();
        // Outline and marker start with the VaultOpened signal instead of a step, because the
        // contract lists have no step for the cage.
        wiring
            .PutComputer("cage lock", Lying(-2.2f, 1.45f, 33.3f, 0), seconds: 90, CageOpened, guards: "GOLD CAGE")
            .OutlinedSince(VaultOpened)
            .MarkedBetween(HudMarkers.Objective, 0.5f, VaultOpened, CageOpened, Filling);
        wiring.When(CageOpened).Open(doors["cage door"]);
        wiring.PutWireless("passage wireless", Lying(7.3f, 1.65f, 19.1f, 0));
        wiring.PutWireless("bay wireless", Lying(-12.8f, 1.75f, 31.4f, 270));
        LayOutLoot(wiring);
        Deliver(wiring);
    }

    private static void LayOutLoot(LevelWiring wiring)
    {
        // Whoever waits for the drill, and then for the cage's lock, has something to do meanwhile.
        int[] hacking = [Objectives.IndexOf(Second), Filling];
        // Puts First in front of the two later positions. Cash outside the vault can thus be found
        // from First onwards, while the jewels, which use hacking alone, wait for Second.
        int[] drilling = [Objectives.IndexOf(First), .. hacking];
        var gold = wiring.Plan.Thing("gold").HoldSeconds;
        // Each step lies 0.35 higher and 0.4 further back than the one before, at heights 1.2,
        // 1.55 and 1.9. The counts make 14 bars, named from "gold 0.0" to "gold 2.3", so that no
        // name comes twice.
        foreach (
            var (step, top, z, count) in (List<(int, float, float, int)>)
                [(0, 0.75f, 35.15f, 5), (1, 1.1f, 35.55f, 5), (2, 1.45f, 35.95f, 4)]
        )
        foreach (var (i, x) in Paths.Spread(-1.6f, 1.6f, count).Index())
            wiring
                .PutLoot($"gold {step}.{i}", LootItemType.Gold, Lying(x, 0.45f + top, z, 90), gold)
                .OutlinedDuring(Filling);

        foreach (var (i, x) in Paths.Spread(-1.25f, 1.25f, 5).Index())
        foreach (var (row, z) in ((float[])[30.7f, 31.3f]).Index())
            wiring
                .PutLoot(
                    $"jewels {row}.{i}",
                    LootItemType.Jewelery,
                    Lying(x, 1.35f, z, 180),
                    wiring.Plan.Thing("boxes").HoldSeconds
                )
                .FoundDuring(hacking);

        var cash = wiring.Plan.Thing("counted cash").HoldSeconds;
        // Bundles lie three to a row, with i % 3 as the column and the whole-number i / 3 as the
        // row. For i = 4 on table 0 that is column 1, row 1: x = -13.75 + 0.56 = -13.19 and z =
        // 22.6 - 0.3 + 0.42 = 22.72. The last term turns each bundle a little, here 20 % 13 - 6 =
        // 1, and stays between -6 and 6.
        foreach (
            var (table, west, z, count) in (List<(int, float, float, int)>)
                [(0, -13.75f, 22.6f, 5), (1, -9.15f, 22.6f, 5), (2, -14.25f, 25.5f, 4)]
        )
            for (var i = 0; i < count; i++)
                wiring
                    .PutLoot(
                        $"counted {table}.{i}",
                        LootItemType.Cash,
                        Lying(west + i % 3 * 0.56f, 1.404f, z - 0.3f + i / 3 * 0.42f, i * 5 % 13 - 6),
                        cash
                    )
                    .FoundDuring(drilling);

        // The angle grows by 4 from till to till, from -8 to 12, so that no two lie alike.
        foreach (var (i, x) in ((float[])[-7.5f, -5.9f, -3.5f, 3.5f, 5.9f, 7.5f]).Index())
            wiring
                .PutLoot(
                    $"till {i}",
                    LootItemType.Cash,
                    Lying(x, 1.55f, 11.78f, 4 * i - 8),
                    wiring.Plan.Thing("tills").HoldSeconds
                )
                .FoundDuring(drilling);
    }

    private static void Deliver(LevelWiring wiring)
    {
        var (first, second, telling) = (
            Objectives.IndexOf(First),
            Objectives.IndexOf(Second),
            Objectives.IndexOf("TellDriver")
        );
        // The last call has no name here and is reached as telling + 1, so it must directly follow
        // "TellDriver" in Objectives. A step put between them would take its place in the
        // delivery.
        wiring
            .Delivery("delivery", first, second, Filling, telling, telling + 1)
            .AddObjectiveMarker(HudMarkers.Escape, 0, Filling);
        wiring
            .At("van", Lying(-20.5f, 0.15f, 29.7f, 180))
            .OutlinedAsEscape(van => van.Van(0, "Brightwell", "NIGHT CLEANING"), Filling);

        // At the wheel, on the side from which the crew comes.
        var bram = Accomplices.AtWindow(People.Driver, new(0.56f, 0.56f));
        // His place is given in the level's coordinates, not the van's, so whoever moves the van
        // has to move him by the same amount. DriverTold is also what the "TellDriver" objective
        // waits for.
        wiring.Driver("driver", bram, new(new(-19.54f, 1.81f, 29), Quaternion.Euler(5.4f, 270)), DriverTold, telling);
    }
}

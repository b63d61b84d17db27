using Content.Baking;
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using static Content.Levels.LevelWiring;

namespace Content.Levels;

/// <summary>Two pumps lift the plug. One charge opens one of three walls, and with it another way out.</summary>
[Package("Match")]
internal static class GranitevaultStory
{
    private const int LastCallSeconds = 30;

    private static readonly Signal PumpRan = Signal.Interacted(32);
    private static readonly Signal NaveEntered = Signal.Entered(MetaDataLocation.Vault);
    private static readonly Signal DriverTold = Signal.Interacted(39);

    /// <summary>Nobody sleeps tonight: the bars get their stamp.</summary>
    public static readonly Objective[] StampWorks =
    [
        Objective.Masks("StampStart"),
        new("FillLorry", "OBJECTIVE_FILL_LORRY", Icons.Van, Signal.WorthSecured)
        {
            Briefing = "StampGold",
            Praise = "GoalReached",
        },
    ];

    private static ObjectiveChain Objectives { get; } =
        new(
            nameof(Granitevault),
            Objective.Masks("GranitevaultStart"),
            new("EnterNave", "OBJECTIVE_ENTER_NAVE", Icons.Gold, NaveEntered)
            {
                Briefing = "GranitevaultNave",
                Praise = "GranitevaultInside",
            },
            new("FillLorry", "OBJECTIVE_FILL_LORRY", Icons.Van, Signal.WorthSecured)
            {
                Briefing = "GranitevaultGold",
                Praise = "GoalReached",
            },
            Objective.TellDriver("TellDriver", "OBJECTIVE_TELL_DRIVER", DriverTold),
            Objective.LastCall("OBJECTIVE_LAST_CALL", LastCallSeconds, "GranitevaultLastCall")
        );

    /// <param name="thousands">What the contract wants to see delivered.</param>
    /// <param name="own">Its own steps.</param>
    public static List<LevelConfig.LevelObjectiveConfig> ObjectivesFor(int thousands, params Objective[] own) =>
        Objectives.Asking("FillLorry", 1000 * thousands, own);

    public static void Wire(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        wiring.KeepCustomersOut().LayAlarmPedals().LetPlayersClimb().LetPoliceLeave();
        var pumping = Objectives.IndexOf("EnterNave");
        foreach (
            var (pump, pose) in (List<(string, Pose)>)
                [("west pump", Lying(6.4f, 1.1f, 11.6f, 180)), ("east pump", Lying(54, 1.1f, 3.4f, 180))]
        )
            wiring
                .PutComputer(pump, pose, seconds: 60, PumpRan)
                .AddObjectiveMarker(HudMarkers.Objective, 0.6f, pumping);
        wiring.PutComputer(
            "camera controls",
            Lying(44.9f, 1.05f, 3.4f, 180),
            seconds: 15,
            new(GenericGameEventVariant.SecurityCamerasDisabled)
        );
        wiring.When(PumpRan).Open(doors["plug"], afterCount: 2);
        wiring.Put(
            "plug notice",
            Locks.Notice(PumpRan, Hitbox.Box(new(3.8f, 3, 0.8f)), "PLUG_NO_PUMP", "PLUG_ONE_PUMP"),
            Lying(23.5f, -5.4f, 35.5f, 0)
        );
        wiring.AtZone("in the nave").PublishesOnEntering(NaveEntered);
        foreach (
            var (number, (wall, pose)) in (
                (List<(string, Pose)>)
                    [
                        ("blind wall west", Lying(10.02f, -5.7f, 49.4f, 270)),
                        ("blind wall north", Lying(26, -5.7f, 53.98f, 0)),
                        ("blind wall east", Lying(41.98f, -5.7f, 50, 90)),
                    ]
            ).Index()
        )
        {
            var blast = Signal.Interacted(33 + number);
            wiring.PutBlastSpot($"{wall} charge", pose, blast, doors[wall]);
            wiring.When(blast).Do(new SpeakOnNetworkValueChanged { _clip = "GranitevaultBlast" });
        }

        wiring.PutWireless("gatehouse wireless", Lying(9.7f, 1.5f, 5.2f, 90));
        wiring.PutWireless("crane wireless", Lying(28.6f, 1.5f, 12.8f, 0));
        LayOutGold(wiring);
        Deliver(wiring);
    }

    private static void LayOutGold(LevelWiring wiring)
    {
        foreach (var (heap, (x, z)) in ((List<(float, float)>)[(23.5f, 45.1f), (28.7f, 45.1f), (26.1f, 50.3f)]).Index())
        foreach (var (i, along) in Paths.Spread(-0.55f, 0.55f, 4).Index())
        foreach (var row in (int[])[0, 1])
            wiring.PutLoot(
                $"gold {heap}.{i}.{row}",
                LootItemType.Gold,
                Lying(x + along, -5.8f, z - 0.35f + 0.7f * row, 0),
                wiring.Plan.Thing("gold floor").HoldSeconds
            );
        foreach (var (i, x) in Paths.Spread(25.5f, 27.1f, 4).Index())
            wiring.PutLoot($"samples {i}", LootItemType.Jewelery, Lying(x, -5.9f, 40.65f, 180), seconds: 2);
    }

    private static void Deliver(LevelWiring wiring)
    {
        var (filling, telling) = (Objectives.IndexOf("FillLorry"), Objectives.IndexOf("TellDriver"));
        foreach (var zone in wiring.Plan.Zones.Where(zone => zone.Kind == "delivery"))
            wiring.Delivery(zone.Id, filling, telling, telling + 1);
        wiring.Root.Find("d lorry")!.AddObjectiveMarker(HudMarkers.Escape, 0, filling);
        wiring
            .At("lorry", Lying(34.9f, 0, -4.3f, 0))
            .OutlinedAsEscape(
                static lorry =>
                {
                    lorry.Use(Palette.Iron).Block(new(-3.5f, 0.5f, -1.3f), new(1.5f, 3, 1.3f));
                    lorry.Block(new(1.6f, 0.5f, -1.2f), new(3, 2.5f, 1.2f));
                    lorry.Block(new(3, 0.5f, -1.2f), new(3.5f, 1.45f, 1.2f));
                    foreach (var x in (float[])[-2.4f, -1.4f, 2.5f])
                        lorry.Cylinder(new(x, 0.45f, -1.2f), new(x, 0.45f, 1.2f), 0.45f, 12);
                },
                filling
            );
        foreach (
            var (name, pose) in (List<(string, Pose)>)
                [
                    ("lorry driver", Lying(38.5f, 1.3f, -4.3f, 90)),
                    ("winchman", Lying(34.5f, -5.8f, 62.5f, 90)),
                    ("road driver", Lying(64.1f, 1.3f, 43.8f, 90)),
                ]
        )
            wiring.Driver(name, pose, DriverTold, telling);
    }
}

/*
 * Turns the Granitevault level into a heist by tying its doors, zones, loot and drivers to
 * signals. Wire does this in one call: two valves lift the plug between them, entering the nave
 * and taking gold move the markers on, and one of three blasts opens a further exit. The objective
 * chain runs beside it, and positions in that chain, read through Filling and Carrying, decide
 * during which step markers, loot and deliveries count. Contracts get their objectives from
 * ObjectivesFor, which adds their own steps to the same chain. Names passed to the plan, the doors
 * and the scene root have to match the level.
 */
using Content.Baking;
using Content.Characters;
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using static Content.Levels.LevelWiring;

namespace Content.Levels;

/// <summary>Two pumps lift the plug. One charge opens one of three walls, and with it another way out.</summary>
[Package("Match")]
internal static class GranitevaultStory
{
    private const int LastCallSeconds = 30;
    /// <summary>
    /// One string serves as a spawn id in the plan, as the exception for leaving police and as the
    /// start of the ropes' name. It has to equal the plan's id, or Single in BringPoliceIntoTheCut
    /// throws.
    /// </summary>
    private const string OldCut = "old cut";

    /// <summary>
    /// Both pumps publish this one signal, so the wiring counts it and does not ask which pump ran.
    /// The signals have to stay above Objectives: static initializers run from top to bottom, and a
    /// chain built earlier would take NaveEntered and DriverTold before they are set.
    /// </summary>
    private static readonly Signal PumpRan = Signal.Interacted(32);
    private static readonly Signal PlugLifted = Signal.DoorOpened(31);
    private static readonly Signal NaveEntered = Signal.Entered(MetaDataLocation.Vault);
    private static readonly Signal WestBlown = Signal.Interacted(33);
    private static readonly Signal NorthBlown = Signal.Interacted(34);
    private static readonly Signal EastBlown = Signal.Interacted(35);
    /// <summary>
    /// Shared by all the bars in LayOutGold, so whichever is taken first ends the loot marker.
    /// </summary>
    private static readonly Signal NaveRobbed = Signal.Interacted(37);
    private static readonly Signal DriverTold = Signal.Interacted(39);

    /// <summary>Those that wait at the press have the state's mark.</summary>
    public static readonly Signal BarsStamped = Signal.Interacted(36);

    /// <summary>Nobody sleeps tonight: the bars get their stamp, and those that have it are not in the deep any more.</summary>
    public static readonly Objective[] StampWorks =
    [
        new("Masks", "OBJECTIVE_STAMP_GOLD", Icons.Mask, BarsStamped) { Briefing = "StampStart", Praise = "StampDone" },
        Objective.Fill("EnterNave", "OBJECTIVE_FILL_LORRY", Icons.Van, "StampGold"),
        // The same sum once more, which is met by then: nobody is sent down while there is gold upstairs.
        Objective.Fill("FillLorry", "OBJECTIVE_FILL_LORRY", Icons.Van, "StampGold"),
    ];

    /// <summary>So many objectives are complete while gold is wanted.</summary>
    public static int Filling => Objectives.IndexOf("FillLorry");

    /// <summary>The same for all the time in which gold can be carried, be it only what is upstairs already.</summary>
    public static int[] Carrying => [Objectives.IndexOf("EnterNave"), Filling];

    /// <summary>
    /// The wiring counts by positions in this chain: masks 0, EnterNave 1, FillLorry 2, TellDriver
    /// 3, last call 4. They are read from here even when a contract brings steps of its own, so
    /// those steps must leave EnterNave and FillLorry where they are, as StampWorks does with its
    /// three.
    /// </summary>
    private static ObjectiveChain Objectives { get; } =
        new(
            nameof(Granitevault),
            Objective.Masks("GranitevaultStart"),
            new("EnterNave", "OBJECTIVE_ENTER_NAVE", Icons.Gold, NaveEntered)
            {
                Briefing = "GranitevaultNave",
                Praise = "GranitevaultInside",
            },
            Objective.Fill("FillLorry", "OBJECTIVE_FILL_LORRY", Icons.Van, "GranitevaultGold"),
            Objective.TellDriver("TellDriver", "OBJECTIVE_TELL_DRIVER", DriverTold),
            Objective.LastCall("OBJECTIVE_LAST_CALL", LastCallSeconds, "GranitevaultLastCall")
        );

    /// <param name="thousands">What the contract wants to see delivered.</param>
    /// <param name="own">Its own steps.</param>
    public static List<LevelConfig.LevelObjectiveConfig> ObjectivesFor(int thousands, params Objective[] own) =>
        Objectives.Asking(1000 * thousands, own);

    /// <summary>
    /// The dictionary must hold "plug" and the three "blind wall" names; a missing key throws
    /// halfway through the wiring. Signals are tied by value, so the order of the blocks below
    /// matters little, but a marker has to be given the same signals that its door, zone or loot
    /// publishes.
    /// </summary>
    public static void Wire(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        wiring.KeepCustomersOut().LayAlarmPedals().LetPlayersClimb().LetPoliceLeave(except: OldCut);
        // This is 1 in the chain above: masks are on and the nave is not entered yet. The markers
        // on the pumps' idle lamps belong to that step.
        var pumping = Objectives.IndexOf("EnterNave");
        foreach (
            var (pump, pose) in (List<(string, Pose)>)
                [("west pump", Lying(6.4f, 1.1f, 11.6f, 180)), ("east pump", Lying(54, 1.1f, 3.4f, 180))]
        )
            wiring
                .PutValve(pump, pose, seconds: 60, PumpRan)
                .Find("Idle lamp")!
                .AddObjectiveMarker(HudMarkers.Objective, 0.6f, pumping);
        // Unlike the valves it reports by a general game event and not by a signal of this level,
        // so nothing in the objective chain waits for it.
        wiring
            .PutComputer(
                "camera controls",
                Lying(44.9f, 1.05f, 3.4f, 180),
                seconds: 15,
                new(GenericGameEventVariant.SecurityCamerasDisabled)
            )
            .OfferedUntilAlarm();
        // The count has to equal the number of valves placed above. After one PumpRan the plug
        // stays shut; the second opens it, whichever pump came first.
        wiring.When(PumpRan).Open(doors["plug"], afterCount: 2);
        // The door's own trigger is turned into PlugLifted here. Without that step the marker,
        // which runs from PlugLifted to NaveEntered, would have nothing to start it.
        doors["plug"]
            .SceneObject.PublishesOnTrigger(PlugLifted)
            .MarkedBetween(HudMarkers.Objective, 1.6f, PlugLifted, NaveEntered, Filling);
        // Two texts cover the two states in which the plug is still shut: no pump has run, or one
        // has. At the second PumpRan the plug opens, so there is no third text.
        wiring.Put(
            "plug notice",
            Locks.Notice(PumpRan, Hitbox.Box(new(3.8f, 3, 0.8f)), "PLUG_NO_PUMP", "PLUG_ONE_PUMP"),
            Lying(23.5f, -5.4f, 35.5f, 0)
        );
        HaveLiftsRun(wiring);
        // One entry does two things: it completes the EnterNave objective and starts the marker
        // over the gold.
        wiring.AtZone("in the nave").PublishesOnEntering(NaveEntered);
        Signal[] blasts = [WestBlown, NorthBlown, EastBlown];
        foreach (
            var (wall, pose, blast) in (List<(string, Pose, Signal)>)
                [
                    ("blind wall west", Lying(10.02f, -5.7f, 49.4f, 270), WestBlown),
                    ("blind wall north", Lying(26, -5.7f, 53.98f, 0), NorthBlown),
                    ("blind wall east", Lying(41.98f, -5.7f, 50, 90), EastBlown),
                ]
        )
        {
            // The wall's name is also its key in the doors dictionary, so the charge and the door
            // that it blows stay paired when a row is moved.
            var spot = wiring.PutBlastSpot($"{wall} charge", pose, blast, doors[wall]);
            // A spot can be reached until one of the other walls goes. WestBlown, for instance,
            // shuts the north and east spots, which leaves one way out for one charge. A fourth
            // wall has to be added to blasts as well, or it would not shut the others.
            foreach (var other in blasts.Where(other => other != blast))
                spot.ReachedUntil(other);
            wiring.When(blast).Do(new SpeakOnNetworkValueChanged { _clip = "GranitevaultBlast" });
        }

        BringPoliceIntoTheCut(wiring);

        wiring.PutWireless("gatehouse wireless", Lying(9.7f, 1.5f, 5.2f, 90));
        wiring.PutWireless("crane wireless", Lying(28.6f, 1.5f, 12.8f, 0));
        LayOutGold(wiring);
        Deliver(wiring);
    }

    private static void LayOutGold(LevelWiring wiring)
    {
        // Three heaps of four by two make 24 bars, and heap, column and row together keep their
        // names distinct. Rows lie 0.35 to either side of the heap's z, so the first has them at
        // 44.75 and 45.45. GranitevaultWorks.Nave hangs its lamps at the same three points; move
        // both together.
        foreach (var (heap, (x, z)) in ((List<(float, float)>)[(23.5f, 45.1f), (28.7f, 45.1f), (26.1f, 50.3f)]).Index())
        foreach (var (i, along) in Paths.Spread(-0.55f, 0.55f, 4).Index())
        foreach (var row in (int[])[0, 1])
            wiring
                .PutLoot(
                    $"gold {heap}.{i}.{row}",
                    LootItemType.Gold,
                    Lying(x + along, -5.8f, z - 0.35f + 0.7f * row, 0),
                    wiring.Plan.Thing("gold floor").HoldSeconds
                )
                .PublishesOnInteraction(NaveRobbed)
                .FoundDuring(Carrying);
        // One spot at the third heap stands for all the gold, so the screen shows a single marker
        // and not 24.
        wiring
            .Put("gold of the nave", new SceneObject("Spot"), Lying(26.1f, -5.8f, 50.3f, 0))
            .MarkedBetween(HudMarkers.Loot, 0.6f, NaveEntered, NaveRobbed, Filling);
        // These do not publish NaveRobbed: taking samples first leaves the marker over the gold.
        foreach (var (i, x) in Paths.Spread(25.5f, 27.1f, 4).Index())
            wiring
                .PutLoot($"samples {i}", LootItemType.Jewelery, Lying(x, -5.9f, 40.65f, 180), seconds: 2)
                .FoundDuring(Carrying);
    }

    private static void Deliver(LevelWiring wiring)
    {
        var (filling, telling) = (Filling, Objectives.IndexOf("TellDriver"));
        // The list comes to 1, 2, 3 and 4. Deliveries thus go on after the sum is met, while the
        // driver is being told and through the last call, which is telling + 1.
        foreach (var zone in wiring.Plan.Zones.Where(zone => zone.Kind == "delivery"))
            wiring.Delivery(zone.Id, [.. Carrying, telling, telling + 1]);
        foreach (var open in (string[])["d lorry", "d road"])
            wiring.Root.Find(open)!.AddObjectiveMarker(HudMarkers.Escape, 0, filling);
        // These two exits exist for the crew only once their wall is gone, so their markers wait
        // for the blast and end when a driver is told. The lorry and the road above are marked by
        // the objective alone.
        foreach (var (shut, blown) in (List<(string, Signal)>)[("d float", WestBlown), ("d basket", NorthBlown)])
            wiring.Root.Find(shut)!.MarkedBetween(HudMarkers.Escape, 0, blown, DriverTold, telling);
        wiring
            .At("lorry", Lying(34.9f, 0, -4.3f, 0))
            .OutlinedAsEscape(
                static lorry =>
                {
                    lorry.Use(Palette.Iron).Block(new(-3.5f, 0.5f, -1.3f), new(1.5f, 3, 1.3f));
                    lorry.Block(new(1.6f, 0.5f, -1.2f), new(3, 2.5f, 1.2f));
                    lorry.Block(new(3, 0.5f, -1.2f), new(3.5f, 1.45f, 1.2f));
                    // The wheels' radius equals the height of their axles, so they touch the
                    // ground at 0. The rear pair stands 1 m apart, a little more than one wheel's
                    // 0.9.
                    foreach (var x in (float[])[-2.4f, -1.4f, 2.5f])
                        lorry.Cylinder(new(x, 0.45f, -1.2f), new(x, 0.45f, 1.2f), 0.45f, 12);
                },
                filling
            );

        var cab = new Vector2(0.84f, 0.54f);
        var (atBasket, afloat) = (
            Accomplices.Standing(People.Quarryman, new(0.1f, -1.2f, 0.5f), 205, "Watch"),
            Accomplices.Standing(People.Skipper, new(0, -0.69f, 1.1f), 180, "Wait")
        );
        // As a child of the skipper the raft follows his pose. Its planks are centred at -0.71 and
        // 0.04 thick, so their top is at -0.69, the height at which he is placed.
        afloat.AddChild(LevelBuilder.Movable("Raft", DrawRaft));
        // All four publish the same DriverTold, so word to any one of them is enough. The winchman
        // and the raftsman get no marker here because their exits are marked above, after the
        // blast.
        foreach (
            var (name, person, pose) in (List<(string, SceneObject, Pose)>)
                [
                    ("lorry driver", Accomplices.AtWindow(People.Driver, cab), Lying(37.2f, 2, -3.06f, 180)),
                    ("road driver", Accomplices.AtWindow(People.Driver, cab), Lying(64.26f, 2, 41.8f, 90)),
                    ("winchman", atBasket, Lying(35.4f, -5.8f, 60.6f, 0)),
                    ("raftsman", afloat, Lying(4.7f, -5.8f, 50, 270)),
                ]
        )
            wiring.Driver(name, person, pose, DriverTold, telling, isMarked: person != atBasket && person != afloat);
    }

    /// <summary>
    /// The logs are centred at -0.86 with a radius of 0.13, which puts their tops at -0.73, just
    /// where the planks' undersides are.
    /// </summary>
    private static void DrawRaft(LevelBuilder raft)
    {
        foreach (var x in (float[])[-0.8f, 0, 0.8f])
            raft.Use(Palette.Plain(0x6A4A3C, 0.5f))
                .Cylinder(new(x, -0.86f, 0.25f), new(x, -0.86f, 2.35f), 0.13f, 12, 0.03f);
        foreach (var (i, z) in Paths.Spread(0.45f, 2.15f, 8).Index())
            raft.Use(Palette.Oak.Shaded(0.6f + 0.06f * (i % 3)))
                .Box(new(0, -0.71f, z), new(2.2f, 0.04f, 0.17f), 0.008f);
    }

    /// <summary>Rock passes behind the bars as long as somebody rides.</summary>
    private static void HaveLiftsRun(LevelWiring wiring)
    {
        foreach (
            var (passage, width, pose) in (List<(string, float, Pose)>)
                [
                    ("ore lift", 2.94f, Lying(45.7f, 0.2f, 15.72f, 0)),
                    ("ore lift back", 1.7f, Lying(45, -7, 39.95f, 180)),
                ]
        )
            wiring.PutShaft(passage, width, pose);
    }

    /// <summary>
    /// By ropes, a while after the wall is gone: until then there is nothing for them down there. Then they don't come any
    /// more from where the crew has left.
    /// </summary>
    private static void BringPoliceIntoTheCut(LevelWiring wiring)
    {
        // Single throws unless exactly one group of spawns has this id, so a misspelt plan fails
        // while the level is wired and not during play.
        var places = wiring.Plan.Spawns.Single(spawns => spawns.Id == OldCut).Points;
        var ropes = wiring.Root.AddChild(
            LevelBuilder.Movable(
                $"{OldCut} ropes",
                thing =>
                {
                    // Ropes hang at the first three places at most; with fewer places there are
                    // fewer ropes. Each reaches from 0.1 to 17 above its place.
                    foreach (var place in places.Take(3))
                        thing
                            .Use(Palette.Rubber)
                            .Tube(
                                [
                                    place.Position + new Vector3(0, 0.1f, 1.4f),
                                    place.Position + new Vector3(0, 17, 1.5f),
                                ],
                                0.018f,
                                5
                            );
                }
            )
        );
        // Both volumes are built now but switched off, so police can use these places until the
        // steps below show them. The one for the old cut, made among those steps, is left on and
        // keeps the cut shut from the start.
        var (lane, bus) = (Closed(wiring, "lower lane"), Closed(wiring, "staff bus"));
        (ropes.IsActive, lane.IsActive, bus.IsActive) = (false, false, false);
        wiring
            .When(NorthBlown)
            .Do(
                new SwitchInTurnOnNetworkValueChanged
                {
                    _steps =
                    [
                        new() { Seconds = 25, Shown = ropes },
                        new() { Seconds = 40, Hidden = Closed(wiring, OldCut) },
                        new() { Seconds = 40, Shown = lane },
                        new() { Seconds = 40, Shown = bus },
                    ],
                }
            );
        // After this blast the cut stays shut, since only the north blast hides its volume. The
        // lane's volume is the same object in both handlers.
        wiring
            .When(EastBlown)
            .Do(new SwitchInTurnOnNetworkValueChanged { _steps = [new() { Seconds = 40, Shown = lane }] });
    }

    /// <summary>While it is there, no squad finds room to come in by those places.</summary>
    private static SceneObject Closed(LevelWiring wiring, string spawns)
    {
        // The box grows from nothing to hold all the group's places. Places on one level give it
        // no height, so the volume below is raised by 2 at the top.
        var box = wiring
            .Plan.Spawns.Single(each => each.Id == spawns)
            .Points.Aggregate(Bounds.Empty, (all, place) => all.Including(place.Position));
        var taken = wiring.Volume($"{spawns} is closed", new(box.Min, box.Max + new Vector3(0, 2, 0)));
        // Layer and solid collider together make the volume count as an obstacle. Left as a
        // trigger it would take up no room, and hiding or showing it would change nothing for the
        // squads.
        taken.Layer = GameLayers.DynamicCollider;
        taken.Require<BoxCollider>().IsTrigger = false;
        return taken;
    }
}

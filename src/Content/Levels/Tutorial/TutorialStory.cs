/*
 * Lays down the tutorial's chain of steps and wires the level so that the player's deeds move it
 * on. Signals are the link: a step in Objectives waits for one, and the Wire methods make doors,
 * volumes, the keycard and the drill publish that same one. A step's Extras hang hints, HUD
 * buttons, a milestone or the alarm on its scene object. Wire goes through the shop, the
 * strongroom and the way out, then hands the van to TutorialVan. Some places publish the signals
 * of earlier steps too, for players who run ahead.
 */
using Content.App;
using Content.Baking;
using Content.Heist;
using Content.Simulation;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI.HUD;
using static Content.Levels.LevelWiring;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;
using ButtonType = RadazUvodarIderezi.Scripts.UI.HUD.HUDElementHolder.ButtonType;

namespace Content.Levels;

/// <summary>What the newcomer is asked to do at Lantern Loans, what he is taught meanwhile, and what tells that he has done it.</summary>
[Package("Match")]
internal static class TutorialStory
{
    /// <summary>
    /// Used for the bundles laid on the table and for the amounts of both TakeCash and Deliver, so
    /// the steps ask for just as many as there are.
    /// </summary>
    private const int Bundles = 6;

    /// <summary>
    /// These fields have to stay above Objectives. Static initialisers run from top to bottom, and
    /// the chain reads the signals while it is being built, so one declared further down would
    /// still be unset.
    /// </summary>
    private static readonly Signal AtTheGlass = Signal.Entered(1);
    private static readonly Signal BehindTheCurtain = Signal.Entered(2);
    private static readonly Signal SomebodyTied = new(GenericGameEventVariant.CivilianTiedDown);
    private static readonly Signal BehindTheCounter = Signal.Entered(MetaDataLocation.TutorialBehindCiv);
    private static readonly Signal CardTaken = Signal.Interacted(2);
    private static readonly Signal OfficeOpened = Signal.DoorOpened(2);
    private static readonly Signal DrillSet = Signal.Numbered(GenericGameEventVariant.DrillPlaced, 3);
    private static readonly Signal StrongroomOpened = Signal.DoorOpened(3);
    private static readonly Signal BackOpened = Signal.DoorOpened(5);
    private static readonly Signal YardOpened = Signal.DoorOpened(4);

    /// <summary>
    /// Least and most are both 1, so the drill jams exactly once in its 30 seconds. The
    /// OpenStrongroom step counts on that when it teaches HINT_JAM.
    /// </summary>
    public static Entry<Drill> StrongroomDrill { get; } =
        new(() => Drills.Build(DrillSet, StrongroomOpened, seconds: 30, leastJams: 1, mostJams: 1));

    /// <summary>
    /// Listed in the order of play, but the wiring finds steps by name through IndexOf: a new step
    /// needs no renumbering, while a renamed one has to be renamed in the wiring as well.
    /// ClearTheYard is copied using "with", and its own Extras are added to, not replaced; a plain
    /// assignment would lose the officers that Send brings. DriveOff waits for no signal and takes
    /// its amount from TutorialVan.SecondsToLeave.
    /// </summary>
    public static ObjectiveChain Objectives { get; } =
        new(
            nameof(Tutorial),
            new("Look", "OBJECTIVE_LOOK_AT_STRONGROOM", Icons.Eye, AtTheGlass)
            {
                Briefing = "GetInside",
                Extras = step => step.Teach(new("HINT_MOVE_AND_LOOK", Icons.Pin, MoveY, LookX) { RemindsAfter = 20 }),
            },
            new("HideAway", "OBJECTIVE_GO_BEHIND_CURTAIN", Icons.Unseen, BehindTheCurtain)
            {
                Extras = step => step.Teach(new("HINT_CURTAIN", Icons.Mask) { RemindsAfter = 20 }),
            },
            new("PutOnMask", "OBJECTIVE_PUT_ON_MASK", Icons.Mask, Signal.Masked)
            {
                Extras = step =>
                    Reach(TutorialMilestones.Masked, step)
                        .TeachButton(new("HINT_MASK", Icons.Mask, MaskEquip), ButtonType.EquipMask),
            },
            new("GetBehind", "OBJECTIVE_GET_BEHIND_COUNTER", Icons.Unseen, BehindTheCounter)
            {
                Briefing = "FindTheKey",
                Extras = step => step.Teach(new("HINT_CROUCH", Icons.Unseen, Crouch) { IsForUnseen = true }),
            },
            new("TieHimUp", "OBJECTIVE_TIE_UP_BROKER", Icons.Handcuffs, SomebodyTied)
            {
                Extras = step => step.Teach(new("HINT_TIE", Icons.Handcuffs, InteractUp) { RemindsAfter = 15 }),
            },
            new("TakeCard", "OBJECTIVE_TAKE_KEYCARD", Icons.KeyCard, CardTaken)
            {
                Extras = step => step.Teach(new("HINT_INTERACT", Icons.KeyCard, InteractUp) { RemindsAfter = 15 }),
            },
            new("OpenOffice", "OBJECTIVE_OPEN_OFFICE", Icons.Unlocked, OfficeOpened)
            {
                Extras = step => step.Teach(new("HINT_LOCKS", Icons.Unlocked)),
            },
            new("SetDrill", "OBJECTIVE_SET_DRILL", Icons.Drill, DrillSet)
            {
                Briefing = "OpenTheVault",
                Extras = step => step.Teach(new("HINT_CUT", Icons.Cash)),
            },
            new("OpenStrongroom", "OBJECTIVE_OPEN_STRONGROOM", Icons.Safe, StrongroomOpened)
            {
                Praise = "VaultIsOpen",
                Extras = step =>
                    // Until the first fight they would only be two more things to wonder at.
                    Reach(TutorialMilestones.StrongroomOpened, step)
                        .Reveal(ButtonType.Ability, ButtonType.Throwable)
                        .Teach(new("HINT_AIM", Icons.Crosshair, Aim) { IsForUnseen = true }, delay: 2)
                        .Teach(new("HINT_JAM", Icons.Wrench, InteractUp) { RemindsAfter = 20 }, delay: 4)
                        .Teach(new("HINT_HACK", Icons.Keyboard) { IsForUnseen = true }, delay: 14),
            },
            new("TakeCash", "OBJECTIVE_TAKE_CASH", Icons.Cash, Signal.LootTaken, Bundles)
            {
                Briefing = "TakeTheLoot",
                Extras = step =>
                    RingTheAlarm(
                        step.Teach(new("HINT_WEIGHT", Icons.Bag), delay: 4)
                            .Teach(new("HINT_BONUS", Icons.Gem), delay: 5)
                    ),
            },
            new("ReachTheBack", "OBJECTIVE_REACH_BACK_ROOMS", Icons.Exit, BackOpened)
            {
                Briefing = "Escape",
                Extras = step => step.Teach(new("HINT_ALARM", Icons.Siren, Sprint)),
            },
            new("OpenYard", "OBJECTIVE_OPEN_YARD", Icons.Exit, YardOpened),
            TutorialPolice.ClearTheYard with
            {
                Briefing = "PoliceInbound",
                Extras =
                    TutorialPolice.ClearTheYard.Extras
                    + (
                        step =>
                            step.Teach(new("HINT_COVER", Icons.Shield, Aim, Fire))
                                .Teach(new("HINT_RELOAD", Icons.Ammo, Reload), delay: 6)
                    ),
            },
            new("Deliver", "OBJECTIVE_BRING_TO_VAN", Icons.Van, Signal.LootSecured, Bundles)
            {
                Briefing = "VanIsReady",
                Praise = "TutorialEnd",
            },
            new("DriveOff", "OBJECTIVE_DRIVE_OFF", Icons.Van, Signal: null, TutorialVan.SecondsToLeave)
        );

    /// <summary>In the packing room, where whoever falls in the yard comes to himself.</summary>
    public static Pose BeforeTheYard { get; } = Lying(4.4f, 0.32f, 13, 0);

    /// <summary>
    /// The dictionary has to hold the doors under the exact names used here and in the helpers; a
    /// missing one throws as soon as it is looked up.
    /// </summary>
    public static void Wire(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        WireShop(wiring, doors);
        WireStrongroom(wiring, doors["strongroom door"]);
        WireWayOut(wiring, doors);
        var deliver = Objectives.IndexOf("Deliver");
        // The delivery place and its marker both belong to the Deliver step, so they share its
        // index.
        wiring.Delivery("delivery", deliver).AddObjectiveMarker(HudMarkers.Escape, 0, deliver);
        TutorialVan.Wire(wiring, loading: deliver, leaving: Objectives.IndexOf("DriveOff"));
    }

    /// <summary>Doors that the police open tell nothing, or who is still in the strongroom would be sent on from there.</summary>
    private static void WireWayOut(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        var rooms = wiring.Plan.Rooms.ToDictionary(room => room.Id);
        // Three things tell that the back is reached: using either door, or stepping into the
        // packing room. The volume catches whoever comes through a door that is open already and
        // so has nothing to use. Only the packing door carries the marker.
        Mark("ReachTheBack", doors["packing door"].SceneObject.PublishesOnInteraction(BackOpened), 1.5f);
        doors["store back"].SceneObject.PublishesOnInteraction(BackOpened);
        wiring.Volume("in the packing room", rooms["packing"].Bounds).PublishesOnEntering(BackOpened);
        Mark("OpenYard", doors["yard door"].SceneObject.PublishesOnTrigger(YardOpened), 1.5f);
    }

    private static void WireShop(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        var look = wiring.Plan.Thing("look").At;
        // Not centred on the plan's "look" point: it reaches 1.6 to the west but 0.8 to the east,
        // 1 to the south and 1.2 to the north.
        var glass = new Bounds(look + new Vector3(-1.6f, 0, -1), look + new Vector3(0.8f, 2, 1.2f));
        Mark("Look", wiring.Volume("at the glass", glass).PublishesOnEntering(AtTheGlass), 0.4f);
        WireFittingRoom(wiring);

        // From there the strongroom is seen as well.
        var behind = wiring.AtZone("behind him").PublishesOnEntering(AtTheGlass).PublishesOnEntering(BehindTheCounter);
        Mark("GetBehind", behind, 0);
        // Starts where the plan puts the clerk. FollowPerson is added because he may not stay
        // there, and the marker should be on him and not on his first place.
        var him = MarkSpot(wiring, "TieHimUp", wiring.Plan.Thing("clerk").At);
        him.Add<NetworkObject>();
        him.Add<FollowPerson>();
        wiring.WarnOfReports(new("HINT_REPORT", Icons.Siren), ofCameras: new("HINT_CAMERA", Icons.Siren));

        // The dead can't be tied.
        var death = wiring.Root.AddChild("a civilian's death");
        death.Add<TriggerBehaviour>();
        death.Add<TriggerOnCivilianKilled>();
        // One death publishes both signals, so GetBehind and TieHimUp can be passed even if the
        // man is shot from across the counter.
        death.PublishesOnTrigger(BehindTheCounter).PublishesOnTrigger(SomebodyTied);

        var seconds = wiring.Plan.Thing("card").HoldSeconds;
        var card = wiring.PutKeycard("card", ObjectiveItemType.Keycard, Lying(4.2f, 1.402f, 5.52f, 160), seconds);
        // The outline is bound to the TakeCard step by its index, as the marker is, but the signal
        // is not: the card tells that it was taken whenever that happens.
        Mark("TakeCard", card.PublishesOnInteraction(CardTaken).OutlinedDuring(Objectives.IndexOf("TakeCard")), 0.25f);
        Mark("OpenOffice", doors["office door"].SceneObject, 1.9f);

        // Whoever goes straight for the card, or shoots his way in, is not sent back for what he has skipped.
        card.PublishesOnInteraction(AtTheGlass)
            .PublishesOnInteraction(BehindTheCounter)
            .PublishesOnInteraction(SomebodyTied);
        // Two doors with five signals each. Opening either one publishes CardTaken as well, so a
        // player who got in without the card is not left looking for it.
        foreach (var door in (string[])["office door", "office street"])
        foreach (var signal in (Signal[])[AtTheGlass, BehindTheCounter, SomebodyTied, CardTaken, OfficeOpened])
            doors[door].SceneObject.PublishesOnTrigger(signal);
    }

    private static void WireFittingRoom(LevelWiring wiring)
    {
        // Not the whole room: whoever stops before the curtain is seen through the doorway.
        var hidden = wiring.Volume("behind the curtain", new(new(-5.4f, 0.3f, 0.6f), new(-3.3f, 2, 4.6f)));

        // In the gap beside it, or he would walk against the cloth.
        MarkSpot(wiring, "HideAway", new(-4.3f, 1.4f, 1.5f));
        MarkSpot(wiring, "PutOnMask", new(-4.5f, 1.4f, 3.7f));
        // Putting on the mask fires the trigger of the volume behind the curtain, so whoever does
        // it elsewhere has also done HideAway. The argument does two jobs: it makes the volume
        // publish on entering, and it yields the trigger to fire. The signal therefore has to be
        // attached before GetInChildren looks for that trigger.
        wiring
            .When(Signal.Masked)
            .Fire(hidden.PublishesOnEntering(BehindTheCurtain).GetInChildren<TriggerBehaviour>()!);
    }

    private static void WireStrongroom(LevelWiring wiring, Door door)
    {
        // The drill is given the signals DrillSet and StrongroomOpened, the spot only the latter.
        // The door is not opened by hand: it follows StrongroomOpened, which also ends the step.
        var spot = wiring.DrillSpot(
            "strongroom door",
            StrongroomDrill,
            StrongroomOpened,
            wiring.Plan.Thing("drillSpot").HoldSeconds
        );
        Mark("SetDrill", spot.OutlinedDuring(Objectives.IndexOf("SetDrill")), 0.5f);
        wiring.When(StrongroomOpened).Open(door);
        // Stands on the desk that TutorialOffice dresses around x 13.9 and z 3.85; move them
        // together.
        wiring.PutComputer("computer", Lying(13.95f, 1.2f, 3.85f, 180), seconds: 15, SecurityCameras.Blinded);

        var (taking, seconds) = (Objectives.IndexOf("TakeCash"), wiring.Plan.Thing("cash").HoldSeconds);
        var bundles = new Transform[Bundles];
        for (var bundle = 0; bundle < Bundles; bundle++)
        {
            // Two rows of three. Bundle 4 is in column 1 and row 1, so it lies at x 14.70 and z
            // 12.34. Its turn is 20 % 13 - 6 = 1; the six turns are -6, -1, 4, -4, 1 and 6, which
            // looks careless but is the same each time.
            var pose = Lying(14.11f + bundle % 3 * 0.59f, 1.2f, 11.86f + bundle / 3 * 0.48f, bundle * 5 % 13 - 6);
            var cash = wiring.PutLoot($"cash {bundle}", LootItemType.Cash, pose, seconds).OutlinedDuring(taking);
            bundles[bundle] = cash.Transform;
        }

        var table = wiring.Root.AddChild("table");
        // The middle of the full grid: 14.11 + 0.59 across, and 11.86 + 0.24 in depth.
        table.Transform.LocalPosition = new(14.7f, 1.2f, 12.1f);
        // Takes the transforms collected in the loop, so the marker can keep to the bundles still
        // lying there. The array has to be filled before this.
        table.Add(new MiddleOfRemaining { _things = bundles });
        table.AddObjectiveMarker(HudMarkers.Loot, 0.35f, taking);
    }

    /// <summary>The last bundle was wired. It hangs on this step's end, since the next one may have been done ahead.</summary>
    private static void RingTheAlarm(SceneObject step)
    {
        var alarm = step.AddChild("Alarm");
        alarm.Transform.LocalPosition = new(14.6f, 3, 8);
        alarm.Add<TriggerBehaviour>();
        // Fires the TriggerBehaviour beside it when the step above this child is complete; the
        // message and the alarm then answer to that trigger.
        alarm.Add<TriggerOnObjectiveComplete>();
        alarm.Add(new AlertMessage { _alertMessage = "ALERT_WIRED_CASH" });
        alarm.Add<SoundAlarmOnTrigger>();
    }

    /// <summary>Keeps buttons of the HUD from the newcomer until this step.</summary>
    private static SceneObject Reveal(this SceneObject step, params ButtonType[] buttons)
    {
        var reveal = step.AddChild("Reveal");
        reveal.Add<TriggerBehaviour>();
        reveal.Add(new DisplayHUDElementsOnTrigger { _buttonsToEnable = [.. buttons] });
        reveal.Add<TriggerOnObjectiveStart>();
        return step;
    }

    /// <summary>Notes with this step's end how far the newcomer has come.</summary>
    private static SceneObject Reach(Entry<TutorialMilestoneAsset> milestone, SceneObject step)
    {
        var note = step.AddChild("Milestone");
        note.Add<TriggerBehaviour>();
        note.Add<TriggerOnObjectiveComplete>();
        // Bound to completion, so a player who leaves halfway through the step does not get the
        // milestone.
        note.Add(new CompleteMilestoneOnTrigger { _tutorialMilestone = milestone.Value });
        return step;
    }

    /// <summary>
    /// The marker is tied to the step's place in the chain, not to a signal. Height is counted from
    /// the thing's own origin, as with 1.9 for the office door.
    /// </summary>
    private static void Mark(string objective, SceneObject thing, float height) =>
        thing.AddObjectiveMarker(HudMarkers.Objective, height, Objectives.IndexOf(objective));

    /// <summary>
    /// For steps with no object to carry the marker. The point is given at the height wanted, so
    /// Mark adds 0; the spot is returned so that a caller can add to it, as is done for the clerk.
    /// </summary>
    private static SceneObject MarkSpot(LevelWiring wiring, string objective, Vector3 at)
    {
        var spot = wiring.Root.AddChild(objective);
        spot.Transform.LocalPosition = at;
        Mark(objective, spot, 0);
        return spot;
    }
}

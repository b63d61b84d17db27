/*
 * Stages pictures inside running matches: loot, great changes of light, ways out, people met on
 * the way, a charge being set and a safe being robbed. The tables hold a name, a place for the
 * feet and a point to look at, and the methods that return entries make one scene of each row, or
 * several where a row lists several times. Each scene enters through LiveMatch.Enter, and all but
 * SafeRobbed then wait for the hero's state machine. Put comes before LookAt throughout, since the
 * angles are worked out from where the hero stands.
 */
using BackendData;
using Engine.Async;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>What a crew comes for, in the running match: no picture of an empty level has it.</summary>
internal static class HouseScenes
{
    /// <summary>
    /// Open names the doors to be triggered for the picture, and an empty list leaves all as they
    /// are. Feet is where the hero is put, Target a point in the world and not a direction.
    /// </summary>
    private static readonly (string Name, string[] Open, Vector3 Feet, Vector3 Target)[] Places =
    [
        ("TrustGold", ["vault door", "cage door"], new(0, 0.5f, 32.6f), new(0, 1.5f, 35.6f)),
        ("TrustVaultOpen", ["vault door"], new(0, 0.5f, 14), new(0, 1.8f, 27)),
        ("TrustCounting", [], new(-11, 0.5f, 24), new(-13.6f, 1.3f, 22.6f)),
        ("TrustCard", [], new(13, 0.5f, 3.6f), new(13.1f, 1.2f, 5)),
        ("TrustSash", ["front w2"], new(-1.5f, 0.5f, 5), new(-3.5f, 2, 0)),
    ];

    /// <summary>The great change of light in each house, as whoever causes it sees it, and seconds after its signal.</summary>
    private static readonly (
        string Name,
        string Match,
        string Shows,
        Vector3 Feet,
        Vector3 Target,
        double[] At
    )[] Moments =
    [
        ("VaultOpens", "MarketrowHeistMatch", "Golden light", new(0, 0.5f, 9.4f), new(0, 2.1f, 24), [0.6, 2, 3.4, 8]),
        (
            "VaultOpensAtTheReader",
            "MarketrowHeistMatch",
            "Golden light",
            new(1.62f, 0.5f, 21.85f),
            new(0.5f, 1.9f, 27),
            [0.6, 2, 3.4, 6.4]
        ),
        (
            "VaultOpensBeforeTheDrill",
            "MarketrowHeistMatch",
            "Golden light",
            new(0.8f, 0.5f, 25.9f),
            new(-0.4f, 1.9f, 27),
            [0.6, 2, 3.4, 4.2, 5, 8]
        ),
        (
            "LightsOut",
            "GiltStreetHeistMatch",
            "Blackout",
            new(12, 0.35f, 10.4f),
            new(18.6f, 1.9f, 16.2f),
            [0.05, 0.3, 1, 2.4]
        ),
        (
            "LightsOutAtTheSwitch",
            "GiltStreetHeistMatch",
            "Blackout",
            new(7.05f, -3.55f, 14.65f),
            new(7.12f, -2.15f, 15.7f),
            [0.05, 0.5, 1.2, 2.4]
        ),
        (
            "WallBlown",
            "StampWorksHeistMatch",
            "blind wall north charge flash",
            new(21, -7, 47.4f),
            new(26, -5.2f, 54),
            [0.08, 0.35, 0.9, 5]
        ),
    ];

    /// <summary>
    /// Each row enters the match anew, so a door opened for one picture is no part of the next
    /// row's scene.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Loot() =>
        Places.Select(place => new Entry(
            place.Name,
            async stage =>
            {
                var hero = await LiveMatch.Enter(stage, "MarketrowHeist");
                // Enter answers once movement is permitted, which says nothing of this state, so
                // it is awaited separately. Either of the two will do, masked or not.
                await Frame.Until(() =>
                    hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
                );
                // Names are compared whole: "TrustGold" triggers both "vault door" and "cage
                // door". A name that no door bears is passed over without an error.
                foreach (
                    var door in stage.Application.Scenes.FindAll<Door>().Where(door => place.Open.Contains(door.Name))
                )
                    door.SceneObject.Require<TriggerBehaviour>().Trigger();
                hero.Put(place.Feet);
                hero.LookAt(place.Target);
            }
        )
        {
            // Counted from the end of the scene above, so the doors have had nine seconds to move.
            At = 9,
        });

    /// <summary>
    /// Pairs each moment with each of its times, and plays the match again for each pair.
    /// "VaultOpens" has four times and so gives VaultOpens1 to VaultOpens4, at 0.6, 2, 3.4 and 8
    /// seconds.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> GreatMoments() =>
        from moment in Moments
        from number in Enumerable.Range(0, moment.At.Length)
        select new Entry(
            $"{moment.Name}{number + 1}",
            async stage =>
            {
                // The queue stays the same for all moments, and moment.Match decides what is
                // played in it.
                var hero = await LiveMatch.Enter(stage, "MarketrowHeist", moment.Match);
                await Frame.Until(() =>
                    hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
                );
                // He stands in place already during the long wait, so that being found there
                // happens before the signal and not in the picture.
                hero.Put(moment.Feet);
                hero.LookAt(moment.Target);

                // Whoever is found there, or hears the alarm, puts on his mask first, which hides the view.
                if (moment.Name == "WallBlown")
                    stage.Application.Scenes.FindAll<GlobalHeistAlertness>()[0].AlertEveryone(null!, default(Vector3));
                // Leaves time for the alarm and the mask to be over before anything is shown.
                await Frame.Delay(TimeSpan.FromSeconds(9));
                var scenes = stage.Application.Scenes;
                // Looked for only after the wait, so that canvases which appeared meanwhile are
                // hidden too.
                scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
                // Placed and turned a second time, in case the nine seconds have moved him or his
                // view.
                hero.Put(moment.Feet);
                hero.LookAt(moment.Target);
                // Where a level has no door of this name the loop does nothing, so the other
                // moments need no case of their own.
                foreach (var door in scenes.FindAll<Door>().Where(door => door.Name == "vault door"))
                    door.SceneObject.Require<TriggerBehaviour>().Trigger();
                // The switch is recognised by what one of its steps shows: "Blackout" finds the
                // one with a step showing an object of that name. Steps that show nothing compare
                // as null and never match, and First throws if no switch fits. Its tracker is then
                // told the value 1 directly, so nobody has to play up to the event.
                scenes
                    .FindAll<SwitchInTurnOnNetworkValueChanged>()
                    .First(each => each._steps.Any(step => step.Shown?.Name == moment.Shows))
                    .SceneObject.Require<NetworkedGenericGameEventTracker>()
                    .OnGenericGameEventTrackerValueChange(1);
            }
        )
        {
            // The index counts from 0 and the name from 1, so "WallBlown3" is taken at 0.9
            // seconds.
            At = moment.At[number],
        };

    /// <summary>What takes the loads, outlined as long as they are wanted.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> WaysOut() =>
        from way in ((string Queue, string? Match, Vector3 Feet, Vector3 Target)[])
            [
                ("Tutorial", null, new(4.5f, 0.35f, 13), new(1.4f, 1.2f, 22)),
                ("MarketrowHeist", null, new(-19, 0.35f, 38), new(-20.5f, 1.2f, 30)),
                ("MarketrowHeist", "GiltStreetHeistMatch", new(10, -3.2f, 31), new(14.4f, -3.2f, 34.7f)),
                ("MarketrowHeist", "StampWorksHeistMatch", new(42, 0.2f, -9), new(35, 1.4f, -4.3f)),
            ]
        select new Entry(
            $"WayOutOf{way.Match ?? way.Queue}",
            async stage =>
            {
                // Without a match the queue plays its own, and the entry is named after the queue:
                // "WayOutOfTutorial", but "WayOutOfGiltStreetHeistMatch".
                var hero = await LiveMatch.Enter(stage, way.Queue, way.Match);
                await Frame.Until(() =>
                    hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
                );
                var scenes = stage.Application.Scenes;
                scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
                // Outlines of other types stay as they are. The shape is switched on by hand, not
                // by the progress of the heist, and each such outline must have a child called
                // "Shape".
                foreach (var outline in scenes.FindAll<OutlineRoot>())
                    if (outline.OverrideOutlineType == OutlineType.EscapeVehicle)
                        outline.SceneObject.Find("Shape")!.IsActive = true;
                hero.Put(way.Feet);
                hero.LookAt(way.Target);
            }
        )
        {
            At = 1,
        };

    /// <summary>Who waits outside, and whom and what one meets in the quarry on its evenings.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Encounters() =>
        from sight in ((string Name, string? Match, Vector3 Feet, Vector3 Target)[])
            [
                ("DriverOfTheTrust", null, new(-18.3f, 0.2f, 30), new(-19.6f, 1.75f, 29)),
                ("SkipperAtVerrins", "GiltStreetHeistMatch", new(14.9f, -3.3f, 31.6f), new(16.2f, -2.2f, 34)),
                ("DriverInTheQuarry", "TidewaterHeistMatch", new(38.4f, 0.05f, -1.4f), new(37.2f, 1.8f, -3)),
                ("WinchmanInTheCut", "TidewaterHeistMatch", new(32.6f, -6.9f, 59.9f), new(35.5f, -5.8f, 61.2f)),
                ("RaftInTheCulvert", "TidewaterHeistMatch", new(7.4f, -6.9f, 48.4f), new(3.6f, -6, 50)),
                ("PicketsInTheYard", "TidewaterHeistMatch", new(26, 0.05f, -2.6f), new(30.4f, 1, -2.2f)),
                ("ValveOfTheWestPump", "TidewaterHeistMatch", new(7.1f, 0.25f, 13.2f), new(6.4f, 1, 11.6f)),
                ("PressInTheHall", "StampWorksHeistMatch", new(20.6f, 0.25f, 12), new(17.2f, 1, 15)),
                ("OreLift", "StampWorksHeistMatch", new(45.6f, 0.25f, 13.1f), new(45.6f, 1.5f, 15.6f)),
            ]
        select new Entry(
            sight.Name,
            async stage =>
            {
                // The first row gives no match, which leaves the queue's own in place.
                var hero = await LiveMatch.Enter(stage, "MarketrowHeist", sight.Match);
                await Frame.Until(() =>
                    hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
                );
                stage.Application.Scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
                hero.Put(sight.Feet);
                hero.LookAt(sight.Target);
            }
        )
        {
            At = 1,
        };

    /// <summary>Five seconds to step back.</summary>
    [GalleryEntry(At = 1.05)]
    public static async Task ChargeSet(Stage stage)
    {
        var hero = await LiveMatch.Enter(stage, "MarketrowHeist", "StampWorksHeistMatch");
        await Frame.Until(() =>
            hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
        );
        hero.Put(new(26, -6.95f, 51.5f));
        hero.LookAt(new(26, -5.7f, 54));
        // Single throws unless exactly one fuse has this name, so a charge renamed or doubled in
        // the level fails here. It switches on the object that an interaction would enable,
        // without anybody interacting.
        stage
            .Application.Scenes.FindAll<TriggerOnInteraction>()
            .Single(fuse => fuse.Name == "blind wall north charge")
            ._enableOnInteraction!.IsActive = true;
    }

    /// <summary>The keeper's house at Lockgate, while somebody empties Northwater's safe.</summary>
    [GalleryEntry(At = 1.5)]
    public static async Task SafeRobbed(Stage stage)
    {
        // No second wait here: the scene goes on as soon as the hero may move.
        var hero = await LiveMatch.Enter(stage, Queues.LockgateCashGrab);
        var scenes = stage.Application.Scenes;
        scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
        hero.Put(new(-3.2f, 0.1f, 1.3f));
        hero.LookAt(new(3.4f, 1.9f, -0.4f));
        // Built from the Heisters' id plus one, so that the lamps are told of an id other than
        // that team's. The level must have a TheftLamps, or this fails.
        scenes.FindFirst<TheftLamps>()!.Light(new(NetworkTeamId.Heisters.Id + 1));
    }
}

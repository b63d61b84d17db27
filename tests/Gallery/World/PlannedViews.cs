/*
 * Turns the level plans into pictures, each taken from a fixed eye towards a fixed target. A table
 * row gives a draw function, a name and a view; when the entry's stage callback runs, the level is
 * baked, gets its doors and sometimes its story, is filled with people and perhaps one robber, and
 * is then looked at. The baked level's Name ties the steps together, because plans, staff doors
 * and stories are looked up by it. Special evenings, drawn pieces and moving scenes skip some of
 * these steps and prepare the level themselves. Where a story is wired or a drawn piece is put
 * down, KeepLooks strips the components that would act.
 */
using Content.Baking;
using Content.Characters;
using Content.Heist;
using Content.Levels;
using Content.Looks;
using Content.Props;
using Content.Rigs;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Gallery.Figures;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Gallery.World;

/// <summary>The planned levels without their wiring, which only a match can run.</summary>
internal static class PlannedViews
{
    /// <summary>
    /// Eye and target are used as they stand, in the coordinates of the plan's rooms and poses. The
    /// name does more than label the picture: Rob takes its length to choose a crew member and a
    /// side, so renaming a row can change who stands where. Rows whose names start with Cornerhold
    /// are used again by DarkEvenings, which swaps that prefix for the name of the evening.
    /// </summary>
    private static readonly (Func<LevelBuilder> Draw, string Name, Vector3 Eye, Vector3 Target)[] Views =
    [
        (Tutorial.Draw, "TutorialStreet", new(0.4f, 1.65f, -8.2f), new(4.6f, 2.7f, 0)),
        (Tutorial.Draw, "TutorialShop", new(2, 1.95f, 1), new(6.4f, 1.7f, 6.6f)),
        (Tutorial.Draw, "TutorialGlass", new(7.4f, 1.95f, 3.6f), new(14.2f, 1.6f, 8)),
        (Tutorial.Draw, "TutorialCounter", new(9.3f, 1.95f, 7), new(2, 1.6f, 2.6f)),
        (Tutorial.Draw, "TutorialOffice", new(11.2f, 1.95f, 7.2f), new(16.4f, 1.4f, 3.6f)),
        (Tutorial.Draw, "TutorialStrongroom", new(14.2f, 1.95f, 9.3f), new(15.2f, 1.4f, 14)),
        (Tutorial.Draw, "TutorialFitting", new(-0.8f, 1.95f, 3.6f), new(-4, 1.5f, 1.8f)),
        (Tutorial.Draw, "TutorialMirror", new(-3.4f, 1.95f, 2.6f), new(-5.4f, 1.55f, 2.6f)),
        (Tutorial.Draw, "TutorialStore", new(-1.2f, 1.95f, 5.6f), new(-3, 1.5f, 11)),
        (Tutorial.Draw, "TutorialPacking", new(1.6f, 1.95f, 9.4f), new(6.4f, 1.5f, 14)),
        (Tutorial.Draw, "TutorialYard", new(6.2f, 1.8f, 16.3f), new(17, 2, 21)),
        (Tutorial.Draw, "TutorialVan", new(14, 1.8f, 20), new(1, 2.2f, 20)),
        (Tutorial.Draw, "TutorialRoadBlock", new(8, 1.65f, -6), new(-6, 2.6f, -7)),
        (Marketrow.Draw, "MarketrowFront", new(1.4f, 1.6f, -12.4f), new(0, 5.4f, 0)),
        (Marketrow.Draw, "MarketrowHall", new(-0.4f, 2.1f, 1.6f), new(0, 3.6f, 16)),
        (Marketrow.Draw, "MarketrowVaultDoor", new(0, 2.1f, 9.6f), new(0, 2.5f, 20)),
        (Marketrow.Draw, "MarketrowBeforeTheVault", new(-0.8f, 2.1f, 21.8f), new(0.3f, 1.8f, 27)),
        (Marketrow.Draw, "MarketrowVault", new(0, 2.1f, 28.6f), new(0, 1.5f, 35)),
        (Marketrow.Draw, "MarketrowManager", new(10.2f, 2.1f, 2.4f), new(15, 1.6f, 5.4f)),
        (Marketrow.Draw, "MarketrowClerks", new(10.2f, 2.1f, 15.4f), new(15, 1.4f, 10)),
        (Marketrow.Draw, "MarketrowWashroom", new(-10, 2, 3.4f), new(-15, 1.6f, 3.4f)),
        (Marketrow.Draw, "MarketrowStair", new(-10, 2.1f, 10.6f), new(-15, 2.9f, 7)),
        (Marketrow.Draw, "MarketrowCameras", new(-13, 2.1f, 15.6f), new(-15.4f, 1.45f, 12)),
        (Marketrow.Draw, "MarketrowPassage", new(-4, 2.1f, 18.5f), new(-14, 1.5f, 18.3f)),
        (Marketrow.Draw, "MarketrowCounting", new(-6.8f, 2.1f, 24.2f), new(-14, 1.4f, 22.6f)),
        (Marketrow.Draw, "MarketrowBay", new(-6.8f, 2.1f, 32), new(-16, 1.5f, 33)),
        (Marketrow.Draw, "MarketrowArchive", new(7.9f, 2.1f, 26.7f), new(7.75f, 1.5f, 20)),
        (Marketrow.Draw, "MarketrowBoiler", new(8.2f, 2.1f, 34.6f), new(11, 1.5f, 29)),
        (Marketrow.Draw, "MarketrowKitchen", new(-10.2f, 5.8f, 16), new(-15.4f, 5.1f, 13.4f)),
        (Marketrow.Draw, "MarketrowUpperHall", new(-9.2f, 5.8f, 18.2f), new(6, 5.3f, 18.2f)),
        (Marketrow.Draw, "MarketrowBoardroom", new(-5.6f, 5.8f, 21.4f), new(-13, 5, 24.4f)),
        (Marketrow.Draw, "MarketrowDirector", new(-3.8f, 5.8f, 20.6f), new(2, 5, 25)),
        (Marketrow.Draw, "MarketrowExchange", new(6.4f, 5.8f, 26.4f), new(14, 5.2f, 21.6f)),
        (Marketrow.Draw, "MarketrowRoof", new(-15.6f, 5.9f, 36.4f), new(2, 6.4f, 27)),
        (Marketrow.Draw, "MarketrowAlley", new(-20.6f, 1.8f, 37.4f), new(-18.6f, 2.2f, 28)),
        (Marketrow.Draw, "MarketrowMews", new(19.6f, 1.8f, 1), new(19.4f, 2.6f, 20)),
        (Marketrow.Draw, "MarketrowYard", new(-14, 1.8f, 40), new(8, 2.4f, 43)),
        (Cornerhold.Draw, "CornerholdFront", new(-8.6f, 1.7f, -9.4f), new(4, 5.4f, 2)),
        (Cornerhold.Draw, "CornerholdSale", new(16, 2, 8), new(18.4f, 2.6f, 19)),
        (Cornerhold.Draw, "CornerholdRotunda", new(1.4f, 2, 1.2f), new(7, 3.4f, 8)),
        (Cornerhold.Draw, "CornerholdCloakroom", new(19.4f, 2, 2.8f), new(11.4f, 1.5f, 4.6f)),
        (Cornerhold.Draw, "CornerholdSalon", new(8.8f, 2, 11), new(3, 1.5f, 17)),
        (Cornerhold.Draw, "CornerholdStair", new(8.9f, 2, 20.9f), new(3, 3, 26)),
        (Cornerhold.Draw, "CornerholdCatalogue", new(25, 2, 21.4f), new(14, 1.4f, 25)),
        (Cornerhold.Draw, "CornerholdCaterers", new(21.6f, 2, 5.8f), new(31, 1.3f, 1.6f)),
        (Cornerhold.Draw, "CornerholdDock", new(35, 2, 21.9f), new(31.4f, 1.5f, 26)),
        (Cornerhold.Draw, "CornerholdPortraits", new(8.8f, 6.5f, 19), new(2, 5.8f, 11)),
        (Cornerhold.Draw, "CornerholdTea", new(25, 6.5f, 1.4f), new(14, 5.8f, 5)),
        (Cornerhold.Draw, "CornerholdWorkshop", new(10.8f, 6.5f, 21.2f), new(20, 5.4f, 25)),
        (Cornerhold.Draw, "CornerholdAuctioneer", new(27, 6.5f, 5.8f), new(33, 5.6f, 2)),
        (Cornerhold.Draw, "CornerholdStudio", new(27, 6.5f, 21.2f), new(33, 5.8f, 24)),
        (Cornerhold.Draw, "CornerholdStrongroom", new(17.4f, -1.9f, 13), new(12, -2.4f, 8.6f)),
        (Cornerhold.Draw, "CornerholdSwitch", new(8.8f, -1.9f, 10.8f), new(3, -2.2f, 15)),
        (Cornerhold.Draw, "CornerholdCellar", new(2, -1.9f, 18.2f), new(20, -2.3f, 18)),
        (Cornerhold.Draw, "CornerholdWaterGate", new(20.2f, -1.9f, 24), new(16, -2.3f, 28)),
        (Cornerhold.Draw, "CornerholdQuay", new(26.6f, -1.7f, 29.4f), new(13, -1.6f, 33)),
        (Cornerhold.Draw, "CornerholdSteps", new(41.2f, -1.8f, 31.6f), new(41.8f, -1.2f, 20)),
        (Cornerhold.Draw, "CornerholdCourt", new(37.4f, 1.7f, 12), new(37.9f, 2.6f, 23)),
        (Granitevault.Draw, "GranitevaultYard", new(8, 1.7f, -15), new(26, 4.6f, 0)),
        (Granitevault.Draw, "GranitevaultHall", new(32.4f, 2.2f, 1.6f), new(24.4f, 3.5f, 15)),
        (Granitevault.Draw, "GranitevaultThroat", new(22, 1.9f, 17.4f), new(23.6f, -5, 35)),
        (Granitevault.Draw, "GranitevaultNave", new(21, -5.2f, 37.4f), new(29, -3.6f, 52)),
        (Granitevault.Draw, "GranitevaultPumps", new(49.4f, 1.9f, 8), new(56, 1.2f, 3)),
        (Granitevault.Draw, "GranitevaultShift", new(37.4f, 1.9f, 1.4f), new(46, 1.2f, 5.6f)),
        (Granitevault.Draw, "GranitevaultPowder", new(49.2f, 1.9f, 13.8f), new(56, 1.3f, 11)),
        (Granitevault.Draw, "GranitevaultCut", new(15.4f, -5.2f, 56.4f), new(34, -3, 62)),
        (Granitevault.Draw, "GranitevaultTunnel", new(43, -5.2f, 51.4f), new(58, -0.6f, 50.4f)),
        (Granitevault.Draw, "GranitevaultLockers", new(37.2f, 1.9f, 8.4f), new(45, 1.2f, 14.6f)),
        (Granitevault.Draw, "GranitevaultDrain", new(3, -5.4f, 31), new(7, -5.9f, 43)),
        (Granitevault.Draw, "GranitevaultRoad", new(65.2f, 1.8f, 28.5f), new(62, 2.6f, 42)),
        (Lockgate.Draw, "LockgateQuay", new(-24.8f, 1.9f, -2.8f), new(-4, 2.3f, -1)),
        (Lockgate.Draw, "LockgateLock", new(-6.9f, 2.5f, 12.8f), new(1, 0.9f, 6.6f)),
        (Lockgate.Draw, "LockgateKeeper", new(-3.5f, 1.75f, 1.5f), new(3.4f, 1.55f, -0.8f)),
        (Lockgate.Draw, "LockgateDeck", new(-5.4f, 1.75f, 9.6f), new(5, 1.4f, 10.2f)),
        (Lockgate.Draw, "LockgateCoalYard", new(-27.4f, 1.8f, -8.4f), new(-33, 1.4f, -12.4f)),
        (Lockgate.Draw, "LockgateHouse", new(-28.6f, 2, 1.9f), new(-35.4f, 1.7f, -0.6f)),
        (Lockgate.Draw, "LockgateGallery", new(8.6f, 1.7f, 18.4f), new(-6, 1.8f, 18)),
        (Lockgate.Draw, "LockgateNorthwater", new(10.4f, 1.8f, 3.6f), new(25, 3.8f, 1)),
        (Marketrow.Draw, "MarketrowStaffPassage", new(-10.2f, 2.05f, 12.5f), new(-10.7f, 1.6f, 16.6f)),
        (Marketrow.Draw, "MarketrowPassageEast", new(14.6f, 2.05f, 18.1f), new(4, 1.55f, 18.4f)),
        (Marketrow.Draw, "MarketrowCorridor", new(0.3f, 2.1f, 17.4f), new(0, 1.8f, 26)),
        (Marketrow.Draw, "MarketrowCage", new(-3, 2.1f, 34.1f), new(1.6f, 1.3f, 36)),
        (Cornerhold.Draw, "CornerholdService", new(27.4f, 2, 7.7f), new(28, 1.5f, 19)),
        (Cornerhold.Draw, "CornerholdBackStair", new(32.2f, 2, 8.3f), new(33.7f, 2.3f, 13)),
        (Cornerhold.Draw, "CornerholdLift", new(30.6f, 2, 15), new(34.4f, 1.3f, 19)),
        (Cornerhold.Draw, "CornerholdLots", new(19.2f, -1.9f, 7.9f), new(26.4f, -2.7f, 12)),
        (Cornerhold.Draw, "CornerholdEastGallery", new(27, 6.5f, 7.8f), new(28, 6, 19)),
        (Cornerhold.Draw, "CornerholdWestStreet", new(-8.4f, 1.7f, 28), new(-1, 4, 12)),
        (Granitevault.Draw, "GranitevaultGatehouse", new(2.6f, 1.9f, 1.2f), new(8, 1.3f, 5.6f)),
        (Granitevault.Draw, "GranitevaultPumpsWest", new(9.4f, 1.9f, 8.2f), new(4, 1.2f, 14)),
        (Granitevault.Draw, "GranitevaultLiftFoot", new(51.2f, -5.2f, 45), new(44.6f, -6, 40.4f)),
        (Granitevault.Draw, "GranitevaultCulvert", new(8.6f, -5.2f, 52.2f), new(2.6f, -6.2f, 48.4f)),
        (Granitevault.Draw, "GranitevaultLane", new(-6.6f, 1.7f, 6.6f), new(-2.6f, 3.2f, -10)),
        (Granitevault.Draw, "GranitevaultBusStand", new(38, 1.7f, 23.4f), new(52, 2.2f, 19.4f)),
        (Lockgate.Draw, "LockgateRopeYard", new(-27, 1.8f, 8.3f), new(-33, 1.5f, 12.8f)),
        (Orion.Draw, "OrionFoyer", new(6.6f, 1.95f, -2.4f), new(-6, 2.8f, 2)),
        (Orion.Draw, "OrionHall", new(-9.4f, 1.95f, 0.8f), new(-25, 2.8f, -3)),
        (Orion.Draw, "OrionStage", new(26.8f, 2.85f, 1), new(10, 2, 3)),
        (Orion.Draw, "OrionBackstage", new(-33.6f, 1.95f, -8), new(-30, 1.9f, 4)),
        (Orion.Draw, "OrionBooth", new(-27.4f, 1.95f, 7.4f), new(-20, 1.5f, 4.6f)),
        (Orion.Draw, "OrionAlley", new(1, 1.8f, 12.6f), new(-14, 2.8f, 10.6f)),
    ];

    /// <summary>
    /// Listing the entries is cheap, because Place only wraps the row in a callback. No level is
    /// drawn or baked before that callback runs.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Places() =>
        Views.Select(view => Place(view.Draw, view.Name, view.Eye, view.Target));

    /// <summary>A level with all who are in it, from somewhere.</summary>
    public static Entry Place(Func<LevelBuilder> draw, string name, Vector3 eye, Vector3 target) =>
        new(
            name,
            stage =>
            {
                // The level comes first because its Name picks the plan for the two calls below. A
                // draw whose baked name is missing from Plans throws inside Furnished already.
                var level = stage.Add(Furnished(draw));
                Populate(level.Name, eye);
                // Takes the name of the view besides the plan, since several views share a level
                // and the robber should differ between them. It adds nobody where the eye is
                // outside the rooms or a civilian is at work.
                Rob(Plans[level.Name], name, eye, target);
                stage.LookFrom(eye, target, 64).SceneObject.Add(PictureLooks.Night());
            }
        )
        {
            // The entries made by Place are the ones that set IsView; the drawn nights, dark
            // evenings, van and jewels leave it at its default.
            At = 1,
            IsView = true,
        };

    /// <summary>
    /// Keyed by the plan's own name, which must equal the Name of the level baked from the matching
    /// draw. Two plans with one name would throw while the class is being initialised, and then no
    /// entry of this class could be made.
    /// </summary>
    private static readonly Dictionary<string, LevelPlan> Plans = new[]
    {
        Tutorial.Plan,
        Marketrow.Plan,
        Cornerhold.Plan,
        Granitevault.Plan,
        Lockgate.Plan,
        Orion.Plan,
    }.ToDictionary(plan => plan.Name);

    /// <summary>
    /// Levels without an entry are allowed in ShutDoors, which falls back to null. Furnished reads
    /// this table by index instead, so a level that gets a story below needs an entry here too.
    /// </summary>
    private static readonly Dictionary<string, uint?> StaffDoors = new()
    {
        [nameof(Marketrow)] = Marketrow.StaffDoors,
        [nameof(Cornerhold)] = Cornerhold.StaffDoors,
        [nameof(Granitevault)] = Granitevault.StaffDoors,
    };

    /// <summary>What a house is robbed of, and a draw of what changes from night to night.</summary>
    private static readonly Dictionary<
        string,
        (Action<LevelWiring, Dictionary<string, Door>> Wire, string[] Pieces)
    > Stories = new()
    {
        [nameof(Marketrow)] = (MarketrowStory.Wire, ["one reader", "key clerks"]),
        [nameof(Cornerhold)] = (CornerholdStory.Wire, ["on the podium"]),
        [nameof(Granitevault)] = (GranitevaultStory.Wire, ["charge store"]),
    };

    /// <summary>A level with its doors and whatever it is robbed of.</summary>
    /// <param name="draw">Draws the level.</param>
    /// <param name="open">Doors that stand open. If there are any, nothing but doors is added.</param>
    public static SceneObject Furnished(Func<LevelBuilder> draw, params string[] open)
    {
        // Baking has to precede the choice below, which goes by the name of the baked level.
        var level = draw().Bake();
        // Two cases end with nothing but doors and safes: a caller names open doors, or the level
        // has no story, as with Tutorial, Lockgate and Orion. So Furnished(Granitevault.Draw,
        // "plug") leaves out the story although Granitevault has one. Past this test both
        // conditions are false, which is why story is certain to be assigned.
        if (open is not [] || !Stories.TryGetValue(level.Name, out var story))
        {
            ShutDoors(level, open);
            return level;
        }

        var plan = Plans[level.Name];
        var wiring = new LevelWiring(plan, level);
        // HangDoors is evaluated first, as an argument, because the story's Wire needs the hung
        // doors by name. This path does not call ShutDoors, which would put a second set of leaves
        // into the same openings.
        story.Wire(wiring, wiring.HangDoors(StaffDoors[level.Name]));
        // Stripping waits until the story is wired, since components added later would stay. The
        // pieces drawn on the next line are not missed: Put strips each of them itself.
        KeepLooks(wiring.Root);
        Draw(level, plan, story.Pieces);
        return level;
    }

    /// <summary>
    /// Goes through the plan's pieces and puts down all placements of those whose Id is in the
    /// list. An Id that the plan does not have is passed over without an error, so a misspelt one
    /// shows up only as something missing from the picture.
    /// </summary>
    private static void Draw(SceneObject level, LevelPlan plan, params string[] pieces)
    {
        foreach (
            var (what, pose) in plan
                .Pieces.Where(piece => pieces.Contains(piece.Id))
                .SelectMany(piece => piece.Placements)
        )
        {
            Put(level, what, pose);
        }
    }

    /// <summary>One of the things that a plan's pieces place, by its word.</summary>
    public static void Put(SceneObject level, string word, Pose pose)
    {
        // A clone is placed, because the thing found by its word is shared, and KeepLooks below
        // destroys components. Working on the shared one would strip it for whoever uses it next.
        var thing = level.AddChild(DrawnThings.Find(word).Value.SceneObject.Clone());
        // The pose is relative to the level, as the plan's placements are, so the thing stays
        // right if the level itself is moved.
        thing.Transform.LocalPose = pose;
        KeepLooks(thing);
    }

    /// <summary>Fills each doorway as a match does, but for the doors that hang in it and do nothing else.</summary>
    /// <param name="level">Bears its plan's name.</param>
    /// <param name="open">Doors that stand open.</param>
    private static void ShutDoors(SceneObject level, params string[] open)
    {
        // Openings whose Opens is empty are mere holes in the wall and get no leaves.
        foreach (var opening in Plans[level.Name].Openings.Where(opening => opening.Opens is not []))
        {
            // GetValueOrDefault gives null for a level without staff doors, such as Tutorial, and
            // PaintOf takes that as well as a value.
            var paint = DoorTemplates.PaintOf(opening, StaffDoors.GetValueOrDefault(level.Name));
            var leaves = DoorLeaves.Of(opening.Kind, opening.Hole, paint);
            leaves.Root.Transform.LocalPose = opening.Sill;
            level.AddChild(leaves.Root);
            // The animator is made for one call and not added to the level. It sets the leaves to
            // 1, open, or 0, shut, and nothing here moves them afterwards. An Id in the list that
            // matches no opening has no effect.
            new DoorAnimator { _parts = leaves.Parts }.Show(open.Contains(opening.Id) ? 1 : 0);
        }

        // Safes are things of the plan, not openings, so they need a loop of their own. Look is a
        // turn about the vertical axis alone, so a safe stands upright whatever its value.
        foreach (var safe in Plans[level.Name].Things.Where(thing => thing.Type == nameof(CashGrabSafe)))
            level.AddChild(Devices.Safe.Value.Clone()).Transform.LocalPose = new(
                safe.At,
                Quaternion.Euler(0, safe.Look)
            );
    }

    /// <summary>
    /// In rooms where nobody works, one of the crew stands to the side of the view: a room is judged by how people look in it.
    /// </summary>
    private static void Rob(LevelPlan plan, string view, Vector3 eye, Vector3 target)
    {
        // Three tests must pass: the eye lies in a room, no civilian stands in that room, and the
        // level has a story or is Lockgate. Views of Tutorial and Orion therefore get no robber.
        // The room is grown by 0.1 for the civilians, so that one standing right on its edge still
        // counts. Guards do not count as people at work here.
        if (
            Array.Find(plan.Rooms, room => room.Bounds.Contains(eye)) is not { } room
            || plan.Civilians.Any(each => room.Bounds.Expanded(0.1f).Contains(each.Pose.Position))
            || !(Stories.ContainsKey(plan.Name) || plan == Lockgate.Plan)
        )
            return;

        // The height is dropped before normalising, so the distances below are measured along the
        // floor however steeply the view looks up or down. The target must not lie straight above
        // or below the eye, or no direction would be left.
        var ahead = (target - eye).Flat.Normalized;
        // With ahead along +Z this gives +X, so positive numbers lie to the right of the view.
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        // The parity of the name's length keeps the choice the same on every run while varying it
        // between views. "MarketrowHall" has 13 letters, so side is -1 and the first spot is tried
        // on the left.
        var side = view.Length % 2 == 0 ? 1 : -1;
        // Pairs of distance ahead and distance aside, in order of preference. Each distance comes
        // twice, once for either side, so a blocked spot is first swapped for its mirror image.
        // The first six lie about 17 or 18 degrees off the line of view (1.1 aside at 3.6 ahead);
        // the last two, at 5.4 ahead, only about 8.
        var feet = ((float, float)[])
            [
                (3.6f, 1.1f),
                (3.6f, -1.1f),
                (4.6f, 1.5f),
                (4.6f, -1.5f),
                (2.9f, 0.9f),
                (2.9f, -0.9f),
                (5.4f, 0.8f),
                (5.4f, -0.8f),
            ];
        // The first free spot wins and ends the method. If all eight are blocked the loop runs
        // out, and the picture is taken without a robber.
        foreach (var (away, aside) in feet)
        {
            // From an eye at (0, 2.1, 28.6) looking along +Z with side 1, the first pair gives x
            // 1.1 and z 32.2. The height is still that of the eye until the next line.
            var place = eye + ahead * away + right * (aside * side);
            // Has to come before the test against solids, which measures upwards from the floor at
            // this spot.
            place.Y = room.GroundAt(place);
            // Keeps the robber 0.55 away from the walls. The shrinking also lifts the bottom of
            // the box above the floor, which is why the test below puts the height at the room's
            // centre and so compares x and z alone.
            var inner = room.Bounds.Expanded(-0.55f);
            // Solids are grown by 0.4 and tested at a point 0.6 above the floor. Whatever ends
            // lower than 0.2 above the floor, or begins higher than 1.0, therefore does not block
            // the spot: one may stand on a rug or under a hanging lamp, but not in a table.
            var isFree =
                inner.Contains(place with { Y = room.Bounds.Center.Y })
                && !room.Solids.Any(solid => solid.Bounds.Expanded(0.4f).Contains(place + Vector3.UnitY * 0.6f));
            if (!isFree)
                continue;

            // The remainder keeps the index within the crew whatever its size, and gives a view
            // the same member on every run.
            var heister = Crew.All[view.Length % Crew.All.Count];
            // Starts from the direction of the view and turns 38 degrees inwards: to the left when
            // standing on the right, to the right when on the left. Either way the robber faces
            // across the picture and not out of it. The product is tested, not aside alone,
            // because side may have mirrored the spot.
            var way = Quaternion.LookRotation(ahead) * Quaternion.Euler(0, aside * side > 0 ? -38 : 38);
            var robber = heister.Value.Instantiate(null, new(place, way));
            robber.Require<Animator>().Play("Fight");
            // The floor is sampled one unit further along +X and +Z to find how it slopes at the
            // robber's feet.
            var (east, north) = (room.GroundAt(place + Vector3.UnitX), room.GroundAt(place + Vector3.UnitZ));
            // The two drops make an upward normal. On a level floor it is (0, 1, 0); where the
            // floor rises 0.2 towards +X it becomes (-0.2, 1, 0), leaning away from the rise. It
            // is not of unit length on a slope.
            robber.AddFootPlacement().StandOn(new(place.Y - east, 1, place.Y - north), 0, isStill: true);
            return;
        }
    }

    /// <summary>Stands everybody who has a place in the plan there, but for those who would hide the view.</summary>
    public static void Populate(string level, Vector3 eye)
    {
        var plan = Plans[level];
        // Every post has its guard, while a patrol puts its guards on its first stops, one on
        // each. Three guards with five stops take the first three; three guards with two stops
        // yield only two figures, as Take stops at the end.
        var guards = plan
            .Posts.Select(post => post.Pose)
            .Concat(
                plan.Patrols.SelectMany(patrol => patrol.Points.Values.Take(patrol.Guards).Select(stop => stop.Pose))
            );
        foreach (var pose in guards)
            Stand(People.Guard, pose, "Watch");
        // The index counts all civilians, not just customers, so inserting anyone earlier in the
        // plan can change how the later customers look.
        foreach (var (i, civilian) in plan.Civilians.Index())
        {
            // The first word of the Id decides, so "teller" and an Id such as "teller 2" give the
            // same figure. Words not listed here become clerks. The remainder lets the customers'
            // looks repeat when there are more people than looks.
            var person = civilian.Id.Split(' ')[0] switch
            {
                "teller" => People.Teller,
                "manager" or "pawnbroker" => People.Manager,
                "customer" or "guest" => People.Customers[i % People.Customers.Count],
                _ => People.Clerk,
            };
            // A civilian for whom the plan gives no work plays "Wait".
            Stand(person, civilian.Pose, PlanPlaces.WorkOf(civilian) ?? "Wait");
        }

        void Stand(Entry<SceneObject> person, Pose pose, string motion)
        {
            // The position is raised or lowered to the eye's height first, so 2.2 is a distance on
            // the ground plan. Differences in height do not count: somebody on another floor,
            // right below the eye, is left out as well.
            if (Vector3.Distance(pose.Position with { Y = eye.Y }, eye) > 2.2f)
                person.Value.Instantiate(null, pose).Require<Animator>().Play(motion);
        }
    }

    /// <summary>
    /// Piece is the Id of one of the plan's pieces and has to match it exactly, for Draw ignores an
    /// unknown one. Rows may share a piece and differ in where they look, as the two for "one
    /// cable" do. A name ending in "Fallen" also changes the scene, as DrawnNights shows.
    /// </summary>
    private static readonly (
        Func<LevelBuilder> Draw,
        string Name,
        string Piece,
        Vector3 Eye,
        Vector3 Target
    )[] Nights =
    [
        (Cornerhold.Draw, "CornerholdCagesHang", "steel cages", new(15.6f, 2, 9), new(18.6f, 3.4f, 17)),
        (Cornerhold.Draw, "CornerholdCagesFallen", "steel cages", new(16.2f, 2, 11.2f), new(18.8f, 1.6f, 16)),
        (Cornerhold.Draw, "CornerholdCopy", "podium, left of its copy", new(18, 1.95f, 13.4f), new(18, 1.4f, 14.6f)),
        (Cornerhold.Draw, "CornerholdCard", "in the strongroom", new(17.7f, 1.95f, 13.3f), new(18, 1.5f, 14.6f)),
        (Cornerhold.Draw, "CornerholdHighWater", "high water", new(15.2f, -1.9f, 25), new(22, -3.2f, 26.4f)),
        (Cornerhold.Draw, "CornerholdStockPodium", "stock on the podium", new(17.4f, 2, 13), new(18, 1.3f, 14.6f)),
        (
            Cornerhold.Draw,
            "CornerholdStockBenches",
            "stock on the benches",
            new(16.9f, 6.6f, 21.4f),
            new(18.6f, 5.7f, 23.4f)
        ),
        (
            Cornerhold.Draw,
            "CornerholdStockCrates",
            "stock in the lot store",
            new(19.4f, -1.9f, 7.9f),
            new(21.6f, -2.5f, 10.2f)
        ),
        (
            Cornerhold.Draw,
            "CornerholdMoneyStudio",
            "money at the photographers'",
            new(27.4f, 6.5f, 21.2f),
            new(31, 5.2f, 23.8f)
        ),
        (
            Cornerhold.Draw,
            "CornerholdMoneyCrates",
            "money in the lot store",
            new(24.6f, -1.9f, 8),
            new(21.4f, -2.6f, 11)
        ),
        (Cornerhold.Draw, "CornerholdTruck", "caterers' door open", new(38, 1.7f, 3.4f), new(36, 0.9f, 6.4f)),
        (Cornerhold.Draw, "CornerholdQuayTruck", "quay door open", new(16.4f, -1.7f, 30.6f), new(13.2f, -2.4f, 28.2f)),
        (Cornerhold.Draw, "CornerholdPainters", "painters", new(36.8f, 1.7f, 9), new(39, 1, 14.6f)),
        (Cornerhold.Draw, "CornerholdFlowers", "the sale", new(3.6f, 2, 6.6f), new(5.6f, 1.4f, 8.9f)),
        (Cornerhold.Draw, "CornerholdCableToHouse", "one cable", new(8.9f, -1.9f, 13), new(7.4f, -2.2f, 15.7f)),
        (Cornerhold.Draw, "CornerholdCableToGate", "one cable", new(19.4f, -1.9f, 24.8f), new(20.8f, -2.2f, 27.5f)),
        (
            Marketrow.Draw,
            "MarketrowNecklaceInBoardroom",
            "necklace in the boardroom",
            new(-10.6f, 6, 25.4f),
            new(-8.9f, 5, 23.4f)
        ),
        (
            Marketrow.Draw,
            "MarketrowNecklaceAtDirector",
            "necklace in the director's room",
            new(-1.4f, 5.9f, 22.6f),
            new(0.7f, 5, 24.6f)
        ),
        (
            Marketrow.Draw,
            "MarketrowFilesInArchive",
            "files in the archive",
            new(13.7f, 2.1f, 26.4f),
            new(15.4f, 0.6f, 24)
        ),
        (Marketrow.Draw, "MarketrowFilesInBay", "files in the bay", new(-13, 2.1f, 33.6f), new(-16, 0.6f, 36)),
        (Marketrow.Draw, "MarketrowDoorAjar", "door ajar", new(5.4f, 2.1f, 26.6f), new(3.1f, 1, 24.8f)),
        (Granitevault.Draw, "GranitevaultPress", "press in the east", new(29, 2, 11.2f), new(32.2f, 1, 15)),
        (Granitevault.Draw, "GranitevaultRock", "solid west", new(15.4f, -5.2f, 46.6f), new(10, -5.5f, 49.6f)),
        (Granitevault.Draw, "GranitevaultModel", "solid west", new(43.3f, 2.1f, 5.1f), new(42.9f, 1, 6.7f)),
        (Granitevault.Draw, "GranitevaultWagon", "loaded wagon", new(24.6f, 1.6f, 2.6f), new(28.9f, 2.2f, 7)),
        (Granitevault.Draw, "GranitevaultFlood", "flooded drain", new(6.6f, 1.9f, 11.8f), new(4, 1, 15.4f)),
        (Granitevault.Draw, "GranitevaultDam", "flooded drain", new(13.6f, -5.2f, 39.6f), new(10, -6.2f, 41.6f)),
    ];

    /// <summary>What only some nights have, where a draw puts it.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> DrawnNights() =>
        Nights.Select(night => new Entry(
            night.Name,
            stage =>
            {
                var level = night.Draw().Bake();
                // Called directly, not through Furnished, so that the story's own choice of pieces
                // is not drawn beside the one this row is about. With no Ids given, all doors are
                // shut. Nobody is stood in these levels.
                ShutDoors(level);
                Draw(level, Plans[level.Name], night.Piece);
                // The hanging and the fallen cages are the same piece, so the end of the name
                // tells them apart. This must follow Draw, which adds the cages as direct children
                // of the level, where this search looks. A cage lacking "Armed" or "Fall" would
                // throw here.
                if (night.Name.EndsWith("Fallen"))
                    foreach (var cage in level.Children.ToArray().Where(thing => thing.Name == "Cage"))
                        cage.Find("Armed")!.Find("Fall")!.IsActive = true;
                stage.Add(level);
                stage.LookFrom(night.Eye, night.Target, 64).SceneObject.Add(PictureLooks.Night());
            }
        )
        {
            At = 1,
        });

    /// <summary>What acts needs a match.</summary>
    public static void KeepLooks(SceneObject thing)
    {
        // Both lists are copied before anything is destroyed, since the loops would otherwise walk
        // collections that change under them. Components of the named types, or derived from them,
        // stay; everything else goes. A new kind of component that matters to the picture has to
        // be added to this pattern, or it vanishes from furnished levels and drawn pieces.
        foreach (var part in thing.SelfAndDescendants().ToList())
        foreach (var component in part.GetAll<Component>().ToList())
            if (
                component
                is not (Renderer or Light or MovingParts or OcclusionPortal or Animator or AnimationMixer or Accomplice)
            )
                component.DestroyImmediate();
    }

    /// <summary>The Norvane Trust once its vault stands open.</summary>
    public static SceneObject VaultOpen()
    {
        var light = Marketrow.Draw().BakeLight(MarketrowMoment.Relight);
        // ShutDoors finds the plan by the level's name, so the name must be set before that call.
        light.Name = nameof(Marketrow);
        // These two Ids stand open and all other doors are shut.
        ShutDoors(light, "vault door", "grille");
        return light;
    }

    /// <summary>Verrin's after somebody has pulled the main switch.</summary>
    public static SceneObject BlackedOut() => Cornerhold.Draw().BakeLight(CornerholdMoment.Relight);

    /// <summary>
    /// Uses the same eye and target as the MarketrowVaultDoor row, so the two pictures can be laid
    /// side by side, before and after.
    /// </summary>
    [GalleryEntry(At = 1)]
    public static void MarketrowVaultOpens(Stage stage)
    {
        stage.Add(VaultOpen());
        stage.LookFrom(new(0, 2.1f, 9.6f), new(0, 2.5f, 20), 64).SceneObject.Add(PictureLooks.Night());
    }

    /// <summary>Away from the gold, too, an officer has to be more than a black shape.</summary>
    [GalleryEntry(At = 1)]
    public static void MarketrowOfficersInTheDark(Stage stage)
    {
        stage.Add(VaultOpen());
        // Each pair is x and z on the floor; the height, 0.45, is added when the officer is
        // placed.
        Vector2[] places = [new(-7.4f, 3), new(-4, 6), new(-2, 10), new(1, 4), new(3.6f, 9.4f), new(7, 6)];
        foreach (var (i, place) in places.Index())
        {
            // Even places get a riot officer in "Fight", odd ones a patrol officer for whom no
            // state is named, so both kinds appear three times. The turn runs from -50 to 50 in
            // steps of 20, which shows them from different sides.
            var (who, state) = i % 2 == 0 ? (People.RiotOfficer, "Fight") : (People.PatrolOfficer, null);
            stage.Place(who.Value, new(place.X, 0.45f, place.Y), 20 * i - 50, state);
        }

        // Looks towards lower z, with its back to the vault, and all six officers stand in front
        // of it between z 3 and z 10.
        stage.LookFrom(new(0, 2.1f, 15.4f), new(0, 1.6f, 4), 64).SceneObject.Add(PictureLooks.Night());
    }

    /// <summary>The way into the nave once both pumps have run.</summary>
    [GalleryEntry(At = 1)]
    public static void GranitevaultPlugUp(Stage stage)
    {
        // Naming an open door also makes Furnished skip the story, so this level has its doors and
        // safes but no pieces.
        stage.Add(Furnished(Granitevault.Draw, "plug"));
        stage.LookFrom(new(21.9f, -4.6f, 31.2f), new(23.9f, -5.2f, 38), 64).SceneObject.Add(PictureLooks.Night());
    }

    /// <summary>Wherever a thief may walk in an evening without lamps, or with half of them, he has to see where he is.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> DarkEvenings() =>
        from view in Views
        where view.Name.StartsWith(nameof(Cornerhold))
        from evening in (List<(string Name, Func<SceneObject> Build, Func<PostProcess> Look)>)
            [
                ("Blackout", BlackedOut, () => LevelLooks.Cornerhold),
                (
                    "AfterHours",
                    () => Cornerhold.Draw().BakeLight(CornerholdMoment.AfterHours),
                    () => LevelLooks.CornerholdClosed
                ),
            ]
        select new Entry(
            view.Name.Replace(nameof(Cornerhold), evening.Name),
            stage =>
            {
                // Built inside the callback, so the light is baked only for an entry that is
                // shown. Neither evening gets doors or people. The row CornerholdSale becomes
                // BlackoutSale and AfterHoursSale.
                stage.Add(evening.Build());
                // The look is fetched through a function for the same reason: listing the entries
                // does not touch LevelLooks.
                stage.LookFrom(view.Eye, view.Target, 64).SceneObject.Add(evening.Look());
            }
        )
        {
            At = 1,
        };

    /// <summary>
    /// Has the view of the CornerholdSale row and the same level as BlackoutSale, but
    /// PictureLooks.Night in place of the level's own look.
    /// </summary>
    [GalleryEntry(At = 1)]
    public static void CornerholdBlackout(Stage stage)
    {
        stage.Add(BlackedOut());
        stage.LookFrom(new(16, 2, 8), new(18.4f, 2.6f, 19), 64).SceneObject.Add(PictureLooks.Night());
    }

    [GalleryEntry(At = 1.2)]
    public static void TutorialPoliceCar(Stage stage)
    {
        var level = Tutorial.Draw().Bake();
        // Here the wiring serves to put a single thing into the level. KeepLooks is not called, so
        // the components that come with the car stay and can act by the time of the picture. No
        // doors are hung.
        var wiring = new LevelWiring(Tutorial.Plan, level);
        wiring.PutPoliceCar("Car", new(20.4f, 3.1f, 24.6f));
        stage.Add(level);
        stage.LookFrom(new(7, 1.8f, 17), new(18, 2, 20), 64).SceneObject.Add(PictureLooks.Night());
    }

    /// <summary>The shop after the alarm: lamps turn, and a police car stands before the window.</summary>
    [GalleryEntry(At = 1.2)]
    public static void TutorialAlarm(Stage stage)
    {
        var level = Tutorial.Draw().Bake();
        // As with the police car alone, nothing is stripped afterwards: the lamp has to keep what
        // turns it.
        var wiring = new LevelWiring(Tutorial.Plan, level);
        wiring.PutAlarmLamp("Lamp", new(new(2.45f, 3.2f, 8.34f)));
        wiring.PutPoliceCar("Car", new(6.4f, 1.6f, -3.6f));
        stage.Add(level);
        stage.LookFrom(new(1.2f, 1.95f, 1.6f), new(7, 1.9f, 8), 64).SceneObject.Add(PictureLooks.Night());
    }

    /// <summary>The bags land, the doors shut, the gate opens, and off it goes.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> VanLeaving() =>
        ((double[])[0.05, 0.35, 1.15, 3.3]).Select(
            (moment, index) =>
                new Entry(
                    $"TutorialVanLeaving{index + 1}",
                    stage =>
                    {
                        var level = Tutorial.Draw().Bake();
                        // Each of the four entries builds and wires its own level in the same way.
                        // They differ in their name and in the moment given to At, so the pictures
                        // follow one course of events.
                        TutorialVan.Wire(new LevelWiring(Tutorial.Plan, level), loading: 0, leaving: 0);

                        // What only a match can answer.
                        foreach (var part in level.GetAllInChildren<Component>(includeInactive: true))
                        {
                            // These are switched off, not destroyed, and the rest keeps working,
                            // because here the motion itself is the subject. Inactive objects are
                            // searched too, since some are activated further down and would
                            // otherwise wake with these components enabled.
                            if (part is OutlineRoot or GenericGameEventListener or Cutaway)
                            {
                                part.Enabled = false;
                            }
                        }

                        stage.Add(level);
                        // Activated after the level is on the stage and after the components above
                        // are disabled. Changing that order could let a part start too early or
                        // with something enabled that needs a match.
                        foreach (
                            var part in level.SelfAndDescendants().Where(each => each.Get<MovingParts>() is not null)
                        )
                        {
                            part.IsActive = true;
                        }

                        stage
                            .LookFrom(new(2.6f, 1.8f, 16.3f), new(1.2f, 1.5f, 21), 64)
                            .SceneObject.Add(PictureLooks.Night());
                    }
                )
                {
                    At = moment,
                }
        );

    /// <summary>Each place where a draw may put jewels, as one who comes for them sees it.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Jewels() =>
        Tutorial.Plan.Pieces.Select(
            (piece, number) =>
                new Entry(
                    $"TutorialJewels{number + 1}",
                    stage =>
                    {
                        stage.Add(Tutorial.Draw().Bake());
                        // Only the first placement of a piece is pictured, so a piece needs at
                        // least one.
                        var place = piece.Placements[0].Pose;
                        stage.Add(Loot.Jewellery.Value.Clone()).Transform.LocalPose = place;
                        // The first room that covers the place is taken. A piece outside all rooms
                        // would throw here.
                        var room = Array.Find(Tutorial.Plan.Rooms, each => each.Covers(place.Position))!.Bounds;
                        // Points from the jewels to the middle of the room along the floor, so the
                        // eye is set on the open side and not in the wall behind them. Jewels
                        // exactly at the middle would leave no direction.
                        var away = Vector3.Normalize((room.Center - place.Position) with { Y = 0 });
                        // The eye is 1.3 away and 0.7 higher, which looks down on the jewels at
                        // about 28 degrees.
                        stage
                            .LookFrom(place.Position + 1.3f * away + new Vector3(0, 0.7f, 0), place.Position, 64)
                            .SceneObject.Add(PictureLooks.Night());
                    }
                )
                {
                    At = 1,
                }
        );
}

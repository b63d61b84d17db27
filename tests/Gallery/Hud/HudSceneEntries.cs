/*
 * Builds gallery entries that put the HUD into staged situations, in two ways. The table-driven
 * scenes are crossed with the backgrounds, and each pair runs through Show, which sets the
 * language, poses the camera in a level clone, enters the Ready state and only then calls the
 * scene's function. Those functions fill presenters by hand through small helpers, and place
 * markers relative to the camera, so the camera has to be posed first. The other entries enter a
 * live match, move real agents about and let the game itself drive the HUD.
 */
using BackendData;
using Content.Levels;
using Content.Stats;
using Content.Ui;
using Engine.Async;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Heist;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using Support;

namespace Gallery.Hud;

/// <summary>The HUD at its fullest, over a bright room and over a street at night. Look at them in several languages and sizes.</summary>
internal static class HudSceneEntries
{
    /// <summary>
    /// View is the name of a child of the level's "Views" object, looked up in Show; Name only ends
    /// up in the entry's name.
    /// </summary>
    private static readonly (string Name, string View)[] Grounds = [("Bright", "Lobby"), ("Dark", "Street")];

    /// <summary>
    /// Each row yields one entry per ground. Notifications is asynchronous, so its row starts it
    /// and returns at once while the banners go on changing in the background.
    /// </summary>
    private static readonly (string Name, double At, Action<HudStage> Show)[] Scenes =
    [
        ("Quiet", 2, Quiet),
        ("Assault", 1.7, Assault),
        ("KillFeed", 0.6, KillFeed),
        ("Edges", 1, Edges),
        ("BehindPanels", 3, BehindPanels),
        ("Notifications", 1, stage => Notifications(stage).Forget()),
    ];

    /// <summary>
    /// Crosses every scene with every ground: six scenes and two grounds give twelve entries, from
    /// SceneQuietBright to SceneNotificationsDark. A new row in either table needs no change here.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        from scene in Scenes
        from ground in Grounds
        select new Entry($"Scene{scene.Name}{ground.Name}", stage => Show(stage, ground.View, scene.Show))
        {
            At = scene.At,
        };

    /// <summary>Two team mates are down in the game itself: one in view, the other behind the player.</summary>
    [GalleryEntry(At = 2)]
    public static async Task SceneFriendsDown(Stage stage)
    {
        // Serves as the origin for everyone in the scene: the hero stands on it, and the mates are
        // placed by offsets from it.
        var floor = new Vector3(-5, 0.35f, -2.5f);
        var hero = await LiveMatch.Enter(stage, Queues.OrionTeamDeathMatch);
        hero.Put(floor);
        hero.Turn(90);
        var own = hero.Require<AiAgent>();
        // The runner lists the agents of both sides and the hero as well, so the filter drops the
        // hero himself and whoever has another team id.
        var mates = own
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .FindAll(agent => agent != own && agent.TeamId == own.TeamId);
        foreach (var (index, mate) in mates.Index())
        {
            mate.Daze(60);
            // With the hero turned to 90, positive x lies ahead of him. Index 0 lands at (6, 0,
            // -1), in view; index 1 at (-3, 0, 1), behind him; a third mate would land at (6, 0,
            // 3).
            mate.SceneObject.Put(floor + new Vector3(index == 1 ? -3 : 6, 0, 2 * index - 1));
        }

        // The mates are moved first and fall only after this pause, so they go down at their new
        // places. The wait is unscaled and does not depend on the game's time scale.
        await Frame.DelayUnscaled(TimeSpan.FromSeconds(0.3));
        // Only the first two go down; a further mate stays on his feet. Take also copes with fewer
        // than two.
        mates.Take(2).ToList().ForEach(mate => mate.SceneObject.Require<HitPoints>().Suicide());
    }

    /// <summary>As a fallen player sees the mate who has come to help him up: he has to see past him.</summary>
    [GalleryEntry(At = 2)]
    public static async Task SceneHelpedUp(Stage stage)
    {
        var floor = new Vector3(-5, 0.35f, -2.5f);
        var hero = await LiveMatch.Enter(stage, Queues.OrionTeamDeathMatch);
        hero.Put(floor);
        hero.Turn(90);
        var own = hero.Require<AiAgent>();
        // First throws when the hero has no team mate, so the queue must supply at least one.
        var mate = own
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .First(agent => agent != own && agent.TeamId == own.TeamId);
        mate.Daze(60);
        // Half a unit ahead of the hero, close enough to fill much of his view once he is down.
        mate.SceneObject.Put(floor + new Vector3(0.5f, 0, 0));
        await Frame.DelayUnscaled(TimeSpan.FromSeconds(0.3));
        // Here it is the hero who falls, not the mate, and only after the mate has had time to
        // arrive.
        hero.Require<HitPoints>().Suicide();
    }

    /// <summary>Three mates side by side: the nearest is named.</summary>
    [GalleryEntry(At = 2)]
    public static async Task SceneFriendsTogether(Stage stage)
    {
        var floor = new Vector3(-5, 0.35f, -2.5f);
        var hero = await LiveMatch.Enter(stage, Queues.OrionTeamDeathMatch);
        hero.Put(floor);
        hero.Turn(90);
        var own = hero.Require<AiAgent>();
        var mates = own
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .FindAll(agent => agent != own && agent.TeamId == own.TeamId);
        foreach (var (index, mate) in mates.Index())
        {
            mate.Daze(60);
            // Each mate stands a little further off and to the side: offsets (5, 0, -0.6), (5.4,
            // 0, 0) and (5.8, 0, 0.6) for the first three. Index 0 is thus the nearest, at about
            // 5.04 units against 5.4 and 5.83, and is the one to be named.
            mate.SceneObject.Put(floor + new Vector3(5 + 0.4f * index, 0, 0.6f * index - 0.6f));
        }
    }

    /// <summary>The end of the tutorial: the van drives off with the money.</summary>
    [GalleryEntry(At = 2)]
    public static async Task SceneGetaway(Stage stage)
    {
        var hero = await LiveMatch.Enter(stage, Queues.Tutorial);
        var runner = hero.Require<NetworkObject>().Runner;
        var objectives = runner.GetAllBehaviours(new List<LevelObjective>());
        // The delivery is the last objective but one by number, so the level needs at least two.
        // The list itself stays unsorted.
        var delivery = objectives.OrderBy(static objective => objective.LevelObjectiveNumber).ElementAt(^2);
        // Everything but the delivery is achieved at once. The game then has to work through its
        // objectives, hence the wait until the delivery is the current one.
        objectives.FindAll(objective => objective != delivery).ForEach(Achieve);
        await Frame.Until(() => delivery.IsCurrentObjective.Value);

        // Nobody is left in the yard by then, and the news of the police is old.
        await Frame.Delay(TimeSpan.FromSeconds(15));
        // FindAll returns a list of its own, so despawning agents does not disturb the loop that
        // goes through them.
        runner
            .GetAllBehaviours(new List<AiAgent>())
            .FindAll(static agent => !agent.IsPlayer)
            .ForEach(officer => runner.Despawn(officer.Object));
        hero.Put(new(2, 0.2f, 18.4f));
        Achieve(delivery);
        // The scene is ready when the objective without an event tracker becomes current. At least
        // one such objective must exist, or the lookup gives null and the condition throws.
        await Frame.Until(() =>
            objectives.Find(static objective => objective._eventTracker is null)!.IsCurrentObjective.Value
        );

        // An objective without a tracker is passed over silently, which is why it is harmless to
        // call this for all the others in one go.
        static void Achieve(LevelObjective objective) =>
            objective._eventTracker?.OnGenericGameEventTrackerValueChange(1000);
    }

    /// <summary>
    /// Shared set-up for the table's scenes. The view must name a child of the level's "Views",
    /// otherwise the lookup fails here.
    /// </summary>
    private static async Task Show(Stage stage, string view, Action<HudStage> scene)
    {
        // The inner assignment sets the application's language and hands the same value to the
        // stage, so the two cannot differ. A language forced on the device wins; without one it is
        // English.
        var hud = new HudStage(stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en");
        var place = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find(view)!.Transform;
        // Only the level part of the view's direction is kept, so the camera does not tilt and the
        // heights given to Mark are true heights above or below the eye.
        hud.Camera.Transform.Pose = new Pose(place.Position, Quaternion.LookRotation(place.Forward.Flat.Normalized));
        await Frame.Next();
        await Frame.Next();
        // The state is entered before the scene runs, so what the scene sets comes last.
        hud.Enter(CharacterState.Ready);
        scene(hud);
    }

    /// <summary>
    /// Takes the first match under the HUD and throws if there is none. Inactive objects are
    /// included because a panel may still be hidden when a scene wants to fill it.
    /// </summary>
    private static T Find<T>(HudStage stage)
        where T : Component => stage.Hud.SceneObject.GetAllInChildren<T>(includeInactive: true)[0];

    /// <summary>
    /// Also the groundwork for BehindPanels, so a change here shows in both scenes.
    /// </summary>
    private static void Quiet(HudStage stage)
    {
        Follow(stage, PhaseManager.Phase.None, heat: 0);
        // Follow has just given this same presenter its models; the stealth phase is set
        // afterwards so that it has the last word.
        Find<AssaultPresenter>(stage).SetMissionPhase(AssaultPresenter.MissionPhase.Stealth);
        Aim(stage, "OBJECTIVE_OPEN_STRONGROOM", Icons.Safe, done: 0, of: 1);
        Mark(stage, HudMarkers.Objective.Value, new(2, 1, 16));
        var eye = stage.Camera.Transform;
        // The source of suspicion is 8 to the left and 6 ahead of the eye, about 53 degrees left
        // of straight on. TransformPoint turns that into the world position that is passed on.
        stage.Hud._stealthIndicatorView.Render(new(0.6f, Alerted: false, eye.TransformPoint(new(-8, 0, 6))));
        Carry(stage);
        Find<AlertView>(stage).CreateItemLootedAlert("ITEM_KEYCARD", 1, passedBetweenPlayers: true);
    }

    /// <summary>
    /// Fills as many parts of the HUD as it can at once, including the five lines of KillFeed, to
    /// show whether they crowd each other.
    /// </summary>
    private static void Assault(HudStage stage)
    {
        Follow(stage, PhaseManager.Phase.Engaging, heat: 0.6f);
        Aim(stage, "OBJECTIVE_CLEAR_YARD", Icons.Crosshair, done: 7, of: 12);
        Mark(stage, HudMarkers.Escape.Value, new(-5, 1, 20));
        stage.SetVitals(62, 45);
        HudStage.Load(stage.Rifle, 4, 30);
        Carry(stage);
        Find<NotificationView>(stage).Show(NotificationType.NotorietyIncreased, "NOTORIETY_INCREASED_BODY".Localise());
        Find<AlertView>(stage).CreatePlayerDownedAlert("Mrs Marlinspike");
        KillFeed(stage);
    }

    /// <summary>
    /// The names mix plain nicknames with localisation keys, several scripts and a run of sixteen
    /// wide letters, to try the line's width and fonts. Weapon is the key into FirearmLooks.
    /// </summary>
    private static void KillFeed(HudStage stage)
    {
        (string Killer, string Weapon, string Victim, bool IsOurs)[] kills =
        [
            ("Mrs Marlinspike", "Stoker", "RiotOfficer", true),
            ("Nightjar", "Drover", "CAMERA_ID", true),
            ("Sergeant", "Porter", "夜鷹", false),
            ("Коростель", "Tinker", "Sergeant", true),
            ("WWWWWWWWWWWWWWWW", "Drover", "Nightjar", false),
        ];
        var names = stage.Services.Resolve<LocalisationFacade>();
        var lines = Find<KillFeedCollectionPresenter>(stage)._subPresenterParent.SceneObject;
        foreach (var (killer, weapon, victim, isOurs) in kills)
        {
            var line = stage.Services.Instantiate(HudKills.KillLine.Value, lines);
            // Killer and victim are on opposite sides, so one flag serves both, negated for the
            // victim. In the last row IsOurs is false: the killer is an enemy, and Nightjar is
            // both an ally and the player.
            line.Show(
                new(names.Localise(killer.Localise()), isOurs, killer == "Nightjar"),
                new(names.Localise(victim.Localise()), !isOurs, victim == "Nightjar")
            );
            line._damageIcon._image.Sprite = FirearmLooks.All[weapon].Value.IconSprite;
        }
    }

    /// <summary>
    /// Tries markers out of view or near its rim: far right, far left, behind, high above, then two
    /// towards opposite corners. Those last two have x/z of 0.93 and -0.96, so they lie about 43
    /// and 44 degrees to the side.
    /// </summary>
    private static void Edges(HudStage stage)
    {
        (SceneObject Marker, Vector3 Place)[] things =
        [
            (HudMarkers.Objective.Value, new(20, 2, 4)),
            (HudMarkers.Loot.Value, new(-20, 0, 3)),
            (HudMarkers.Escape.Value, new(1, 0, -12)),
            (HudMarkers.Objective.Value, new(0, 30, 8)),
            (HudMarkers.Loot.Value, new(9.3f, 5, 10)),
            (HudMarkers.Escape.Value, new(-9.6f, -4.9f, 10)),
        ];
        Array.ForEach(things, thing => Mark(stage, thing.Marker, thing.Place));
    }

    /// <summary>What is marked lies in view behind the objective, the police's line and the vitals, and in the reticle.</summary>
    private static void BehindPanels(HudStage stage)
    {
        // Quiet comes first because it fills the panels that the markers are to lie behind. It
        // leaves one marker of its own, so five are up in the end.
        Quiet(stage);
        // All are 10 ahead of the camera: upper left, upper middle, lower left and dead centre.
        Vector3[] places = [new(-7.6f, 4, 10), new(-1, 3.5f, 10), new(-7, -4.4f, 10), new(0, 0, 10)];
        Array.ForEach(places, place => Mark(stage, HudMarkers.Objective.Value, place));
    }

    /// <summary>All at once: each waits for its turn.</summary>
    private static async Task Notifications(HudStage stage)
    {
        var (banner, alerts) = (Find<NotificationView>(stage), Find<AlertView>(stage));
        Follow(stage, PhaseManager.Phase.Staging, heat: 0.3f);
        Aim(stage, "OBJECTIVE_PUT_ON_MASK", Icons.Mask, done: 0, of: 1);
        for (var looted = 1; looted <= 10; looted++)
        {
            // The count runs from 1 to 10, and from the sixth on the item is passed between
            // players, so both wordings appear.
            alerts.CreateItemLootedAlert("LOOT_GOLD", looted, passedBetweenPlayers: looted > 5);
        }

        foreach (var type in Enum.GetValues<NotificationType>())
        {
            banner.Show(type, BodyOf(type));
            // The next banner is shown only once this one has gone inactive; without the wait each
            // Show would follow at once on the last.
            await Frame.Until(() => !banner._rectTransform.SceneObject.IsActive);
        }

        // Types without an arm of their own get the text for maxed notoriety, so a new type shows
        // that until it is given one.
        static ILocaliser BodyOf(NotificationType type) =>
            type switch
            {
                NotificationType.LootSecured => "LOOT_SECURED_NOTIFICATION_FORMAT".LocaliseFormat(
                    new LocalisationKey("LOOT_GOLD"),
                    "125,000"
                ),
                NotificationType.ObjectiveActivated => "OBJECTIVE_GET_BEHIND_COUNTER".Localise(),
                NotificationType.PoliceAlerted => "ALERT_WIRED_CASH".Localise(),
                NotificationType.CivilianKilled => "CIVILIAN_KILLED_DEDUCTION".LocaliseFormat(2500),
                NotificationType.ObtainedMissionEquipment => "ITEM_KEYCARD".Localise(),
                NotificationType.NotorietyIncreased => "NOTORIETY_INCREASED_BODY".Localise(),
                _ => "NOTORIETY_MAXED_BODY".Localise(),
            };
    }

    /// <summary>
    /// The place is given as the camera sees it: x to the right, y up, z ahead. It is turned into a
    /// world position once, with the camera's pose at the time of the call.
    /// </summary>
    private static void Mark(HudStage stage, SceneObject marker, Vector3 seen) =>
        stage.Mark(marker, stage.Camera.Transform.TransformPoint(seen));

    /// <summary>
    /// Stands in for the match's phase and heat managers with fresh models, filled before the
    /// presenter follows them so that it starts from the final values.
    /// </summary>
    private static void Follow(HudStage stage, PhaseManager.Phase phase, float heat)
    {
        var (phases, level) = (new PhaseManager.Model(), new HeatManager.Model());
        (phases.CurrentPhase.Value, level.HeatSliderFraction.Value) = (phase, heat);
        Find<AssaultPresenter>(stage).Follow(phases, level);
    }

    /// <summary>
    /// The model is complete before it is bound, and the panel opens only after that, so it never
    /// opens on empty text.
    /// </summary>
    private static void Aim(HudStage stage, string objective, Sprite icon, int done, int of)
    {
        var (panel, model) = (Find<ObjectivePresenter>(stage), new LevelObjective.Model());
        (model.Description.Value, model.Icon.Value) = (objective, icon);
        (model.CurrentAmount.Value, model.AmountToComplete.Value) = (done, of);
        panel.Bind(model);
        panel.StartOpenPanelTweener();
    }

    /// <summary>
    /// Encumbrance and value are set by hand, not worked out from the items, so changing the
    /// entries leaves them at 0.6 and 75. The same loot model feeds both presenters.
    /// </summary>
    private static void Carry(HudStage stage)
    {
        var loot = new LootInventory.Model
        {
            LootItemEntries = { new(LootItemType.Cash, 3), new(LootItemType.Gold, 1) },
        };
        (loot.NormalizedEncumbrance.Value, loot.LootCarriedInThousands.Value) = (0.6f, 75);
        stage.Hud._lootInventoryPresenter.Bind(loot);
        stage.Hud._inventoryItemPresenter.CardsFor(
            loot,
            new() { ObjectiveItemEntries = { new(ObjectiveItemType.Keycard, 1) } }
        );
    }
}

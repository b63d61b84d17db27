/*
 * Shows the HUD in its many states without a match, by writing straight into its models and
 * presenters. States pairs a name with an action, and All makes an entry of each. Show builds the
 * lobby, the hands, an officer and three markers, lets two frames pass, enters Ready and only then
 * runs the action. The actions share the one HudStage they are given, and those that need another
 * character state enter it themselves, in place of Ready.
 */
using Content.Characters;
using Content.Heist;
using Content.Levels;
using Content.Ui;
using Engine.Animation;
using Engine.Async;
using Engine.Input;
using Engine.Mathematics;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Menus;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using Support;

namespace Gallery.Hud;

/// <summary>The states of the HUD, over the bank's lobby.</summary>
internal static class HudEntries
{
    /// <summary>
    /// The names also steer All: the beginnings "Menu" and "Assault" set the time, and the ending
    /// "Touch" gives a touch screen. Renaming a state can therefore change its picture. "Full" and
    /// "Touch" do nothing beyond what Show has set up.
    /// </summary>
    private static readonly (string Name, Action<HudStage> Show)[] States =
    [
        ("Full", _ => { }),
        ("Hurt", stage => Hurt(stage, health: 54, armour: 0, angle: 150)),
        ("ArmourHit", stage => Hurt(stage, health: 230, armour: 40, angle: 60)),
        ("HitFromBehind", stage => Hurt(stage, health: 170, armour: 0, angle: -90)),
        ("LowAmmunition", stage => HudStage.Load(stage.Rifle, 6, 20)),
        ("Empty", stage => HudStage.Load(stage.Rifle, 0, 0)),
        ("Reloading", stage => HudStage.Load(stage.Rifle, 0, 120)),
        ("Aiming", stage => stage.Hud._reticlePresenter._baseReticle.IsActive = false),
        ("Shotgun", Shotgun),
        ("AutoFireCharges", stage => AutoFire(stage, 0.5f)),
        ("AutoFireFires", stage => AutoFire(stage, 1)),
        ("Hit", stage => Hit(stage, isCritical: false)),
        ("CriticalHit", stage => Hit(stage, isCritical: true)),
        ("Kill", Kill),
        ("Laden", Laden),
        ("AbilityRecovers", stage => Ability(stage, progress: 0.4f, isActive: false)),
        ("AbilityWorks", stage => Ability(stage, progress: 0.7f, isActive: true)),
        ("Blinded", Blind),
        ("Down", stage => FallDown(stage, _ => { })),
        ("DownGivingUp", stage => FallDown(stage, GiveUp)),
        ("DownHelped", stage => FallDown(stage, model => model.InteractionInProgress.Value = true)),
        ("AssaultComes", stage => Assault(stage, PhaseManager.Phase.Staging, heat: 0)),
        ("AssaultRuns", stage => Assault(stage, PhaseManager.Phase.Engaging, heat: 0.6f)),
        ("Delivery", Deliver),
        ("HostSilent", stage => stage.Hud.SceneObject.GetAllInChildren<HostSilenceSign>()[0].ShowAnyway()),
        ("Dead", stage => stage.Enter(CharacterState.Dead)),
        ("Touch", _ => { }),
        ("Gamepad", _ => TakeGamepad(GamepadLabels.Letters)),
        ("GamepadWithShapes", _ => TakeGamepad(GamepadLabels.Shapes)),
        ("Lesson", TeachMask),
        ("Menu", stage => stage.Hud.HUDManager.ToggleSettingsScreenActive()),
        ("MenuGamepad", OpenMenuByGamepad),
        ("MenuLayout", stage => Arrange(stage).Forget()),
        ("MenuLayoutTouch", stage => Arrange(stage).Forget()),
        ("MenuSettings", Settings),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        States.Select(state => new Entry(
            $"Hud{state.Name}",
            stage => Show(stage, state.Show, state.Name.EndsWith("Touch"))
        )
        {
            // "MenuLayoutTouch" is taken after one second, "AssaultRuns" after three and "Hurt"
            // after 0.2.
            At =
                state.Name.StartsWith("Menu") ? 1
                : state.Name.StartsWith("Assault") ? 3
                : 0.2,
        });

    private static async Task Show(Stage stage, Action<HudStage> state, bool hasTouchScreen)
    {
        // Set before the HUD is built, and set to false as well, so that a touch entry leaves
        // nothing behind for the next.
        stage.Application.Device.HasTouchScreen = hasTouchScreen;
        // One language goes both to the interface and to the HUD: the forced one if there is any,
        // else English.
        var hud = new HudStage(stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en");
        var place = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find("Lobby")!.Transform;
        // Flattened and brought back to length 1, so that the view is level even if the marker in
        // the level tilts.
        var (eye, ahead) = (hud.Camera.Transform, place.Forward.Flat.Normalized);
        eye.Pose = new Pose(place.Position, Quaternion.LookRotation(ahead));
        Mannequin.Create("Drover", ViewContext.FirstPersonView, eye.Pose);
        // Five units ahead of the eye, but with the height of the floor, since the marker sits
        // higher. The officer is turned to face the camera.
        var feet = (place.Position + ahead * 5) with { Y = Bank.Floor };
        People
            .PatrolOfficer.Value.Instantiate(null, new Pose(feet, Quaternion.LookRotation(-ahead)))
            .Require<Animator>()
            .Play("Fight");
        // Given as seen from the eye, as right, up and ahead. The first two lie before the camera,
        // and the third, at -6, behind it, which shows a marker for something out of view.
        hud.Mark(HudMarkers.Objective.Value, eye.TransformPoint(new(7, 4, 23)));
        hud.Mark(HudMarkers.Loot.Value, eye.TransformPoint(new(-7, 0.5f, 10)));
        hud.Mark(HudMarkers.Escape.Value, eye.TransformPoint(new(9, -3, -6)));
        // Two frames for the new objects to start before the character state reaches them.
        await Frame.Next();
        await Frame.Next();
        hud.Enter(CharacterState.Ready);
        state(hud);
    }

    private static void TakeGamepad(GamepadLabels labels)
    {
        // Connecting alone is no input, so a button is tapped to make the gamepad the device in
        // use.
        var hands = Engine.Application.Current.Input.Feed;
        hands.Tap(hands.Connect(labels: labels), GamepadButton.DpadUp);
    }

    private static void OpenMenuByGamepad(HudStage stage)
    {
        // The gamepad comes first, so that it is already in use when the menu opens.
        TakeGamepad(GamepadLabels.Shapes);
        stage.Hud.HUDManager.ToggleSettingsScreenActive();
    }

    /// <summary>With the others of his crew, one of whom is down.</summary>
    private static void Deliver(HudStage stage)
    {
        Assault(stage, PhaseManager.Phase.Engaging, heat: 0.4f);
        // The model is filled before it is bound, so the panel starts with the finished values:
        // 105,000 of 400,000 dollars, about a quarter.
        var (panel, model) = (stage.Hud.SceneObject.GetInChildren<ObjectivePresenter>()!, new LevelObjective.Model());
        (model.Description.Value, model.Icon.Value) = ("OBJECTIVE_FILL_VAN", Icons.Van);
        (model.Unit.Value, model.CurrentAmount.Value) = (LevelObjective.Unit.Dollars, 105_000);
        model.AmountToComplete.Value = 400_000;
        panel.Bind(model);
        panel.StartOpenPanelTweener();
        var crew = stage.Hud.SceneObject.GetInChildren<CrewRowCollectionPresenter>()!;
        foreach (
            var (name, health, armour, state) in new[]
            {
                ("Mrs Marlinspike", 180, 90, CharacterState.Ready),
                ("夜鷹", 40, 0, CharacterState.BleedingOut),
                ("Bram", 230, 300, CharacterState.Ready),
            }
        )
        {
            var row = stage.Services.Instantiate(HudCrew.Row.Value, crew.SceneObject);
            (row._nameText.Value, row._shown.IsActive) = (name, true);
            // The maximum goes first, because the value is measured against it: 180 of 230 fills
            // the health bar to about 78 percent, 90 of 300 the armour bar to 30.
            row._healthBar.SetMaxValue(230);
            row._healthBar.SetValue(health);
            row._armourBar.SetMaxValue(300);
            row._armourBar.SetValue(armour);
            row.ShowState(state);
        }
    }

    /// <summary>
    /// Any armour left makes the hit count as armour damage, none makes it health damage.
    /// </summary>
    private static void Hurt(HudStage stage, int health, int armour, float angle)
    {
        stage.SetVitals(health, armour);
        var hit = new DealDamageResult
        {
            DamageDealt = 60,
            DamageType = armour > 0 ? DamageType.Armour : DamageType.Health,
        };
        // The total is what is missing from 230, so 54 health gives 176. The single hit stays at
        // 60 and only lends its type, while the angle tells where it came from.
        var output = new DamageReceiver.SimulationOutput(230 - health, [new(0, angle)], [hit]);
        stage.Hud._receivedDamageIndicatorsView.Render(output);
        stage.Hud._damageTintView.Render(output);
        // The bleeding has to be rendered anew each frame, unlike the two views above, which take
        // the hit once. The subscription ends with the HUD.
        Streams.EveryFrame().Subscribe(_ => stage.Hud._damageBleedEffect.Render(output, default)).AddTo(stage.Hud);
    }

    private static void AutoFire(HudStage stage, float charge) =>
        (stage.AutoFire.AutoFireEnabledInSettings.Value, stage.AutoFire.AutoFireChargeFraction.Value) = (true, charge);

    /// <summary>
    /// The model is changed before the state is entered, so the screen for the fallen opens with
    /// giving up or help already under way.
    /// </summary>
    private static void FallDown(HudStage stage, Action<PlayerBleedOut.Model> then)
    {
        stage.Vitals.NormalizedHealth.Value = 0.7f;
        then(stage.BleedOut);
        stage.Enter(CharacterState.BleedingOut);
    }

    private static void GiveUp(PlayerBleedOut.Model model) =>
        (model.BleedOutSkipInProgress.Value, model.NormalizedBleedOutSkipTime.Value) = (true, 0.4f);

    private static void TeachMask(HudStage stage)
    {
        // Takes the place of the Ready that Show has entered.
        stage.Enter(CharacterState.Casing);
        stage.Hud.SceneObject.GetInChildren<MaskEquipPresenter>()!._reminder.IsActive = true;
        var holder = stage.Hud.SceneObject.Require<HUDElementHolder>();
        // All is switched off first and the one button switched on after it. The other way round
        // the button would vanish too.
        holder.DisableAllButtons();
        holder.DisableAllPanels();
        holder.SetButton(HUDElementHolder.ButtonType.EquipMask, true);
        holder.HighlightButton(HUDElementHolder.ButtonType.EquipMask, Cards.Highlight.Value);
    }

    private static async Task Arrange(HudStage stage)
    {
        var menu = stage.Hud.HUDManager._settingsScreen;
        stage.Hud.HUDManager.ToggleSettingsScreenActive();
        // The menu gets a frame to open before its button is clicked.
        await Frame.Next();
        menu._layoutButton.Button.Click();
    }

    private static void Ability(HudStage stage, float progress, bool isActive)
    {
        stage.Abilities._abilityCasterPresenter.Render(new(progress, isActive));
        // No throwables left, so the picture has the empty count beside the ability.
        stage.Throwable.UsesRemaining.Value = 0;
        // The two buffs have different ids, which keeps them apart in the collection.
        stage.Buffs.BuffSpriteDatas.Add(new(1, Icons.Shield, Progress: 0));
        stage.Buffs.BuffSpriteDatas.Add(new(2, Icons.Heart, Progress: 0));
    }

    private static void Assault(HudStage stage, PhaseManager.Phase phase, float heat)
    {
        // Fresh models with their values already set, so the presenter follows a phase and a heat
        // that nothing else changes.
        var (phases, level) = (new PhaseManager.Model(), new HeatManager.Model());
        (phases.CurrentPhase.Value, level.HeatSliderFraction.Value) = (phase, heat);
        stage.Hud.SceneObject.GetInChildren<AssaultPresenter>()!.Follow(phases, level);
    }

    private static void Blind(HudStage stage)
    {
        // Stamped once with the present time and then rendered unchanged each frame, so the flash
        // ages as the clock runs on. The picture at 0.2 seconds still falls within its 0.3.
        var flash = new StunEffect.SimulationOutput(
            stage.Services.Resolve<NetworkRunner>().SimulationRenderTime,
            FlashDuration: 0.3f
        );
        Streams.EveryFrame().Subscribe(_ => stage.Abilities._flashEffect.Render(flash)).AddTo(stage.Hud);
    }

    private static void Laden(HudStage stage)
    {
        // Three of cash and one of gold, with a load of 0.6 now and 0.9 in the preview. The worth
        // below is in thousands, so 75 stands for 75,000.
        var loot = new LootInventory.Model
        {
            LootItemEntries = { new(LootItemType.Cash, 3), new(LootItemType.Gold, 1) },
        };
        (loot.NormalizedEncumbrance.Value, loot.NormalizedEncumbrancePreview.Value) = (0.6f, 0.9f);
        loot.LootCarriedInThousands.Value = 75;
        stage.Hud._lootInventoryPresenter.Bind(loot);
        // The cards are made from the loot and the objective items together, so the keycard
        // appears beside the bags.
        stage.Hud._inventoryItemPresenter.CardsFor(
            loot,
            new() { ObjectiveItemEntries = { new(ObjectiveItemType.Keycard, 1) } }
        );
    }

    private static void Shotgun(HudStage stage)
    {
        (stage.Rifle.IsActive.Value, stage.Pistol.IsActive.Value, stage.Firearm.BulletSpread.Value) = (false, true, 4);
        // Name and crosshair are told separately, as switching the active weapon on the models
        // above is not what sets them here.
        stage.Hud._firearmNamePresenter.Bind(new ShortId("Stoker"));
        stage.Hud._reticlePresenter.ChooseCrosshair(FirearmCategory.Shotgun);
        // Entered again, because Show did so while the rifle was still the active one.
        stage.Enter(CharacterState.Ready);
    }

    private static void Hit(HudStage stage, bool isCritical)
    {
        // Placed five units straight ahead of the camera, so that the number appears over the
        // middle of the view.
        var hit = new DealDamageResult
        {
            DamagePosition = stage.Camera.Transform.TransformPoint(new(0, 0, 5)),
            DamageDealt = isCritical ? 76 : 38,
            DamageType = DamageType.Health,
            IsCriticalHit = isCritical,
            ShowDamageNumbers = true,
        };
        // The second value tells the two kinds apart: zero for a critical hit, infinite for a
        // plain one.
        stage.Hud._hitMarkerView.Render(new(0, isCritical ? 0 : float.PositiveInfinity, []));
        // Two numbers from one shot: a copy changed to 31 on armour, which is never critical, and
        // then the hit itself with 38 or 76.
        stage.Hud._damagePopupsView.Render(
            new(0, 0, [hit with { DamageDealt = 31, DamageType = DamageType.Armour, IsCriticalHit = false }, hit]),
            default
        );
    }

    private static void Kill(HudStage stage)
    {
        Hit(stage, isCritical: false);
        // Raised after the hit, as it is the change in the count that announces a kill.
        stage.Tally.NumKills.Value++;
    }

    private static void Settings(HudStage stage)
    {
        stage.Hud.HUDManager.ToggleSettingsScreenActive();
        // Clicks the menu's own button, so the settings open by the same path as for a player.
        stage.Hud.HUDManager._settingsScreen._settingsButton.Button.Click();
    }
}

using Content.Looks;
using Content.Ui;
using Engine;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Support;

/// <summary>The game's HUD in the current application, with no match behind it: its models are set by hand.</summary>
public sealed class HudStage
{
    public HudStage(string language = "en")
    {
        var scenes = Application.Current.Scenes;
        var (runner, cameras) = (scenes.Create("Session").Add<NetworkRunner>(), Cameras.Manager.Value.Instantiate());
        runner.StartAsync(new SessionArgs { Mode = GameMode.Single, Config = new NetworkConfig() }).Forget();
        Camera = cameras.MainCamera;
        Services = AccountScope.Build(
            language,
            builder =>
            {
                builder.RegisterInstance(runner);
                builder.RegisterInstance(cameras);
                builder.RegisterInstance(new UISounds(new(), null!, null!, cameras, SafeLog.GetSafeLogger()));
                builder.Register<ControllerMapStore>();
                builder.Register<NoAccount>().AsSelfAndInterfaces();
                builder.Register<SimulationModel>();
                builder.Register<ScoreboardFacade>();
                builder.Register<Locator<MatchConfig>>();
                builder.Register<Locator<MatchInstanceData>>();
                builder.RegisterCharacterControl();
                builder.RegisterHud(HudTemplate.Root.Value, scenes.Create("Match").Transform);
            }
        );
        Services.Resolve<SettingsModel>().FillWithDefaults();
        Hud = Services.Resolve<HUDCharacterPresenter>();

        Hud._healthAndArmourBarPresenter.Bind(Vitals);
        Hud._healthAndArmourTextPresenter.Bind(Vitals);
        Hud._bleedOutPresenter.Follow(Vitals, BleedOut);
        Hud._ammoPresenter[0].Bind(Rifle);
        Hud._ammoPresenter[1].Bind(Pistol);
        Hud._firearmNamePresenter.Bind(new ShortId("Drover"));
        Hud._hitMarkerView.Bind(Tally);
        Abilities = Hud.SceneObject.Require<AbilitiesView>();
        Abilities._abilityCasterPresenter.Bind(Ability);
        Abilities._throwableCasterPresenter.Bind(Throwable);
        Abilities._buffIconCollectionPresenter.Bind(Buffs.BuffSpriteDatas);
        (Ability.Icon.Value, Throwable.BaseModel.Icon.Value) = (Icons.Shield, Icons.Grenade);
        Throwable.UsesRemaining.Value = 2;
        Hud._reticleSpreadPresenter.Bind(Firearm);
        Hud._autoFirePresenter.Bind(AutoFire);
        Hud._reticlePresenter.ChooseCrosshair(FirearmCategory.Assault);
        (Vitals.MaxHealth.Value, Vitals.MaxArmour.Value, Firearm.BulletSpread.Value) = (230, 100, 1.2f);
        SetVitals(230, 100);
        Load(Rifle, 30, 150);
        Load(Pistol, 12, 60);
        Rifle.IsActive.Value = true;
    }

    public Scope Services { get; }
    public HUDCharacterPresenter Hud { get; }
    public AbilitiesView Abilities { get; }
    public Camera Camera { get; }
    public AutoFire.Model AutoFire { get; } = new();
    public HitPoints.Model Vitals { get; } = new();
    public PlayerBleedOut.Model BleedOut { get; } = new();
    public DamageDealer.Model Tally { get; } = new();
    public FirearmSimulator.Model Firearm { get; } = new();
    public AbilityCaster.Model Ability { get; } = new();
    public ThrowableAbilityCaster.Model Throwable { get; } = new() { BaseModel = new() };
    public BuffReceiver.Model Buffs { get; } = new();
    public Loadout.AmmoModel Rifle { get; } = new() { MaxAmmoInMagazine = 30, TotalMaxAmmo = 180 };
    public Loadout.AmmoModel Pistol { get; } = new() { MaxAmmoInMagazine = 12, TotalMaxAmmo = 72 };

    public static void Load(Loadout.AmmoModel slot, int magazine, int reserve) =>
        (slot.AmmoInMagazine.Value, slot.AmmoInInventory.Value) = (magazine, reserve);

    public void SetVitals(int health, int armour) =>
        (Vitals.CurrentHealth.Value, Vitals.CurrentArmour.Value, Vitals.NormalizedHealth.Value) = (
            health,
            armour,
            (float)health / Vitals.MaxHealth.Value
        );

    /// <summary>Shows a state of the character, whose firearm has long cooled. Call it once the HUD has started.</summary>
    public void Enter(CharacterState state)
    {
        Hud.HUDManager.Render(new() { CurrentState = state });
        Hud._bleedOutPresenter.Render(new() { CurrentState = state });
        Hud._reticlePresenter.Render(new() { FireCooldownDuration = 0.1f, TimeSinceLastFireStart = 1 });
        Abilities._abilityCasterPresenter.Render(new(ProgressFraction: 1, IsActive: false));
    }

    /// <summary>Hangs a marker on a new object of the level, and gives that object.</summary>
    public SceneObject Mark(SceneObject marker, Vector3 place)
    {
        var thing = Application.Current.Scenes.Create("Thing");
        thing.Transform.Position = place;
        Services.Inject(thing.AddChild("Marker").Add(new HUDMarkerSpawner { _hudMarkerTemplate = marker }));
        return thing;
    }

    private sealed class NoAccount : IPushGlobalEntityObjectModels
    {
        public void PushGlobalEntityObjectModels(params object[] models) { }
    }
}

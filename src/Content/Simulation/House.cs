using Content.Animations;
using Content.Baking;
using Content.Effects;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Rigs;
using Content.Sounds;
using Content.Stats;
using Content.Ui;
using Engine.Behaviours;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Simulation;

/// <summary>The people of a house that is robbed: who looks after it, who works there, and who only came in.</summary>
[Package("Characters")]
internal static class House
{
    private const float TieSeconds = 2;

    /// <summary>He minds nothing, is slow to notice, and goes nowhere to look.</summary>
    public static Entry<NetworkObject> DozingGuard { get; } =
        new(() => Guard(nameof(DozingGuard), new(), attention: -1, slowness: 1.5f));

    public static Entry<NetworkObject> WakefulGuard { get; } =
        new(() => Guard(nameof(WakefulGuard), new() { WillLeavePathToInvestigate = true }, attention: 1));

    /// <summary>He also minds opened doors, and goes wherever a guard is missing.</summary>
    public static Entry<NetworkObject> KeenGuard { get; } =
        new(() =>
            Guard(nameof(KeenGuard), new() { WillLeavePathToInvestigate = true, CanLeaveSubZone = true }, attention: 2)
        );

    public static Entry<NetworkObject> Bodyguard { get; } =
        new(() =>
            Guard(
                nameof(Bodyguard),
                new() { WillLeavePathToInvestigate = true },
                attention: 1,
                tree: HouseTrees.Escort,
                loadout: NpcLoadouts.Carrying("Bodyguard", "Porter")
            )
        );

    /// <summary>Each is the next of the people that <see cref="NpcLoadouts"/> has.</summary>
    public static Entry<NetworkObject> Customer { get; } = new(() => Witness(nameof(Customer), look: null));

    public static Entry<NetworkObject> Teller { get; } = new(() => Witness(nameof(Teller), "Teller"));

    public static Entry<NetworkObject> Manager { get; } = new(() => Witness(nameof(Manager), "Manager"));

    public static Entry<NetworkObject> Clerk { get; } = new(() => Witness(nameof(Clerk), "Civilian"));

    public static Entry<NetworkObject> Quarryman { get; } = new(() => Witness(nameof(Quarryman), "Quarryman"));

    /// <summary>He sees nothing but his screens, until they go dark or the house is alerted.</summary>
    public static Entry<NetworkObject> CameraOperator { get; } =
        new(() =>
        {
            var clerk = Witness(nameof(CameraOperator), "Civilian");
            var blinding = clerk.SceneObject.TellsTheCrew(SecurityCameras.Blinded);
            clerk.SceneObject.Add(new SecurityCameraOperator { _disableCamerasEventInvoker = blinding });
            clerk.SceneObject.NoticesDarkScreens();
            return clerk;
        });

    public static PackagedTemplate[] Templates =>
        [
            .. new[]
            {
                DozingGuard,
                WakefulGuard,
                KeenGuard,
                Bodyguard,
                Customer,
                Teller,
                Manager,
                Clerk,
                Quarryman,
                CameraOperator,
            }.Select(one => PackagedTemplate.Of(one.Reference)),
        ];

    private static NetworkObject Guard(
        string name,
        AiConfig manner,
        int attention,
        float slowness = 1,
        Entry<BehaviourTree>? tree = null,
        NPCLoadoutPreset? loadout = null
    )
    {
        var config = new AiConfigAsset { AiConfig = manner with { MaxEngagementRange = 30 } };
        var mind = (tree ?? HouseTrees.Guard).Value;
        var guard = Resident(name, NpcType.Guard, loadout, mind, Senses.Eyes.Guard, config);
        AddTorch(guard);
        guard.Require<Perceiver>()._sightDetectionTimeScalar = slowness;
        guard.Require<SuspiciousItemAlertnessDeterminer>()._suspiciousTier = attention;
        guard.Add<AiHitReactions>();
        guard.Add<Interactor>();
        return guard.Require<NetworkObject>();
    }

    private static NetworkObject Witness(string name, string? look)
    {
        // A loadout has no empty slots, but nobody ever draws this.
        var loadout = look is null ? null : NpcLoadouts.Carrying(look, "Clerk");
        var witness = Resident(name, NpcType.Civilian, loadout, HouseTrees.Civilian.Value, Senses.Eyes.Civilian);
        witness.Require<SuspiciousItemAlertnessDeterminer>()._suspiciousTier = 1;
        witness.Require<NPCTieDown>()._canTieWhenAlerted = true;
        witness.Require<DamageReceiver>()._killType = KillType.Civilian;
        witness.Require<AiAgent>()._despawnable = true;
        return witness.Require<NetworkObject>();
    }

    private static SceneObject Resident(
        string name,
        NpcType type,
        NPCLoadoutPreset? loadout,
        BehaviourTree tree,
        Senses.Eyes eyes,
        AiConfigAsset? manner = null
    )
    {
        var body = CharacterBody.Build(name);
        body.Add(Difficulties.Modifier());
        body.Add<Loadout>();
        Combat.Arm(body);
        body.Add<TeamMember>();
        Minds.AddTo(body, tree, aimSpring: 250, eyes, manner);
        body.Add(new NpcSetPieceInitializer { _npcType = type, _loadoutOverride = loadout });
        CharacterViews.AddTo(body);
        body.Add(new IdleController { _idleAnimationAsset = AnimationSets.None3PV.Value });

        // In this order: whoever has just been tied no longer calls for help or draws his firearm, as he was about to.
        AddTies(body, type);
        AddAlertness(body);
        return body;
    }

    /// <summary>At the breast pocket, a little downwards.</summary>
    private static void AddTorch(SceneObject body)
    {
        var light = body.AddChild(
            LevelBuilder.Movable(
                "Torchlight",
                static lamp => lamp.Use(Palette.Glow(0xFFF0D0, 12)).Sphere(default, 0.025f, 8)
            )
        );
        light.Transform.LocalPose = new(new(0.12f, 1.28f, 0.2f), Quaternion.Euler(9, 0));
        light.Shine(0xFFE8C4, intensity: 26, range: 14, cone: 46);
        light.IsActive = false;
        body.Add(new Torch { _light = light });
    }

    private static void AddAlertness(SceneObject body)
    {
        body.Add<OpponentAlertnessDeterminer>();
        body.Add<SuspiciousItemAlertnessDeterminer>();

        body.AddChild("Alertness")
            .Add(new HUDMarkerSpawner { _hudMarkerTemplate = HudStealth.Alertness.Value, _offset = new(0, 2.05f, 0) });

        body.Add(
            new SuspicionAudioPlayer
            {
                _audioSource = body.AddEmitter(Emitters.Middle),
                _soundBankAsset = CueSounds.Suspicion.Value,
            }
        );

        // His tree calls for help: whoever is tied or threatened does not.
        body.Add(new HeistAlertnessIndicator { _behaviourTreeDrivenAlert = true });
    }

    private static void AddTies(SceneObject body, NpcType type)
    {
        var ties = new NPCTieDown
        {
            _enableOnTieDown = [Evidence(body, "Bound")],
            _proneEnterDuration = 0.9f,
            _tiedEnterDuration = 1,
            _tiedEnterFromProneDuration = 0.9f,
        };
        if (type == NpcType.Civilian)
        {
            ties._civTiedEventInvoker = body.TellsTheCrew(new(GenericGameEventVariant.CivilianTiedDown));
        }

        body.Add(new EnableOnDeath { _enableOnDeath = [Evidence(body, "Dead")] });
        var (tie, untie) = (new NpcTieAction(), new NpcUntieAction());
        body.Add(
            new Interactable
            {
                _interactableType = type == NpcType.Civilian ? InteractableType.Civilian : InteractableType.Police,
                _interactions = [Hold(tie, tie, tie, "TieWrists"), Hold(untie, untie, untie, "FreeWrists")],
            }
        );
        body.Add(ties);
        body.Add(tie);
        body.Add(untie);

        static Interaction Hold(
            IVerifyInteractionVisibility visibility,
            IVerifyInteractionCanStart start,
            IInteractionFinishedHandler handler,
            string work
        ) =>
            new()
            {
                InteractActionType = InteractActionType.Ziptie,
                InteractionSeconds = TieSeconds,
                Work = Handiworks.All[work].Value,
                InteractionVisibilityContainers = [new(visibility)],
                InteractionCanStartVerifierContainer = new(start),
                InteractionFinishedHandlerContainers = [new(handler)],
            };
    }

    /// <summary>What others see in him once he is found like that.</summary>
    private static SceneObject Evidence(SceneObject body, string state)
    {
        var evidence = body.AddChild(state);
        evidence.Transform.LocalPosition = new(0, 0.4f, 0);
        evidence.Add<LineOfSightHitSpot>();
        evidence.Add<LineOfSightHitSpotRoot>();
        evidence.Add<Perceived>();
        evidence.Add(new SuspiciousItem { _suspiciousTier = 1 });
        return evidence;
    }
}

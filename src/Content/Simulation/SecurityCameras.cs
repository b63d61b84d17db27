using Content.Baking;
using Content.Characters;
using Content.Geometry;
using Content.Heist;
using Content.Levels;
using Content.Props;
using Content.Sounds;
using Content.Ui;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Simulation;

/// <summary>What watches a house without a man behind it, and the place where somebody watches its pictures.</summary>
[Package("Characters")]
internal static class SecurityCameras
{
    private const int Head = 0;

    /// <summary>Slower than a guard, and it never looks away.</summary>
    private const float Slowness = 1.4f;

    private static readonly Pose Mount = new(new(0, 0.06f, 0.2f), Quaternion.Euler(18, 0));
    private static readonly Skeleton Joint = new("Camera", [("Head", Skeleton.NoParent, Pose.Identity)]);

    /// <summary>All watched cameras of the house go blind.</summary>
    public static Signal Blinded { get; } = new(GenericGameEventVariant.SecurityCamerasDisabled);

    /// <summary>It looks ahead and a little down from where it hangs.</summary>
    public static Entry<NetworkObject> Camera { get; } = new(() => Build(nameof(Camera)).Require<NetworkObject>());

    /// <summary>For a house with a <see cref="Console"/>, without whose operator it is blind, or with a computer that blinds it.</summary>
    public static Entry<NetworkObject> WatchedCamera { get; } =
        new(() =>
        {
            var camera = Build(nameof(WatchedCamera));
            camera.NoticesDarkScreens();
            return camera.Require<NetworkObject>();
        });

    /// <summary>Whoever sits here must stay, or nobody watches the pictures.</summary>
    public static Entry<NetworkObject> Console { get; } =
        new(() =>
        {
            var place = new SceneObject(nameof(Console)) { Layer = LayerTable.IgnoreRaycast };
            place.Add<NetworkObject>();
            place.Add(new BoxCollider { Size = new(2.4f, 2, 2.4f), IsTrigger = true });
            place.Add(new SecurityCameraConsole { _disableCamerasEventInvoker = place.TellsTheCrew(Blinded) });
            return place.Require<NetworkObject>();
        });

    public static PackagedTemplate[] Templates =>
        [
            PackagedTemplate.Of(Camera.Reference),
            PackagedTemplate.Of(WatchedCamera.Reference),
            PackagedTemplate.Of(Console.Reference),
        ];

    /// <summary>Triggers it when the cameras go blind.</summary>
    public static void NoticesDarkScreens(this SceneObject owner)
    {
        owner.Add<TriggerBehaviour>();
        var reaction = owner.Add<TriggerOnNetworkValueChanged>();
        owner.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [reaction] });
        owner.Add(new GenericGameEventListener { _genericGameEventTracker = Blinded.Tracker() });
    }

    /// <summary>For what happens to others, and is the crew's doing.</summary>
    public static GenericGameEventInvoker TellsTheCrew(this SceneObject owner, Signal signal)
    {
        var crew = owner.AddChild(signal.ToString());
        crew.Add(
            new StaticTeamOwner { TeamId = NetworkTeamId.Heisters.Id, _gameEventRoot = crew.Add<GameEventRoot>() }
        );
        return crew.Add(new GenericGameEventInvoker { _genericGameEventVariant = signal.Variant });
    }

    private static SceneObject Build(string name)
    {
        var camera = new SceneObject(name) { Layer = GameLayers.Deployables };
        camera.Add<NetworkObject>();
        camera.Add<StatRegistry>();
        camera.Add(new StaticHitPointStatProvider { _hitPointStats = new() { MaxHealth = 20 } });
        camera.Add(new TeamOwner { Team = NetworkTeamId.Cops });
        camera.Add<HitPoints>();
        camera.Add(new DamageReceiver { _killType = KillType.Camera });
        camera.Add<DamageDealerProxy>();

        var bracket = camera.AddChild(Devices.SecurityCamera.Value.Clone());
        bracket.Transform.LocalPose = new Pose(default, Quaternion.Euler(0, 180));
        var head = bracket.Find("Head")!;
        head.SetParent(camera);
        head.Transform.LocalPose = Mount;
        var (shape, lens) = (head.AddChild("Camera"), head.AddChild("Lens"));
        shape.Layer = GameLayers.Player;
        lens.Transform.LocalPosition = new(0, 0, 0.3f);
        camera.Add(new HitboxRoot { _hitboxes = [shape.Add(Hitbox.Box(new(0.2f, 0.2f, 0.4f), new(0, 0, 0.03f)))] });

        AddEyes(camera, lens.Transform);
        camera.Add(
            new SecurityCamera
            {
                _forwardDirectionTransform = head.Transform,
                _activityIndicatorSceneObject = Lamp(head),
                _animator = AddAnimator(camera, head),
                _destroyedSoundFX = MachineSounds.Camera.Value,
            }
        );
        return camera;
    }

    private static void AddEyes(SceneObject camera, Transform lens)
    {
        var perceiver = Senses.AddPerceiver(camera, new(new(16, 80), new(8, 90), default, 0.5f), lens);
        (perceiver._canHear, perceiver._canFeel, perceiver._sightDetectionTimeScalar) = (false, false, Slowness);
        camera.Add<OpponentAlertnessDeterminer>();
        camera.Add(new AlertMessage { _alertMessage = "ALERT_CAMERA" });
        camera.Add<HeistAlertnessIndicator>();
        camera.Add(
            new SuspicionAudioPlayer
            {
                _audioSource = camera.AddEmitter(Emitters.Middle),
                _soundBankAsset = MachineSounds.Camera.Value,
            }
        );
        camera
            .AddChild("Alertness")
            .Add(new HUDMarkerSpawner { _hudMarkerTemplate = HudStealth.Alertness.Value, _offset = new(0, 0.4f, 0) });
    }

    private static SceneObject Lamp(SceneObject head)
    {
        var lamp = head.AddChild(
            LevelBuilder.Movable(
                "Lamp",
                prop => prop.Use(Materials.Palette.Glow(0xFF2A18, 14)).Sphere(new(0.037f, -0.027f, 0.17f), 0.011f, 8)
            )
        );
        return lamp;
    }

    /// <summary>Shot, its head drops and swings out.</summary>
    private static Animator AddAnimator(SceneObject camera, SceneObject head)
    {
        var mixer = camera.Add(new AnimationMixer { _skeleton = Joint });
        mixer.Attach(head.Transform, Head);
        var fall = Clips.Bake(
            Joint,
            "DestroyedCamera_Start",
            1.4f,
            time =>
            {
                var swing = 1 - MathF.Exp(-5 * time) * MathF.Cos(14 * time);
                return
                [
                    Mount * new Pose(new(0, -0.05f * swing, 0), Quaternion.Euler(52 * swing, 14 * swing, 22 * swing)),
                ];
            }
        );
        return camera.Add(
            new Animator
            {
                _controller = new AnimatorController(
                    nameof(Camera),
                    new AnimatorLayer
                    {
                        _entry = "Hold",
                        _states =
                        {
                            ["Hold"] = Clips.Bake(Joint, "Hold", 1, _ => [Mount]),
                            ["DestroyedCamera_Start"] = fall,
                        },
                    }
                ),
            }
        );
    }
}

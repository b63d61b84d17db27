/*
 * Assembles the networked object for each deployable ability, from satchels and sensors to the
 * turret. All takes its keys from DeployableSheets and gives each an entry whose factory calls
 * Build, which picks a recipe by name. Most recipes start from Device, the common body with health
 * and hitbox, then add their effect and a reach disc; the turret starts from a character body
 * instead. Both ways pass through AddHitbox and AddCore. A name has to be known alike to the
 * sheets, to Build, to Gadgets and to the placed sounds.
 */
using Content.Baking;
using Content.Effects;
using Content.Geometry;
using Content.Rigs;
using Content.Simulation;
using Content.Sounds;
using Content.Stats;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Abilities;

/// <summary>What stands in the world once it has been set up, by the name of its ability.</summary>
[Package("Abilities")]
internal static class Deployed
{
    /// <summary>
    /// The aim pivot, the visible head and the smoke share this height, so that the turret aims
    /// about the point where its gun is seen. The column drawn by Gadgets ends at 0.5, just below
    /// it.
    /// </summary>
    private const float HeadHeight = 0.56f;

    /// <summary>
    /// Static fields are set in textual order, so no factory may run before this type is
    /// initialised: Ring would still be null in AddDisc. A sheet without a case in Build makes its
    /// factory throw.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<NetworkObject>> All { get; } =
        DeployableSheets.All.Keys.ToDictionary(
            name => name,
            name => new Entry<NetworkObject>(() => Build(name).Require<NetworkObject>(), $"Deployed{name}")
        );

    private static readonly Texture Ring = Sprites.Draw(
        "ReachRing",
        256,
        at =>
        {
            // One step rises from 0.94 to 0.98, the other falls from 0.985 to 1, and their product
            // is a thin band. At length 0.5 alpha is 0.02, at 0.96 it is 0.27, at 0.98 it peaks at
            // 0.52; the corners beyond 1 stay clear.
            var edge = Scalars.SmoothStep(0.94f, 0.98f, at.Length()) * Scalars.SmoothStep(1, 0.985f, at.Length());
            return Color.White.WithAlpha(at.Length() < 1 ? 0.02f + 0.5f * edge : 0);
        }
    );

    /// <summary>
    /// Made on first use and then shared by the discs of every colour, since AddDisc gives each
    /// renderer its own material. The pitch of 90 lays the upright picture flat on the ground.
    /// </summary>
    private static readonly Lazy<Mesh> Ground = new(() =>
    {
        var mesh = new MeshBuilder().Use(new Material("Reach"));
        using (mesh.At(0, 0, 0, pitch: 90))
            mesh.Picture(default, Vector2.One);
        return mesh.Build("Reach").Mesh;
    });

    /// <summary>
    /// The sizes are those of the hitbox and follow the drawings in Gadgets: the kitchen's 0.46 by
    /// 0.3 is the footprint of its stove. The flag's box encloses the pole, while the cloth reaches
    /// out of it and cannot be hit.
    /// </summary>
    private static SceneObject Build(string name) =>
        name switch
        {
            "AmmoSatchel" => Helping(name, new(0.4f, 0.22f, 0.22f), 0xE0B04E),
            "MedicSatchel" => Helping(name, new(0.4f, 0.22f, 0.22f), 0x62E07A),
            "PlateSatchel" => Helping(name, new(0.4f, 0.22f, 0.22f), 0x4C9CFF),
            "FieldKitchen" => Steaming(Helping(name, new(0.46f, 0.3f, 0.3f), 0x62E07A)),
            "RallyFlag" => Helping(name, new(0.2f, 1.6f, 0.2f), 0xFF6A4C),
            "ListeningPin" => Listening(name, new(0.1f, 0.08f, 0.1f), 40),
            "ListeningPost" => Listening(name, new(0.3f, 0.7f, 0.3f), 120),
            "TripCharge" => Lurking(name),
            "DoorWarden" => Sentry(),
            _ => throw new ArgumentException($"Nothing is known of the deployable {name}."),
        };

    private static SceneObject Helping(string name, Vector3 size, uint color)
    {
        var device = Device(name, size, health: 250);
        device.Add(new AreaOfEffectBuffApplier { _buffReceiverTypes = [BuffReceiverType.Character] });
        AddDisc(device, color);
        return device;
    }

    /// <summary>
    /// Adds to the kitchen it is given and returns that same object, so that it can wrap Helping in
    /// Build.
    /// </summary>
    private static SceneObject Steaming(SceneObject kitchen)
    {
        var steam = kitchen
            .AddChild("Steam")
            .Add(
                new ParticleSystem
                {
                    SharedMaterial = Sprites.Puff,
                    CastsShadows = false,
                    Settings = new()
                    {
                        Loops = true,
                        Rate = 9,
                        Spread = 16,
                        Speed = new(0.25f, 0.5f),
                        Size = new(0.1f, 0.2f),
                        Spin = 30,
                        Lifetime = new(0.9f, 1.6f),
                        SizeOverLife = Curve.Linear((0, 0.4f), (1, 1.8f)),
                        ColorOverLife = new Gradient(
                            (0, Color.Hex(0xE8EAEC, 0)),
                            (0.2f, Color.Hex(0xE8EAEC, 0.3f)),
                            (1, Color.Hex(0xE8EAEC, 0))
                        ),
                    },
                }
            );
        steam.SceneObject.Layer = LayerTable.Default;
        // The pot drawn in DrawKitchen has its axis at x -0.11 and its contents end at 0.272, so
        // the steam begins right above. Move both together.
        steam.Transform.LocalPose = new(new(-0.11f, 0.28f, 0), Quaternion.Euler(-90, 0));
        var simmer = kitchen.AddEmitter(Emitters.Near);
        (simmer.Clip, simmer.Loop, simmer.PlayOnAwake) = (GadgetSounds.Placed.Clip("KitchenLoop"), true, true);
        return kitchen;
    }

    /// <summary>
    /// Sensors differ in size and health alone; the disc has the colour of Gadgets.Signal, which
    /// glows on both drawings.
    /// </summary>
    private static SceneObject Listening(string name, Vector3 size, int health)
    {
        var device = Device(name, size, health);
        device.Add(new NoticeSound { _sounds = GadgetSounds.Placed.Value, _soundName = "SensorPing" });
        device.Add<MotionSensor>();
        AddDisc(device, 0x30F0D0);
        return device;
    }

    private static SceneObject Lurking(string name)
    {
        var device = Device(name, new(0.2f, 0.12f, 0.1f), health: 40);
        device.Add<TriggerBehaviour>();
        device.Add(new NoticeSound { _sounds = GadgetSounds.Placed.Value, _soundName = "TripBeep" });
        // The search runs every 0.1 s and the trigger waits another 0.35 s, so a hostile has up to
        // about 0.45 s between coming into reach and the blast.
        device.Add(
            new RadiusTriggerAbility
            {
                _targetTeamType = TeamType.HostileNonCivilians,
                _radiusCheckRefreshTimeInterval = 0.1f,
                _triggerDelay = 0.35f,
            }
        );
        // The blast is an object of its own, spawned from a template, so it does not vanish with
        // the device that DespawnOnTrigger removes.
        device.Add(new SpawnAndApplyLevelOnTrigger { _template = Blasts.TripBlast.Value });
        device.Add<DespawnOnTrigger>();
        AddDisc(device, 0xFF4A30);
        return device;
    }

    /// <summary>It can be shot at, and bullets alone meet it.</summary>
    private static SceneObject Device(string name, Vector3 size, int health)
    {
        var root = Gadgets.Build(name);
        root.Layer = GameLayers.Deployables;
        // All calls Require for this component on the root, so it has to sit here and not on a
        // child.
        root.Add<NetworkObject>();
        root.Add<NetworkTransform>();
        root.Add<StatRegistry>();
        // The maximum health comes from this provider; HitPoints below is given no number itself.
        root.Add(new StaticHitPointStatProvider { _hitPointStats = new() { MaxHealth = health } });
        root.Add<TeamOwner>();
        root.Add<HitPoints>();
        root.Add(new DamageReceiver { _killType = KillType.Deployable });
        root.Add<DamageDealerProxy>();
        AddHitbox(root, "Device", size);
        AddCore(root, name);
        return root;
    }

    /// <summary>A character without legs: the same parts as everybody's aim its firearm, reload it and let it be shot.</summary>
    private static SceneObject Sentry()
    {
        const string name = "DoorWarden";
        var body = CharacterBody.Build(name);
        body.Require<CharacterModelRoot>()._isDeployable = true;
        var stance = body.Require<CharacterStance>();
        // Both stances get the same pivot, so crouching cannot shift the turret's aim.
        stance._standingAimPivotPoint = stance._crouchingAimPivotPoint = new(0, HeadHeight, 0);
        stance._cameraOffset = stance._handsOffset = default;
        body.Add<Loadout>();
        body.Add<HitPoints>();
        body.Add(new DamageReceiver { _killType = KillType.Deployable });
        body.Add<DamageDealerProxy>();
        body.Add<FirearmSimulator>();
        body.Add<DynamicRecoilSimulator>();
        // The box reaches from the ground to 0.75 and thus covers column and gun; the feet, some
        // 0.3 out, lie outside it.
        AddHitbox(body, "Chest", new(0.3f, 0.75f, 0.3f));
        AddCore(body, name);
        body.Add(new SentryGun { _loadout = NpcLoadouts.Carrying("SentryGun", "SentryGun") });
        body.Add<SentryAim>();

        // The root is a character here, so the stand hangs below it as a child. The head is a
        // second child and can turn without the stand.
        body.AddChild(Gadgets.Build(name));
        var head = body.AddChild("Head");
        head.Transform.LocalPosition = new(0, HeadHeight, 0);
        // The rig in the table is shared, so the turret takes a clone; parenting the original
        // would pull it out of the hands of its other users.
        var firearm = head.AddChild(FirearmRigs.ThirdPerson["Tinker"].Value.SceneObject.Clone());
        firearm.Transform.LocalPosition = new(0, 0, 0.04f);
        // The inner Add runs first, so the destruction effect and its smoke exist before the
        // renderer that refers to them. The effect starts disabled. Model and sound bank go by the
        // same firearm name and should be changed together.
        body.Add(
            new SentryGunRenderer
            {
                _head = head.Transform,
                _firearm = firearm.Require<FirearmRenderer>(),
                _destruction = body.Add(
                    new SentryGunDestructionFX
                    {
                        Enabled = false,
                        _headSceneObject = head,
                        _desiredRotation = new(42, 16, 9),
                        _particleFXSceneObject = Smoke(body),
                    }
                ),
                _soundBank = FirearmSounds.Others["Tinker"].Value,
                _sounds = GadgetSounds.Placed.Value,
            }
        );
        return body;
    }

    private static SceneObject Smoke(SceneObject body)
    {
        var smoke = body.AddChild("Smoke");
        // Switched off before the particles are added, so nothing plays while the turret stands
        // whole. Activating this object enables PlayParticleSystemsOnEnable, which starts the
        // puffs.
        smoke.IsActive = false;
        smoke.Transform.LocalPose = new(new(0, HeadHeight, 0), Quaternion.Euler(-90, 0));
        var puffs = smoke.AddParticles(
            "Puffs",
            Sprites.BrightPuff,
            new()
            {
                Loops = true,
                Rate = 26,
                Spread = 14,
                Speed = new(0.5f, 0.9f),
                Size = new(0.24f, 0.42f),
                Spin = 40,
                Lifetime = new(0.8f, 1.5f),
                SizeOverLife = Curve.Linear((0, 0.5f), (1, 2.4f)),
                ColorOverLife = new Gradient(
                    (0, Color.Hex(0x6C6C74, 0)),
                    (0.15f, Color.Hex(0x6C6C74, 0.95f)),
                    (1, Color.Hex(0x6A6A70, 0))
                ),
            }
        );
        // The view leaves out what belongs to the body's own layer.
        puffs.SceneObject.Layer = LayerTable.Default;
        puffs.SceneObject.Add(new PlayParticleSystemsOnEnable { _particleSystems = [puffs] });
        return smoke;
    }

    /// <summary>
    /// The ability's name is also the name of its sound in the placed bank, and a name without a
    /// sheet throws here.
    /// </summary>
    private static void AddCore(SceneObject root, string name)
    {
        root.Add(new AbilityDeployable { _deployableConfig = DeployableSheets.All[name].Value });
        root.Add(new SpawnSound { _sounds = GadgetSounds.Placed.Value, _soundName = name });
    }

    private static void AddHitbox(SceneObject root, string name, Vector3 size)
    {
        var shape = root.AddChild(name);
        shape.Layer = GameLayers.Player;
        // The centre is raised by half the height so that the box stands on the origin: 1.6 high
        // gives a centre at 0.8 and a span from 0 to 1.6. Each call adds another HitboxRoot, so
        // call it once per object.
        root.Add(new HitboxRoot { _hitboxes = [shape.Add(Hitbox.Box(size, new(0, size.Y / 2, 0)))] });
    }

    private static void AddDisc(SceneObject root, uint color)
    {
        var disc = root.AddChild("Reach");
        // Slightly above the ground, or disc and floor would lie in one plane and flicker.
        disc.Transform.LocalPosition = new(0, 0.03f, 0);
        disc.Add(
            new MeshRenderer
            {
                Mesh = Ground.Value,
                SharedMaterial = new($"Reach{color:X}", Shaders.Additive)
                {
                    Albedo = Ring,
                    IsDoubleSided = true,
                    Color = Color.Hex(color),
                },
                CastsShadows = false,
            }
        );
        root.Add(new DeployableAreaOfEffectIndicator { _areaOfEffectSceneObject = disc });
    }
}

/*
 * Builds the networked objects that fly when an ability is thrown: two tins and a knife. All pairs
 * each name with a factory; both recipes start from Body, which gives looks, rigid body, team and
 * trail. A tin bursts through a shared trigger that a fuse or an impact sets off, while the knife
 * carries its own damage component.
 */
using Content.Baking;
using Content.Heist;
using Content.Sounds;
using Content.Stats;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Abilities;

/// <summary>What flies, by the name of its ability.</summary>
[Package("Abilities")]
internal static class Thrown
{
    /// <summary>
    /// The names must also be drawn in Gadgets, as Body looks them up there. Ribbon is set after
    /// this field, so factories may run only once the type is initialised.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<NetworkObject>> All { get; } =
        new Dictionary<string, Func<NetworkObject>>
        {
            ["ShrapnelTin"] = () => Tin("ShrapnelTin", Blasts.ShrapnelBlast, fuse: 2.6f, trail: 0xFF9A48),
            ["FlashTin"] = () => Tin("FlashTin", Blasts.FlashBurst, fuse: 1.7f, trail: 0x9CD0FF, armed: 1),
            ["CobbleKnife"] = Knife,
        }.ToDictionary(each => each.Key, each => new Entry<NetworkObject>(each.Value, $"Flying{each.Key}"));

    /// <summary>
    /// One material for every trail; the colour comes from each renderer.
    /// </summary>
    private static readonly Material Ribbon = new("ThrownTrail", Shaders.Additive) { Emission = 1.2f };

    /// <param name="armed">From then on it bursts at whatever it touches; 0 if it waits for its fuse.</param>
    private static NetworkObject Tin(string name, Entry<NetworkObject> blast, float fuse, uint trail, float armed = 0)
    {
        var root = Body(name, trail, seconds: 0.6f);
        root.Add(
            new BoxCollider
            {
                // A round one would roll on for ten metres.
                Center = new(0, 0.05f, 0),
                Size = new(0.066f, 0.11f, 0.066f),
                Material = new PhysicsMaterial { Friction = 1.2f, Bounciness = 0.2f },
            }
        );
        root.Add<TriggerBehaviour>();
        root.Add(new TriggerAfterDelay { _delay = fuse });
        // Without this part the fuse alone decides. The flash tin arms after 1 s and has a fuse of
        // 1.7 s; since a lasting contact counts too, one that already lies on the ground bursts on
        // arming and does not wait for the fuse.
        if (armed > 0)
        {
            root.Add(new TriggerOnImpact { _delay = armed, _triggerOnCollisionStay = true });
        }

        // The blast is spawned as a separate object, so it outlasts the tin, which the same
        // trigger removes.
        root.Add(new SpawnAndApplyLevelOnTrigger { _template = blast.Value });
        root.Add<DespawnOnTrigger>();
        root.Add(new BounceSound { _sounds = GadgetSounds.Thrown.Value, _soundName = name });
        return root.Require<NetworkObject>();
    }

    private static NetworkObject Knife()
    {
        var root = Body("CobbleKnife", 0xE8F0FF, seconds: 0.25f);
        root.Add<StatRegistry>();
        // Body has to run first, since the trail is looked up among the children it adds.
        root.Add(
            new ProjectileDamage
            {
                _damageId = "CobbleKnife",
                _projectileConfig = ProjectileSheets.CobbleKnife.Value,
                _trail = root.GetInChildren<TrailRenderer>()!,
            }
        );
        // Limits the knife's life to 8 s, even if it hits nothing.
        root.Add(new DespawnAfterDelay { _delay = 8 });
        root.Add<TriggerBehaviour>();
        root.AddNoise(new ProduceNoiseOnTrigger { _isAlerting = false, _isImmediateAlert = false }, Noises.MindedByAll);
        return root.Require<NetworkObject>();
    }

    /// <summary>It passes through people: whom it is thrown over shall not stop it with his capsule.</summary>
    private static SceneObject Body(string name, uint trail, float seconds)
    {
        var root = Gadgets.Build(name);
        root.Layer = GameLayers.Ragdoll;
        root.Add<NetworkObject>();
        root.Add(
            new RigidBody
            {
                Mass = 0.5f,
                Drag = 0.05f,
                AngularDrag = 2.5f,
            }
        );
        root.Add<NetworkRigidBody>();
        root.Add<TeamOwner>();
        root.Add<DamageDealerProxy>();
        // Both colours share one hue and the end has alpha 0, so the trail fades out instead of
        // breaking off.
        root.AddChild("Trail")
            .Add(
                new TrailRenderer
                {
                    SharedMaterial = Ribbon,
                    CastsShadows = false,
                    Lifetime = seconds,
                    Spacing = 0.12f,
                    StartWidth = 0.045f,
                    EndWidth = 0.005f,
                    StartColor = Color.Hex(trail, 0.55f),
                    EndColor = Color.Hex(trail, 0),
                }
            );
        return root;
    }
}

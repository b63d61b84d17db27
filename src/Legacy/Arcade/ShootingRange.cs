using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Effects;
using Legacy.Effects.Pools;
using static Legacy.Effects.SoundParticleTable;
using Material = Engine.Rendering.Material;
using Surface = Legacy.Effects.SoundParticleTable.Material;

namespace Legacy.Arcade;

/// <summary>A gun on a stand that goes on shooting at a steel plate: flashes, spent cases, sparks, holes and damage.</summary>
public sealed class ShootingRange : Component
{
    private const float SecondsPerShot = 0.4f;
    private const float Range = 4;

    [Serialized]
    internal MuzzleFlash _flash = null!;

    [Serialized]
    internal SceneObject _case = null!;

    [Serialized]
    internal Table _impacts = null!;

    private SceneObjectPool<PooledRigidbody> _cases = null!;

    [Corner(x: 26, z: 18.5f, IsOnRoof = true)]
    public static void SteelPlate(SceneObject corner)
    {
        corner
            .AddBox("RangeGround", new(0, 0.03f, 0), new(4, 0.06f, 1.2f), 0x30343C)
            .SceneObject.Add(new BoxCollider { Size = new(4, 0.06f, 1.2f) });
        corner.AddBox("RangeStand", new(-1.6f, 0.55f, 0), new(0.12f, 1.1f, 0.12f), 0x50565E);
        corner.AddBox("Receiver", new(-1.5f, 1.2f, 0), new(0.5f, 0.16f, 0.07f), 0x22262C);
        corner.AddBox("Barrel", new(-1.05f, 1.23f, 0), new(0.4f, 0.04f, 0.04f), 0x22262C);

        var muzzle = corner.AddChild("Muzzle");
        muzzle.Transform.LocalPose = new(new(-0.82f, 1.23f, 0), Quaternion.Euler(0, 90));
        muzzle.AddBox("Flame", new(0, 0, 0.08f), new(0.08f, 0.03f, 0.2f), 0xFFC860, glow: 12);
        muzzle.AddBox("Flame", new(0, 0, 0.06f), new(0.12f, 0.06f, 0.12f), 0xFFE0A0, glow: 12);
        var light = muzzle.Add(new Light { Color = Color.Hex(0xFFC070) });
        var flash = new MuzzleFlash { m_FlashDuration = 0.08f };
        flash.m_MuzzleFlashLights.Add(new() { m_Light = light, m_InitialIntensity = 6 });

        var plate = corner.AddBox("RangePlate", new(1.6f, 1.2f, 0), new(0.05f, 1, 0.9f), 0x8A97A0).SceneObject;
        plate.Add(new BoxCollider { Size = new(0.05f, 1, 0.9f) });
        plate.Add(new SoundParticleMaterial { m_Material = Surface.Metal });
        plate.Add(
            new RangeTarget { m_SP = 40, _sign = corner.AddSign("100", new(1.5f, 1.95f, -0.1f), 0.16f, 0x60FF90) }
        );

        corner.Add(
            new DecalSystemManager
            {
                m_Decals = [new() { m_Material = Surface.Metal, m_DecalTemplates = [MakeHole()] }],
            }
        );
        corner.Add(
            new ShootingRange
            {
                _flash = muzzle.Add(flash),
                _case = MakeCase(),
                _impacts = new()
                {
                    m_Items =
                    [
                        new()
                        {
                            m_Material = Surface.Metal,
                            m_DefaultParticleAndSound = new() { m_Particles = [MakeSparks()] },
                        },
                    ],
                },
            }
        );
    }

    /// <summary>Shoots once, from the muzzle.</summary>
    public void Shoot()
    {
        var muzzle = _flash.Transform;
        _flash.Flash();
        _cases.Acquire(muzzle.TransformPoint(new(0, 0.02f, -0.6f)), muzzle.Rotation)?.Activate();
        var spread = new Vector3(Application.Random.Range(-0.1f, 0.1f), Application.Random.Range(-0.1f, 0.1f), 1);
        var way = Vector3.Normalize(muzzle.TransformDirection(spread));
        if (!Application.Physics.Raycast(muzzle.Position, way, Range, LayerMask.All, out var hit))
        {
            return;
        }

        var target = hit.Collider.SceneObject;
        var surface = target.Get<SoundParticleMaterial>()?.GetMaterial ?? Surface.Default;
        var away = Quaternion.LookRotation(hit.Normal);
        target
            .Get<RangeTarget>()
            ?.DoDamage(20, DestructionDefs.DamageType.ShotMedium, new(this, muzzle, way, new(hit)), false);
        DecalSystemManager.CreateDecal(surface, hit.Point, away, 1);
        _impacts
            .m_Items.Find(item => item.m_Material == surface)
            ?.m_DefaultParticleAndSound.ParticlePool?.Acquire(hit.Point, away)
            ?.Activate();
    }

    protected override void Awake()
    {
        _cases = new(5, [_case], null, this);
        foreach (var impact in _impacts.m_Items.Select(item => item.m_DefaultParticleAndSound))
        {
            impact.ParticlePool = new(3, [.. impact.m_Particles], null, this);
        }
    }

    protected override void Start() => StartRoutine(KeepShooting());

    private static SceneObject MakeHole()
    {
        var hole = new SceneObject("BulletHole");
        hole.AddBox("Hole", default, new(0.5f, 0.5f, 0.04f), 0x08090A);
        hole.Add(new PooledSceneObject { m_ReturnToPoolAfter = 1.5f });
        return hole;
    }

    private static SceneObject MakeCase()
    {
        var (spent, size) = (new SceneObject("Case"), new Vector3(0.03f, 0.03f, 0.08f));
        spent.AddBox("Brass", default, size, 0xD8A040);
        spent.Add(new BoxCollider { Size = size });
        spent.Add(new RigidBody { Mass = 0.05f });
        spent.Add(new PooledRigidbody { m_InitialVelocity = new(1.2f, 2.2f, -0.4f), m_angularVelocity = new(9, 4, 0) });
        return spent;
    }

    private static SceneObject MakeSparks()
    {
        var sparks = new SceneObject("Sparks");
        var root = sparks.AddChild("Root");
        root.Add(
            new ParticleSystem
            {
                SharedMaterial = new Material("Spark", Shaders.Additive) { Color = Color.Hex(0xFFB050) },
                Settings = new()
                {
                    Duration = 0.4f,
                    Burst = 14,
                    Spread = 70,
                    Lifetime = new(0.1f, 0.4f),
                    Speed = new(1, 5),
                    Size = new(0.015f),
                    Stretch = 0.02f,
                    Gravity = 1,
                },
            }
        );
        root.Add<SetCustomDataOnParticles>();
        sparks.Add(new PooledParticle { m_RootParticle = root });
        return sparks;
    }

    private IEnumerable<Wait> KeepShooting()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsPerShot);
            Shoot();
        }
    }
}

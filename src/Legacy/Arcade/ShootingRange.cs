/*
 * Keeps a gun firing at a steel plate. SteelPlate builds the scenery and hands the component its
 * muzzle and a model of a spent case; Awake makes the pool of cases from that model, and Start
 * begins the loop that calls Shoot. A shot flashes, throws out a case and casts a ray, and only a
 * hit goes on to damage and impact effects.
 */
using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Legacy.Arcade.Match;
using Legacy.Characters;
using Legacy.Effects;
using Legacy.Effects.Pools;
using static Legacy.Effects.SoundParticleTable;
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

    private SceneObjectPool<PooledRigidbody> _cases = null!;

    [Corner(x: 26, z: 18.5f, IsOnRoof = true)]
    public static void SteelPlate(SceneObject corner)
    {
        // The collider repeats the size of the visible box, here and on the plate below, so the
        // two must be changed together.
        corner
            .AddBox("RangeGround", new(0, 0.03f, 0), new(4, 0.06f, 1.2f), 0x30343C)
            .SceneObject.Add(new BoxCollider { Size = new(4, 0.06f, 1.2f) });
        corner.AddBox("RangeStand", new(-1.6f, 0.55f, 0), new(0.12f, 1.1f, 0.12f), 0x50565E);
        corner.AddBox("Receiver", new(-1.5f, 1.2f, 0), new(0.5f, 0.16f, 0.07f), 0x22262C);
        corner.AddBox("Barrel", new(-1.05f, 1.23f, 0), new(0.4f, 0.04f, 0.04f), 0x22262C);

        var flash = corner.AddMuzzle(new(-0.82f, 1.23f, 0));
        // Turns the muzzle's forward direction from +z to +x, towards the plate. Shoot takes both
        // its aim and the place of the case from this transform.
        flash.Transform.LocalRotation = Quaternion.Euler(0, 90);

        var plate = corner.AddBox("RangePlate", new(1.6f, 1.2f, 0), new(0.05f, 1, 0.9f), 0x8A97A0).SceneObject;
        plate.Add(new BoxCollider { Size = new(0.05f, 1, 0.9f) });
        plate.Add(new SoundParticleMaterial { m_Material = Surface.Metal });
        // Has to sit on the same object as the collider, because Shoot looks for it on the object
        // that the ray hit.
        plate.Add(
            new RangeTarget { m_SP = 40, _sign = corner.AddSign("100", new(1.5f, 1.95f, -0.1f), 0.16f, 0x60FF90) }
        );

        var duck = corner.AddBox("RangeDuck", new(-1.7f, 0.3f, 0.45f), new(0.26f, 0.2f, 0.08f), 0xFFD24A).SceneObject;
        duck.AddBox("RangeDuckHead", new(0.12f, 0.16f, 0), new(0.14f, 0.14f, 0.08f), 0xFFD24A);
        // The end points are children of the corner and not of the duck, so they stay put while it
        // moves. The first is where the duck already stands.
        var (start, end) = (corner.AddChild("DuckStart"), corner.AddChild("DuckEnd"));
        (start.Transform.LocalPosition, end.Transform.LocalPosition) = (
            new(-1.7f, 0.3f, 0.45f),
            new(2.7f, 0.3f, 0.45f)
        );
        duck.Add(
            new MovementAnimation
            {
                m_MovementSpeed = 0.9f,
                m_PointA = start.Transform,
                m_PointB = end.Transform,
            }
        );

        corner.AddChild(Impacts.Build());
        corner.Add(new ShootingRange { _flash = flash, _case = MakeCase() });
    }

    /// <summary>Shoots once, from the muzzle.</summary>
    public void Shoot()
    {
        var muzzle = _flash.Transform;
        _flash.Flash();
        // The case appears 0.6 behind the muzzle, which is at the receiver. If the pool has none
        // to give, the shot goes on without it.
        _cases.Acquire(muzzle.TransformPoint(new(0, 0.02f, -0.6f)), muzzle.Rotation)?.Activate();
        // Strays by up to 0.1 to each side for every 1 forward. The plate is about 2.4 away, so a
        // shot lands at most 0.24 off in height or width and stays on it.
        var spread = new Vector3(Application.Random.Range(-0.1f, 0.1f), Application.Random.Range(-0.1f, 0.1f), 1);
        var way = Vector3.Normalize(muzzle.TransformDirection(spread));
        // A miss within the range leaves neither damage nor a mark.
        if (!Application.Physics.Raycast(muzzle.Position, way, Range, LayerMask.All, out var hit))
        {
            return;
        }

        var target = hit.Collider.SceneObject;
        target
            .Get<RangeTarget>()
            ?.DoDamage(20, DestructionDefs.DamageType.ShotMedium, new(this, muzzle, way, new(hit)), false);
        HitEffects.Instance?.Show(
            HitEffects.SurfaceOf(hit.Collider),
            DestructionDefs.DamageType.ShotMedium,
            hit.Point,
            Quaternion.LookRotation(hit.Normal)
        );
    }

    protected override void Awake() => _cases = new(5, [_case], null, this);

    protected override void Start() => StartRoutine(KeepShooting());

    /// <summary>
    /// Makes the model for the pool; it is not placed in the corner itself. Brass and collider
    /// share one size.
    /// </summary>
    private static SceneObject MakeCase()
    {
        var (spent, size) = (new SceneObject("Case"), new Vector3(0.03f, 0.03f, 0.08f));
        spent.AddBox("Brass", default, size, 0xD8A040);
        spent.Add(new BoxCollider { Size = size });
        spent.Add(new RigidBody { Mass = 0.05f });
        spent.Add(new PooledRigidbody { m_InitialVelocity = new(1.2f, 2.2f, -0.4f), m_angularVelocity = new(9, 4, 0) });
        return spent;
    }

    private IEnumerable<Wait> KeepShooting()
    {
        while (true)
        {
            // Waits first, so the first shot falls one interval after the start.
            yield return Wait.Seconds(SecondsPerShot);
            Shoot();
        }
    }
}

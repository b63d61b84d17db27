/*
 * Holds the networked objects that fill a benchmark session: a patroller that moves by itself, an
 * avatar steered by input, a prop that only carries state, and a stroller that drives a real
 * character controller. Their Template methods build the object that is registered with a session
 * and then spawned from. Patroller and Stroller act only where they have state authority, while
 * Avatar acts wherever input for the tick is found.
 */
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;

namespace Benchmarks.Net;

/// <summary>Runs in circles with fifteen hitboxes and a character's worth of state, ten words of which change each tick.</summary>
[TickBefore(typeof(HitboxManager))]
internal sealed partial class Patroller : NetworkBehaviour
{
    [Networked]
    private partial Vector3 Velocity { get; set; }

    [Networked]
    private partial float Stride { get; set; }

    [Networked]
    private partial float Pitch { get; set; }

    [Networked]
    private partial int Wounds { get; set; }

    /// <summary>
    /// Tick leaves this alone, so it adds to the size of the state and not to what changes in a
    /// tick.
    /// </summary>
    [Networked(Capacity = 46)]
    private partial NetworkArray<int> Gear { get; }

    public static Patroller Template()
    {
        var patroller = Support.Networked.Template(nameof(Patroller), new Patroller(), new NetworkTransform(), new HitboxRoot());
        foreach (var bone in Enumerable.Range(0, 15))
        {
            var limb = patroller.SceneObject.AddChild("Limb").Add(Hitbox.Capsule(Vector3.UnitY * -0.1f, Vector3.UnitY * 0.1f, 0.1f));
            // Stacks the limbs 0.12 apart, from 0 up to 1.68 for the last.
            limb.Transform.LocalPosition = Vector3.UnitY * bone * 0.12f;
        }

        return patroller;
    }

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            // The id shifts the phase, so that patrollers spawned together don't move in step.
            var phase = Runner.SimulationTime + Object.Id.Raw;
            var (sin, cos) = MathF.SinCos(phase);
            (Velocity, Stride, Pitch) = (4 * new Vector3(cos, 0, sin), Stride + Runner.DeltaTime, 40 * MathF.Sin(2 * phase));
            Transform.Pose = new Pose(Transform.Position + Velocity * Runner.DeltaTime, Quaternion.CreateFromAxisAngle(Vector3.UnitY, phase));
            // Adds a wound once in 60 ticks, at a tick that depends on the id: id 7 is wounded at
            // ticks 53 and 113.
            Wounds += (Runner.Tick + Object.Id.Raw) % 60 == 0 ? 1 : 0;
        }
    }
}

/// <summary>Goes where its player steers.</summary>
internal sealed partial class Avatar : NetworkBehaviour
{
    [Networked]
    private partial Vector3 Velocity { get; set; }

    [Networked(Capacity = 50)]
    private partial NetworkArray<int> Gear { get; }

    public static Avatar Template() => Support.Networked.Template(nameof(Avatar), new Avatar(), new NetworkTransform());

    protected override void Tick()
    {
        if (TryGetInput<Vector3>(out var stick))
        {
            // A smoothed approach to the wanted velocity, which is five times the stick. With the
            // stick let go but input still arriving, a fifth of the speed is lost in a tick: 5, 4,
            // 3.2.
            Velocity += (5 * stick - Velocity) * 0.2f;
            Transform.Position += Velocity * Runner.DeltaTime;
        }
    }
}

/// <summary>Just stands there, as most networked things of a level do.</summary>
internal sealed partial class Prop : NetworkBehaviour
{
    [Networked(Capacity = 16)]
    private partial NetworkArray<int> Loot { get; }

    public static Prop Template() => Support.Networked.Template(nameof(Prop), new Prop(), new NetworkTransform());
}

/// <summary>Of every five seconds, walks straight on for three, turns for one and stands for one.</summary>
[TickBefore(typeof(NetworkCharacter))]
internal sealed class Stroller : SimulationBehaviour
{
    private CharacterController _controller = null!;

    /// <summary>
    /// Awake requires the CharacterController that is added here.
    /// </summary>
    public static Stroller Template() =>
        Support.Networked.Template(nameof(Stroller), new Stroller(), new NetworkCharacter(), new CharacterController(), new GroundProcessor(), new AirProcessor());

    protected override void Awake() => _controller = SceneObject.Require<CharacterController>();

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            // The cast cuts off the fraction before the remainder is taken, which gives a whole
            // second from 0 to 4. The id shifts the cycle: id 10 starts at 3.7, so it is turning
            // at first and stands half a second later, at 4.2.
            var second = (int)(Runner.SimulationTime + Object.Id.Raw * 0.37f) % 5;
            _controller.AddLookRotation(0, second == 3 ? 1.7f : 0);
            // Only second 4 stops the walk. In second 3 it goes on along the turning look
            // direction, which makes a curve.
            _controller.SetInputDirection(second == 4 ? Vector3.Zero : _controller.FixedData.LookDirection);
        }
    }
}

/*
 * Gives the session a moving target with hitboxes whose state changes in every tick. Template
 * builds the object with its limbs, and Tick moves it where it has state authority. It ticks
 * before the HitboxManager, so the new pose is set by the time the manager's turn comes.
 */
using Engine.Mathematics;
using Engine.Net;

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

    [Networked(Capacity = 46)]
    private partial NetworkArray<int> Gear { get; }

    public static Patroller Template()
    {
        var patroller = Support.Networked.Template(
            nameof(Patroller),
            new Patroller(),
            new NetworkTransform(),
            new HitboxRoot()
        );
        foreach (var bone in Enumerable.Range(0, 15))
        {
            var limb = patroller
                .SceneObject.AddChild("Limb")
                .Add(Hitbox.Capsule(Vector3.UnitY * -0.1f, Vector3.UnitY * 0.1f, 0.1f));
            // Limb 0 sits at the root and limb 14 at 1.68. Neighbours overlap, as a capsule is
            // longer than the 0.12 between them.
            limb.Transform.LocalPosition = Vector3.UnitY * bone * 0.12f;
        }

        return patroller;
    }

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            // Time in seconds serves as an angle, so a round takes about 6.3 s, and at speed 4 the
            // circle has a radius of about 4.
            var phase = Runner.SimulationTime + Object.Id.Raw;
            var (sin, cos) = MathF.SinCos(phase);
            (Velocity, Stride, Pitch) = (
                4 * new Vector3(cos, 0, sin),
                Stride + Runner.DeltaTime,
                40 * MathF.Sin(2 * phase)
            );
            Transform.Pose = new Pose(
                Transform.Position + Velocity * Runner.DeltaTime,
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, phase)
            );
            // The id spreads the wounds of different patrollers over different ticks.
            Wounds += (Runner.Tick + Object.Id.Raw) % 60 == 0 ? 1 : 0;
        }
    }
}

/*
 * Moves a networked object by its player's input; a tick without input leaves both velocity and
 * position as they were.
 */
using Engine.Net;

namespace Benchmarks.Net;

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
            // Closes a fifth of the gap to five times the stick: from rest, speed goes 1, then
            // 1.8.
            Velocity += (5 * stick - Velocity) * 0.2f;
            Transform.Position += Velocity * Runner.DeltaTime;
        }
    }
}

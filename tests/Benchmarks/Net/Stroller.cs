/*
 * Steers a character controller by the clock, without a player; it ticks before NetworkCharacter,
 * so the look and direction set here are ready when that one ticks.
 */
using Engine.Net;
using Engine.Physics;

namespace Benchmarks.Net;

/// <summary>Of every five seconds, walks straight on for three, turns for one and stands for one.</summary>
[TickBefore(typeof(NetworkCharacter))]
internal sealed class Stroller : SimulationBehaviour
{
    private CharacterController _controller = null!;

    public static Stroller Template() =>
        Support.Networked.Template(
            nameof(Stroller),
            new Stroller(),
            new NetworkCharacter(),
            new CharacterController(),
            new GroundProcessor(),
            new AirProcessor()
        );

    protected override void Awake() => _controller = SceneObject.Require<CharacterController>();

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            // Seconds 0 to 2 go straight, 3 walks on while turning, and 4 stands. The id times
            // 0.37 keeps strollers from doing the same at once.
            var second = (int)(Runner.SimulationTime + Object.Id.Raw * 0.37f) % 5;
            _controller.AddLookRotation(0, second == 3 ? 1.7f : 0);
            _controller.SetInputDirection(second == 4 ? Vector3.Zero : _controller.FixedData.LookDirection);
        }
    }
}

using Engine.Content;
using Engine.Injection;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets a thrown thing be heard when it strikes something. Only the authority has its collisions, so it goes by the jolt.</summary>
public sealed class BounceSound : SimulationBehaviour
{
    /// <summary>Metres a second by which its velocity leaps.</summary>
    private const float LeastJolt = 2;
    private const float SecondsBetween = 0.12f;

    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Serialized, SoundOf(nameof(_sounds))]
    internal string _soundName = "";

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    private Vector3 _position;
    private Vector3 _velocity;
    private float _quietUntil;

    protected override void Spawned() =>
        (_position, _velocity, _quietUntil) = (Transform.Position, Vector3.Zero, Clock.Time + SecondsBetween);

    protected override void Render()
    {
        if (Clock.DeltaTime <= 0)
        {
            return;
        }

        var velocity = (Transform.Position - _position) / Clock.DeltaTime;
        if (
            Clock.Time > _quietUntil
            && Vector3.Distance(velocity, _velocity) > LeastJolt
            && _soundManager?.TryGetSoundPlayer(_sounds, _soundName, out var player) == true
        )
        {
            player.Play3D(Transform.Position);
            _quietUntil = Clock.Time + SecondsBetween;
        }

        (_position, _velocity) = (Transform.Position, velocity);
    }
}

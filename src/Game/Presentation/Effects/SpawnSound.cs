/*
 * Plays one named sound of a bank at the object's position when it is spawned.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets a thing be heard as it is set up.</summary>
public sealed class SpawnSound : SimulationBehaviour
{
    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Serialized, SoundOf(nameof(_sounds))]
    internal string _soundName = "";

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    protected override void Spawned()
    {
        // Without a manager the call gives null, which is not true, so the thing spawns silently,
        // as when no player is found.
        if (_soundManager?.TryGetSoundPlayer(_sounds, _soundName, out var player) == true)
        {
            player.Play3D(Transform.Position);
        }
    }
}

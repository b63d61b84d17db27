using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Plays the sounds of the tour, and knows which belong to which surface.</summary>
public sealed class TourSounds : Component
{
    private const float StepReach = 0.5f;

    private readonly Dictionary<(SoundBankAsset, string), SoundManager.SoundPlayer> _players = [];

    [Serialized]
    internal SoundManager _manager = null!;

    [Serialized]
    internal Dictionary<PhysicsMaterial, SoundBankAsset> _surfaces = [];

    [Serialized]
    internal SoundBankAsset _otherSurfaces = null!;

    public void Play(SoundBankAsset bank, string sound, Vector3 position, float delay = 0, float volume = 1)
    {
        if (!_players.TryGetValue((bank, sound), out var player))
        {
            player = _players[(bank, sound)] = _manager.GetSoundPlayer(bank, sound);
        }

        player.Play3D(position, delay, volume);
    }

    /// <summary>"Crouch", "Walk", "Run" or "Land", on whatever lies under the feet.</summary>
    public void PlayStep(string sound, Vector3 feet, float volume = 1)
    {
        var from = feet + StepReach * Vector3.UnitY;
        if (
            Application.Physics.Raycast(
                from,
                -Vector3.UnitY,
                2 * StepReach,
                LayerMaskCache.DefaultLayerMask,
                out var hit
            )
        )
        {
            Play(BankOf(hit.Collider), sound, feet, volume: volume * NoiseOf(sound));
        }
    }

    public void PlayImpact(RaycastHit hit)
    {
        // A moment late, or the shot would drown it.
        const float Delay = 0.04f;
        Play(BankOf(hit.Collider), "BulletImpact", hit.Point, Delay);
    }

    /// <summary>Steps are made for a character whose stance turns them down.</summary>
    private static float NoiseOf(string step) =>
        step switch
        {
            "Crouch" => 0.2f,
            "Walk" => 0.4f,
            "Run" => 0.7f,
            _ => 1,
        };

    private SoundBankAsset BankOf(Collider collider) =>
        collider.Material is { } material ? _surfaces.GetValueOrDefault(material, _otherSurfaces) : _otherSurfaces;
}

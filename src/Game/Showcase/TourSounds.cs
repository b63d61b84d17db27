/*
 * Looks for the ground under somebody's feet, picks the sound bank for its material and plays that
 * bank's walking sound at the feet. A player is made when a bank is first needed and kept in
 * _players, so surfaces that share a bank share a player too.
 */
using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Plays the steps of the bank's people on whatever lies under their feet.</summary>
public sealed class TourSounds : Component
{
    private const float StepReach = 0.5f;

    /// <summary>Steps are made for a character whose stance turns them down.</summary>
    private const float StepVolume = 0.28f;

    private readonly Dictionary<SoundBankAsset, SoundManager.SoundPlayer> _players = [];

    [Serialized]
    internal SoundManager _manager = null!;

    [Serialized]
    internal Dictionary<PhysicsMaterial, SoundBankAsset> _surfaces = [];

    [Serialized]
    internal SoundBankAsset _otherSurfaces = null!;

    public void PlayStep(Vector3 feet)
    {
        // Starting half a metre up and reaching one metre down finds ground up to 0.5 m above or
        // below the feet, so feet sunk slightly into the floor still sound.
        var from = feet + StepReach * Vector3.UnitY;
        var mask = LayerMaskCache.DefaultLayerMask;
        if (!Application.Physics.Raycast(from, -Vector3.UnitY, 2 * StepReach, mask, out var hit))
        {
            return;
        }

        var bank = BankOf(hit.Collider);
        if (!_players.TryGetValue(bank, out var player))
        {
            player = _players[bank] = _manager.GetSoundPlayer(bank, PhysicMaterialFXLookup.WalkSoundName);
        }

        player.Play3D(feet, volumeMultiplier: StepVolume);
    }

    /// <summary>
    /// A collider without a material, or with one missing from the table, gets the bank for other
    /// surfaces.
    /// </summary>
    private SoundBankAsset BankOf(Collider collider) =>
        collider.Material is { } material ? _surfaces.GetValueOrDefault(material, _otherSurfaces) : _otherSurfaces;
}

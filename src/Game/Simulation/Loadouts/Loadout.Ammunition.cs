/*
 * Keeps the rounds of both firearm slots in NetworkAmmunitionStates and publishes them to the
 * model. ResetFirearms marks slots in _needsRefill, and Refill, run at the end of Tick, fills a
 * marked slot once its base stats exist. PublishAmmunition is the change method of the states and
 * also runs after the firearms are resolved, since the fill ratio depends on both.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout
{
    private readonly bool[] _needsRefill = new bool[NumFirearms];

    /// <summary>How full of rounds both firearms are together, from 0 to 1.</summary>
    public float PercentAmmoFull { get; private set; } = 1;

    public int AmmoInMagazine => EquippedAmmunition.AmmoInMagazine;

    public int AmmoInInventory => EquippedAmmunition.AmmoInInventory;

    private NetworkAmmunitionState EquippedAmmunition =>
        TryGetEquippedFirearmIndex(out var index) ? NetworkAmmunitionStates[index] : default;

    /// <summary>
    /// Reads and changes the equipped firearm's rounds. With nothing equipped it has none and keeps none.
    /// </summary>
    public ModifyNetworkArrayScope<NetworkAmmunitionState> GetEquippedAmmoStateScope() =>
        TryGetEquippedFirearmIndex(out var index) ? new(NetworkAmmunitionStates, index) : default;

    /// <summary>
    /// An unlimited reserve is -1 and so differs from the default; such a firearm never counts as
    /// out.
    /// </summary>
    public bool IsCompletelyOutOfAmmo() =>
        NetworkAmmunitionStates[0] == default && NetworkAmmunitionStates[1] == default;

    /// <summary>Changes the reserve of each firearm, within what it holds. An unlimited one stays so.</summary>
    public void RestoreOrRemoveAmmo(int amount)
    {
        var states = NetworkAmmunitionStates;
        for (var slot = 0; slot < NumFirearms; slot++)
        {
            // Skips a slot without stats and one whose reserve is unlimited (-1).
            if (_baseFirearmStats[slot] is { InventorySize: >= 0 and var most })
            {
                // The sum is taken as a long so that a huge amount cannot overflow. With 80 in
                // reserve, room for 90 and an amount of 30, the result is 90; with -100 it is 0.
                var reserve = Math.Clamp((long)states[slot].AmmoInInventory + amount, 0, most);
                states[slot] = states[slot] with { AmmoInInventory = (int)reserve };
            }
        }
    }

    private void Refill()
    {
        var states = NetworkAmmunitionStates;
        for (var slot = 0; slot < NumFirearms; slot++)
        {
            // A slot whose stats are not resolved yet keeps its mark and is tried again in the
            // next tick.
            if (_needsRefill[slot] && _baseFirearmStats[slot] is { } stats)
            {
                // The magazine count is a byte: a size of 300 is stored as 255 instead of wrapping
                // round to 44.
                states[slot] = new(byte.CreateSaturating(stats.MagazineSize), stats.InventorySize);
                _needsRefill[slot] = false;
            }
        }
    }

    private void PublishAmmunition()
    {
        var (rounds, capacity) = (0, 0);
        for (var slot = 0; slot < NumFirearms; slot++)
        {
            var state = NetworkAmmunitionStates[slot];
            _model.AmmoModels[slot].AmmoInMagazine.Value = state.AmmoInMagazine;
            _model.AmmoModels[slot].AmmoInInventory.Value = state.AmmoInInventory;
            // A slot without stats adds to neither sum, so it does not lower the ratio.
            if (_baseFirearmStats[slot] is { } stats)
            {
                rounds += Math.Max(state.AmmoInInventory + state.AmmoInMagazine, 0);
                capacity += Math.Max(stats.InventorySize + stats.MagazineSize, 0);
            }
        }

        // 15 + 45 rounds of 30 + 90 give 60 / 120 = 0.5. With no capacity at all the result is 1,
        // which also avoids a division by zero.
        PercentAmmoFull = capacity == 0 ? 1 : (float)rounds / capacity;
    }
}

/*
 * Gives firearm code access to the equipped firearm's id and rounds through IFirearmSupply, on the
 * loadout's own networked state.
 */
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout : IFirearmSupply
{
    /// <summary>
    /// The typed default is null; a plain default here would be an empty ShortId.
    /// </summary>
    ShortId? IFirearmSupply.EquippedFirearmId =>
        TryGetEquippedFirearmAssets(out var assets) ? assets.ShortId : default(ShortId?);

    NetworkAmmunitionState IFirearmSupply.Ammunition
    {
        get => EquippedAmmunition;
        set
        {
            using var scope = GetEquippedAmmoStateScope();
            scope.Element = value;
        }
    }
}

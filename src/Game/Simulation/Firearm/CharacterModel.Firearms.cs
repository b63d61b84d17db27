/*
 * Looks up the character's firearm parts once, when the model is built, and keeps them and their
 * models for the UI; a part that the character lacks leaves its property null.
 */
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public FirearmSimulator? FirearmSimulator { get; } = character.Get<FirearmSimulator>();
    public FirearmSimulator.Model? FirearmSimulatorModel { get; } = character.Get<FirearmSimulator>()?.GetModel();
    public Loadout? Loadout { get; } = character.Get<Loadout>();
    public Loadout.Model? LoadoutModel { get; } = character.Get<Loadout>()?.GetModel();
    public AutoFire.Model? AutoFireModel { get; } = ModelOf<AutoFire.Model>(character);
}

using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component beside a <see cref="Loadout"/> that hears, on every peer, when an item has been looked up.</summary>
public interface IFollowLoadout
{
    /// <summary>
    /// Called when the character is known and its base stats are set: the moment for the class ability and the voice.
    /// </summary>
    void OnCharacterResolved(CharacterAssets character) { }

    /// <summary>Called once for each armour that is put on: the moment to fill the hit points.</summary>
    void OnBodyArmourResolved() { }

    void OnThrowableResolved(AbilityConfig throwable, int level) { }

    /// <summary>Where the character is decided or predicted, but not in a repeated tick.</summary>
    void OnFirearmSwapped() { }
}

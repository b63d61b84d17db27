/*
 * Numbers the characters in blocks by side; HasName tests ranges of these numbers, so renumbering
 * one can change whether it counts as named.
 */
namespace Legacy.Characters;

public static partial class PlayerDefs
{
    public enum PlayerCharacter
    {
        Unknown = 0,

        // Heisters.
        Tavrin = 1,
        Oskel = 2,
        Ludrik = 3,
        Benvar = 4,
        Ithel = 5,
        Sarrow = 6,
        Quillon = 10,

        // Enforcers.
        Harrick = 100,
        Brundt = 101,
        Vesna = 102,
        Corvane = 103,
        Maddock = 104,
        Isolde = 105,

        // Special units.
        Anvil = 200,
        Wisp = 201,
    }
}

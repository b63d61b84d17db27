/*
 * Registers characters by side, and turns characters into names and back. AddCharacter fills lists
 * held by the current application. The naming methods accept only the twelve characters that pass
 * HasName and build on the names of the enum members, so renaming a member changes its id and its
 * text key.
 */
using Engine;
using Legacy.Texts;

namespace Legacy.Characters;

public static partial class PlayerDefs
{
    public const string ITEM_NAME_PREFIX = "Item_Name_";

    /// <summary>In the order in which they were added, and so often.</summary>
    public static IReadOnlyList<PlayerCharacter> CharacterList => Current.All;

    /// <summary>
    /// A live view: later additions show up in it, and adding during a loop over it breaks the
    /// loop.
    /// </summary>
    public static IReadOnlyList<PlayerCharacter> CharacterListHeisters => Current.Heisters;
    public static IReadOnlyList<PlayerCharacter> CharacterListCops => Current.Cops;

    private static Lists Current => Application.Current.Facility<Lists>();

    public static void AddCharacter(PlayerCharacter inCharacter, bool isHeister)
    {
        // This list takes duplicates, the sides do not: adding Tavrin twice as a heister gives two
        // entries here and one in Heisters.
        Current.All.Add(inCharacter);
        var side = isHeister ? Current.Heisters : Current.Cops;
        if (!side.Contains(inCharacter))
        {
            side.Add(inCharacter);
        }
    }

    /// <summary>Nothing, with a warning, for a character without a name of its own.</summary>
    public static string GetCharacterIdFromPlayerCharacter(PlayerCharacter inCharacter)
    {
        // Quillon, at 10, is outside 1 to 6 and so gets the warning and an empty string.
        if (HasName(inCharacter))
        {
            return $"{inCharacter}";
        }

        Application.Current.Log.Warning($"PlayerCharacter {inCharacter} not available in name Dictionary");
        return "";
    }

    /// <summary>
    /// Tavrin is looked up as Item_Name_Tavrin; if that text is null or empty, the answer is
    /// "Tavrin". Wisp fails HasName and gives "Wisp" without a lookup.
    /// </summary>
    public static string GetName(PlayerCharacter inCharacter) =>
        HasName(inCharacter) && TextBase.GetRaw($"{ITEM_NAME_PREFIX}{inCharacter}") is { Length: > 0 } name
            ? name
            : $"{inCharacter}";

    /// <summary>
    /// The match is exact: "tavrin" gives null, and so does "Anvil", a member that fails HasName.
    /// </summary>
    public static PlayerCharacter? GetPlayerCharacterFromName(string inShortName)
    {
        foreach (var character in Enum.GetValues<PlayerCharacter>())
        {
            if (HasName(character) && $"{character}" == inShortName)
            {
                return character;
            }
        }

        Application.Current.Log.Error(
            "Trying to get the player character from a non existent name: "
                + $"full item name: {ITEM_NAME_PREFIX}{inShortName}, short item name: {inShortName}"
        );
        return null;
    }

    /// <summary>
    /// False also for characters without a name, such as Anvil, so it does not by itself mean a
    /// woman.
    /// </summary>
    public static bool GetIsMaleForCharacter(PlayerCharacter inCharacter) =>
        HasName(inCharacter)
        && inCharacter
            is not (PlayerCharacter.Ithel or PlayerCharacter.Sarrow or PlayerCharacter.Vesna or PlayerCharacter.Isolde);

    /// <summary>Six heisters and six enforcers; the others are known by what they are.</summary>
    private static bool HasName(PlayerCharacter character) =>
        character
            is (>= PlayerCharacter.Tavrin and <= PlayerCharacter.Sarrow)
                or (>= PlayerCharacter.Harrick and <= PlayerCharacter.Isolde);

    private sealed class Lists
    {
        public readonly List<PlayerCharacter> All = [];
        public readonly List<PlayerCharacter> Heisters = [];
        public readonly List<PlayerCharacter> Cops = [];
    }
}

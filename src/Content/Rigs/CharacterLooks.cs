using Content.Baking;
using Content.Stats;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Rigs;

/// <summary>In a package of their own, which a server never loads.</summary>
[Package("CharacterLooks")]
internal static class CharacterLooks
{
    /// <summary>Whom those look like who have no figure of their own name.</summary>
    private static readonly Dictionary<string, string> Doubles = new()
    {
        ["Oskel"] = "Tavrin",
        ["Ludrik"] = "Benvar",
        ["Sarrow"] = "Pemmer",
        ["Quenby"] = "Ithel",
        ["Civilian"] = "Clerk",
        ["PatrolOfficer"] = "Police",
        ["RoofMarksman"] = "Police",
        ["RiotOfficer"] = "Swat",
        ["PlateOfficer"] = "Swat",

        // It brings its own looks.
        ["SentryGun"] = "Guard",
    };

    public static IReadOnlyDictionary<string, Entry<CharacterRenderAssets>> All { get; } =
        Shelf.Named(
            CharacterSheets.All.Keys,
            name =>
            {
                var body = CharacterRigs.ThirdPerson[FigureOf(name)].Value;
                return new CharacterRenderAssets
                {
                    _characterRendererSelector = new(CharacterRigs.FirstPerson.Value, body, body),
                    _iconSprite = Portraits.Of(FigureOf(name)),
                };
            }
        );

    public static string FigureOf(string character) => Doubles.GetValueOrDefault(character, character);
}

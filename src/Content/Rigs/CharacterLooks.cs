using Content.Baking;
using Content.Stats;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Rigs;

/// <summary>Everybody has the figure of his own name. In a package of their own, which a server never loads.</summary>
[Package("CharacterLooks")]
internal static class CharacterLooks
{
    public static IReadOnlyDictionary<string, Entry<CharacterRenderAssets>> All { get; } =
        Shelf.Named(
            CharacterSheets.All.Keys,
            name =>
            {
                // A sentry gun brings its own looks, which hide the guard's.
                var body = CharacterRigs.ThirdPerson[name == "SentryGun" ? "Guard" : name].Value;
                return new CharacterRenderAssets
                {
                    _characterRendererSelector = new(CharacterRigs.FirstPerson.Value, body, body),
                    _iconSprite = Portraits.Of(name),
                };
            }
        );
}

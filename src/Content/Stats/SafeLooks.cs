using BackendData;
using Content.Baking;
using Content.Props;
using Content.Rigs;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>Safes are told apart by their enamel.</summary>
[Package("Props")]
internal static class SafeLooks
{
    private static readonly Photograph Camera = new(288, 288, Turn: 250);

    private static readonly Dictionary<SafeType, uint> Enamels = new()
    {
        [SafeType.Easy] = 0x35608C,
        [SafeType.Normal] = 0x2E7A5E,
        [SafeType.Hard] = 0x9A5A1E,
        [SafeType.VeryHard] = 0x8C2622,
        [SafeType.Vexholm] = 0x58308C,
        [SafeType.Pvp] = 0x26262C,
        [SafeType.Bronze] = 0x7C4A2C,
        [SafeType.Silver] = 0x9AA2AC,
        [SafeType.Gold] = 0xC08A26,
    };

    public static IReadOnlyDictionary<string, Entry<SceneObject>> All { get; } =
        Shelf.Named(
            Enamels.Keys.Select(NameOf),
            name => Devices.SafeIn(Enamels.First(each => NameOf(each.Key) == name).Value)
        );

    private static readonly Dictionary<SafeType, Lazy<PictureSprite>> Pictures = Enamels.Keys.ToDictionary(
        type => type,
        type => new Lazy<PictureSprite>(() => Camera.Of(All[NameOf(type)].Value))
    );

    public static IEnumerable<string> Ids => Safes.Recipes.Select(recipe => recipe.Id);

    public static GenericDictionary<SafeType, SceneObject> Templates
    {
        get
        {
            GenericDictionary<SafeType, SceneObject> templates = [];
            foreach (var type in Enamels.Keys)
            {
                templates[type] = All[NameOf(type)].Value;
            }

            return templates;
        }
    }

    /// <summary>Null for what is no safe.</summary>
    public static Sprite? PictureOf(string id) =>
        Safes.Recipes.FirstOrDefault(recipe => recipe.Id == id) is { } recipe ? Pictures[recipe.Type].Value : null;

    public static Sprite PictureOf(SafeType type) => Pictures[type].Value;

    private static string NameOf(SafeType type) => $"{type}Safe";
}

/*
 * Turns wearable meshes, colours and icons into the render assets that cosmetics are looked up by.
 * Models and sleeve meshes are keyed by the names in Wardrobe and Costumes, while the racks of
 * masks, suits, gloves and bags are keyed by the item ids in BackendData, so a build function
 * finds its model by using the item id as the model's name. Rack adds one more id to each of these
 * four, for wearing nothing special, and gives it an empty asset. Body armours skip Rack and take
 * their keys from BodyArmourSheets.
 */
using Content.Baking;
using Content.Characters;
using Content.Stats;
using Content.Ui;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Rigs;

/// <summary>The looks of all that can be worn.</summary>
[Package("CharacterLooks")]
internal static class ClothesLooks
{
    public static Material OurColour { get; } = Dye("OurColour", 0x4F9BFF);
    public static Material TheirColour { get; } = Dye("TheirColour", 0xF0382E);

    /// <summary>White, so that a material gives them their colour.</summary>
    public static Entry<Mesh> UndyedGloves { get; } =
        new(() => Figure.Sculpt("UndyedGloves", mesh => Hands.Draw(mesh, Surfaces.Leather(0xFFFFFF))));

    /// <summary>
    /// The keys are the mesh names themselves, so Masks can look up a backend id here without any
    /// translation.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<MaskObject>> MaskModels { get; } =
        Shelf.Named(
            Wardrobe.Masks.Keys,
            name =>
            {
                var model = new SceneObject(name);
                model.Add(new MeshRenderer { Mesh = Wardrobe.Masks[name].Value, SharedMaterial = Surfaces.Material });
                return model.Add<MaskObject>();
            }
        );

    public static IReadOnlyDictionary<string, Entry<SkinnedMeshRenderer>> SuitModels { get; } =
        Shelf.Named(
            Wardrobe.Suits.Keys,
            name =>
                new SceneObject(name).Add(
                    new SkinnedMeshRenderer
                    {
                        SharedMesh = Wardrobe.Suits[name].Value,
                        SharedMaterial = Surfaces.Material,
                    }
                )
        );

    /// <summary>As each suit's wearer sees it.</summary>
    public static IReadOnlyDictionary<string, Entry<Mesh>> SleeveMeshes { get; } =
        Shelf.Named(
            Costumes.All.Keys,
            suit => Figure.Sculpt($"{suit}_Sleeves", mesh => Sleeves.Draw(mesh, Costumes.All[suit].Fabric))
        );

    public static IReadOnlyDictionary<string, Entry<MaskRenderAssets>> Masks { get; } =
        Rack<MaskRenderAssets>(
            CosmeticCategory.Masks,
            "Null",
            id =>
            {
                // A mask id in BackendData needs a mesh of the same name in Wardrobe.Masks, or
                // this lookup throws. The one model then fills all three places of _maskObjects.
                var model = MaskModels[id].Value;
                return new() { _maskObjects = new(model, model, model), _icon = Icons.Mask };
            }
        );

    public static IReadOnlyDictionary<string, Entry<SuitRenderAssets>> Suits { get; } =
        Rack<SuitRenderAssets>(
            CosmeticCategory.Suits,
            "Null_Suit",
            id =>
            {
                // The id is looked up twice, so a suit in BackendData must be named in
                // Wardrobe.Suits for its body and in Costumes.All for its sleeves.
                return new()
                {
                    _suitRenderers = [SuitModels[id].Value],
                    _suitMesh1PV = [SleeveMeshes[id].Value],
                    _suitMaterial1PV = [Surfaces.Material],
                    _icon = Icons.Person,
                };
            }
        );

    public static IReadOnlyDictionary<string, Entry<GloveRenderAssets>> Gloves { get; } =
        Rack<GloveRenderAssets>(
            CosmeticCategory.Gloves,
            "Default_Gloves",
            id => new() { _material = Dye(id, Wardrobe.GloveColours[id]) }
        );

    /// <summary>They bring no mesh: the strap has to fit the wearer, so each rig has its own duffel.</summary>
    public static IReadOnlyDictionary<string, Entry<BagRenderAssets>> Bags { get; } =
        Rack<BagRenderAssets>(CosmeticCategory.Bags, "Null_Bag", _ => new() { _icon = Icons.Bag });

    /// <summary>It is worn under the jacket.</summary>
    public static IReadOnlyDictionary<string, Entry<BodyArmourRenderAssets>> BodyArmours { get; } =
        Shelf.Named(BodyArmourSheets.All.Keys, _ => new BodyArmourRenderAssets { _icon = Icons.Armour });

    /// <summary>
    /// Colours a copy, because Surfaces.Material is also what the mask and suit models wear, and
    /// setting the colour on it directly would tint them all.
    /// </summary>
    private static Material Dye(string name, uint colour)
    {
        var material = Surfaces.Material.Copy();
        (material.Name, material.Color) = (name, Color.Hex(colour));
        return material;
    }

    /// <summary>
    /// The id in "nothing" never reaches build, which would look for a mesh or colour under that
    /// name. For masks, "Null" gives a plain new MaskRenderAssets, and any other id goes through
    /// build.
    /// </summary>
    private static Dictionary<string, Entry<T>> Rack<T>(
        CosmeticCategory category,
        string nothing,
        Func<string, T> build
    )
        where T : CosmeticRenderAsset, new() =>
        Shelf.Named(
            BackendData
                .Looks.All.OfType<CosmeticInventoryConfig>()
                .Where(item => item.CosmeticCategory == category)
                .Select(item => item.Id.Value!)
                .Append(nothing),
            id => id == nothing ? new T() : build(id)
        );
}

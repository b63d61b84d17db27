/*
 * Makes an icon asset for each item id that the menus show. All gathers the ids, and PictureOf
 * looks each one up in the same sources, either to find a finished sprite or to photograph a mesh.
 * Attachments have an overload of their own, and vests are first built by Sewn. Pictures of masks
 * and suits are kept in Taken, by mesh.
 */
using System.Collections.Concurrent;
using BackendData;
using Content.Abilities;
using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Content.Geometry;
using Content.Rigs;
using Content.Ui;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>What the tiles of the menus show of each item. They are apart from the models, which would take long to load.</summary>
[Package("ItemPhotos")]
internal static class ItemPhotos
{
    private static readonly Photograph FromTheSide = new(480, 192),
        FromHalfBehind = new(480, 192, Turn: -50),
        FromTheFront = new(288, 288, Turn: 72),
        OnTheStage = new(512, 512, Turn: 72),
        FullLength = new(192, 384, Turn: 78);

    /// <summary>Items that share a model share its picture.</summary>
    private static readonly ConcurrentDictionary<Mesh, Lazy<PictureSprite>> Taken = [];

    /// <summary>
    /// An id may occur in only one of these sources, as Shelf.Named builds a dictionary and throws
    /// on a duplicate.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<IconAsset>> All { get; } =
        Shelf.Named(
            [
                .. FirearmSheets.All.Keys,
                .. Wardrobe.Masks.Keys,
                .. Wardrobe.Suits.Keys,
                .. Gadgets.Names,
                .. BodyArmourSheets.All.Keys,
                .. Heisters.All.Select(item => item.Id.Value!),
                .. Attachments.All.Select(item => item.Id.Value!),
                .. CardPieces.Pictures.Keys,
                .. SafeLooks.Ids,
            ],
            id => new IconAsset { _icon = PictureOf(id) }
        );

    /// <summary>
    /// The order decides: a vest is tried before the armour sheets, so only armour without a vest
    /// gets the plain icon. An id that nothing else claims ends at the portraits.
    /// </summary>
    private static Sprite PictureOf(string id) =>
        FirearmSheets.All.ContainsKey(id) ? FromTheSide.Of(Arsenal.CloseUps[FirearmLooks.DesignOf(id).Name].Value)
        : Wardrobe.Masks.TryGetValue(id, out var mask) ? Take(mask.Value, FromTheFront)
        : Wardrobe.Suits.TryGetValue(id, out var suit) ? Take(suit.Value, FullLength)
        : Gadgets.Names.Contains(id) ? OnTheStage.Of(Gadgets.Build(id))
        : Vests.All.TryGetValue(id, out var vest) ? OnTheStage.Of(Sewn(id, vest))
        : BodyArmourSheets.All.ContainsKey(id) ? Icons.Armour
        : Attachments.All.FirstOrDefault(item => item.Id == id) is { } fitting ? PictureOf(fitting)
        : CardPieces.Pictures.TryGetValue(id, out var piece) ? piece
        : SafeLooks.PictureOf(id) ?? Portraits.Of(id);

    private static PictureSprite PictureOf(AttachmentInventoryConfig fitting)
    {
        var id = fitting.Id.Value!;

        // From its side a sight is hardly more than an edge.
        var camera = fitting.Category == AttachmentCategory.Sight ? FromHalfBehind : FromTheSide;
        if (AttachmentLooks.FirstPerson.TryGetValue(id, out var model))
        {
            return camera.Of(model.Value.SceneObject);
        }

        // Without a first-person model the part is built here. Spares knows it by its id less the
        // last five characters, so the id has to end in Stats.
        var smith = new Gunsmith(isClose: true);
        Spares.All[id[..^"Stats".Length]](smith);
        return camera.Of(smith.Build(Piece.Body, id)!.Mesh);
    }

    private static Mesh Sewn(string name, Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder();
        // The drawing has to happen inside this scope, which sets its unit, and the mesh is built
        // after the scope has closed.
        using (mesh.Millimetres())
        {
            draw(mesh);
        }

        return mesh.Build(name).Mesh;
    }

    /// <summary>
    /// Threads that race may each make a Lazy, but only the stored one runs, so a mesh is
    /// photographed once. The camera is not part of the key: the first one used for a mesh decides
    /// its picture.
    /// </summary>
    private static PictureSprite Take(Mesh mesh, Photograph camera) =>
        Taken.GetOrAdd(mesh, _ => new(() => camera.Of(mesh))).Value;
}

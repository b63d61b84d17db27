/*
 * Builds one picture of several items standing in a row. Of turns each distinct id into a model
 * through ModelOf, hangs it under one scene object, turns, scales and places it, and hands the
 * whole row to the shared Window photograph. BoundsOf sees only MeshRenderer parts, so a firearm's
 * skinned meshes are first rehung on plain renderers by MeshesOf and Hung.
 */
using Content.Abilities;
using Content.Characters;
using Content.Firearms;
using Content.Rigs;
using Content.Stats;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The things of a set side by side, as in a shop's window.</summary>
internal static class SetPictures
{
    private const float Overlap = 0.08f;

    private static readonly Photograph Window = new(800, 500);

    public static PictureSprite Of(IEnumerable<string> items)
    {
        var window = new SceneObject("Set");
        var right = 0f;
        foreach (var (index, id) in items.Distinct().Index())
        {
            var (thing, turn, height) = ModelOf(id);
            var place = thing.Transform;
            thing.SetParent(window);
            place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(turn));
            // Scales to the wanted height: a mask 0.34 high that is wanted at 0.85 gets 2.5. The
            // bounds are taken again afterwards, since turn and scale both change the extent along
            // Z.
            place.LocalScale = new(height / BoundsOf(thing).Size.Y);
            var bounds = BoundsOf(thing);
            // Puts the item's lowest Z at right and the middle of its height at zero. Each further
            // item also stands one unit further along negative X.
            place.LocalPosition = new Vector3(-index, 0, right) - new Vector3(0, bounds.Center.Y, bounds.Min.Z);
            // An item 0.6 long in Z moves the next one on by 0.52.
            right += bounds.Size.Z - Overlap;
        }

        return Window.Of(window);
    }

    /// <summary>Gives its turn to the viewer in degrees too, and how high it is in the picture beside the others.</summary>
    private static (SceneObject Thing, float Turn, float Height) ModelOf(string id) =>
        Wardrobe.Masks.TryGetValue(id, out var mask) ? (Hung(mask.Value), 60, 0.85f)
        : Wardrobe.Suits.TryGetValue(id, out var suit) ? (Hung(suit.Value), 78, 1.25f)
        : Gadgets.Names.Contains(id) ? (Gadgets.Build(id), 72, 0.5f)
        : (Hung(MeshesOf(FirearmModel.Build(FirearmLooks.DesignOf(id), isClose: true))), 0, 0.5f);

    /// <summary>A firearm has bones, and lies at rest.</summary>
    private static Mesh[] MeshesOf(SceneObject firearm) =>
        [.. firearm.GetAllInChildren<SkinnedMeshRenderer>().Select(part => part.SharedMesh!)];

    private static SceneObject Hung(params Mesh[] meshes)
    {
        var thing = new SceneObject(meshes[0].Name);
        Array.ForEach(meshes, mesh => thing.Add(new MeshRenderer { Mesh = mesh }));
        return thing;
    }

    /// <summary>
    /// Aggregate has no seed here, so a thing without a MeshRenderer throws.
    /// </summary>
    private static Bounds BoundsOf(SceneObject thing) =>
        thing
            .GetAllInChildren<MeshRenderer>()
            .Select(part => part.Bounds)
            .Aggregate((all, next) => all.Including(next));
}

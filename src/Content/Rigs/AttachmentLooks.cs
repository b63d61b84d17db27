/*
 * Turns the fittings for muzzle, rail, magazine and hands into renderers, one for the first-person
 * view and one for the third. Fittings merges the four kinds under the ids used by the stats, and
 * Each wraps a call of Build for each of them and each view. All then goes through the full list
 * of attachments and pairs both renderers, or leaves the selector at its default where there is no
 * fitting. The static members are initialised from top to bottom, and those below read Fittings,
 * so it has to stay first.
 */
using BackendData;
using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Content.Looks;
using Content.Stats;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Rigs;

/// <summary>
/// The attachments that have a model: for muzzle, rail, magazine and hands. What changes barrel, stock or ammunition
/// is not seen.
/// </summary>
[Package("FirearmLooks")]
internal static class AttachmentLooks
{
    /// <summary>
    /// The suffix makes the keys match the attachment ids looked up in All. A name found in two
    /// kinds would throw here, as ToDictionary accepts no duplicates.
    /// </summary>
    private static readonly Dictionary<string, Fitting> Fittings = new Dictionary<string, Fitting>[]
    {
        new(Muzzles.All),
        new(Sights.All),
        new(MagazineParts.All),
        new(Handholds.All),
    }
        .SelectMany(kind => kind)
        .ToDictionary(each => $"{each.Key}Stats", each => each.Value);

    public static IReadOnlyDictionary<string, Entry<AttachmentRenderer>> FirstPerson { get; } =
        Each("FirstPerson", isClose: true);
    public static IReadOnlyDictionary<string, Entry<AttachmentRenderer>> ThirdPerson { get; } =
        Each("ThirdPerson", isClose: false);

    /// <summary>
    /// One check is enough for both lookups, because both dictionaries are made from the keys of
    /// Fittings.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<AttachmentRenderAssets>> All { get; } =
        Shelf.Named(
            Attachments.All.Select(item => item.Id.Value!),
            id => new AttachmentRenderAssets
            {
                _attachmentSelector = Fittings.ContainsKey(id)
                    ? new(FirstPerson[id].Value, ThirdPerson[id].Value, null)
                    : default,
            }
        );

    /// <summary>
    /// The suffix keeps the two views of one attachment apart, since both are made from the same
    /// id.
    /// </summary>
    private static Dictionary<string, Entry<AttachmentRenderer>> Each(string suffix, bool isClose) =>
        Fittings.ToDictionary(
            each => each.Key,
            each => new Entry<AttachmentRenderer>(() => Build(each.Key, each.Value, isClose), each.Key + suffix)
        );

    private static AttachmentRenderer Build(string id, Fitting fitting, bool isClose)
    {
        var (root, smith) = (new SceneObject(id), new Gunsmith(isClose));
        // The fitting has to be drawn before the body and lens are taken from the smith.
        fitting.Draw(smith);
        root.Add(new MeshRenderer { Mesh = smith.Build(Piece.Body, id)!.Mesh, SharedMaterial = Surfaces.Material });
        smith.AddLens(root, $"{id}Lens");
        // The pattern matches only when there is a line, so other fittings get no alignment point.
        // Height and relief are in thousandths: 40 and 50 give y = 0.04 and z = -0.05, to which
        // the near clip distance is added.
        if (fitting.Line is var (height, relief))
        {
            root.AddChild(FirearmRenderer.AlignmentName).Transform.LocalPosition =
                new Vector3(0, height, -relief) / 1000 + Vector3.UnitZ * Cameras.NearClip;
        }

        root.Add<SmartInjectionRoot>();
        // Comes after lens and alignment point, because it changes only the children that exist
        // when it is called.
        if (isClose)
        {
            root.MakeFirstPerson();
        }

        return root.Add<AttachmentRenderer>();
    }
}

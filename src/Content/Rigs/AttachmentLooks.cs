using BackendData;
using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Content.Geometry;
using Content.Stats;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Rigs;

/// <summary>What goes on a muzzle has a model. With any other attachment a firearm looks as it does without.</summary>
[Package("FirearmLooks")]
internal static class AttachmentLooks
{
    /// <summary>In millimetres.</summary>
    private static readonly Dictionary<string, (float Length, float Radius)> Tubes = new()
    {
        ["HushTubeStats"] = (130, 16),
        ["HeavyHushTubeStats"] = (185, 20),
        ["ThreePortBrakeStats"] = (52, 14),
        ["SlotHiderStats"] = (58, 11),
        ["CrownMuzzleStats"] = (24, 13),
        ["TightChokeStats"] = (34, 13),
        ["WideChokeStats"] = (34, 17),
    };

    public static IReadOnlyDictionary<string, Entry<AttachmentRenderer>> FirstPerson { get; } =
        Each("FirstPerson", isClose: true);
    public static IReadOnlyDictionary<string, Entry<AttachmentRenderer>> ThirdPerson { get; } =
        Each("ThirdPerson", isClose: false);

    public static IReadOnlyDictionary<string, Entry<AttachmentRenderAssets>> All { get; } =
        Shelf.Named(
            Attachments.All.Select(item => item.Id.Value!),
            id => new AttachmentRenderAssets
            {
                _attachmentSelector = Tubes.ContainsKey(id)
                    ? new(FirstPerson[id].Value, ThirdPerson[id].Value, null)
                    : default,
            }
        );

    private static Dictionary<string, Entry<AttachmentRenderer>> Each(string suffix, bool isClose) =>
        Tubes.Keys.ToDictionary(id => id, id => new Entry<AttachmentRenderer>(() => Tube(id, isClose), id + suffix));

    private static AttachmentRenderer Tube(string id, bool isClose)
    {
        var ((length, radius), smith) = (Tubes[id], new Gunsmith(isClose));
        smith.Rod(Gunsmith.Blued, 0, -10, 4, radius - 2);
        smith.Rod(Gunsmith.Polymer, 0, 4, length - 5, radius);
        smith.Rod(Gunsmith.Blued, 0, length - 5, length, radius - 1);
        smith.Bore(new(0, 0, length), 5);
        var root = new SceneObject(id);
        root.Add(new MeshRenderer { Mesh = smith.Build(Piece.Body, id)!.Mesh, SharedMaterial = Surfaces.Material });
        root.Add<SmartInjectionRoot>();
        if (isClose)
        {
            root.MakeFirstPerson();
        }

        return root.Add<AttachmentRenderer>();
    }
}

using Content.Baking;
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>What the crew can wear, by the names of the items. Any of it fits any of them.</summary>
[Package("Characters")]
internal static class Wardrobe
{
    /// <summary>Rigid, in the space of the head's bone.</summary>
    public static IReadOnlyDictionary<string, Entry<Mesh>> Masks { get; } =
        Rack(
            ("Tavrin_Mask", Rigid(AnimalMasks.Bull)),
            ("Benvar_Mask", Rigid(FaceMasks.Harlequin)),
            ("Pemmer_Mask", Rigid(AnimalMasks.Boar)),
            ("Ithel_Mask", Rigid(FaceMasks.Clock)),
            ("PaperFox", Rigid(AnimalMasks.PaperFox)),
            ("BrassOwl", Rigid(AnimalMasks.BrassOwl)),
            ("InkHeron", Rigid(AnimalMasks.InkHeron)),
            ("Kintsugi", Rigid(FaceMasks.Kintsugi)),
            ("QuietChoir", Rigid(FaceMasks.QuietChoir)),
            ("HollowMoon", Rigid(FaceMasks.HollowMoon)),
            ("LivingSeam", Rigid(FaceMasks.LivingSeam))
        );

    public static IReadOnlyDictionary<string, Entry<Mesh>> Suits { get; } =
        Rack(
            ("Tavrin_Suit", (Matching(Build.Broad, 0x27365A) with { IsDoubleBreasted = true, Buttons = Brass }).Draw),
            (
                "Benvar_Suit",
                (
                    Matching(Build.Slight, 0x1F4F4A) with
                    {
                        Neckwear = Neckwear.RollNeck,
                        Shirt = Cloth(0x17171B),
                        Lapels = Satin(0x15171A),
                        Accent = Satin(0xD9A94E),
                    }
                ).Draw
            ),
            (
                "Pemmer_Suit",
                (
                    Matching(Build.Broad, 0x5C2229) with
                    {
                        Neckwear = Neckwear.Bow,
                        Lapels = Satin(0x1A1416),
                        Accent = Satin(0x17141A),
                        Legwear = Cloth(0x222024),
                    }
                ).Draw
            ),
            (
                "Ithel_Suit",
                (
                    Matching(Build.Broad, 0x55565A) with
                    {
                        Waistcoat = Satin(0xB0802C),
                        Accent = Satin(0x1E5E66),
                        ShoeColor = 0x4A2814,
                    }
                ).Draw
            )
        );

    public static IReadOnlyDictionary<string, Entry<Mesh>> Gloves { get; } =
        Rack(
            ("Tavrin_Gloves", mesh => Hands.Draw(mesh, Linen)),
            ("Benvar_Gloves", mesh => Hands.Draw(mesh, Leather(0x1B1B1F))),
            ("Pemmer_Gloves", mesh => Hands.Draw(mesh, Leather(0x25201E))),
            ("Ithel_Gloves", mesh => Hands.Draw(mesh, Leather(0x7A4A26)))
        );

    /// <summary>Their straps lie on the jacket of one build.</summary>
    public static IReadOnlyDictionary<string, Entry<Mesh>> Duffels { get; } =
        Rack(
            ("BroadDuffel", mesh => Bags.Duffel(mesh, Build.Broad, Cloth(0x4A5138))),
            ("SlightDuffel", mesh => Bags.Duffel(mesh, Build.Slight, Cloth(0x3A3D45)))
        );

    public static Entry<Mesh> Helmet { get; } =
        Item(
            "Helmet",
            mesh =>
            {
                using var head = mesh.OnBone(Bone.Head);
                using var scale = mesh.Millimetres(new Pose(Anatomy.Head));
                Headwear.Helmet(mesh);
            }
        );

    /// <summary>Off the head, and around its own middle.</summary>
    public static Entry<Mesh> LooseHelmet { get; } =
        Item(
            "LooseHelmet",
            mesh =>
            {
                using var scale = mesh.Millimetres(new Pose(new Vector3(0, -0.14f, 0)));
                Headwear.Helmet(mesh);
            }
        );

    public static Entry<Mesh> FirstPersonGloves { get; } =
        Item("FirstPersonGloves", mesh => Hands.DrawClose(mesh, Of(0x35322F, 0.45f)));

    public static Entry<Mesh> FirstPersonSleeves { get; } =
        Item("FirstPersonSleeves", mesh => Sleeves.Draw(mesh, Of(0x2D3957, 0.8f)));

    public static Suit Matching(Build build, uint cloth) => new(build, Cloth(cloth)) { Legwear = Cloth(cloth) };

    private static Action<MeshBuilder> Rigid(Action<MeshBuilder> draw) =>
        mesh =>
        {
            using var _ = mesh.Millimetres();
            draw(mesh);
        };

    private static Entry<Mesh> Item(string name, Action<MeshBuilder> draw) =>
        new(() => Figure.Sculpt(name, draw), name);

    private static Dictionary<string, Entry<Mesh>> Rack(params (string Name, Action<MeshBuilder> Draw)[] items) =>
        items.ToDictionary(item => item.Name, item => Item(item.Name, item.Draw));
}

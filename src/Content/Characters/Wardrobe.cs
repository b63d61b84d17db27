using Content.Baking;
using Content.Geometry;
using Engine.Rendering;
using RadazUvodarIderezi.Shared.Inventory;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>What the crew can wear, by the names of the items. Any of it fits any of them.</summary>
[Package("Characters")]
internal static class Wardrobe
{
    private static readonly (Heister Wearer, Action<MeshBuilder> Draw)[] OwnMasks =
    [
        (Heister.Tavrin, AnimalMasks.Bull),
        (Heister.Benvar, FaceMasks.Harlequin),
        (Heister.Pemmer, AnimalMasks.Boar),
        (Heister.Ithel, FaceMasks.Clock),
        (Heister.Oskel, ObjectMasks.Diver),
        (Heister.Ludrik, ObjectMasks.Wireless),
        (Heister.Sarrow, ObjectMasks.Metronome),
        (Heister.Quenby, AnimalMasks.Hare),
    ];

    /// <summary>Rigid, in the space of the head's bone.</summary>
    public static IReadOnlyDictionary<string, Entry<Mesh>> Masks { get; } =
        Rack([
            .. OwnMasks.Select(mask => ($"{mask.Wearer}_Mask", Rigid(mask.Draw))),
            ("PaperFox", Rigid(AnimalMasks.PaperFox)),
            ("BrassOwl", Rigid(AnimalMasks.BrassOwl)),
            ("InkHeron", Rigid(AnimalMasks.InkHeron)),
            ("Kintsugi", Rigid(FaceMasks.Kintsugi)),
            ("QuietChoir", Rigid(FaceMasks.QuietChoir)),
            ("HollowMoon", Rigid(FaceMasks.HollowMoon)),
            ("LivingSeam", Rigid(FaceMasks.LivingSeam)),
            ("ChalkFace", Rigid(FaceMasks.ChalkFace)),
            ("TicketClerk", Rigid(FaceMasks.TicketClerk)),
            ("BearerBond", Rigid(FaceMasks.BearerBond)),
            ("Frostbite", Rigid(FaceMasks.Frostbite)),
            ("Puddle", Rigid(FaceMasks.Puddle)),
            ("RakedLeaves", Rigid(FaceMasks.RakedLeaves)),
            ("SaltLion", Rigid(AnimalMasks.SaltLion)),
            ("GlassMoth", Rigid(MothMasks.Glass)),
            ("GiltMoth", Rigid(MothMasks.Gilt)),
            ("StreetLamp", Rigid(ObjectMasks.StreetLamp)),
            ("OperaBox", Rigid(ObjectMasks.OperaBox)),
            ("SunDial", Rigid(ObjectMasks.SunDial)),
            ("VaultDoor", Rigid(ObjectMasks.VaultDoor)),
            ("MirrorBall", Rigid(TreasureMasks.MirrorBall)),
            ("Jackpot", Rigid(TreasureMasks.Jackpot)),
            ("RoseWindow", Rigid(TreasureMasks.RoseWindow)),
            ("CutDiamond", Rigid(TreasureMasks.CutDiamond)),
            ("SunKing", Rigid(TreasureMasks.SunKing)),
            .. OwnMasks.Select(mask => ($"{mask.Wearer}_Marble", Rigid(mask.Draw, InMarble))),
            .. OwnMasks.Select(mask => ($"{mask.Wearer}_Jade", Rigid(mask.Draw, InJade))),
            .. OwnMasks.Select(mask => ($"{mask.Wearer}_Gold", Rigid(mask.Draw, InGold))),
        ]);

    public static IReadOnlyDictionary<string, Entry<Mesh>> Suits { get; } =
        Rack([.. Costumes.All.Select(suit => (suit.Key, (Action<MeshBuilder>)suit.Value.Draw))]);

    public static IReadOnlyDictionary<string, uint> GloveColours { get; } =
        new Dictionary<string, uint>
        {
            ["Tavrin_Gloves"] = 0xEEEAE0,
            ["Oskel_Gloves"] = 0x5A2E18,
            ["Benvar_Gloves"] = 0x1B1B1F,
            ["Ludrik_Gloves"] = 0x1E2420,
            ["Pemmer_Gloves"] = 0x25201E,
            ["Sarrow_Gloves"] = 0xE4DED2,
            ["Ithel_Gloves"] = 0x7A4A26,
            ["Quenby_Gloves"] = 0x2F4A4E,
        };

    public static IReadOnlyDictionary<string, Entry<Mesh>> Gloves { get; } =
        Rack([
            .. GloveColours.Select(pair =>
                (pair.Key, (Action<MeshBuilder>)(mesh => Hands.Draw(mesh, Leather(pair.Value))))
            ),
        ]);

    /// <summary>With a strap that goes round any suit.</summary>
    public static Entry<Mesh> Duffel { get; } =
        Item(
            "Duffel",
            mesh => Bags.Duffel(mesh, Build.Heavy.Jacket(Cut.Jacket).Clay.Add(Build.Stout.Jacket(Cut.Jacket).Clay))
        );

    public static Entry<Mesh> Helmet { get; } = OnHead("Helmet", Headwear.Helmet);
    public static Entry<Mesh> PlatedHelmet { get; } = OnHead("PlatedHelmet", Headwear.PlatedHelmet);

    /// <summary>Off the head, and around their own middles; by the names of those on it.</summary>
    public static IReadOnlyDictionary<string, Entry<Mesh>> LooseHelmets { get; } =
        new[]
        {
            ("Helmet", (Action<MeshBuilder>)Headwear.Helmet),
            ("PlatedHelmet", Headwear.PlatedHelmet),
        }.ToDictionary(
            helmet => helmet.Item1,
            helmet =>
                Item(
                    $"Loose{helmet.Item1}",
                    mesh =>
                    {
                        using var scale = mesh.HeadSpace(new Vector3(0, -0.14f * Anatomy.HeadScale, 0));
                        helmet.Item2(mesh);
                    }
                )
        );

    public static Entry<Mesh> FirstPersonGloves { get; } =
        Item("FirstPersonGloves", mesh => DrivingGloves.Draw(mesh, Of(0x35322F, 0.45f)));

    public static Entry<Mesh> FirstPersonSleeves { get; } =
        Item("FirstPersonSleeves", mesh => Sleeves.Draw(mesh, Of(0x2D3957, 0.8f)));

    private static Action<MeshBuilder> Rigid(Action<MeshBuilder> draw, Func<Paint, Paint>? material = null) =>
        mesh =>
        {
            using var _ = mesh.HeadSpace();
            using var repainted = mesh.Repainted(material ?? (paint => paint));
            draw(mesh);
        };

    private static Entry<Mesh> OnHead(string name, Action<MeshBuilder> draw) =>
        Item(
            name,
            mesh =>
            {
                using var head = mesh.OnBone(Bone.Head);
                using var scale = mesh.HeadSpace(Anatomy.Head);
                draw(mesh);
            }
        );

    private static Entry<Mesh> Item(string name, Action<MeshBuilder> draw) =>
        new(() => Figure.Sculpt(name, draw), name);

    private static Dictionary<string, Entry<Mesh>> Rack(params (string Name, Action<MeshBuilder> Draw)[] items) =>
        items.ToDictionary(item => item.Name, item => Item(item.Name, item.Draw));
}

/*
 * Describes the heisters as entries, each pairing a name with a delegate that assembles the figure
 * when it is invoked. The properties pass a name, a face and a firearm to Heister, which finds the
 * matching clothes and mask by name and chains Figure.Of, Masked and Armed. Static initialisers
 * run from top to bottom, so the two lists must stay below the properties they gather, or they
 * would hold nulls.
 */
using Content.Baking;
using Content.Firearms;
using Engine.Scenes;

namespace Content.Characters;

/// <summary>The four heisters, masked and armed, with the children "Head", "Suit", "Gloves", "Bag", "Mask" and "Firearm".</summary>
[Package("Characters")]
internal static class Crew
{
    /// <summary>
    /// The name is a key as well as a label: "Tavrin" leads to "Tavrin_Suit", "Tavrin_Gloves" and
    /// "Tavrin_Mask", so it can't be changed here alone.
    /// </summary>
    public static Entry<SceneObject> Tavrin { get; } =
        Heister("Tavrin", new(Skulls.Square, 0x7A4B32, 0x15110F, Hairdos.Cropped), Rifles.Drover);
    public static Entry<SceneObject> Benvar { get; } =
        Heister(
            "Benvar",
            new(Skulls.Fine, 0xE2B594, 0x5E2415, Hairdos.Ponytail) { Lipstick = 0xA8323C },
            SubmachineGuns.Tinker
        );
    public static Entry<SceneObject> Pemmer { get; } =
        Heister("Pemmer", new(Skulls.Square, 0xD9A383, 0x3A2A20, Hairdos.Receding), Pistols.Porter);
    public static Entry<SceneObject> Ithel { get; } =
        Heister("Ithel", new(Skulls.Lean, 0xC99873, 0x9A9894, Hairdos.Slicked), Shotguns.Stoker);

    public static Entry<SceneObject> Oskel { get; } =
        Heister(
            "Oskel",
            new(Skulls.Square, 0xC98F72, 0xBFB9AE, Hairdos.Receding) { Beard = Hairdos.Moustache, Iris = 0x4A6A8A },
            Rifles.Drover
        );
    public static Entry<SceneObject> Ludrik { get; } =
        Heister("Ludrik", new(Skulls.Lean, 0xDDB294, 0x6A3A1C, Hairdos.Parted), SubmachineGuns.Tinker);
    public static Entry<SceneObject> Sarrow { get; } =
        Heister("Sarrow", new(Skulls.Fine, 0x6A4230, 0x8C8A88, Hairdos.Curly) { Lipstick = 0x6A2230 }, Pistols.Porter);
    public static Entry<SceneObject> Quenby { get; } =
        Heister("Quenby", new(Skulls.Fine, 0xDDB088, 0x14110F, Hairdos.Bob) { Lipstick = 0x9A4A44 }, Shotguns.Stoker);

    /// <summary>Whom everybody begins with.</summary>
    public static IReadOnlyList<Entry<SceneObject>> All { get; } = [Tavrin, Benvar, Pemmer, Ithel];

    /// <summary>Those who join later.</summary>
    public static IReadOnlyList<Entry<SceneObject>> Latecomers { get; } = [Oskel, Ludrik, Sarrow, Quenby];

    /// <summary>
    /// The wardrobe lookups sit inside the lambda and so don't run while this class initialises. Of
    /// has to come first, because it adds the mixer and the animator that Masked and Armed require.
    /// The bag is shaped round the Form of the same person's suit.
    /// </summary>
    private static Entry<SceneObject> Heister(string name, Face face, FirearmDesign firearm) =>
        new(
            () =>
                Figure
                    .Of(
                        name,
                        ("Head", Figure.Sculpt($"{name}_Head", face.Draw)),
                        ("Suit", Wardrobe.Suits[$"{name}_Suit"].Value),
                        ("Gloves", Wardrobe.Gloves[$"{name}_Gloves"].Value),
                        (
                            "Bag",
                            Figure.Sculpt($"{name}_Bag", mesh => Bags.Duffel(mesh, Costumes.All[$"{name}_Suit"].Form))
                        )
                    )
                    .Masked(Wardrobe.Masks[$"{name}_Mask"].Value)
                    .Armed(firearm),
            name
        );
}

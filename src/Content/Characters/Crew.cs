using Content.Baking;
using Content.Firearms;
using Engine.Scenes;

namespace Content.Characters;

/// <summary>The four heisters, masked and armed, with the children "Head", "Suit", "Gloves", "Bag", "Mask" and "Firearm".</summary>
[Package("Characters")]
internal static class Crew
{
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

    public static IReadOnlyList<Entry<SceneObject>> All { get; } = [Tavrin, Benvar, Pemmer, Ithel];

    private static Entry<SceneObject> Heister(string name, Face face, FirearmDesign firearm) =>
        new(
            () =>
                Figure
                    .Of(
                        name,
                        ("Head", Figure.Sculpt($"{name}_Head", face.Draw)),
                        ("Suit", Wardrobe.Suits[$"{name}_Suit"].Value),
                        ("Gloves", Wardrobe.Gloves[$"{name}_Gloves"].Value),
                        ("Bag", Wardrobe.Duffels[face.Skull == Skulls.Fine ? "SlightDuffel" : "BroadDuffel"].Value)
                    )
                    .Masked(Wardrobe.Masks[$"{name}_Mask"].Value)
                    .Armed(firearm),
            name
        );
}

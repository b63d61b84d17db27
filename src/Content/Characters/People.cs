using System.Runtime.CompilerServices;
using Content.Baking;
using Content.Firearms;
using Content.Geometry;
using Engine.Rendering;
using Engine.Scenes;
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>Everybody but the crew. Each is a single mesh, the child "Body", but for a "Helmet" that can come off.</summary>
[Package("People")]
internal static class People
{
    public static Entry<SceneObject> Guard { get; } =
        GuardWith(new(Skulls.Square, 0xD8A07E, 0x8A8078, Hairdos.Cropped) { Beard = Hairdos.Moustache }, Build.Stout);

    /// <summary>Somebody rich pays him, and no house.</summary>
    public static Entry<SceneObject> Bodyguard { get; } =
        Person(
            new(Skulls.Square, 0xB07C58, 0x15110F, Hairdos.Cropped) { Beard = Hairdos.Beard },
            Costumes.Matching(Build.Heavy, 0x1B1C22) with
            {
                Accent = Satin(0x5A1424),
            }
        );

    public static Entry<SceneObject> PatrolOfficer { get; } =
        PatrolWith(new(Skulls.Lean, 0x8A583A, 0x15110F, Hairdos.Cropped), Build.Broad);

    public static Entry<SceneObject> RiotOfficer { get; } =
        Person(
            new(Skulls.Square, 0xC99873, 0x15110F, Hairdos.Cropped) { HasHat = true, Wears = Headwear.HoodAndGoggles },
            new Armour(Build.Broad, Cloth(0x36445E), Cloth(0x2A2E34))
            {
                Legwear = Cloth(0x36445E),
                Footwear = Shoes.Boots,
                ShoeColor = 0x1A1B1E,
            },
            Leather(0x1C1D20),
            Rifles.Drover,
            Wardrobe.Helmet
        );

    public static Entry<SceneObject> PlateOfficer { get; } =
        Person(
            new(Skulls.Square, 0xC99873, 0x15110F, Hairdos.Cropped) { HasHat = true, Wears = Headwear.HoodAndGoggles },
            new Armour(Build.Heavy, Cloth(0x2E3540), Cloth(0x4C5340))
            {
                IsPlated = true,
                Legwear = Cloth(0x2E3540),
                Footwear = Shoes.Boots,
                ShoeColor = 0x1A1B1E,
            },
            Leather(0x1C1D20),
            Shotguns.Stoker,
            Wardrobe.PlatedHelmet
        );

    public static Entry<SceneObject> RoofMarksman { get; } =
        Person(
            new(Skulls.Lean, 0xDDB294, 0x6A4A30, Hairdos.Cropped)
            {
                HasHat = true,
                Wears = Headwear.CapAndMuffs(Cloth(0x1E2A48)),
            },
            new Suit(Build.Lean, Cloth(0x4A4E38))
            {
                Cut = Cut.Frock,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0x15171C),
                Legwear = Cloth(0x23262C),
                Footwear = Shoes.Boots,
                ShoeColor = 0x1A1B1E,
            },
            Leather(0x1C1D20),
            Rifles.Drover
        );

    public static Entry<SceneObject> Teller { get; } =
        TellerWith(new(Skulls.Fine, 0xE6BC9C, 0x4A2C18, Hairdos.Bun) { Lipstick = 0xB4454C, Iris = 0x3F6B4E });

    public static Entry<SceneObject> Clerk { get; } =
        ClerkWith(
            new(Skulls.Lean, 0xC28E66, 0x1C1512, Hairdos.Parted) { Wears = Headwear.Glasses },
            Build.Broad,
            "Civilian"
        );

    public static Entry<SceneObject> Manager { get; } =
        Person(
            new(Skulls.Square, 0xE0AE90, 0xB9B6B0, Hairdos.Receding)
            {
                Beard = Hairdos.Beard,
                Wears = Headwear.Glasses,
                Iris = 0x4A6A8A,
            },
            Costumes.Matching(Build.Broad, 0x34363E) with
            {
                Waistcoat = Cloth(0x77787C),
                Accent = Satin(0x1F6A4E),
            }
        );

    public static Entry<SceneObject> Quarryman { get; } =
        QuarrymanWith(
            new(Skulls.Square, 0xC99070, 0x3A2A20, Hairdos.Cropped) { Beard = Hairdos.Moustache },
            Build.Stout
        );

    /// <summary>Bram, who drives whatever has to be driven.</summary>
    public static Entry<SceneObject> Driver { get; } =
        Person(
            new(Skulls.Square, 0xE0A88C, 0x8A4420, Hairdos.Cropped)
            {
                HasHat = true,
                Beard = Hairdos.Beard,
                Wears = Headwear.Cap(Cloth(0x5A5448)),
            },
            new Suit(Build.Stout, Cloth(0x4A3424))
            {
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0xB8A888),
                Legwear = Cloth(0x2A2C32),
                Footwear = Shoes.Boots,
            },
            Leather(0x2A1C14)
        );

    public static Entry<SceneObject> Skipper { get; } =
        Person(
            new(Skulls.Lean, 0xB87A58, 0xB4B0A8, Hairdos.Cropped)
            {
                HasHat = true,
                Beard = Hairdos.Beard,
                Wears = Headwear.PeakedCap(Cloth(0x1C2434), Brass),
            },
            new Suit(Build.Broad, Cloth(0x1E2C44))
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0xD8D0BC),
                Legwear = Cloth(0x20242C),
                Footwear = Shoes.Boots,
            }
        );

    public static IReadOnlyList<Entry<SceneObject>> Customers { get; } =
    [
        Person(
            new(Skulls.Fine, 0xEBC3A4, 0xB8863F, Hairdos.Bob) { Lipstick = 0xB02A36, Iris = 0x4A7098 },
            new Suit(Build.Slight, Cloth(0xA32E2E))
            {
                Cut = Cut.Overcoat,
                IsDoubleBreasted = true,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0xE8DFC8),
                Legwear = Cloth(0x222024),
                Stockings = Satin(0x2A2428),
                Footwear = Shoes.Court,
            },
            name: "CustomerInRedCoat"
        ),
        Person(
            new(Skulls.Lean, 0xD9A585, 0x4A3524, Hairdos.Cropped)
            {
                HasHat = true,
                Wears = Headwear.Trilby(Cloth(0x5A4A3C)),
            },
            new Suit(Build.Broad, Cloth(0xA98A5C))
            {
                Cut = Cut.Overcoat,
                Accent = Satin(0x2C4468),
                Legwear = Cloth(0x3A3630),
                ShoeColor = 0x40220F,
            },
            name: "CustomerWithHat"
        ),
        Person(
            new(Skulls.Fine, 0x85543A, 0x17110E, Hairdos.Curly) { Lipstick = 0x7A2A34 },
            new Suit(Build.Slight, Cloth(0xD1A23A))
            {
                Neckwear = Neckwear.None,
                Accent = Linen,
                Legwear = Cloth(0x2A3550),
                Footwear = Shoes.Court,
            },
            name: "CustomerInYellow"
        ),
        Person(
            new(Skulls.Square, 0xB98560, 0x241812, Hairdos.Parted) { Beard = Hairdos.Beard },
            new Shirtsleeves(Build.Broad, Cloth(0x5E8C86)) { Legwear = Cloth(0x9A8A6A), ShoeColor = 0x4A2814 },
            name: "CustomerWithBeard"
        ),
    ];

    /// <summary>By the name of him for whom they may stand in. Neither a squad nor a bank's customers are a family.</summary>
    public static IReadOnlyDictionary<string, Entry<SceneObject>[]> Colleagues { get; } =
        new Dictionary<string, Entry<SceneObject>[]>
        {
            [Guard.Name] =
            [
                GuardWith(new(Skulls.Square, 0x6E4630, 0x9A9894, Hairdos.Cropped), Build.Stout, "SecondGuard"),
                GuardWith(
                    new(Skulls.Fine, 0xDDB088, 0x2A1C14, Hairdos.Bun) { Lipstick = 0xA85048 },
                    Build.Slight,
                    "ThirdGuard"
                ),
            ],
            [Quarryman.Name] =
            [
                QuarrymanWith(
                    new(Skulls.Lean, 0x7A4B32, 0x15110F, Hairdos.Cropped),
                    Build.Broad,
                    "SecondQuarryman",
                    shirt: 0x8A4A34
                ),
                QuarrymanWith(
                    new(Skulls.Fine, 0xE2B594, 0x5E2415, Hairdos.Ponytail) { Lipstick = 0xA85048 },
                    Build.Slight,
                    "ThirdQuarryman",
                    shirt: 0x6A7A58
                ),
            ],
            [Teller.Name] =
            [
                TellerWith(new(Skulls.Fine, 0x7A4B32, 0x15110F, Hairdos.Curly) { Lipstick = 0x8A3238 }, "SecondTeller"),
                TellerWith(
                    new(Skulls.Fine, 0xE8C49C, 0xB87A3A, Hairdos.Bob) { Lipstick = 0xB4454C, Wears = Headwear.Glasses },
                    "ThirdTeller"
                ),
            ],
            [Clerk.Name] =
            [
                ClerkWith(new(Skulls.Square, 0xE2B594, 0x8A4420, Hairdos.Parted), Build.Broad, "SecondClerk"),
                ClerkWith(
                    new(Skulls.Square, 0x6E4630, 0x9A9894, Hairdos.Receding) { Beard = Hairdos.Moustache },
                    Build.Stout,
                    "ThirdClerk"
                ),
            ],
            ["CustomerInRedCoat"] =
            [
                Person(
                    new(Skulls.Fine, 0x6E4630, 0x15110F, Hairdos.Bun) { Lipstick = 0x8A2A3A },
                    new Suit(Build.Slight, Cloth(0x2E5A4A))
                    {
                        Cut = Cut.Overcoat,
                        Accent = Satin(0xD8B050),
                        Legwear = Cloth(0x222024),
                        Stockings = Satin(0x2A2428),
                        Footwear = Shoes.Court,
                    },
                    name: "CustomerInGreenCoat"
                ),
                Person(
                    new(Skulls.Fine, 0xE6BC9C, 0xB9B6B0, Hairdos.Bob) { Lipstick = 0xA03848, Wears = Headwear.Glasses },
                    new Suit(Build.Slight, Cloth(0x6A4468))
                    {
                        Cut = Cut.Frock,
                        HasFurCollar = true,
                        Neckwear = Neckwear.RollNeck,
                        Legwear = Cloth(0x2C2830),
                        Stockings = Satin(0x2A2428),
                        Footwear = Shoes.Court,
                    },
                    name: "CustomerWithFur"
                ),
            ],
            ["CustomerWithHat"] =
            [
                Person(
                    new(Skulls.Square, 0xE0AE90, 0x9A9894, Hairdos.Cropped)
                    {
                        HasHat = true,
                        Beard = Hairdos.Moustache,
                        Wears = Headwear.Trilby(Cloth(0x2C2E34)),
                    },
                    new Suit(Build.Stout, Cloth(0x4A4E58))
                    {
                        Cut = Cut.Overcoat,
                        IsDoubleBreasted = true,
                        Accent = Satin(0x7A2430),
                        Legwear = Cloth(0x26282E),
                    },
                    name: "CustomerInGreyCoat"
                ),
                Person(
                    new(Skulls.Lean, 0x7A4B32, 0x15110F, Hairdos.Slicked),
                    new Suit(Build.Lean, Cloth(0x2C4468))
                    {
                        Waistcoat = Cloth(0x8A8C94),
                        Accent = Satin(0xC79A3E),
                        Legwear = Cloth(0x2C4468),
                        ShoeColor = 0x40220F,
                    },
                    name: "CustomerInBlue"
                ),
            ],
            ["CustomerInYellow"] =
            [
                Person(
                    new(Skulls.Fine, 0xEBC3A4, 0x8A4A20, Hairdos.Ponytail) { Lipstick = 0xB4454C, Iris = 0x3F6B4E },
                    new Suit(Build.Slight, Cloth(0x3E8C88))
                    {
                        Neckwear = Neckwear.None,
                        Accent = Linen,
                        Legwear = Cloth(0x3A3438),
                        Footwear = Shoes.Court,
                    },
                    name: "CustomerInTeal"
                ),
                Person(
                    new(Skulls.Fine, 0xE2B988, 0x15110F, Hairdos.Bun) { Lipstick = 0xA03848 },
                    new Shirtsleeves(Build.Slight, Cloth(0xC8785A))
                    {
                        Legwear = Cloth(0x3A4030),
                        Footwear = Shoes.Court,
                    },
                    name: "CustomerInBlouse"
                ),
            ],
            ["CustomerWithBeard"] =
            [
                Person(
                    new(Skulls.Square, 0xE0AE90, 0x8A4420, Hairdos.Receding) { Wears = Headwear.Glasses },
                    new Suit(Build.Stout, Cloth(0x6A3038))
                    {
                        Neckwear = Neckwear.Bow,
                        Accent = Satin(0x1F3A5A),
                        Legwear = Cloth(0x4A4440),
                        ShoeColor = 0x2A1810,
                    },
                    name: "CustomerWithBow"
                ),
                Person(
                    new(Skulls.Lean, 0x8A583A, 0x15110F, Hairdos.Cropped) { Beard = Hairdos.Moustache },
                    new Shirtsleeves(Build.Lean, Cloth(0xD8CCB0))
                    {
                        Waistcoat = Cloth(0x6A5A34),
                        Legwear = Cloth(0x34363E),
                        ShoeColor = 0x2A1810,
                    },
                    name: "CustomerInWaistcoat"
                ),
            ],
            [PatrolOfficer.Name] =
            [
                PatrolWith(
                    new(Skulls.Fine, 0xE2B594, 0x8A4A20, Hairdos.Ponytail) { Lipstick = 0xA8484A, Iris = 0x4A7098 },
                    Build.Slight,
                    "SecondPatrolOfficer"
                ),
                PatrolWith(
                    new(Skulls.Square, 0xDBA585, 0x7A5A30, Hairdos.Cropped) { Beard = Hairdos.Moustache },
                    Build.Broad,
                    "ThirdPatrolOfficer"
                ),
                PatrolWith(new(Skulls.Lean, 0xC08C60, 0x1A1412, Hairdos.Cropped), Build.Lean, "FourthPatrolOfficer"),
            ],
        };

    public static IReadOnlyList<Entry<SceneObject>> Officers { get; } =
    [Guard, Bodyguard, PatrolOfficer, RiotOfficer, PlateOfficer, RoofMarksman];

    public static IReadOnlyList<Entry<SceneObject>> Civilians { get; } =
    [Clerk, Teller, Manager, Quarryman, .. Customers];

    private static Entry<SceneObject> GuardWith(Face face, Build build, [CallerMemberName] string name = "") =>
        Person(
            face with
            {
                HasHat = true,
                Wears = Headwear.PeakedCap(Cloth(0x34373C), Silver),
            },
            new Uniform(build, Cloth(0xB9BDC0), Cloth(0x34373C), Silver)
            {
                Legwear = Cloth(0x34373C),
                Tie = Cloth(0x1C1D21),
            },
            name: name
        );

    /// <summary>In a leather waistcoat grey with dust, and the helmet that he wears down there and forgets up here.</summary>
    private static Entry<SceneObject> QuarrymanWith(
        Face face,
        Build build,
        [CallerMemberName] string name = "",
        uint shirt = 0x5E7488
    ) =>
        Person(
            face with
            {
                HasHat = true,
                Wears = Headwear.PitHelmet(Satin(0xC8C0A8)),
            },
            new Shirtsleeves(build, Cloth(shirt))
            {
                Waistcoat = Cloth(0x5C4A38),
                Legwear = Cloth(0x4A4E54),
                Footwear = Shoes.Boots,
                ShoeColor = 0x3A2C20,
            },
            Leather(0x8A6A44),
            name: name
        );

    private static Entry<SceneObject> TellerWith(Face face, [CallerMemberName] string name = "") =>
        Person(
            face,
            new Shirtsleeves(Build.Slight, Linen)
            {
                Waistcoat = Cloth(0x1F5240),
                HasNameTag = true,
                Legwear = Cloth(0x26282E),
                Stockings = Satin(0x4A3A36),
                Footwear = Shoes.Court,
            },
            name: name
        );

    private static Entry<SceneObject> ClerkWith(Face face, Build build, string name) =>
        Person(
            face,
            new Shirtsleeves(build, Linen)
            {
                Waistcoat = Cloth(0x1F5240),
                Tie = Satin(0xC79A3E),
                HasNameTag = true,
                Legwear = Cloth(0x26282E),
            },
            name: name
        );

    private static Entry<SceneObject> PatrolWith(Face face, Build build, [CallerMemberName] string name = "") =>
        Person(
            face with
            {
                HasHat = true,
                Wears = Headwear.PeakedCap(Cloth(0x1E2A48), Brass),
            },
            new Uniform(build, Cloth(0x5C84B8), Cloth(0x1E2A48), Brass)
            {
                Legwear = Cloth(0x1E2A48),
                Tie = Cloth(0x1A2238),
            },
            firearm: Pistols.Porter,
            name: name
        );

    private static Entry<SceneObject> Person(
        Face face,
        Outfit outfit,
        Paint? gloves = null,
        FirearmDesign? firearm = null,
        Entry<Mesh>? helmet = null,
        [CallerMemberName] string name = ""
    )
    {
        void Draw(MeshBuilder mesh)
        {
            face.Draw(mesh);
            outfit.Draw(mesh);
            Hands.Draw(mesh, gloves ?? Flesh(face.Complexion));
        }

        SceneObject Build()
        {
            var body = ("Body", Figure.Sculpt(name, Draw));
            return Figure.Of(name, helmet is null ? [body] : [body, ("Helmet", helmet.Value)]);
        }

        return new(() => firearm is null ? Build() : Build().Armed(firearm), name);
    }
}

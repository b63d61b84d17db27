/*
 * Keeps the table of timed hand motions that play while somebody uses a thing, and turns it into
 * animation assets. Works describes the motions, Things wraps the models they hold, and All bakes
 * the two together under the work's name; For then picks one asset by icon and type. In For the
 * first matching arm wins, so most icons decide before the type is looked at, a plain Loot icon
 * counts only after the types, and the door push takes what is left. Static initialisers run from
 * top to bottom, so Pocket and FaceUp must stay above Works, Works above Things, and Things above
 * InHand and All. The drawing methods at the end supply models whose origin is the point that the
 * fingers touch.
 */
using Content.Baking;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Props;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using static Content.Animations.Grasp;

namespace Content.Animations;

/// <summary>All that hands do while a button is held on something.</summary>
[Package("Animations")]
internal static class Handiworks
{
    /// <summary>
    /// Start of a left hand's course: 20 cm left of the eye, 42 below and 30 ahead. It names no
    /// grasp, so Course falls back to Pinch. Right hands that start from the same place write it
    /// out with X as 20.
    /// </summary>
    private static readonly Reach Pocket = new(0, -20, -42, 30);
    /// <summary>
    /// Tips the far edge up by 38 degrees, so that the top of a flat thing leans towards the eye.
    /// This is the turn as the eye sees it; Held.Build works out the turn within the hand.
    /// </summary>
    private static readonly Quaternion FaceUp = Quaternion.Euler(-38, 0);

    /// <summary>
    /// Times are seconds from the start, and Build divides those of things and sounds by the
    /// length. An Until beyond the length, such as 2.5 in a work of 2 seconds, becomes 1.25, so the
    /// thing is still held when the work ends. A work that repeats must end on the reaches it
    /// starts with, or the hands jump at the seam. Names must be unique, since they become
    /// dictionary keys, and must match the strings in For, where an unknown one throws.
    /// </summary>
    private static readonly Handiwork[] Works =
    [
        new("SwipeCard", 2)
        {
            // Only the left hand has a course, so the firearm stays low in the right. The second
            // key repeats the pocket at 0.22 s, the moment the card appears, so it is already in
            // the hand when that comes up. The swipe itself runs from 1 to 1.25 s: 19 cm to the
            // right at an unchanged height and distance.
            Left =
            [
                Pocket,
                Pocket with
                {
                    Time = 0.22f,
                },
                new(0.6f, -11, -13, 46),
                new(1, -10, -10, 53),
                new(1.25f, 9, -10, 53),
                new(1.5f, 5, -14, 46),
                new(2, 5, -14.5f, 46),
            ],
            Things = [new(Card, 0.22f, 2.5f, FaceUp, IsLeft: true)],
            Sounds = [(0.25f, "Pocket"), (1, "Swipe")],
        },
        Packing("PackCash", CashBundle, "Paper"),
        Packing("PackGold", GoldBar, "Bar"),
        Taking("TakeJewels", Ring, "Trinket"),
        Taking("TakeCard", Card, "Pocket") with
        {
            Repeats = false,
        },
        new("TakeBag", 1)
        {
            Right =
            [
                new(0, 20, -42, 30),
                new(0.35f, 9, -20, 58, Clasp),
                new(0.6f, 9, -12, 46, Clasp),
                new(1, 26, 4, 14, Clasp),
            ],
            Left = [Pocket, new(0.35f, -9, -20, 58, Clasp), new(0.6f, -9, -12, 46, Clasp), new(1, -4, -24, 30, Clasp)],
        },
        new("SetDrill", 3)
        {
            Right =
            [
                new(0, 10, -62, 26, Handle),
                new(0.5f, 0, -9, 38, Handle),
                new(0.85f, 0, -7, 46, Handle),
                new(0.95f, 0, -7, 49, Handle),
                new(3, 0, -7, 49, Handle),
            ],
            Left =
            [
                Pocket,
                new(0.5f, -10, -22, 42, Open),
                new(0.95f, -10, -20, 52, Open),
                new(1.4f, -12, -19, 58),
                new(1.65f, -12, -19, 58, Roll: 80),
                new(1.8f, -12, -19, 58),
                new(2.15f, -12, -19, 58, Roll: 80),
                new(2.6f, -6, -13, 41),
                new(2.72f, -5, -13, 44),
                new(2.85f, -6, -13, 41),
                new(3, -9, -20, 38),
            ],
            Things = [new(DrillMachine, 0, 3.5f, Quaternion.Identity) { Grasp = Handle }],
            Sounds = [(0.95f, "Press"), (1.65f, "Ratchet"), (2.15f, "Ratchet"), (2.72f, "Tap")],
        },
        new("MendDrill", 1.2f)
        {
            Repeats = true,
            Right =
            [
                new(0, 9, -10, 56),
                new(0.3f, 9, -10, 56, Roll: -80),
                new(0.45f, 9, -10, 56),
                new(0.75f, 9, -10, 56, Roll: -80),
                new(0.9f, 10, -6, 48, Open),
                new(1, 5, -10, 57, Open),
                new(1.2f, 9, -10, 56),
            ],
            Left = [new(0, -10, -15, 54, Open), new(0.6f, -10, -14.5f, 54.5f, Open), new(1.2f, -10, -15, 54, Open)],
            Sounds = [(0.3f, "Ratchet"), (0.75f, "Ratchet"), (1, "Press")],
        },
        new("Plant", 3)
        {
            Right =
            [
                new(0, 20, -42, 30),
                new(0.5f, 12, -20, 44, Open),
                new(0.85f, 5, -11, 54, Open),
                new(1.25f, 5, -10, 46),
                new(1.45f, 1, -10, 53),
                new(1.65f, 4, -9, 48),
                new(1.85f, 2, -11, 53),
                new(2.4f, 4, -8, 48),
                new(2.6f, 1, -9, 53),
                new(3, 14, -26, 40, Open),
            ],
            Left =
            [
                Pocket,
                new(0.4f, -8, -12, 42),
                new(0.7f, -7, -10, 53),
                new(0.85f, -7, -10, 56),
                new(3, -7, -10, 56),
            ],
            Things = [new(Box, 0, 3.5f, FaceUp, IsLeft: true)],
            Sounds = [(0.85f, "Press"), (1.45f, "Tap"), (1.85f, "Tap"), (2.6f, "Tap")],
        },
        new("PickLock", 1.1f)
        {
            Repeats = true,
            Right =
            [
                new(0, 4, -10, 54),
                new(0.3f, 4, -9.2f, 55, Roll: 12),
                new(0.5f, 4.4f, -10.4f, 54, Roll: -8),
                new(0.8f, 3.8f, -9.4f, 55.4f, Roll: 16),
                new(1.1f, 4, -10, 54),
            ],
            Left = [new(0, -3, -12, 55), new(0.55f, -3, -12.4f, 55, Roll: 8), new(1.1f, -3, -12, 55)],
            Things =
            [
                new(Pick, 0, 2, Quaternion.Euler(0, -14)),
                new(Pick, 0, 2, Quaternion.Euler(0, 14), IsLeft: true),
            ],
            Sounds = [(0.3f, "Tap"), (0.8f, "Tap")],
        },
        new("PushDoor", 0.6f)
        {
            Left = [Pocket, new(0.2f, -8, -14, 44, Push), new(0.35f, -6, -11, 54, Push), new(0.6f, -6, -11, 64, Push)],
        },
        Tying("TieWrists", new Held(Strap, 0.2f, 2.5f, Quaternion.Euler(0, 0, 24))),
        Tying("FreeWrists"),
        new("HelpUp", 4)
        {
            Right =
            [
                new(0, 20, -42, 30, Press),
                new(0.5f, 9, -19, 55, Press),
                .. Pressing(9),
                new(3.3f, 3, -16, 60, Open),
                new(3.55f, 3, -16, 60, Clasp),
                new(4, 6, -2, 40, Clasp),
            ],
            Left =
            [
                new(0, -20, -42, 30, Press),
                new(0.5f, -9, -19, 55, Press),
                .. Pressing(-9),
                new(3.4f, -20, -42, 30, Press),
            ],
            Sounds = [(0.9f, "Pocket"), (3.55f, "Press")],
        },
    ];

    /// <summary>
    /// Two models for each held thing, one for its owner's view and one for others. The index keeps
    /// equal things of one work apart: the two picks become PickLock0Own, PickLock0Others,
    /// PickLock1Own and PickLock1Others. The order is that of the work's own list, which Build
    /// relies on when it pairs them by position. Work that holds nothing gets an empty array, so
    /// the lookup in All still finds its name.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, (Entry<SceneObject> Own, Entry<SceneObject> Others)[]> Things =
        Works.ToDictionary(
            work => work.Name,
            work =>
                work.Things.Select(
                        (thing, index) =>
                            (
                                new Entry<SceneObject>(() => thing.Build(isOwn: true), $"{work.Name}{index}Own"),
                                new Entry<SceneObject>(() => thing.Build(isOwn: false), $"{work.Name}{index}Others")
                            )
                    )
                    .ToArray()
        );

    /// <summary>
    /// The same entries as in Things, laid flat and keyed by their own names. Two equal names would
    /// throw while the class initialises, so a work's name plus index must not collide with
    /// another's.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<SceneObject>> InHand { get; } =
        Things
            .Values.SelectMany(looks => looks)
            .SelectMany(look => new[] { look.Own, look.Others })
            .ToDictionary(look => look.Name);

    /// <summary>
    /// The models are read inside the factory and not while this dictionary is filled. Build zips
    /// them with the work's things, and a zip stops at the shorter list without complaint, so both
    /// must come from the same work.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<AnimationOverrideAsset>> All { get; } =
        Works.ToDictionary(
            work => work.Name,
            work => new Entry<AnimationOverrideAsset>(
                () =>
                    work.Build(
                        Things[work.Name].Select(look => (look.Own.Value.Transform, look.Others.Value.Transform))
                    ),
                work.Name
            )
        );

    /// <summary>Stands out from gloves, skin and cuffs.</summary>
    private static Paint Cable => Palette.Plain(0xE3A92E, 0.4f);

    /// <summary>
    /// A ring 1 cm long about the hand bone's own origin. It is used as a template directly,
    /// without Held.Build, so no grasp shifts it away from the bone.
    /// </summary>
    private static Entry<SceneObject> Band { get; } =
        new(
            () => Drawn("Band", band => band.Use(Cable).Cylinder(new(0, 0, -0.003f), new(0, 0, 0.007f), 0.035f, 14)),
            "Band"
        );

    /// <summary>Worn for as long as somebody is tied up.</summary>
    public static Entry<AnimationOverrideAsset> Bonds { get; } =
        new(
            () =>
            {
                // One model serves both hands and all three views, as it needs no first-person
                // variant.
                var band = Band.Value.Transform;
                // Sets no view animations, only things to hold: one band for the right hand and
                // one for the left. Until is the largest float, so in practice they never run out.
                return new()
                {
                    _heldThings =
                    [
                        .. new[] { false, true }.Select(isLeft => new HeldThing
                        {
                            Template = new(band, band, band),
                            IsInLeftHand = isLeft,
                            Until = float.MaxValue,
                        }),
                    ],
                };
            },
            "Bonds"
        );

    /// <summary>What is done to a thing of this type by an interaction with this icon.</summary>
    public static AnimationOverrideAsset? For(InteractableType type, InteractActionType action) =>
        (type, action) switch
        {
            (_, InteractActionType.None) => null,
            (_, InteractActionType.UseKeycard) => All["SwipeCard"].Value,
            (_, InteractActionType.PlaceDrill) => All["SetDrill"].Value,
            (_, InteractActionType.Repair) => All["MendDrill"].Value,
            (_, InteractActionType.C4 or InteractActionType.Hack) => All["Plant"].Value,
            (_, InteractActionType.Lockpick) => All["PickLock"].Value,
            (_, InteractActionType.Ziptie) => All["TieWrists"].Value,
            (_, InteractActionType.Revive) => All["HelpUp"].Value,
            (InteractableType.MoneyPile or InteractableType.CashGrabSafe, _) => All["PackCash"].Value,
            (InteractableType.ObjectiveLoot, _) => All["PackGold"].Value,
            (InteractableType.Jewelry, _) => All["TakeJewels"].Value,
            (InteractableType.LootBag, _) => All["TakeBag"].Value,
            (_, InteractActionType.Loot) => All["TakeCard"].Value,
            _ => All["PushDoor"].Value,
        };

    /// <summary>Hand after hand, from the table into the bag below.</summary>
    private static Handiwork Packing(string name, Func<SceneObject> draw, string sound) =>
        new(name, 1.2f)
        {
            Repeats = true,
            Right =
            [
                new(0, 7, -9, 60),
                new(0.08f, 7, -7, 58),
                new(0.38f, 7, -29, 46),
                new(0.6f, 8, -24, 48, Open),
                new(1.2f, 7, -9, 60),
            ],
            Left =
            [
                new(0, -7, -24, 47, Open),
                new(0.5f, -6, -10, 60),
                new(0.6f, -6, -7, 58),
                new(0.98f, -7, -29, 46),
                new(1.2f, -7, -24, 47, Open),
            ],
            Things =
            [
                new(draw, 0, 0.36f, Quaternion.Euler(-14, 68)),
                new(draw, 0.5f, 0.96f, Quaternion.Euler(-14, -68), IsLeft: true),
            ],
            Sounds = [(0.36f, sound), (0.96f, sound)],
        };

    /// <summary>One small thing after another, into the pocket.</summary>
    private static Handiwork Taking(string name, Func<SceneObject> draw, string sound) =>
        new(name, 1)
        {
            Repeats = true,
            Left =
            [
                new(0, -14, -16, 50, Open),
                new(0.3f, -3, -13, 60),
                new(0.45f, -4, -9, 54),
                new(0.75f, -20, -34, 34),
                new(1, -14, -16, 50, Open),
            ],
            Things = [new(draw, 0.3f, 0.75f, FaceUp, IsLeft: true)],
            Sounds = [(0.42f, sound)],
        };

    /// <summary>
    /// Both ways of handling wrists share these motions and the sound; without things, as for
    /// FreeWrists, the hands simply work empty. The left hand clasps the wrists while the right
    /// pulls the strap tight: between 1.6 and 1.78 s it moves 13 cm right, 11 up and 15 back, just
    /// as the sound starts.
    /// </summary>
    private static Handiwork Tying(string name, params Held[] things) =>
        new(name, 2)
        {
            Right =
            [
                new(0, 20, -42, 30),
                new(0.35f, 10, -17, 46),
                new(0.8f, 7, -20, 58),
                new(1.2f, 3, -20, 58),
                new(1.6f, 4, -21, 57),
                new(1.78f, 17, -10, 42),
                new(2, 17, -11, 42),
            ],
            Left =
            [
                Pocket,
                new(0.35f, -10, -17, 46, Open),
                new(0.8f, -7, -20, 58, Clasp),
                new(1.2f, -3, -20, 58, Clasp),
                new(1.6f, -4, -24, 60, Clasp),
                new(2, -5, -24, 60, Clasp),
            ],
            Things = things,
            Sounds = [(1.6f, "CableTie")],
        };

    /// <summary>Four times on the chest.</summary>
    private static IEnumerable<Reach> Pressing(float x) =>
        Enumerable
            .Range(0, 4)
            .SelectMany(press =>
                new Reach[]
                {
                    new(0.9f + 0.6f * press, x, -23, 55, Press),
                    new(1.15f + 0.6f * press, x, -19, 55, Press),
                }
            );

    /// <summary>
    /// The origin lies near the edge closest to the hand: in depth the card runs from -0.02 to 0.10
    /// before scaling, so about 1 cm is behind the fingertips and 5.5 cm ahead.
    /// </summary>
    private static SceneObject Card() =>
        Drawn(
            "Card",
            card =>
            {
                // Here the underscore is a real local, not a discard: the scale holds until the
                // lambda ends and so covers the stripe as well.
                using var _ = card.Scaled(0.55f);
                card.Use(Palette.Plain(0xF0F2F4, 0.3f)).Box(new(0, 0.004f, 0.04f), new(0.19f, 0.008f, 0.12f), 0.003f);
                // The card's top is at 0.008, so the stripe floats 0.001 above it and does not
                // flicker against the surface. The pitch lays the upright picture flat.
                using var onFace = card.At(0, 0.009f, 0.04f, pitch: 90);
                card.Use(Palette.Glow(Palette.UseTeal, 1.2f)).Picture(new(0, 0.036f, 0), new(0.184f, 0.03f));
            }
        );

    /// <summary>
    /// The call inside the lambda is the builder's method of the same name, not this one again.
    /// </summary>
    private static SceneObject CashBundle() =>
        Drawn(
            "Cash",
            cash =>
            {
                // Moves the bundle sideways and down from the origin, so that the fingers hold it
                // near an end instead of through its middle.
                using var _ = cash.At(0.05f, -0.016f, 0);
                cash.CashBundle();
            }
        );

    private static SceneObject GoldBar() =>
        Drawn(
            "Gold",
            gold =>
            {
                using var scale = gold.Scaled(0.7f);
                // Opened after the scale and therefore shrunk by it: 0.08 becomes 5.6 cm and -0.02
                // becomes -1.4 cm. Swapping the two lines would move the bar further from the
                // fingers.
                using var _ = gold.At(0.08f, -0.02f, 0);
                gold.GoldBar(isShowpiece: true);
            }
        );

    private static SceneObject Ring() =>
        Drawn(
            "Ring",
            ring =>
            {
                // Centred 0.014 ahead with a radius of 0.013, so that the near side of the band
                // passes through the fingertips at the origin.
                ring.Use(Palette.Gold).Torus(new(0, 0, 0.014f), 0.013f, 0.003f, 14, 5);
                // Sits on the far side of the band, at 0.014 + 0.013 + 0.003 = 0.03, clear of the
                // fingers.
                ring.Gem(new(0, 0, 0.03f), 0.013f, 0x20C070);
            }
        );

    /// <summary>
    /// Held.Build overwrites the pose of what it gets, so the offset from handle to machine has to
    /// live on a child below a plain root.
    /// </summary>
    private static SceneObject DrillMachine()
    {
        var root = new SceneObject("Drill");
        // A clone, because Held.Build moves the model under the hand and switches off its
        // colliders, which must not happen to the shared drill. The offset hangs the machine 13 cm
        // below and 33 cm ahead of the held point.
        root.AddChild(Devices.Drill.Value.Clone()).Transform.LocalPosition = new(0, -0.13f, 0.33f);
        return root;
    }

    private static SceneObject Box() =>
        Drawn(
            "Box",
            box =>
            {
                // Spans -0.005 to 0.145 across, so the left hand pinches its edge. With that hand
                // at X = -7 cm in Plant, the box reaches from -7.5 to 7.5 cm and is centred under
                // the crosshair.
                box.Use(Palette.Iron).Box(new(0.07f, 0, 0.02f), new(0.15f, 0.03f, 0.1f), 0.006f);
                // Runs from 0.012 to 0.022 in height while the box ends at 0.015: it is sunk 3 mm
                // to leave no gap and stands out by 7 mm.
                box.Use(Palette.Plain(0xE08A1C, 0.4f)).Box(new(0.07f, 0.017f, 0.02f), new(0.07f, 0.01f, 0.05f), 0.003f);
            }
        );

    /// <summary>
    /// Runs along the view, 3 cm behind the fingertips and 7.5 cm ahead of them to the lock.
    /// </summary>
    private static SceneObject Pick() =>
        Drawn("Pick", pick => pick.Use(Palette.Chrome).Cylinder(new(0, 0, -0.03f), new(0, 0, 0.075f), 0.0016f, 5));

    /// <summary>
    /// Reaches from 3 cm below the fingers to 19 cm above them, before the turn given in Works
    /// tilts it.
    /// </summary>
    private static SceneObject Strap() =>
        Drawn("Strap", strap => strap.Use(Cable).Box(new(0, 0.08f, 0), new(0.006f, 0.22f, 0.002f)));

    private static SceneObject Drawn(string name, Action<LevelBuilder> draw) => LevelBuilder.Movable(name, draw);
}

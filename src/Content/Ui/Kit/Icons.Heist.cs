/*
 * Draws the icons for loot, weapons, tools, guards and places as vector sprites, from path data in
 * SVG syntax. Each property is built once, when the class is initialised, and hands out the same
 * sprite from then on. Line strokes its path, Solid fills it, and Both lays a filled path over a
 * stroked one; O and Pointed write the path text for circles and stars. No initialiser reads
 * another icon, so their order does not matter. Lower-case commands are relative to the last
 * point, so changing one number moves what follows it in that stretch.
 */
using Engine.Ui;

namespace Content.Ui;

internal static partial class Icons
{
    /// <summary>
    /// The circles run anticlockwise and the rectangle clockwise, so they are cut out of the note
    /// as holes. The small ones sit at 5.3 and 18.7, each 6.7 from the middle.
    /// </summary>
    public static VectorSprite Cash { get; } =
        Solid("M1.5 5.5h21v13h-21z" + O(12, 12, 3.6) + O(5.3, 12, 1.1) + O(18.7, 12, 1.1));
    public static VectorSprite Gold { get; } = Solid("M8.5 5h7l2 6.3h-11zM3 13h6.5l2 6.5H1zM14.5 13H21l2 6.5H12.5z");
    public static VectorSprite Gem { get; } = Line("M7 4h10l5 6-10 11L2 10zM2 10h20M9.5 4L8 10l4 11 4-11-1.5-6", 1.7f);
    public static VectorSprite Bag { get; } =
        Both(
            "M8.5 9V7a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v2",
            "M4.5 9h15a3 3 0 0 1 3 3v5a3 3 0 0 1-3 3h-15a3 3 0 0 1-3-3v-5a3 3 0 0 1 3-3zM6.5 11v7h1.3v-7zM16.2 11v7h1.3v-7z"
        );
    /// <summary>
    /// The four spokes start or end on the rim of the dial: its top is at 11.2 - 3.4 = 7.8, where
    /// the stroke from 6.3 ends. Change the radius and all four must move too.
    /// </summary>
    public static VectorSprite Safe { get; } =
        Line(
            "M3.5 3.5h17v15.5h-17zM6.5 19v2M17.5 19v2"
                + O(12, 11.2, 3.4)
                + "M12 6.3v1.5M12 14.6v1.5M7.1 11.2h1.5M15.4 11.2h1.5",
            1.8f
        );
    public static VectorSprite Key { get; } = Line(O(7.5, 16, 4.2) + "M10.7 13L20 3.8M16.5 7.3l3 3M13.7 10.1l2 2");
    public static VectorSprite KeyCard { get; } = Solid("M2 5h20v14H2zM2 8v2.2h20V8zM5 14v2h6v-2z");
    public static VectorSprite Lock { get; } =
        Both("M8 10V7.3a4 4 0 0 1 8 0V10", "M4.5 10h15v11.5h-15zM11 13.5V18h2v-4.5z");
    /// <summary>
    /// The body is the same path as in Lock, so swapping the two moves only the shackle. Here its
    /// right end stops at y = 5.3, well above the body's top at 10.
    /// </summary>
    public static VectorSprite Unlocked { get; } =
        Both("M8 10V6.8a4 4 0 0 1 7.7-1.5", "M4.5 10h15v11.5h-15zM11 13.5V18h2v-4.5z");
    public static VectorSprite Cart { get; } =
        Both("M2 4h3l2.7 11.5h11L21 7.5H6", O(9, 19.8, 1.7) + O(17.5, 19.8, 1.7));
    public static VectorSprite Gift { get; } =
        Line("M3.5 8h17v4.5h-17zM5 12.5V21h14v-8.5M12 8v13M12 8C5 8 7.5 0 12 8c4.5-8 7 0 0 0", 1.8f);
    /// <summary>
    /// The arcs with sweep flag 0 bend inwards and bite a notch of radius 2 out of each short side.
    /// The three small rectangles are holes that form the tear line.
    /// </summary>
    public static VectorSprite Ticket { get; } =
        Solid("M2 5.5h20V10a2 2 0 0 0 0 4v4.5H2V14a2 2 0 0 0 0-4zM15 7.5v2h1.4v-2zM15 11v2h1.4v-2zM15 14.5v2h1.4v-2z");
    public static VectorSprite Briefcase { get; } = Line("M3 7.5h18V20H3zM8.5 7.5V4h7v3.5M3 13h18M12 12v3");
    /// <summary>
    /// Five tips at radius 11 alternate with five inner corners at 4.8. The path begins at the top
    /// with "M12 1L14.82 8.12".
    /// </summary>
    public static VectorSprite Star { get; } = Solid(Pointed(5, 11, 4.8));
    public static VectorSprite Crown { get; } = Solid("M2 6.5l5.5 4.5L12 4l4.5 7L22 6.5 20 17H4zM4 18.5h16V21H4z");
    public static VectorSprite Trophy { get; } =
        Both(
            "M7 5.5H3.5c0 4 1.5 5.5 4 5.5M17 5.5h3.5c0 4-1.5 5.5-4 5.5M12 14v6M8 20.5h8",
            "M6.5 3h11v6.5a5.5 5.5 0 0 1-11 0z"
        );
    /// <summary>
    /// The eyes mirror each other, so the left one runs against the outline and the right one with
    /// it. Both are holes only where overlapping shapes are filled by the even-odd rule.
    /// </summary>
    public static VectorSprite Mask { get; } =
        Solid(
            "M12 2c5 0 8 1.5 8 6 0 8-4 14-8 14S4 16 4 8c0-4.5 3-6 8-6zM6.3 8.5c.3 3 3 3.2 4.5 2.2zM17.7 8.5c-.3 3-3 3.2-4.5 2.2zM8.5 15c1.5 3.3 5.5 3.3 7 0-2 1-5 1-7 0z"
        );
    public static VectorSprite Rifle { get; } =
        Solid("M.5 9.5H6l1-1h2V7h4v1.5h6V7.3h1V9h3.5v1.4H19v1.1h-4.5l1.3 5-2.5.7-1.5-5H10L8.8 16H6.5l1-4H5.5l-5 2z");
    public static VectorSprite Pistol { get; } =
        Solid("M3 6h1V5h1.5v1H20V5h1v1h1v4.5h-7.5v2L13 14H9.8l-1.3 6H3l2-8.5-2-1zM10.5 10.8l-.4 1.9h2.4l.7-.7v-1.2z");
    public static VectorSprite MachinePistol { get; } =
        Solid("M1 8.5h1.5v1.2H7V8h10.5v1.3H22v1.4h-4.5V12H15l.6 7.5h-2.8L12.2 12h-2L9 16.5H6.5L7.5 12H7v-1H2.5v3.5H1z");
    public static VectorSprite Shotgun { get; } =
        Solid("M.5 11.5L6 9.3 7.5 8.2h16v1.5H13.2v.8H22v1.2h-2v1.5h-5.2v-1.5H11l-1.2 2.8H7.5l.7-2.5L1 15.5z");
    public static VectorSprite MachineGun { get; } =
        Solid(
            "M.5 9H6l1-1.5h9v1.2h7.5v1.4h-3.6l2.3 7h-1.7l-2.1-6.4-2.1 6.4h-1.7l2.3-7H14V16H9.5v-3l-1 3H6.3l1-5H5.5l-5 2.5z"
        );
    public static VectorSprite ScopedRifle { get; } =
        Solid("M.5 11h6l1-1.3h2V8.5H8v-2h7.5v2H14v1.2h9.5V11H15v1.2h-4.4l-1.2 4.3H7.1l.9-4L1 15z");
    public static VectorSprite Ammo { get; } =
        Solid(
            "M3.5 9c0-3 1-5 2.2-6.5C7 4 8 6 8 9zM3.5 10.3H8V21H3.5zM9.8 9c0-3 1-5 2.2-6.5C13.3 4 14.3 6 14.3 9zM9.8 10.3h4.5V21H9.8zM16 9c0-3 1-5 2.2-6.5C19.5 4 20.5 6 20.5 9zM16 10.3h4.5V21H16z"
        );
    /// <summary>
    /// The body's top is at 15 - 6.8 = 8.2 and the neck ends at 7.2. That gap of 1 keeps the two
    /// solids apart.
    /// </summary>
    public static VectorSprite Grenade { get; } = Both("M13 4c4 0 6.5 3 7 9", O(11, 15, 6.8) + "M8.5 2.5h5v4.7h-5z");
    public static VectorSprite Knife { get; } =
        Solid("M22 2c0 6-4.5 11-9 14L9.5 12.5zM7.5 12l6 6-1.2 1.2-1.8-1.7L6 22l-3-3 4.8-4.3-1.5-1.5z");
    public static VectorSprite Drill { get; } =
        Solid("M2 4.5h13l1.5 1.7H18v1.2h5v1.4h-5V10h-1.5L15 11.5h-4.5L9.3 17H12v4H3v-4h1.5l1-5.5H2z");
    public static VectorSprite Wrench { get; } =
        Solid("M21.5 6a6 6 0 0 1-7.8 7.2l-7.5 7.6a2.1 2.1 0 0 1-3-3l7.6-7.5A6 6 0 0 1 18 2.5L14.5 6l.6 2.9 2.9.6z");
    /// <summary>
    /// Each hair is 5 long and crosses the ring in its middle: the upper one runs from 2 to 7, the
    /// ring's top is at 4.5.
    /// </summary>
    public static VectorSprite Crosshair { get; } =
        Both(O(12, 12, 7.5) + "M12 2v5M12 17v5M2 12h5M17 12h5", O(12, 12, 1.4));
    public static VectorSprite Shield { get; } = Solid("M12 2l8.5 3v6.5c0 5-3.5 8.5-8.5 10.5-5-2-8.5-5.5-8.5-10.5V5z");
    public static VectorSprite Armour { get; } =
        Solid(
            "M6 2.5h3c.5 4.5 5.5 4.5 6 0h3c0 4 .5 6.5 2.5 8v11h-17v-11c2-1.5 2.5-4 2.5-8zM7 13.5v1.5h10v-1.5zM7 17v1.5h10V17z"
        );
    public static VectorSprite Health { get; } = Solid("M9 3h6v6h6v6h-6v6H9v-6H3V9h6z");
    /// <summary>
    /// The control points at x = -5 and 29 lie off the grid but only pull the curves, which stay
    /// inside it; the left edge comes to about 2.9.
    /// </summary>
    public static VectorSprite Heart { get; } = Solid("M12 21C-5 10 6-1.5 12 6.5 18-1.5 29 10 12 21z");
    public static VectorSprite Skull { get; } =
        Solid(
            "M12 2c5.5 0 9 3.5 9 8.5 0 3-1.5 5-4 6V21h-2.5v-2.5h-1.3V21h-2.4v-2.5H9.5V21H7v-4.5c-2.5-1-4-3-4-6C3 5.5 6.5 2 12 2zM12 13.5l-1.3 2.5h2.6z"
                + O(8.2, 11, 2.2)
                + O(15.8, 11, 2.2)
        );
    public static VectorSprite Bolt { get; } = Solid("M14 1.5L4.5 14H11l-1 8.5L19.5 10H13z");
    public static VectorSprite Eye { get; } = Both("M2 12c5-9 15-9 20 0-5 9-15 9-20 0z", O(12, 12, 3.2));
    /// <summary>
    /// Repeats the outline of Eye but leaves out the pupil, so that the slash stays readable.
    /// Change both outlines together.
    /// </summary>
    public static VectorSprite Unseen { get; } = Line("M2 12c5-9 15-9 20 0-5 9-15 9-20 0zM4 21L20 3");
    public static VectorSprite Camera { get; } =
        Both("M9 14l-1.5 4H3M3 15v6", "M4 3.5l17 5-4 7.5L2 11zM19.5 13.5l1.5-3 2 .6-1 3.2z");
    public static VectorSprite Siren { get; } =
        Both("M12 2v2M4 5l1.5 1.5M20 5l-1.5 1.5M4 20.5h16", "M6.5 18v-5a5.5 5.5 0 0 1 11 0v5z");
    public static VectorSprite Handcuffs { get; } =
        Line(O(6.3, 16, 4.2) + O(17.7, 16, 4.2) + "M6.3 11.5V9c0-6.5 11.4-6.5 11.4 0v2.5");
    /// <summary>
    /// The wheels, of radius 2.2, stand in arches of radius 3.3 around the same x, 6.5 and 17.5.
    /// The difference of 1.1 at the sides is what separates wheel from body.
    /// </summary>
    public static VectorSprite Van { get; } =
        Solid(
            "M1.5 5h15l3.5 5.5 2.5 1V17h-1.7a3.3 3.3 0 0 0-6.6 0H9.8a3.3 3.3 0 0 0-6.6 0H1.5zM13 7v3.5h4.7L15.5 7z"
                + O(6.5, 17.3, 2.2)
                + O(17.5, 17.3, 2.2)
        );
    public static VectorSprite Bank { get; } =
        Solid("M12 2l10 5.5V9H2V7.5zM4 10.5h3v7.5H4zM10.5 10.5h3v7.5h-3zM17 10.5h3v7.5h-3zM2 19.3h20v2.5H2z");
    /// <summary>
    /// The hole shares its centre, 12 and 9.5, with the round head of radius 7.5, which leaves an
    /// even wall of 4.7.
    /// </summary>
    public static VectorSprite Pin { get; } =
        Solid("M12 22.5C7 16 4.5 13 4.5 9.5a7.5 7.5 0 0 1 15 0c0 3.5-2.5 6.5-7.5 13z" + O(12, 9.5, 2.8));
    public static VectorSprite Flag { get; } = Both("M5 3v18", "M5 3.5h15l-3.5 5 3.5 5H5z");
}

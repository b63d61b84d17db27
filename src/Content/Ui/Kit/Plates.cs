/*
 * Holds the shared shapes that images take as their sprite, built once as static fields. Most
 * variants come from a few private builders, Panel, Tile, Lit, Outlined and Ring, which fix the
 * common border and shadow and leave corners, colours or opacity to the caller. A field is one
 * instance for all its users, so a change here shows wherever that shape is drawn. Shapes in white
 * or without a fill get their colour from the image, while panels, cards and lit buttons bring
 * their own.
 */
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The shapes that widgets are made of. The white ones take the colour of their image.</summary>
internal static class Plates
{
    /// <summary>
    /// Static fields are initialised in the order they are written, so these corners must stay
    /// above the shapes that read them; further down they would still be default when Glass or
    /// Primary is built.
    /// </summary>
    private static readonly Corners PanelCorners = new(-22, 3, -22, 3);
    private static readonly Corners ButtonCorners = new(-12, 2, -12, 2);

    /// <summary>A large panel over the scene.</summary>
    public static readonly Shape Glass = Panel(0.74f, 0.86f, Frost.Scene);

    /// <summary>A large panel over other panels, none of whose words may shine through.</summary>
    public static readonly Shape Dialog = Panel(1, 1, Frost.None);

    /// <summary>
    /// The second colour also tints the glow; see Lit.
    /// </summary>
    public static readonly Shape Primary = Lit(Color.Hex(0x74F7DE), UiColors.Accent);
    public static readonly Shape Danger = Lit(Color.Hex(0xF0524B), Color.Hex(0xCF332F));
    public static readonly Shape Secondary = Outlined(ButtonCorners, 0.07f, 0.26f);

    /// <summary>Laid over a button to brighten it.</summary>
    public static readonly Shape Sheen = new()
    {
        Corners = ButtonCorners,
        Fill = Brush.Vertical(Color.White, White(0.45f)),
    };

    /// <summary>
    /// Each corner is 3 further from zero than in ButtonCorners: -12 becomes -15 and 2 becomes 5.
    /// Change both together.
    /// </summary>
    public static readonly Shape ButtonRing = Ring(new Corners(-15, 5, -15, 5));

    /// <summary>
    /// A plain number stands for four equal corners.
    /// </summary>
    public static readonly Shape Field = Outlined(5, 0.055f, 0.17f);
    public static readonly Shape FieldRing = Ring(9);
    public static readonly Shape PillRing = Ring(Corners.Round);
    public static readonly Shape Chip = Outlined(4, 0.15f, 0.5f);
    /// <summary>
    /// Has the same corners as Field and Card, so it can lie exactly on their edge.
    /// </summary>
    public static readonly Shape Outline = new()
    {
        Corners = 5,
        Fill = Color.Clear,
        BorderWidth = 2,
    };
    public static readonly Shape Rounded = new() { Corners = 5 };
    public static readonly Shape Pill = new() { Corners = Corners.Round };
    public static readonly Shape Knob = new()
    {
        Corners = Corners.Round,
        Shadow = new(Color.Black.WithAlpha(0.45f), 6, new(0, -2)),
    };
    /// <summary>
    /// The shadow has no offset and so glows evenly around the line.
    /// </summary>
    public static readonly Shape GlowingLine = new() { Corners = Corners.Round, Shadow = new(White(0.55f), 12) };

    public static readonly Shape Card = Tile(0.78f);

    /// <summary>A card over a bright scene.</summary>
    public static readonly Shape DenseCard = Tile(0.92f);

    /// <summary>A list that opens over other things.</summary>
    public static readonly Shape Menu = new()
    {
        Corners = 6,
        Fill = Color.Hex(0x131D2B),
        BorderWidth = 1.5f,
        Border = White(0.22f),
        Shadow = new(Color.Black.WithAlpha(0.6f), 28, new(0, -10)),
    };

    /// <summary>
    /// The first colour of a vertical brush is the top one, so this is clear above and full below;
    /// FadeDown is the reverse.
    /// </summary>
    public static readonly Shape FadeUp = new() { Corners = 5, Fill = Brush.Vertical(White(0), Color.White) };
    public static readonly Shape FadeDown = new() { Fill = Brush.Vertical(Color.White, White(0)) };
    public static readonly Shape FadeRight = new() { Fill = Brush.Horizontal(Color.White, White(0)) };
    public static readonly Shape Halo = new() { Fill = Brush.Radial(Color.White, White(0)) };

    /// <summary>Blurs and darkens the scene behind a whole screen.</summary>
    public static readonly Shape Veil = new()
    {
        Fill = Brush.Vertical(Color.Hex(0x101B2B, 0.72f), UiColors.Night.WithAlpha(0.88f)),
        Frost = Frost.Scene,
    };

    /// <summary>Blurs and darkens all behind a popup.</summary>
    public static readonly Shape Scrim = new() { Fill = UiColors.Night.WithAlpha(0.58f), Frost = Frost.Everything };

    private static Color White(float alpha) => Color.White.WithAlpha(alpha);

    /// <summary>
    /// Takes separate opacities for top and bottom. Glass runs from 0.74 to 0.86 over a blurred
    /// scene; Dialog passes 1 for both and needs no frost, as nothing shows through.
    /// </summary>
    private static Shape Panel(float topAlpha, float bottomAlpha, Frost frost) =>
        new()
        {
            Corners = PanelCorners,
            Fill = Brush.Vertical(UiColors.Slate.WithAlpha(topAlpha), Color.Hex(0x0A111C, bottomAlpha)),
            BorderWidth = 1.5f,
            Border = Brush.Vertical(White(0.24f), White(0.08f)),
            Shadow = new(Color.Black.WithAlpha(0.42f), 26, new(0, -8)),
            Frost = frost,
        };

    /// <summary>
    /// One opacity serves both ends of the gradient, so just the colour changes from top to bottom.
    /// </summary>
    private static Shape Tile(float alpha) =>
        new()
        {
            Corners = 5,
            Fill = Brush.Vertical(UiColors.Slate.WithAlpha(alpha), UiColors.Night.WithAlpha(alpha)),
            BorderWidth = 1.5f,
            Border = White(0.14f),
        };

    /// <summary>
    /// The shadow is the bottom colour at 0.32 without an offset, so the button seems to shine in
    /// its own colour.
    /// </summary>
    private static Shape Lit(Color top, Color bottom) =>
        new()
        {
            Corners = ButtonCorners,
            Fill = Brush.Vertical(top, bottom),
            Shadow = new(bottom.WithAlpha(0.32f), 20),
        };

    /// <summary>
    /// Fill and border are opacities of white, not widths: Secondary has a fill of 0.07 and a
    /// border of 0.26.
    /// </summary>
    private static Shape Outlined(Corners corners, float fill, float border) =>
        new()
        {
            Corners = corners,
            Fill = White(fill),
            BorderWidth = 1.5f,
            Border = White(border),
        };

    /// <summary>
    /// Only the border is drawn; what lies inside stays visible.
    /// </summary>
    private static Shape Ring(Corners corners) =>
        new()
        {
            Corners = corners,
            Fill = Color.Clear,
            BorderWidth = 2.5f,
        };
}

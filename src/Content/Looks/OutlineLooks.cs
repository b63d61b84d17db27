/*
 * Maps outline types to the colours and line styles with which objects are marked. Always gives a
 * type one line, while Split gives it separate front and back lines; both are made of what Line
 * returns. The shared colours carry the meaning, so a change to one of the constants recolours all
 * types that use it.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Presentation;
using static RadazUvodarIderezi.Scripts.Presentation.OutlineDescriptionAsset;

namespace Content.Looks;

/// <summary>Gold is loot, red is danger, teal can be used, blue is one of ours.</summary>
[Package("Looks")]
internal static class OutlineLooks
{
    private const uint Gold = 0xFFC447;
    private const uint Red = 0xFF3B30;
    private const uint Teal = 0x35E0CF;
    private const uint Blue = 0x5AAEFF;

    /// <summary>
    /// The initializer writes into the lookup that a new asset already holds rather than replacing
    /// it. None has an empty description, so looking it up still finds an entry.
    /// </summary>
    public static Entry<OutlineDescriptionAsset> Outlines { get; } =
        new(() =>
            new OutlineDescriptionAsset
            {
                _outlineDescriptionLookup =
                {
                    [OutlineType.None] = new(),
                    [OutlineType.Objective] = Always(Gold, width: 0.8f),
                    [OutlineType.Teammate] = Split(Line(Blue, 0.35f, opacity: 0.6f), Line(Blue, 0.5f, fill: 0.1f)),
                    [OutlineType.SpottedEnemy] = Split(Line(Red, 0.5f), Line(Red, 0.5f, fill: 0.14f)),
                    [OutlineType.Invulnerable] = Split(Line(0xE8ECF4, 0.5f, fill: 0.08f), back: null),
                    [OutlineType.Focus] = Split(Line(Teal, 0.7f, fill: 0.04f), back: null),
                    [OutlineType.Found] = Always(Teal, width: 0.45f),
                    [OutlineType.Jammed] = Always(Red, width: 0.9f),
                    [OutlineType.LootBag] = Always(Gold, width: 0.5f),
                    [OutlineType.FoundBonusLoot] = Always(0xFFE9A8, width: 0.45f),
                    [OutlineType.SpottedCivilian] = Always(0xD8DEE9, width: 0.4f),
                    [OutlineType.EscapeVehicle] = Always(0x62E07A, width: 0.7f),
                    [OutlineType.FoundLowVisiblityOnObstructed] = Split(
                        Line(Teal, 0.45f),
                        Line(Teal, 0.45f, opacity: 0.25f)
                    ),
                },
            }
        );

    /// <summary>
    /// The single style takes its line from the back properties; the front ones stay unset.
    /// </summary>
    private static OutlineDescription Always(uint color, float width) =>
        new() { RenderStyle = OutlineStyle.Single, BackOutlineProperties = Line(color, width) };

    /// <summary>
    /// A null back leaves that side without a line, as for Focus, whereas a low opacity merely dims
    /// it, as for FoundLowVisiblityOnObstructed.
    /// </summary>
    private static OutlineDescription Split(OutlineProperties front, OutlineProperties? back) =>
        new()
        {
            RenderStyle = OutlineStyle.FrontBack,
            FrontOutlineProperties = front,
            BackOutlineProperties = back,
        };

    /// <summary>
    /// One width sets both dilation and blur, so they grow together. Opacity applies to the line
    /// and fill to the surface: by default the line is solid and the surface has an alpha of 0.
    /// </summary>
    private static OutlineProperties Line(uint color, float width, float opacity = 1, float fill = 0) =>
        new()
        {
            Color = Color.Hex(color, opacity),
            DilateShift = width,
            BlurShift = width,
            FillPass = Color.Hex(color, fill),
        };
}

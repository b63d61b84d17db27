/*
 * Holds a recoloured copy of a shared icon for each listed currency; the Money widget draws from
 * this table, tinted white by default so these colours stay.
 */
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>How each currency is drawn, in its own colour.</summary>
internal static class Currencies
{
    /// <summary>
    /// Ui.Icons is qualified because plain Icons means this field here.
    /// </summary>
    public static readonly GenericDictionary<CurrencyCode, Sprite> Icons = new()
    {
        [CurrencyCode.CA] = In(Ui.Icons.Cash, UiColors.Good),
        [CurrencyCode.GO] = In(Ui.Icons.Gold, UiColors.Gold),
        [CurrencyCode.RM] = In(Ui.Icons.KeyCard, UiColors.Text),
        [CurrencyCode.XP] = In(Ui.Icons.Star, UiColors.Info),
        [CurrencyCode.CP] = In(Ui.Icons.Ticket, UiColors.Accent),
    };

    /// <summary>
    /// Makes new paths, as colouring the shared icon in place would show wherever it is drawn.
    /// </summary>
    private static VectorSprite In(VectorSprite icon, Color color) =>
        new()
        {
            Name = icon.Name,
            Paths = [.. icon.Paths.Select(path => new VectorPath(path.Data, path.StrokeWidth) { Color = color })],
        };
}

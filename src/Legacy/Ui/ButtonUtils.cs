using Engine.Mathematics;
using Engine.Ui;

namespace Legacy.Ui;

public static class ButtonUtils
{
    /// <summary>Gives one of several buttons the highlighted colour, and all others the normal one.</summary>
    public static void ColorizeButtons(
        Button[] inButtons,
        int inIndex,
        Color inButtonNormalColor,
        Color inButtonHighlightedColor
    )
    {
        foreach (var (i, button) in inButtons.Index())
        {
            var color = i == inIndex ? inButtonHighlightedColor : inButtonNormalColor;
            button.Colors = button.Colors with { Normal = color, Highlighted = color };
        }
    }
}

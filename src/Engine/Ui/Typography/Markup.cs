using System.Globalization;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>
/// The tags of a text that asks for them: <c>b</c>, <c>u</c>, <c>color=#RRGGBB[AA]</c> or a colour's name, and
/// <c>link=id</c>, each in angle brackets. Anything else is shown as it stands.
/// </summary>
public static class Markup
{
    /// <summary>Makes what a player wrote safe to put into a text with markup; it looks the same.</summary>
    public static string Escape(string text) => text.Replace("<", "<\u200B");

    /// <summary>The length of the tag that <paramref name="text"/> begins with, or 0 if it begins with none.</summary>
    internal static int ReadTag(ReadOnlySpan<char> text, ref CharacterStyle style, List<Color?> outerColors)
    {
        var end = text[0] == '<' ? text.IndexOf('>') : -1;
        if (end < 0)
        {
            return 0;
        }

        var tag = text[1..end];
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? [] : tag[(equals + 1)..].Trim('"');
        switch (equals < 0 ? tag : tag[..(equals + 1)])
        {
            case "b" or "/b":
                style = style with { IsBold = tag[0] != '/' };
                break;
            case "u" or "/u":
                style = style with { IsUnderlined = tag[0] != '/' };
                break;
            case "link=" or "/link":
                style = style with { Link = value.IsEmpty ? null : value.ToString() };
                break;
            case "color=" when ReadColor(value) is { } color:
                outerColors.Add(style.Color);
                style = style with { Color = color };
                break;
            case "/color" when outerColors.Count > 0:
                style = style with { Color = outerColors[^1] };
                outerColors.RemoveAt(outerColors.Count - 1);
                break;
            default:
                return 0;
        }

        return end + 1;
    }

    private static Color? ReadColor(ReadOnlySpan<char> value) =>
        value switch
        {
            "black" => Color.Black,
            "white" => Color.White,
            "grey" => Color.Hex(0x808080),
            "red" => Color.Hex(0xFF0000),
            "orange" => Color.Hex(0xFF8000),
            "yellow" => Color.Hex(0xFFEB04),
            "green" => Color.Hex(0x00FF00),
            "cyan" => Color.Hex(0x00FFFF),
            "blue" => Color.Hex(0x0000FF),
            ['#', .. { Length: 6 or 8 } digits]
                when uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var hex) => digits.Length == 6
                ? Color.Hex(hex)
                : Color.Hex(hex >> 8, (hex & 255) / 255f),
            _ => null,
        };
}

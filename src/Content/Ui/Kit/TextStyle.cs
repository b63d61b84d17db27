using Content.Baking;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The type scale. What does not wrap shrinks by up to a third and then ends in an ellipsis.</summary>
internal sealed record TextStyle(Entry<Font> Font, float Size, Color Color)
{
    public static TextStyle Poster { get; } = Capitals(104, 0);
    public static TextStyle Title { get; } = Capitals(64, 0.01f);
    public static TextStyle Heading { get; } = Capitals(42, 0.015f);
    public static TextStyle Subheading { get; } = Capitals(29, 0.03f);

    /// <summary>Names of things and of settings.</summary>
    public static TextStyle Lead { get; } = new(Fonts.SemiBold, 24, UiColors.Text);

    public static TextStyle Number { get; } = new(Fonts.Bold, 24, UiColors.Text) { IsTabular = true };

    /// <summary>Sentences.</summary>
    public static TextStyle Body { get; } = new(Fonts.Regular, 23, UiColors.Muted) { Wraps = true, LineHeight = 1.42f };

    /// <summary>Explanations below a name.</summary>
    public static TextStyle Note { get; } = new(Fonts.Regular, 19, UiColors.Faint) { Wraps = true };

    /// <summary>Names of values, hints.</summary>
    public static TextStyle Small { get; } = new(Fonts.Medium, 20, UiColors.Muted);

    /// <summary>Spaced capitals above a group.</summary>
    public static TextStyle Caption { get; } =
        new(Fonts.Bold, 17, UiColors.Faint) { IsUpperCase = true, Spacing = 0.1f };

    /// <summary>For the tiles of a list, which would look uneven if each shrank by another amount: it rather takes two lines.</summary>
    public TextStyle OnTile => this with { Wraps = true, LineHeight = 1.1f, SmallestShare = 0.85f };

    public bool Wraps { get; init; }
    public bool IsUpperCase { get; init; }
    public bool IsTabular { get; init; }
    public float Spacing { get; init; }
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>To what share of its size it shrinks before it ends in an ellipsis. Paragraphs have none and do neither.</summary>
    public float? SmallestShare
    {
        get => field ?? (Wraps ? null : 0.66f);
        init;
    }

    public Text Create(string value) =>
        new()
        {
            Value = value,
            Font = Font.Value,
            FontSize = Size,
            MinFontSize = MathF.Round(Size * (SmallestShare ?? 0)),
            Overflow = SmallestShare is null ? TextOverflow.Visible : TextOverflow.Ellipsis,
            Color = Color,
            Wraps = Wraps,
            IsUpperCase = IsUpperCase,
            HasTabularFigures = IsTabular,
            LetterSpacing = Spacing,
            LineHeight = LineHeight,
        };

    private static TextStyle Capitals(float size, float spacing) =>
        new(Fonts.Title, size, UiColors.Text)
        {
            IsUpperCase = true,
            Spacing = spacing,
            LineHeight = 1.14f,
        };
}

using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>A shaped glyph, measured in ems with y down, and the index of the character that it begins at.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Id, int Character, float Advance, Vector2 Offset);

/// <summary>A glyph on its baseline, in canvas units from the upper left of its text's rectangle.</summary>
internal readonly record struct PlacedGlyph(
    FontFace Face,
    ushort Id,
    Vector2 Position,
    float Advance,
    CharacterStyle Style
);

/// <summary>What the tags around a character say.</summary>
internal readonly record struct CharacterStyle(Color? Color, bool IsBold, bool IsUnderlined, string? Link);

/// <summary>All that decides which glyphs a text is made of.</summary>
internal readonly record struct TextOptions(
    Font? Font,
    string Language,
    bool HasMarkup,
    bool IsUpperCase,
    bool HasTabularFigures,
    float LetterSpacing
);

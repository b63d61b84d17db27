using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Ui;

public enum TextOverflow
{
    /// <summary>Runs over its rectangle.</summary>
    Visible,

    /// <summary>Ends in an ellipsis where the room does.</summary>
    Ellipsis,
}

/// <summary>Words in a rectangle. Its sizes are right as soon as anything has been set.</summary>
public sealed partial class Text : Graphic, ILayoutElement
{
    /// <summary>Null while the text is in <see cref="_buffer"/> and nobody has asked for a string.</summary>
    [Serialized]
    internal string? _value = "";

    [Serialized]
    internal List<char> _buffer = [];

    private ShapedText? _shaped;
    private bool _isShaped;

    public string Value
    {
        get => _value ??= new string(Characters);
        set
        {
            value ??= "";
            if (!Characters.SequenceEqual(value))
            {
                _value = value;
                Reshape();
            }
        }
    }

    /// <summary>Null takes <see cref="UserInterface.DefaultFont"/>.</summary>
    [field: Serialized]
    public Font? Font
    {
        get;
        set => SetShaping(ref field, value);
    }

    /// <summary>Whether tags are read; see <see cref="Markup"/>. Never for what a player wrote.</summary>
    [field: Serialized]
    public bool HasMarkup
    {
        get;
        set => SetShaping(ref field, value);
    }

    [field: Serialized]
    public bool IsUpperCase
    {
        get;
        set => SetShaping(ref field, value);
    }

    /// <summary>All digits are equally wide, so that a running number stands still.</summary>
    [field: Serialized]
    public bool HasTabularFigures
    {
        get;
        set => SetShaping(ref field, value);
    }

    /// <summary>In ems.</summary>
    [field: Serialized]
    public float LetterSpacing
    {
        get;
        set => SetShaping(ref field, value);
    }

    /// <summary>For a text that is not in the language of the interface.</summary>
    [field: Serialized]
    public string? Language
    {
        get;
        set => SetShaping(ref field, value);
    }

    [field: Serialized]
    public float FontSize
    {
        get;
        set => SetPlacing(ref field, value);
    } = 21;

    /// <summary>If above 0, the text shrinks down to this size before it overflows.</summary>
    [field: Serialized]
    public float MinFontSize
    {
        get;
        set => SetPlacing(ref field, value);
    }

    /// <summary>In ems.</summary>
    [field: Serialized]
    public float LineHeight
    {
        get;
        set => SetPlacing(ref field, value);
    } = 1.3f;

    /// <summary>See <see cref="Anchor"/>.</summary>
    [field: Serialized]
    public Vector2 Alignment
    {
        get;
        set => SetPlacing(ref field, value);
    } = Anchor.Left;

    [field: Serialized]
    public bool Wraps
    {
        get;
        set => SetPlacing(ref field, value);
    } = true;

    [field: Serialized]
    public TextOverflow Overflow
    {
        get;
        set => SetPlacing(ref field, value);
    }

    [field: Serialized]
    public TextMaterial? Material
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Multiplied into all letters, also those that a tag colours.</summary>
    [field: Serialized]
    public Color FaceColor
    {
        get;
        set => SetLook(ref field, value);
    } = Color.White;

    /// <summary>Of its longest paragraph on one line.</summary>
    public float PreferredWidth => Widest(Break(float.PositiveInfinity)) * FontSize;

    /// <summary>At the width that its rectangle has now.</summary>
    public float PreferredHeight => Break(RectTransform.Size.X / FontSize).Count * LineHeight * FontSize;

    private ReadOnlySpan<char> Characters => _value is null ? CollectionsMarshal.AsSpan(_buffer) : _value;

    private ShapedText Shaped
    {
        get
        {
            _shaped ??= new ShapedText();
            if (!_isShaped)
            {
                var ui = IsAwake ? Ui : Application.CurrentOrNull?.Ui;
                var (font, language) = (Font.OrNull() ?? ui?.DefaultFont, Language ?? ui?.Language ?? "en");
                _shaped.Shape(
                    Characters,
                    new TextOptions(font, language, HasMarkup, IsUpperCase, HasTabularFigures, LetterSpacing)
                );
                _isShaped = true;
            }

            return _shaped;
        }
    }

    /// <summary>Sets the text without making a string. Writing what is there already costs nothing.</summary>
    public void SetCharacters(ReadOnlySpan<char> characters)
    {
        if (!characters.SequenceEqual(Characters))
        {
            _value = null;
            _buffer.Clear();
            _buffer.AddRange(characters);
            Reshape();
        }
    }

    public LayoutSize Measure(Axis axis) => new(Preferred: axis == Axis.Horizontal ? PreferredWidth : PreferredHeight);

    internal void Reshape()
    {
        _isShaped = false;
        PlaceAnew();
    }

    /// <summary>The language may have changed meanwhile.</summary>
    protected override void OnEnable() => Reshape();

    private void SetShaping<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
        {
            Reshape();
        }
    }

    private void SetPlacing<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
        {
            PlaceAnew();
        }
    }

    private void PlaceAnew()
    {
        _placedIn = null;
        Relayout();
        Repaint();
    }
}

using System.Reactive.Subjects;
using Engine.Content;
using Engine.Input;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>One line that the player types. What is typed is never read as markup.</summary>
public sealed partial class InputField : Selectable, IDragHandler
{
    private const float BlinkSeconds = 0.53f;
    private const float DoubleClickSeconds = 0.35f;
    private const float CaretWidth = 2;

    [Serialized]
    internal string _value = "";

    private readonly Subject<string> _changes = new();
    private readonly Subject<string> _submits = new();
    private Image? _caretMark;
    private Image? _selectionMark;
    private double _lastTouched;
    private double _lastPress = double.NegativeInfinity;
    private (string Text, int Caret) _composition = ("", 0);

    public IObservable<string> Changes => _changes;

    /// <summary>Enter was pressed.</summary>
    public IObservable<string> Submits => _submits;

    /// <summary>Shows the value. It fills a parent with a <see cref="Mask"/>, in which it slides after the caret.</summary>
    [field: Serialized]
    public Text Text { get; set; } = null!;

    /// <summary>Shown while the field is empty.</summary>
    [field: Serialized]
    public Graphic? Placeholder { get; set; }

    /// <summary>0 for no limit.</summary>
    [field: Serialized]
    public int CharacterLimit { get; set; }

    [field: Serialized]
    public bool IsPassword { get; set; }

    [field: Serialized]
    public Color SelectionColor { get; set; } = new(0.2f, 0.9f, 0.78f, 0.35f);

    public bool IsEditing { get; private set; }

    public string Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetWithoutNotify(value);
            if (_value != before)
            {
                _changes.OnNext(_value);
            }
        }
    }

    internal override CursorShape Cursor => CursorShape.Text;

    private protected override bool ShowsFocus => IsEditing || base.ShowsFocus;

    public void SetWithoutNotify(string? value)
    {
        _value = Admit(value ?? "", room: CharacterLimit > 0 ? CharacterLimit : int.MaxValue);
        (_caret, _anchor) = (Math.Min(_caret, _value.Length), Math.Min(_anchor, _value.Length));
        Show();
    }

    /// <summary>Takes the focus and the keyboard, with all of the value selected.</summary>
    public void BeginEditing()
    {
        if (IsEditing || !IsActiveAndEnabled)
        {
            return;
        }

        Select();
        (IsEditing, _anchor, _caret) = (true, 0, _value.Length);
        Application.Input.Text.Begin(RectTransform.ScreenRect);
        RefreshState(isInstant: true);
        Show();
    }

    public void EndEditing()
    {
        if (!IsEditing)
        {
            return;
        }

        (IsEditing, _composition) = (false, ("", 0));
        Application.Input.Text.End();
        RefreshState(isInstant: true);
        Show();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsEditing)
        {
            MoveCaret(CaretAt(pointer), selects: true);
        }
    }

    protected internal override void OnSubmit() => BeginEditing();

    internal override void OnFocusChanged()
    {
        base.OnFocusChanged();
        if (!IsSelected)
        {
            EndEditing();
        }
    }

    protected override void OnPress(PointerEvent pointer)
    {
        var (index, isDouble) = (CaretAt(pointer), Clock.UnscaledTime - _lastPress < DoubleClickSeconds);
        _lastPress = Clock.UnscaledTime;
        var selects = IsEditing && Application.Input.Modifiers.HasFlag(KeyModifiers.Shift);
        BeginEditing();
        if (isDouble && index == _caret)
        {
            _anchor = WordStart(Math.Min(index + 1, _value.Length));
            (index, selects) = (WordEnd(_anchor), true);
        }

        MoveCaret(index, selects);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        (Text.HasMarkup, Text.IsUpperCase, Text.Wraps, Text.Overflow) = (false, false, false, TextOverflow.Visible);
        Show();
    }

    private int CaretAt(PointerEvent pointer) => Math.Min(Text.CaretAt(pointer.Position), _value.Length);

    private void Blink() =>
        _caretMark!.Enabled = (Clock.UnscaledTime - _lastTouched) % (2 * BlinkSeconds) < BlinkSeconds;

    private void Show()
    {
        if (!IsAwake)
        {
            return;
        }

        var shown = _value.Insert(_caret, _composition.Text);
        Text.Value = IsPassword ? new string('•', shown.Length) : shown;
        Placeholder?.Enabled = shown.Length == 0;
        _caretMark?.Enabled = IsEditing;
        _selectionMark?.Enabled = IsEditing;
        if (IsEditing)
        {
            ShowMarks();
        }
        else
        {
            Text.RectTransform.AnchoredPosition = Vector2.Zero;
        }
    }

    private void ShowMarks()
    {
        _lastTouched = Clock.UnscaledTime;
        _selectionMark ??= Text.SceneObject.AddRect("Selection").Add(new Image { Color = SelectionColor });
        _caretMark ??= Text.SceneObject.AddRect("Caret").Add(new Image { Color = Text.Color });
        var (caret, height) = (Text.CaretOffset(_caret + _composition.Caret), Text.FontSize * 1.25f);
        _caretMark.RectTransform.Pin(Anchor.Left, new Vector2(CaretWidth, height), new Vector2(caret, 0));

        // What an input method is still putting together is underlined.
        var isComposing = _composition.Text.Length > 0;
        var (from, to) = isComposing ? (_caret, _caret + _composition.Text.Length) : Selection;
        var (left, right) = (Text.CaretOffset(from), Text.CaretOffset(to));
        _selectionMark.Alpha = isComposing ? 1 : SelectionColor.A;
        _selectionMark.RectTransform.Pin(
            Anchor.Left,
            new Vector2(right - left, isComposing ? CaretWidth : height),
            new Vector2(left, isComposing ? -height / 2 : 0)
        );

        var room = Text.RectTransform.Size.X - CaretWidth;
        var slide = Math.Max(Text.RectTransform.AnchoredPosition.X, Math.Min(0, room - Text.CaretOffset(int.MaxValue)));
        Text.RectTransform.AnchoredPosition = new Vector2(Math.Max(-caret, Math.Min(slide, room - caret)), 0);
    }
}

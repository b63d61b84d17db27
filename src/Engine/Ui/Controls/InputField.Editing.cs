/*
 * Turns typed text, compositions, keys and gamepad buttons into edits while the field is being
 * edited. HandleTyping sends text to Write and other strokes to Apply, which moves the caret or
 * selects a range and writes over it. The selection lies between _caret and _anchor, which are
 * equal when nothing is selected; both are indexes that must stay within _value.
 */
using System.Globalization;
using Engine.Input;

namespace Engine.Ui;

public sealed partial class InputField
{
    private int _caret;

    /// <summary>The other end of the selection.</summary>
    private int _anchor;

    public string SelectedText => _value[Selection.From..Selection.To];

    private (int From, int To) Selection => (Math.Min(_caret, _anchor), Math.Max(_caret, _anchor));

    internal override bool HandleTyping(InputState input)
    {
        if (!IsEditing)
        {
            return false;
        }

        Blink();
        input.Text.Begin(RectTransform.ScreenRect);
        // Read before the composition is replaced, so that a key that ends a composition, such as
        // Return, is not also applied as a command.
        var wasComposing = _composition.Text.Length > 0;
        if (Replace(ref _composition, (input.Text.Composition, input.Text.CompositionCaret)))
        {
            // Writing nothing removes the selected text, whose place the composition takes.
            Write("");
        }

        foreach (var stroke in input.Strokes)
        {
            // Asked again for each stroke, since an earlier one may have ended the editing.
            if (IsEditing && stroke.Text is { } text)
            {
                Write(text);
            }
            else if (IsEditing && !wasComposing && _composition.Text.Length == 0)
            {
                Apply(stroke, input.Clipboard);
            }
        }

        if (input.WasPressed(GamepadButton.South))
        {
            Submit();
        }
        else if (input.WasPressed(GamepadButton.East))
        {
            EndEditing();
        }

        return true;
    }

    /// <summary>Drops control characters, and what goes beyond the room without splitting a letter.</summary>
    private static string Admit(string text, int room)
    {
        var line = string.Concat(text.ReplaceLineEndings(" ").Where(static character => !char.IsControl(character)));
        // The letter that covers index room is where the cut falls. With room 2, "abc" becomes
        // "ab", but "a" followed by a surrogate pair becomes "a". A negative room leaves nothing.
        return line.Length <= room ? line : line[..LetterStart(line, Math.Max(0, room) + 1)];
    }

    /// <summary>Where the letter before an index begins; accents and surrogate pairs count with their letter.</summary>
    private static int LetterStart(string text, int index)
    {
        // Letters can only be told apart from the front, so this steps through the text until it
        // reaches the index. Index 0 gives 0.
        var start = 0;
        for (var next = 0; next < index; next += StringInfo.GetNextTextElementLength(text, next))
        {
            start = next;
        }

        return start;
    }

    private void Apply(KeyStroke stroke, Clipboard clipboard)
    {
        var selects = stroke.Modifiers.HasFlag(KeyModifiers.Shift);

        // Control with Alt is how some layouts reach their third level of letters.
        var isCommand = (stroke.Modifiers & ~KeyModifiers.Shift) == KeyModifiers.Control;
        var hasSelection = _caret != _anchor;
        var before = isCommand ? WordStart(_caret) : LetterStart(_value, _caret);
        var after = isCommand ? WordEnd(_caret) : _caret + StringInfo.GetNextTextElementLength(_value, _caret);
        switch (stroke.Key)
        {
            case Key.LeftArrow:
                // Without Shift, an arrow first collapses a selection to its edge instead of
                // moving on.
                MoveCaret(hasSelection && !selects ? Selection.From : before, selects);
                break;
            case Key.RightArrow:
                MoveCaret(hasSelection && !selects ? Selection.To : after, selects);
                break;
            case Key.Home or Key.End:
                MoveCaret(stroke.Key == Key.Home ? 0 : _value.Length, selects);
                break;
            case Key.Backspace or Key.Delete:
                // Without a selection, the neighbouring letter or word is selected first, so that
                // Write removes it.
                _anchor =
                    hasSelection ? _anchor
                    : stroke.Key == Key.Delete ? after
                    : before;
                Write("");
                break;
            case Key.A when isCommand:
                _anchor = 0;
                MoveCaret(_value.Length, selects: true);
                break;
            case Key.C when isCommand && hasSelection && !IsPassword:
                clipboard.Text = SelectedText;
                break;
            case Key.X when isCommand && hasSelection && !IsPassword:
                clipboard.Text = SelectedText;
                Write("");
                break;
            case Key.V when isCommand:
                Write(clipboard.Text);
                break;
            case Key.Return or Key.KeypadEnter when !stroke.IsRepeat:
                Submit();
                break;
            case Key.Escape:
                EndEditing();
                break;
        }
    }

    private void Submit()
    {
        // Editing ends before the text is sent, so subscribers run after EndEditing.
        EndEditing();
        _submits.OnNext(_value);
    }

    private void Write(string text)
    {
        var (from, to) = Selection;
        var rest = _value.Remove(from, to - from);
        // Selected text makes room for the new: with a limit of 10 and 3 of 8 characters selected,
        // 5 may be written. A limit of 0 or less means none.
        text = Admit(text, CharacterLimit > 0 ? CharacterLimit - rest.Length : int.MaxValue);
        // Set before Value, so the setter already meets the caret's new place.
        _caret = _anchor = from + text.Length;
        Value = rest.Insert(from, text);
    }

    private void MoveCaret(int index, bool selects)
    {
        (_caret, _anchor) = (index, selects ? _anchor : index);
        Show();
    }

    /// <summary>
    /// Spaces just before the index are skipped: from the end of "ab cd " this gives 3. Without a
    /// space, -1 + 1 gives the start of the text.
    /// </summary>
    private int WordStart(int index) => _value.AsSpan(0, index).TrimEnd(' ').LastIndexOf(' ') + 1;

    private int WordEnd(int index)
    {
        var rest = _value.AsSpan(index).TrimStart(' ');
        // In "ab cd ef" from 2, the rest is "cd ef" with its space at 2, so 8 - 5 + 2 gives 5,
        // just behind "cd".
        return _value.Length - rest.Length + (rest.IndexOf(' ') is >= 0 and var space ? space : rest.Length);
    }
}

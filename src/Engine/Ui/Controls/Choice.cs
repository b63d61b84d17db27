/*
 * Keeps the index of the chosen text within the options and hands that text to Show, which
 * subclasses implement. Value and Options both go through SetWithoutNotify, but only Value
 * announces a change.
 */
using System.Reactive.Subjects;
using Engine.Content;

namespace Engine.Ui;

/// <summary>A control that holds one of several texts.</summary>
public abstract class Choice : Selectable
{
    [Serialized]
    internal List<string> _options = [];

    [Serialized]
    internal int _value;

    private readonly Subject<int> _changes = new();

    public IObservable<int> Changes => _changes;

    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            _options = [.. value];
            SetWithoutNotify(_value);
        }
    }

    /// <summary>The place of the chosen text.</summary>
    public int Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetWithoutNotify(value);
            // Compared after clamping: with three options and 2 chosen, setting 9 stays silent.
            if (_value != before)
            {
                _changes.OnNext(_value);
            }
        }
    }

    public void SetWithoutNotify(int index)
    {
        // Without options the upper bound is held at 0, because Clamp throws when it is below the
        // lower one.
        _value = Math.Clamp(index, 0, Math.Max(0, _options.Count - 1));
        Show(_options.Count > 0 ? _options[_value] : "");
    }

    protected abstract void Show(string chosen);
}

using System.Reactive.Subjects;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>One of a few texts, stepped through by its arrows or by left and right. It goes round at the ends.</summary>
public sealed class Stepper : Selectable
{
    [Serialized]
    internal Text _caption = null!;

    [Serialized]
    internal Button _previous = null!;

    [Serialized]
    internal Button _next = null!;

    /// <summary>Marks the place of the value along its parent.</summary>
    [Serialized]
    internal RectTransform _marker = null!;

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

    public int Value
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

    private int Count => Math.Max(1, _options.Count);

    public void SetWithoutNotify(int index)
    {
        _value = Math.Clamp(index, 0, Count - 1);
        _caption.Value = _options.Count > 0 ? _options[_value] : "";
        _marker.AnchorMin = _marker.AnchorMin with { X = (float)_value / Count };
        _marker.AnchorMax = _marker.AnchorMax with { X = (_value + 1f) / Count };
    }

    protected override void Awake()
    {
        _previous.Clicks.Subscribe(_ => Step(-1)).AddTo(this);
        _next.Clicks.Subscribe(_ => Step(1)).AddTo(this);
    }

    protected override void OnClick() => Step(1);

    protected override bool OnMove(Direction direction)
    {
        if (direction is not (Direction.Left or Direction.Right))
        {
            return false;
        }

        Step(direction == Direction.Left ? -1 : 1);
        return true;
    }

    private void Step(int by)
    {
        if (IsInteractable)
        {
            Value = (_value + by + Count) % Count;
        }
    }
}

using System.Reactive.Subjects;
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>A number in a range, growing to the right. Not interactable, it is a progress bar.</summary>
public sealed class Slider : Selectable, IDragHandler
{
    private const int KeyStepsInRange = 20;

    [Serialized]
    internal float _value;

    private readonly Subject<float> _changes = new();

    /// <summary>Raised for every new value, also one set without notifying: for those who draw the slider.</summary>
    public event Action? Refreshed;

    public IObservable<float> Changes => _changes;

    [field: Serialized]
    public float MinValue
    {
        get;
        set
        {
            field = value;
            SetWithoutNotify(_value);
        }
    }

    [field: Serialized]
    public float MaxValue
    {
        get;
        set
        {
            field = value;
            SetWithoutNotify(_value);
        }
    } = 1;

    /// <summary>Values are multiples of this above the least; 0 allows any.</summary>
    [field: Serialized]
    public float Step { get; set; }

    /// <summary>Is stretched from the left of its parent to the value.</summary>
    [field: Serialized]
    public RectTransform? Fill { get; set; }

    /// <summary>Is anchored at the value within its parent.</summary>
    [field: Serialized]
    public RectTransform? Handle { get; set; }

    public float Value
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

    public float NormalizedValue
    {
        get => Scalars.InverseLerp(MinValue, MaxValue, _value);
        set => Value = float.Lerp(MinValue, MaxValue, value);
    }

    public void SetWithoutNotify(float value)
    {
        var stepped = Step > 0 ? MinValue + MathF.Round((value - MinValue) / Step) * Step : value;
        _value = float.IsNaN(stepped) ? MinValue : Math.Max(MinValue, Math.Min(MaxValue, stepped));
        Fill?.AnchorMax = Fill.AnchorMax with { X = NormalizedValue };
        Handle?.AnchorMin = Handle.AnchorMin with { X = NormalizedValue };
        Handle?.AnchorMax = Handle.AnchorMax with { X = NormalizedValue };
        Refreshed?.Invoke();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsInteractable)
        {
            OnPress(pointer);
        }
    }

    protected internal override bool OnMove(Direction direction)
    {
        if (direction.Axis != Axis.Horizontal)
        {
            return false;
        }

        Value += direction.Sign * Math.Max(Step, (MaxValue - MinValue) / KeyStepsInRange);
        return true;
    }

    protected override void OnPress(PointerEvent pointer)
    {
        var track = (Handle ?? Fill)?.SceneObject.Parent?.RectTransform ?? RectTransform;
        NormalizedValue = Scalars.InverseLerp(track.Rect.X, track.Rect.Max.X, track.ScreenToLocal(pointer.Position).X);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        SetWithoutNotify(_value);
    }
}
